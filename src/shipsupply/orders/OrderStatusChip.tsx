import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import { orderWords } from './orderStatus'

/** How far an order has come, and whether it waits for its buyer. */
export const OrderStatusChip = observer(function OrderStatusChip({ status }: { status: string }) {
  const words = orderWords(status)
  return words ? (
    <StatusTag text={translate(words.name)} state={words.state} isUrgent={words.isUrgent} />
  ) : null
})
