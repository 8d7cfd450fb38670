/*
 * Shows nationalities in a sheet, grouped by letter, and answers with a promise of the row that
 * was tapped. The list loads its rows once it is mounted, and hands a tap to `onChoice`, which
 * only notes the row and closes the sheet. The promise settles in `onClose`, so choosing and
 * dismissing end the same way.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, useEffect, useState } from 'react'
import { groupByLetter } from '@/components/lists/SectionIndexList'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { SelectPortDialog } from '@/components/select/SelectPortDialog'
import { isChinese } from '@/core/language/language'
import type { Result } from '@/core/request/ErrorCode'
import type { Nationality } from '../records'
import { nameField, nameOf } from './nationality'

interface NationalityListProps<Row> {
  load(): Promise<Result<Row[]>>
  selectedId?: string
  /** The field of the second line, such as the pay. */
  detailKey?: keyof Row & string
  onChoice(row: Row): void
}

/**
 * `observer` would lose the type parameter, so the cast at the end restores it: callers get back
 * their own row type, with fields beyond those of a `Nationality`.
 */
const NationalityList = observer(function NationalityList<Row extends Nationality>({
  load,
  selectedId,
  detailKey,
  onChoice,
}: NationalityListProps<Row>) {
  // One store for as long as the list is mounted. A different `load` in a later render is ignored.
  const [nationalities] = useState(() => new Loaded(load))
  // `void` keeps the promise from React, which expects an effect to return a cleanup function or
  // nothing.
  useEffect(() => void nationalities.load(), [nationalities])
  return (
    <LoadState store={nationalities}>
      {(rows) => {
        // Grouping goes by `nameOf`, which reads the same field as `itemTextKey`, so the letters
        // match the names shown.
        const sections = groupByLetter(rows, nameOf, { pinyin: isChinese() })
        return (
          <SelectPortDialog
            CountryCodeStore={{
              filteredSections: sections,
              indexArray: sections.map(({ key }) => ({ key })),
              hotData: [],
            }}
            itemTextKey={nameField()}
            itemTextZHKey={detailKey ?? ''}
            selecetdItemId={selectedId}
            onItemSelected={onChoice}
          />
        )
      }}
    </LoadState>
  )
}) as <Row extends Nationality>(props: NationalityListProps<Row>) => ReactElement

/** Answers the nationality that the user chooses, or nothing. */
export const openNationalityPicker = <Row extends Nationality>({
  title,
  ...list
}: Omit<NationalityListProps<Row>, 'onChoice'> & { title: string }) =>
  new Promise<Row | undefined>((resolve) => {
    let chosen: Row | undefined
    openSheet(
      (close) => (
        <NationalityList
          {...list}
          onChoice={(row) => {
            // Has to be set before `close()`, as `onClose` resolves with whatever it holds by
            // then.
            chosen = row
            close()
          }}
        />
      ),
      { title, top: AppDimens.MySize(80), onClose: () => resolve(chosen) },
    )
  })
