import { DeviceEvents } from '@/core/events/Emitter'
import { readMessages } from '../messages/readMessage'
import type { RelayEvent } from './frames'

/** The name under which an event of the chat reaches whoever listens to `DeviceEvents`. */
export const relayed = (event: RelayEvent | 'loadMessages') => `EventEmitter.${event}`

/** Hears of each row that an event brings. Servers may send any event without them. */
export const onRelayed = <Row>(event: RelayEvent, hear: (rows: readonly Row[]) => void) =>
  DeviceEvents.subscribe<unknown>(relayed(event), (payload) =>
    hear(Array.isArray(payload) ? payload.filter(Boolean) : []),
  )

const relay =
  <Payload>(event: RelayEvent, read?: (rows: Payload[]) => unknown) =>
  (payload?: unknown) =>
    DeviceEvents.publish(relayed(event), read && Array.isArray(payload) ? read(payload) : payload)

/** Hands on what the chat server tells. */
export const EventEmitter: Record<RelayEvent, (payload?: unknown) => void> & { init(): void } = {
  init: () => console.log('[im_sdk] IMEventEmitterManager init-----------------'),
  setMessageDidReceive: relay('setMessageDidReceive', readMessages),
  setCmdMessageDidReceive: relay('setCmdMessageDidReceive'),
  setMessageDidRead: relay('setMessageDidRead'),
  setMessageDidRecall: relay('setMessageDidRecall'),
  setConversationListDidUpdate: relay('setConversationListDidUpdate'),
  setDidLeaveGroup: relay('setDidLeaveGroup'),
  setUserDidJoinGroup: relay('setUserDidJoinGroup'),
  setUserDidLeaveGroup: relay('setUserDidLeaveGroup'),
  setUserAccountDidLoginFromOtherDevice: relay('setUserAccountDidLoginFromOtherDevice'),
  setUserAccountDidRemoveFromServer: relay('setUserAccountDidRemoveFromServer'),
}
