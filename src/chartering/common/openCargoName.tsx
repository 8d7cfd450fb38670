import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HighlightedText } from '@/components/display/HighlightedText'
import { FieldRow } from '@/components/inputs/FieldRow'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PagesList } from '@/components/lists/PagesList'
import { MySize } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { openSheet } from '@/components/overlay/Sheet'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { CargoApi } from '../api/CargoApi'

const LONGEST = 30

interface Name {
  id: string
  cargoName: string
}

type Search = typeof CargoApi.searchCargoName

/** What was typed is the first of them: not every cargo is known, and the search may fail. */
async function find(search: Search, name: string, sector: string) {
  const answer = await search(name, sector)
  const known = (isDone(answer) && answer.data) || []
  const isKnown = known.some(({ cargoName }) => cargoName.toLowerCase() === name.toLowerCase())
  return { rows: isKnown ? known : [{ id: '', cargoName: name }, ...known] }
}

interface CargoNamesProps {
  sector: string
  name?: string
  findNames: Search
  /** It can be done without: the empty text can be chosen, too. */
  clearText?: string
  /** In place of results, before anything is typed. */
  start?: ReactElement
  onChoice(name: Name): void
}

const CargoNames = observer(function CargoNames({
  sector,
  name = '',
  findNames,
  clearText,
  start,
  onChoice,
}: CargoNamesProps) {
  const [{ search, results }] = useState(() => {
    const names = new ListSearch<Name>((keyword) => find(findNames, keyword, sector), undefined, {
      more: false,
      idOf: ({ id }) => id,
    })
    names.search(name)
    return names
  })
  const [text, setText] = useState(name)
  return (
    <View style={styles.page}>
      <SearchInputBar
        autoFocus
        maxLength={LONGEST}
        value={text}
        searchDelay={300}
        onValueChange={(typed) => {
          setText(typed)
          search(typed)
        }}
      />
      {text === '' && name !== '' && clearText && (
        <FieldRow
          frame="line"
          value={clearText}
          end="none"
          onPress={() => onChoice({ id: '', cargoName: '' })}
        />
      )}
      {(text === '' && start) || (
        <PagesList
          pages={results}
          refreshable={false}
          keyboardShouldPersistTaps="handled"
          emptyIcon={images.icon.noResult}
          emptyText={translate('Search_HomeSaerchResult_commonheader_title')}
          renderItem={(row) => (
            <FieldRow
              frame="line"
              end={row.cargoName === name ? images.icon.check : 'none'}
              onPress={() => onChoice(row)}
            >
              <HighlightedText style={styles.name} text={row.cargoName} searchKey={text.trim()} />
            </FieldRow>
          )}
        />
      )}
    </View>
  )
})

interface CargoNameOptions extends Pick<CargoNamesProps, 'sector' | 'name' | 'clearText'> {
  title: string
  findNames?: Search
  start?(close: () => void): ReactElement
}

/** Answers a cargo that such vessels carry, or the name that was typed, which has no id. */
export const openCargoName = ({
  title,
  findNames = CargoApi.searchCargoName,
  start,
  ...names
}: CargoNameOptions) =>
  new Promise<Name | undefined>((resolve) => {
    let chosen: Name | undefined
    const sheet = openSheet(
      (close) => (
        <CargoNames
          {...names}
          findNames={findNames}
          start={start?.(close)}
          onChoice={(one) => {
            chosen = one
            sheet.close()
          }}
        />
      ),
      { title, top: MySize(80), onClose: () => resolve(chosen) },
    )
  })

const styles = StyleSheet.create({
  page: { flex: 1 },
  name: { ...textNormalBlack, flex: 1 },
})
