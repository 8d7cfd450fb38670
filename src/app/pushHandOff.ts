import { reaction } from 'mobx'
import { ChatListStore, openPush } from '@/chat'
import { AppStatusStore, type PushPayload } from '@/core/status/AppStatusStore'
import { forgetAtSignOut } from '@/core/user/userData'

let pendingPush: PushPayload = {}

/**
 * A notification that was tapped before the chat was signed in waits here, and opens its conversation or its
 * message list once it is. One that is tapped later opens at once.
 */
export function watchTappedNotifications() {
  const open = (payload: PushPayload) => {
    pendingPush = payload
    if (ChatListStore.isIMLogin) openNow()
  }
  const openNow = () => {
    openPush(pendingPush)
    pendingPush = {}
  }
  const drop = () => {
    pendingPush = {}
  }
  AppStatusStore.addOpenNotificationListener('pendingPush', open)
  const stopForgetting = forgetAtSignOut(drop)
  const stop = reaction(
    () => ChatListStore.isIMLogin,
    (isSignedIn) => {
      // A sign-in that failed drops the tap: it may have been meant for another user.
      if (isSignedIn) openNow()
      else drop()
    },
  )
  return () => {
    AppStatusStore.removeOpenNotificationListener('pendingPush')
    stopForgetting()
    stop()
  }
}
