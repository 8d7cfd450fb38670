import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { FlightFields } from '../../forms/FlightFields'
import { PositionFields } from '../../forms/PositionFields'
import { RequestEdit } from '../../request/RequestEdit'
import { kindOfOrder } from '../kinds'
import type { OrderParams } from '../records'
import { FirstRequest } from './FirstRequest'

/** Changes a request of the first generation that nobody has answered yet. */
export default function OrderDetailsEdit({ navigation, route }: ScreenProps<OrderParams>) {
  const { request, flight, position } = useWritten(() => new FirstRequest(route.params.rfqId))
  return (
    <RequestEdit request={request} navigation={navigation} title="MS_orderDetail" button="lang_Confirm">
      {(order) => (
        <>
          {kindOfOrder(order) === 'helicopter' && <FlightFields flight={flight} />}
          {kindOfOrder(order) === 'tanks' && <PositionFields position={position} />}
        </>
      )}
    </RequestEdit>
  )
}
