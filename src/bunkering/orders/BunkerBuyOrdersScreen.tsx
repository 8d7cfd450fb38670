/*
 * Shows the buyer's orders by handing buyOrders, the buyer's card and the search route to
 * OrderLists, which does the loading and the tabs.
 */
import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { BunkerBuyOrderListItem } from './BunkerBuyOrderListItem'
import { OrderLists, type OrdersHostProps } from './OrderLists'
import { buyOrders } from './OrdersStore'

/**
 * Keyed by tab code. O, A and X have no entry, so no hints are given for them.
 */
const NOTES = {
  U: ['click_View_to_check_enquiry_datails', 'click_Pay_Now_to_select_payment_method'],
  V: ['Click_Check_Order_to_verify_this_order'],
}

/** What the user has asked for and bought; of a guest, what this phone has sent. */
export default observer(function BunkerBuyOrdersScreen(props: OrdersHostProps) {
  return (
    <OrderLists
      {...props}
      title={translate('BU_buy_order')}
      store={buyOrders}
      notes={NOTES}
      start={{
        action: translate('BU_Send_Enquiry'),
        // OrderLists offers this under the first tab while it is empty, so that a buyer without
        // orders can begin one.
        onAction: () => props.navigation.navigate('BunkeringAddEnquiry'),
      }}
      renderItem={(item) => <BunkerBuyOrderListItem item={item} />}
      onSearch={() => props.navigation.navigate('BunkeringSearchScreen')}
    />
  )
})
