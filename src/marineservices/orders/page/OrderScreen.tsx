import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import type { OrderParams } from '../records'
import { CategoryOrderStore } from './CategoryOrderStore'
import { callsFor } from './callsFor'
import { OrderView } from './OrderView'

export interface QuotationParams extends OrderParams {
  /** Whose quotation it shows. */
  supplierId?: string
}

/** The buyer's page of a request, from its sending to the review. */
export default function OrderScreen({
  navigation,
  route,
}: ScreenProps<QuotationParams> & { route: { name?: string } }) {
  const { rfqId, supplierId } = route.params
  const page = useWritten(() => new CategoryOrderStore(rfqId, supplierId, callsFor(route.name, route.params)))
  return <OrderView page={page} navigation={navigation} />
}
