import type { ScreenProps } from '@/core/navigation/NavigationService'
import type { OrderTab } from '../statuses'
import OrderList from './OrderList'

export interface MyOrderParams {
  /** The tab to begin with. */
  currentTab?: OrderTab
}

/** The user's orders, for those who are led to one of their tabs. */
export default function MSMyOrderScreen({
  navigation,
  route: { params },
}: ScreenProps<MyOrderParams | undefined>) {
  return <OrderList navigation={navigation} currentTab={params?.currentTab} onBack={navigation.goBack} />
}
