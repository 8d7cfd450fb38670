/*
 * Searches the buyer's orders by keyword across all tabs and shows the hits as the same cards as
 * in the list.
 */
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import type { EnquiryRecord } from '../records'
import { BunkerBuyOrderListItem } from './BunkerBuyOrderListItem'
import { buyOrders } from './OrdersStore'

export default function BunkeringSearchScreen({ navigation }: ScreenProps) {
  // The initializer keeps one search for as long as the screen is mounted. searchOrders asks for
  // page 1 with 100 rows, hence no further pages.
  const [search] = useState(
    () => new ListSearch<EnquiryRecord>(buyOrders.searchOrders, undefined, { more: false }),
  )
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      renderItem={(item) => <BunkerBuyOrderListItem item={item} />}
    />
  )
}
