import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { EnquiryCard } from './EnquiryCard'
import { enquiryId, findEnquiries } from './findEnquiries'

/** Finds a request by its number, its vessel or its port. */
export default observer(function SupplyRFQSearchScreen({ navigation }: ScreenProps) {
  const [search] = useState(
    () => new ListSearch(findEnquiries, new SearchHistory('SupplyRFQSearchHistory'), { idOf: enquiryId }),
  )
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      hint={['SS_rfqID', 'SS_Vessel_Name', 'SS_Port'].map((key) => translate(key)).join(' / ')}
      emptyText={`${translate('SS_rfq_list_no_search')}${search.keyword}${translate('SS_rfq_list_no_search_sub')}`}
      renderItem={(enquiry) => <EnquiryCard enquiry={enquiry} searchKey={search.keyword} />}
    />
  )
})
