import { useEffect, useRef, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { DeviceEvents } from '@/core/events/Emitter'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import { MessageTemplate, NotificationEvent } from '../ChatConstants'
import { ChatStore } from '../ChatStore'
import type { ChatParams } from '../openChat'
import type { BottomListHandle } from './BottomList'
import { VoicePlayer } from './VoicePlayer'

type NoticeToSend = NonNullable<ChatParams['notificationMessage']>

/** What has been written and not sent, by conversation. */
const drafts = new Map<string, string>()
forgetAtSignOut(() => drafts.clear())

/** The store of the conversation on screen, and what other screens hand to it. */
export function useChat(params: ChatParams, navigation: ScreenNavigation) {
  const { pendingMessage, notificationMessage, targetMessage } = params
  const list = useRef<BottomListHandle>(null)
  const [store] = useState(() => new ChatStore({ ...params, listRef: list }))
  const [voices] = useState(() => new VoicePlayer())

  useEffect(() => {
    void store.open({ targetMessage })
    return () => {
      store.close()
      voices.stop()
    }
  }, [store, voices, targetMessage])

  useEffect(() => {
    store.onChangeText(drafts.get(store.conversationId) ?? '')
    return () => void drafts.set(store.conversationId, store.text)
  }, [store])

  const sendNotice = ({ event, text }: NoticeToSend) => {
    void store.sendNotificationMessage(event, text)
    if (event.event === NotificationEvent.MESSAGE_UPDATE_GROUP_INFO) void store.getConversationInfo()
  }
  const takeNotice = useEvent((notice?: NoticeToSend) => notice && sendNotice(notice))
  useEffect(() => {
    if (notificationMessage) takeNotice(notificationMessage)
  }, [notificationMessage])

  /** Crew-manning cards go out by themselves; the user decides about the others. */
  const takeCard = useEvent((isAgain = false) => {
    if (!pendingMessage) return
    if (pendingMessage.code === MessageTemplate.Crewing.CREWING) void store.sendCardMessage(pendingMessage)
    else if (pendingMessage.code && !isAgain) store.showMessageCard(pendingMessage)
  })
  useEffect(() => {
    if (pendingMessage) takeCard()
  }, [pendingMessage])

  useEffect(() => {
    const subscriptions = [
      DeviceEvents.subscribe('ChatGroupManagerNoti', takeNotice),
      DeviceEvents.subscribe('Crewing_Send_Card', () => takeCard(true)),
    ]
    const stopFocus = navigation.addListener('focus', () => {
      if (!store.isGroup) void store.getChatInfos()
    })
    return () => {
      stopFocus()
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [store, navigation])

  return { store, voices, list }
}
