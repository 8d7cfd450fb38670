import { reaction, when } from 'mobx'
import { AppState } from 'react-native'
import { ChatListStore, NotificationStore } from '@/chat'
import { AlertConfirmStatus } from '@/common/access'
import { DeviceEvents } from '@/core/events/Emitter'
import { SERVICESCENTER } from '@/home'

/**
 * Signs in to the chat once the user has consented, and counts what is unread now, at each visit to the home
 * screen, and when the user is back.
 */
export function connectChat() {
  const count = () => void NotificationStore.loadRows()
  // The broker makes an account for this phone.
  const stopAsking = when(
    () => AlertConfirmStatus.policy,
    () => void ChatListStore.loginEasemobIM(),
  )
  // The platform's own messages are those of a chat account.
  const stopWaiting = reaction(() => ChatListStore.isIMLogin, count, { fireImmediately: true })
  const homeUp = DeviceEvents.subscribe(SERVICESCENTER, count)
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'active') count()
  })
  return () => {
    stopAsking()
    stopWaiting()
    homeUp.remove()
    appState.remove()
  }
}
