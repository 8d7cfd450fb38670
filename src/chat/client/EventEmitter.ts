import { DeviceEvents } from '@/core/events/Emitter'
import type { RelayEvent } from './frames'

/** The name under which an event of the chat reaches whoever listens to `DeviceEvents`. */
export const relayed = (event: RelayEvent | 'loadMessages') => `EventEmitter.${event}`

const relay = (event: RelayEvent) => (payload?: unknown) => DeviceEvents.publish(relayed(event), payload)

/** Hands on what the chat server tells. */
export const EventEmitter: Record<RelayEvent, (payload?: unknown) => void> = {
  setMessageDidReceive: relay('setMessageDidReceive'),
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
