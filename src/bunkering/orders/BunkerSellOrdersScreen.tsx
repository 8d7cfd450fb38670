import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { BunkerSellOrderListItem } from './BunkerSellOrderListItem'
import { OrderLists, type OrdersHostProps } from './OrderLists'
import { sellOrders } from './OrdersStore'

/** Which enquiries a supplier has received, and what came of them. */
export default observer(function BunkerSellOrdersScreen(props: OrdersHostProps) {
  return (
    <OrderLists
      {...props}
      title={translate('BU_sell_order')}
      store={sellOrders}
      notes="bunkerSeller"
      renderItem={(item) => <BunkerSellOrderListItem item={item} />}
      onSearch={() => props.navigation.navigate('BunkeringSellSearchScreen')}
    />
  )
})
