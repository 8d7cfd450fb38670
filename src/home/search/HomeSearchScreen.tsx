/*
 * Joins a search field in the header to one of three views below it, all fed by a single
 * HomeSearchStore. Typing goes to setKeyword, which leads to suggestions; submitting goes to
 * searchData, which leads to results. With an empty text the start view shows.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { HomeSearchResultView } from './HomeSearchResultView'
import { HomeSearchStore } from './HomeSearchStore'
import { SearchStart } from './SearchStart'
import { SuggestionList } from './SuggestionList'

export interface HomeSearchParams {
  /** What is sought as soon as the screen opens. */
  keyword?: string
}

/**
 * Handed to the field as its searchDelay. The store's text can lag behind the field by this pause,
 * which is why submitting passes on the text of the event and not searchText.
 */
const TYPING_PAUSE = 600
const LONGEST = 30

/** One search for vessels, ports, products, companies, cargoes, news and whatever else the lines of business have. */
export default observer(function HomeSearchScreen({
  navigation,
  route,
}: ScreenProps<HomeSearchParams | undefined>) {
  // The initialiser runs on the first render only, so the store lasts as long as the screen.
  const [store] = useState(() => new HomeSearchStore())
  const { searchText, isSent } = store
  useRefresh(() => {
    // Not awaited, so a keyword from the params is sought without waiting for popular searches and
    // banner.
    void store.open()
    // Links carry whatever they like.
    const { keyword } = route.params ?? {}
    // An empty string passes this check, but searchData ignores it.
    if (typeof keyword === 'string') store.searchData(keyword)
  }, onOpen)
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            autoFocus
            value={searchText}
            maxLength={LONGEST}
            searchDelay={TYPING_PAUSE}
            onValueChange={store.setKeyword}
            onSubmitEditing={({ nativeEvent }) => store.searchData(nativeEvent.text)}
          />
        )}
      />
      <PageContainer avoidKBcover>
        {!searchText && <SearchStart store={store} />}
        {searchText && isSent && <HomeSearchResultView store={store} />}
        {searchText && !isSent && <SuggestionList store={store} />}
      </PageContainer>
    </>
  )
})
