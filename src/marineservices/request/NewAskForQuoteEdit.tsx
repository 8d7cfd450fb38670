import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import type { OrderParams } from '../orders/records'
import { changedRequest } from './MarineRequestFormStore'
import { RequestEdit } from './RequestEdit'

/** Changes a request that nobody has answered yet. */
export default function NewAskForQuoteEdit({ navigation, route }: ScreenProps<OrderParams>) {
  const request = useWritten(() => changedRequest(route.params.rfqId))
  return <RequestEdit request={request} navigation={navigation} />
}
