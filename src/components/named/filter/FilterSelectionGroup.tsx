import { type Ref, useImperativeHandle, useState } from 'react'
import { FormRow } from '@/components/named/FormRow'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SelectionListStore } from '../../select/SelectionList'
import type { ResetHandle } from './ResettablePicker'

type Row = Record<string, unknown>

export interface FilterSelectionHandle extends ResetHandle {
  /** Empties the rows without a report. */
  onResetSate(): void
}

/** One entry for each row. */
export interface FilterSelectionGroupProps {
  ref?: Ref<FilterSelectionHandle>
  navigation: Pick<ScreenNavigation, 'navigate'>
  placeholders: string[]
  /** The field of a record that its row shows. */
  textTags: string[]
  selectionPageTitles?: string[]
  defaultDataSources: object[][]
  defaultValues?: string[]
  needSearchFunc?: boolean
  /** Answers a search by setting other rows in `SelectionListStore`; without it the screen searches by itself. */
  searchWithText?(text: string, index: number): void
  /** Receives the record chosen, and null after a reset. */
  onItemSelected?(record: Row | null, index: number): void
}

/** Rows that open the selection screen. */
export function FilterSelectionGroup({
  ref,
  navigation,
  placeholders,
  textTags,
  defaultValues = [],
  searchWithText,
  onItemSelected,
  ...props
}: FilterSelectionGroupProps) {
  const [texts, setTexts] = useState(defaultValues)
  useImperativeHandle(ref, () => ({
    onReset() {
      setTexts(defaultValues)
      placeholders.forEach((_, index) => {
        onItemSelected?.(null, index)
      })
    },
    onResetSate: () => setTexts([]),
  }))

  const open = (index: number) => {
    const textTag = textTags[index] ?? ''
    SelectionListStore.setDataSource(props.defaultDataSources[index] ?? [])
    navigation.navigate('SelectionList', {
      textTag,
      searchHolder: translate('lang_search'),
      searchable: props.needSearchFunc,
      title: props.selectionPageTitles?.[index] ?? translate('CH_Select'),
      searchFunc: searchWithText && ((text: string) => searchWithText(text, index)),
      onItemSelected: (record: Row) => {
        setTexts((shown) =>
          placeholders.map((_, at) => (at === index ? String(record[textTag] ?? '') : (shown[at] ?? ''))),
        )
        onItemSelected?.(record, index)
      },
    })
  }
  return placeholders.map((placeholder, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
    <FormRow key={index} placeholder={placeholder} text={texts[index]} onPress={() => open(index)} />
  ))
}
