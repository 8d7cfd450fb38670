/*
 * Searches the buyer's matches by keyword and shows each hit as a MatchCard, using the same
 * findEnquiries and enquiryId as the lists under the tabs.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { enquiryId, findEnquiries } from '../requests/findEnquiries'
import { MatchCard } from './MatchCard'

/** Finds a match in any status by its number, its vessel or its port. */
export default observer(function SupplyListSearchScreen({ navigation }: ScreenProps) {
  // The function runs on the first render only, so the search and its results outlive later ones.
  // 'ALL' keeps the tab last chosen from narrowing the hits.
  const [search] = useState(
    () =>
      new ListSearch(
        (keyword, at) => findEnquiries(keyword, at, 'ALL'),
        new SearchHistory('SupplyMatchSearchHistory'),
        { idOf: enquiryId },
      ),
  )
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      hint={translate('SS_Match_search_tips')}
      renderItem={(match) => <MatchCard match={match} />}
    />
  )
})
