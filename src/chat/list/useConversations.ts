import { useCallback, useEffect, useState } from 'react'
import { afterDrawing } from '@/common/afterDrawing'
import { DeviceEvents } from '@/core/events/Emitter'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ChatListStore } from '../ChatListStore'
import { goChatListScreenBefore } from '../client/ChatSocket'
import { NotificationStore } from '../notifications/NotificationStore'

function loadNotices() {
  const { imUserName } = ChatListStore.easemobIMUserInfo
  // Signing in to the chat asks for everything once more.
  if (!imUserName) return
  void NotificationStore.getSystemAndPromotionContents()
  void NotificationStore.getSystemAndPromotionUnreadCount(imUserName)
}

/** Keeps the conversations and what the platform has to say current while a screen shows them. */
export function useConversations(navigation: Pick<ScreenNavigation, 'addListener'>) {
  const [isLoading, setLoading] = useState(true)

  const reload = useCallback(async () => {
    setLoading(true)
    await ChatListStore.getChatListData(1, () => {})
    setLoading(false)
  }, [])

  useEffect(() => {
    // Every screen that shows the conversations has a function of its own: closing one leaves the others theirs.
    const refresh = () => {
      void reload()
      loadNotices()
    }
    const takeOver = () => {
      ChatListStore.uploadConversationList = refresh
      refresh()
    }
    const stopBegin = afterDrawing(() => {
      takeOver()
      goChatListScreenBefore()
    })
    const subscription = DeviceEvents.subscribe('IMMessageChange', refresh)
    const stopFocus = navigation.addListener('focus', takeOver)
    return () => {
      stopBegin()
      stopFocus()
      subscription.remove()
      if (ChatListStore.uploadConversationList === refresh) ChatListStore.uploadConversationList = undefined
    }
  }, [navigation, reload])

  return { isLoading, reload }
}
