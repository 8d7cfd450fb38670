import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { callSearch } from '../callLists'
import { FoundCount } from '../FoundCount'
import { PortAgencyApi } from '../PortAgencyApi'
import { OwnCallCard } from './OwnCallCard'

/** An owner finds a port call by its number, vessel, port or agency. */
export default function SOJobEnquirySearch({ navigation }: ScreenProps) {
  const [search] = useState(() => callSearch(PortAgencyApi.getBuyOrders, 'PortAgencyCallSearchHistory'))
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      ListHeaderComponent={<FoundCount pages={search.results} />}
      renderItem={(row) => <OwnCallCard row={row} namesStatus />}
    />
  )
}
