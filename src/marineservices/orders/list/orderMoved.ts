import { EventBus } from '@/core/events/Emitter'
import { type Cause, onEvent } from '@/kit/page/useRefresh'
import type { OrderTab } from '../statuses'

const ORDER_MOVED = 'marineServiceOrderMoved'

/** A step has led an order to another tab: whoever comes back to the lists finds it there. */
export const orderMoved = (tab: OrderTab) => EventBus.publish(ORDER_MOVED, tab)

export const onOrderMoved: Cause<OrderTab> = onEvent(ORDER_MOVED)
