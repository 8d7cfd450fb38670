/*
 * Shows the supplier's received enquiries through OrderLists, fed by sellOrders. It passes no
 * start, so an empty first tab has a title but no button to begin an order.
 */
import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { BunkerSellOrderListItem } from './BunkerSellOrderListItem'
import { OrderLists, type OrdersHostProps } from './OrderLists'
import { sellOrders } from './OrdersStore'

/**
 * Keyed by tab code; U and X have no hints. The O hints cover making, viewing and revising an
 * offer, since all three kinds of card stand under that tab.
 */
const NOTES = {
  O: [
    'Click_View_to_check_your_quotation',
    'You_got_New_Enquiry_click_Make_Offer_Now',
    'Click_Revise_Offer_to_change_your_quotation',
  ],
  A: ['You_got_New_Enquiry_click_Update_Delivery_Order_to_quote'],
  V: ['Click_View_Delivery_Order_For_buyer_reply'],
}

/** Which enquiries a supplier has received, and what came of them. */
export default observer(function BunkerSellOrdersScreen(props: OrdersHostProps) {
  return (
    <OrderLists
      {...props}
      title={translate('BU_sell_order')}
      store={sellOrders}
      notes={NOTES}
      renderItem={(item) => <BunkerSellOrderListItem item={item} />}
      onSearch={() => props.navigation.navigate('BunkeringSellSearchScreen')}
    />
  )
})
