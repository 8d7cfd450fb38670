/*
 * Connects the search field, the history and the grid of services to one ListSearch, which asks
 * findServices for pages by keyword. The port bar sits above the results, and a new port repeats
 * the search for the current keyword. Recommended services appear both as the extra content and
 * below an empty result.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { useRefresh } from '@/kit/page/useRefresh'
import { onServicePort } from '../service/servicePort'
import { findServices, type ListedService } from './findServices'
import { NoServices } from './NoServices'
import { PortBar } from './PortBar'
import { RecommendedServicesSection } from './RecommendedServicesSection'
import { serviceGrid } from './serviceGrid'

/**
 * Kept outside the component and passed uncalled to useState, so one search is made per mount. The
 * id tells the services of different pages apart.
 */
const newSearch = () =>
  new ListSearch<ListedService>(
    (keyword, { page }) => findServices({ keyword }, page),
    new SearchHistory('MarineServiceSearchHistory'),
    { idOf: ({ id }) => id },
  )

/** Finds services of the service port while the user types. */
export default observer(function MarineServiceSearch({ navigation }: ScreenProps) {
  const [search] = useState(newSearch)
  const { keyword } = search
  // Only the port triggers this; what the user types goes through the search page itself.
  useRefresh(() => search.search(keyword), onServicePort)
  return (
    <ListSearchPage
      {...serviceGrid({ searchText: keyword, onPress: () => search.submit(keyword) })}
      navigation={navigation}
      hint={translate('SP_Search_for_Marine_Services')}
      bar={<PortBar />}
      search={search}
      isCatalogue
      more={<RecommendedServicesSection />}
      ListEmptyComponent={<NoServices hasRecommended title={translate('lang_text_noresult')} />}
    />
  )
})
