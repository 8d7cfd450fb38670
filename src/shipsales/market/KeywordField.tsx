import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { Keyboard, ScrollView, StyleSheet } from 'react-native'
import { SearchBar, type SearchBarHandle, type SearchBarProps } from '@/components/header/SearchBar'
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
      onValueChange={search.type}
      onSubmitEditing={({ nativeEvent }) => {
        search.submit(nativeEvent.text)
        // What was typed last would else come back after the delay.
        bar.current?.setClearButtonStatus(search.keyword)
      }}
    />
  )
})

/** Covers the list while the user has typed nothing yet. */
export const EarlierKeywords = observer(function EarlierKeywords({ search }: { search: KeywordSearch }) {
  const { history, keyword, isOpen } = search
  if (!isOpen || keyword || history.entries.length === 0) return null
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.cover}
      contentContainerStyle={styles.content}
    >
      <SearchedBefore
        history={history}
        onChoose={(text) => {
          Keyboard.dismiss()
          search.submit(text)
        }}
      />
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.background },
  content: { padding: AppDimens.space_small },
})
