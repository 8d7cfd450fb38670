import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { Keyboard, ScrollView, StyleSheet } from 'react-native'
import { SearchBar, type SearchBarHandle, type SearchBarProps } from '@/components/header/SearchBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { SearchedBefore } from '@/kit/lists/SearchedBefore'
import type { KeywordSearch } from './KeywordSearch'

interface KeywordFieldProps extends Pick<SearchBarProps, 'hint' | 'autoFocus' | 'boxStyle'> {
  search: KeywordSearch
}

/** The search field of a market list, for a dark header. */
export const KeywordField = observer(function KeywordField({ search, ...field }: KeywordFieldProps) {
  const { history, keyword, isOpen } = search
  const bar = useRef<SearchBarHandle>(null)
  useEffect(() => void history.load(), [history])
  // What was typed last may not have been reported yet.
  useEffect(() => {
    if (!isOpen) bar.current?.setClearButtonStatus(keyword)
  }, [isOpen, keyword])
  return (
    <SearchBar
      {...field}
      ref={bar}
      value={keyword}
      maxLength={50}
      searchDelay={500}
      rightText={isOpen ? translate('lang_Cancel') : undefined}
      onRightPress={() => {
        bar.current?.blur()
        search.close()
      }}
      onFocus={search.open}
      onValueChange={(text) => void search.fastSearch(text)}
      onSubmitEditing={({ nativeEvent }) => search.submit(nativeEvent.text)}
    />
  )
})

/** Covers the list while the user is at the search: what was searched for before, then what the typed text may become. */
export const KeywordChoices = observer(function KeywordChoices({ search }: { search: KeywordSearch }) {
  const { history, keyword, isOpen, suggestions } = search
  const choose = (text: string) => {
    Keyboard.dismiss()
    search.submit(text)
  }
  if (!isOpen || (keyword ? suggestions : history.entries).length === 0) return null
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.cover}
      contentContainerStyle={styles.content}
    >
      {keyword ? (
        suggestions.map((text) => (
          <FieldRow key={text} frame="line" end="none" value={text} onPress={() => choose(text)} />
        ))
      ) : (
        <SearchedBefore history={history} onChoose={choose} />
      )}
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.background },
  content: { padding: AppDimens.space_small },
})
