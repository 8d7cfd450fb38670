import type { ScreenProps } from '@/core/navigation/NavigationService'
import OrderList, { type MyOrderParams } from './OrderList'

/** The user's orders, for those who are led to one of their tabs. */
export default function MSMyOrderScreen({
  navigation,
  route: { params },
}: ScreenProps<MyOrderParams | undefined>) {
  return <OrderList navigation={navigation} asked={params} onBack={navigation.goBack} />
}
