import { makeAutoObservable, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { Keyboard } from 'react-native'
import { matches } from '@/common/pinyin'
import { useEvent } from '@/common/useEvent'
import type { PictureSource } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SelectionBody } from './SelectionBody'

type Fields = Record<string, unknown>

class SelectionList {
  ob = observable({ dataSource: [] as Fields[], searchingText: '' }, { dataSource: observable.ref })

  constructor() {
    makeAutoObservable(this, { ob: false }, { autoBind: true })
  }

  setDataSource(rows: object[]) {
    this.ob.dataSource = rows as Fields[]
  }

  setSearchingText(text: string) {
    this.ob.searchingText = text
  }
}

/** `openSelection` sets the rows. Where a typed text may be the answer, set them and navigate to "MySelectionList". */
export const SelectionListStore = new SelectionList()

export interface SelectionListParams<Row = object> {
  title?: string
  /** The fields that a row shows as its text, at its right end and as its picture. */
  textTag?: string
  valueTag?: string
  iconTag?: string
  /** The label of the field that opened the screen: ports show their `displayName`. */
  type?: string
  searchable?: boolean
  searchHolder?: string
  /** Answers a search by setting other rows; without it the screen filters by itself. */
  searchFunc?(text: string): void
  onItemSelected(row: Row): void
  /** "MySelectionList" hands back the typed text, or none when it is left in another way. */
  onRightPress?(text?: string): void
  /** It was left without a choice. */
  onClose?(): void
  safeArea?: boolean
  avoidKBcover?: boolean
}

const PORT_TYPES = ['CH_cart_vesselnfo_selectport', 'Select Port', '选择港口']

interface Props {
  navigation: ScreenNavigation
  route: { name?: string; params: SelectionListParams<Fields> }
}

export default observer(function SelectionListScreen({ navigation, route }: Props) {
  const { textTag = '', valueTag = '', iconTag = '', searchFunc, ...params } = route.params
  const { dataSource, searchingText } = SelectionListStore.ob
  const onText = route.name === 'MySelectionList' ? params.onRightPress : undefined

  const textField = PORT_TYPES.includes(params.type ?? '') ? 'displayName' : textTag
  const textOf = (row: Fields) => String(row[textField] || row.name || '')
  const canSearch = params.searchable === true
  const rows =
    canSearch && !searchFunc && searchingText
      ? dataSource.filter((row) => matches(textOf(row), searchingText))
      : dataSource

  const isAnswered = useRef(false)
  const answer = (report?: () => void) => {
    if (isAnswered.current) return
    isAnswered.current = true
    SelectionListStore.setSearchingText('')
    report?.()
  }
  // However the screen is left, the next one does not begin with this search.
  const leave = useEvent(() =>
    answer(() => {
      onText?.()
      params.onClose?.()
    }),
  )
  useEffect(() => () => leave(), [])

  const search = (text: string) => {
    SelectionListStore.setSearchingText(text)
    searchFunc?.(text)
  }
  const confirm = () => {
    answer(() => onText?.(searchingText))
    navigation.goBack()
  }
  return (
    <SelectionBody
      title={params.title}
      navigation={navigation}
      rightText={onText && translate('cash_account_button')}
      onRightPress={confirm}
      safeArea={params.safeArea}
      avoidKBcover={params.avoidKBcover}
      rows={rows}
      emptyText={
        searchFunc && !searchingText ? translate('Search_HomeSaerchResult_commonheader_title') : undefined
      }
      textOf={textOf}
      endTextOf={(row) => row[valueTag] as string | undefined}
      iconOf={(row) => row[iconTag] as PictureSource | undefined}
      search={
        canSearch
          ? {
              value: searchingText,
              hint: params.searchHolder ?? translate('lang_search'),
              onValueChange: search,
              onClear: Keyboard.dismiss,
            }
          : undefined
      }
      onSelect={(row) => answer(() => params.onItemSelected(row))}
    />
  )
})
