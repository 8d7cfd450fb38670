import { ChatListStore, NotificationStore } from '@/chat'
import { DeviceEvents } from '@/core/events/Emitter'
import { SERVICESCENTER } from '@/home'

/** Signs in to the chat, and counts what is unread, now and when the home screen asks for it. */
export function connectChat() {
  const count = () => void NotificationStore.getUnreadCountAll()
  void ChatListStore.loginEasemobIM()
  count()
  return DeviceEvents.subscribe(SERVICESCENTER, count).remove
}
