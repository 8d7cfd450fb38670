/*
 * Searches the supplier's received enquiries across all tabs, with the same cards and next steps
 * as in the list.
 */
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import type { InvitationRecord } from '../records'
import { BunkerSellOrderListItem } from './BunkerSellOrderListItem'
import { sellOrders } from './OrdersStore'

export default function BunkeringSellSearchScreen({ navigation }: ScreenProps) {
  // Created once per mounted screen, so redraws keep the search. searchOrders can be passed bare
  // because its store binds its methods.
  const [search] = useState(
    () => new ListSearch<InvitationRecord>(sellOrders.searchOrders, undefined, { more: false }),
  )
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      renderItem={(item) => <BunkerSellOrderListItem item={item} />}
    />
  )
}
