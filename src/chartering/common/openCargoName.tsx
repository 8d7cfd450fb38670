import { observer } from 'mobx-react-lite'
import { type ReactElement, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HighlightedText } from '@/components/display/HighlightedText'
import { FieldRow } from '@/components/inputs/FieldRow'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { List } from '@/components/lists/List'
import { MySize } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { openSheet } from '@/components/overlay/Sheet'
import { EmptyView } from '@/components/page/EmptyView'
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

/** What was typed comes first, and without waiting: not every cargo is known, and the search may fail. */
function namesFor(text: string, found: Name[]): Name[] {
  const typed = text.trim()
  if (!typed) return []
  const known = found.find(({ cargoName }) => cargoName.toLowerCase() === typed.toLowerCase())
  return [known ?? { id: '', cargoName: typed }, ...found.filter((one) => one !== known)]
}

/** Before anything is typed. */
export const CargoNameHint = observer(function CargoNameHint() {
  return <EmptyView text={translate('Search_HomeSaerchResult_commonheader_title')} />
})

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
    const find = async (keyword: string) => {
      const answer = await findNames(keyword, sector)
      return { rows: (isDone(answer) && answer.data) || [] }
    }
    return new ListSearch<Name>(find, undefined, { more: false })
  })
  const { rows: found, status } = results
  const [text, setText] = useState(name)
  // The server is asked once typing has paused, and the name is there to be taken before.
  useEffect(() => {
    const timer = setTimeout(() => search(text), 300)
    return () => clearTimeout(timer)
  }, [text, search])
  return (
    <View style={styles.page}>
      <SearchInputBar autoFocus maxLength={LONGEST} value={text} onValueChange={setText} />
      {text === '' && name !== '' && clearText && (
        <FieldRow
          frame="line"
          value={clearText}
          end="none"
          onPress={() => onChoice({ id: '', cargoName: '' })}
        />
      )}
      {(text === '' && start) || (
        <List
          data={namesFor(text, found)}
          keyExtractor={({ id }, index) => (index ? id : 'typed')}
          keyboardShouldPersistTaps="handled"
          empty={<CargoNameHint />}
          footer={status === 'refreshing' && found.length === 0 ? 'loading' : undefined}
          renderItem={({ item: row }) => (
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
