import { reaction } from 'mobx'
import { useEffect, useRef, useState } from 'react'
import { AppState } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { DeviceEvents } from '@/core/events/Emitter'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { MessageTemplate, NotificationEvent } from '../ChatConstants'
import { ChatStore } from '../ChatStore'
import { recentChats } from '../messages/recentChats'
import type { ChatParams } from '../openChat'
import type { BottomListHandle } from './BottomList'
import { useSpokenMessages } from './useSpokenMessages'
import { VoicePlayer } from './VoicePlayer'

type NoticeToSend = NonNullable<ChatParams['notificationMessage']>

/** Not while another screen covers it, or while the phone is put away. */
const isBeforeEyes = (navigation: Pick<ScreenNavigation, 'isFocused'>) =>
  navigation.isFocused() && AppState.currentState !== 'background'

/** The store of the conversation on screen, and what other screens hand to it. */
export function useChat(params: ChatParams, navigation: ScreenNavigation) {
  const { pendingMessage, notificationMessage, targetMessage, draft } = params
  const list = useRef<BottomListHandle>(null)
  const [store] = useState(() => {
    const opened = new ChatStore({ ...params, listRef: list })
    if (targetMessage) opened.appendSingleMessage(targetMessage)
    return opened
  })
  const [voices] = useState(() => new VoicePlayer())
  useEffect(() => store.setDeal(params), [store, params])

  useEffect(() => {
    void store.open({ targetMessage })
    return () => {
      store.close()
      voices.stop()
    }
  }, [store, voices, targetMessage])

  useEffect(() => {
    const userNow = () => currentUser.userInformation.userId
    let reader = userNow()
    store.onChangeText(recentChats.of(store.conversationId).draft)
    return reaction(
      () => ({ draft: store.text, messages: store.isAtEnd ? store.messages : undefined }),
      ({ draft, messages }) => {
        // The chat of a guest goes on with whoever signs in. One that is still on screen after a sign-out is kept for nobody.
        reader ||= userNow()
        if (reader === userNow()) recentChats.keep(store.conversationId, draft, messages)
      },
    )
  }, [store])

  const takeDraft = useEvent((text: string) => {
    store.onChangeText([store.text, text].filter(Boolean).join('\n'))
    // The same words may come again.
    navigation.setParams({ draft: undefined })
  })
  useEffect(() => {
    if (draft) takeDraft(draft)
  }, [draft])

  useEffect(() => {
    const look = () => store.setSeen(isBeforeEyes(navigation))
    look()
    const phone = AppState.addEventListener('change', look)
    const stops = [navigation.addListener('focus', look), navigation.addListener('blur', look)]
    return () => {
      phone.remove()
      for (const stop of stops) stop()
    }
  }, [store, navigation])

  useSpokenMessages(store)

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
