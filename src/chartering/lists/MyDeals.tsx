import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { DealLists, myCargoes, myOrders } from './DealLists'
import { DealListsView } from './DealListsView'
import { MyCargoListItem } from './MyCargoListItem'
import { MyOrderListItem } from './MyOrderListItem'

interface Props {
  navigation: ScreenNavigation
}

const NOTES = {
  OPEN: ['CH_order_list_tips_open'],
  ON_SUB: ['CH_order_list_tips_onsub'],
  FIXED: ['CH_order_list_tips_fixed'],
  ALL: ['CH_order_list_tips'],
}

/** What the user wants carried; of a guest, what this phone has posted. */
export const MyCargoes = observer(function MyCargoes({ navigation }: Props) {
  const [store] = useState(() => new DealLists(myCargoes))
  return (
    <DealListsView
      navigation={navigation}
      store={store}
      renderItem={(cargo) => <MyCargoListItem item={cargo} />}
      onSearch={() => navigation.navigate('MyCargoSearchScreen')}
      notes={NOTES}
      start={{
        text: translate('CH_no_cargo_new'),
        action: translate('CH_post_cargo'),
        onAction: () => navigation.navigate('MatchedVesselsScreen', { vesselType: '' }),
      }}
    />
  )
})

/** What the company was asked to carry or has offered on. Only users have it. */
export const MyOrders = observer(function MyOrders({ navigation }: Props) {
  const [store] = useState(() => new DealLists(myOrders))
  return (
    <DealListsView
      navigation={navigation}
      store={store}
      renderItem={(offer) => <MyOrderListItem item={offer} />}
      onSearch={() => navigation.navigate('MyCargoSearchScreen', { isOrder: true })}
      start={{
        text: translate('CH_no_orders'),
        action: translate('CH_find_cargo'),
        onAction: () => navigation.navigate('FindCargo'),
      }}
    />
  )
})
