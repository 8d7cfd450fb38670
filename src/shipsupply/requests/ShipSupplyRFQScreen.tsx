import type { ScreenProps } from '@/core/navigation/NavigationService'
import RequestsPage from './RequestsPage'

/** The same as under the tab of the shop. */
export default function ShipSupplyRFQScreen({ navigation }: ScreenProps) {
  return <RequestsPage navigation={navigation} />
}
