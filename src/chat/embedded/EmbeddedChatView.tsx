import { randomUUID } from 'expo-crypto'
import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useEvent } from '@/common/useEvent'
import { AppColors } from '@/components/look/AppColors'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_CHAT_CREATE_MESSAGE, EVENT_CHAT_FILL_MESSAGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { useKeyboardHeight } from '@/platform/keyboard'
import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import { BottomList, type BottomListHandle } from '../conversation/BottomList'
import { VoicePlayer } from '../conversation/VoicePlayer'
import { InputBar } from '../input/InputBar'
import { MessageInput } from '../input/MessageInput'
import { SendButton } from '../input/SendButton'
import { ChatActionsButton, type NewMessage } from './ChatActionsButton'
import { ChatMessageRow } from './ChatMessageRow'
import { ChatOtherDataStore } from './ChatOtherDataStore'
import { type CardChatMessage, CardMessageType } from './cardMessages'
import { chatStore } from './dealChat'
import { LoadHistoryButton } from './LoadHistoryButton'

/** What names the business record that the chat is about; each business has its own word for it. */
export interface DealParams {
  supplyId?: string
  transactionId?: string
  offerId?: string
  sourceId?: string
}

interface EmbeddedChatViewProps {
  ref?: Ref<typeof chatStore>
  navi: ScreenNavigation
  route: { params?: DealParams }
  /** Draws the cards of the business around it. */
  renderCustomView?: (message: CardChatMessage) => ReactNode
}

const { State, Actions } = chatStore

/** The chat of a deal, under whatever its screen shows of the deal. */
export default observer(function EmbeddedChatView({
  ref,
  navi,
  route: { params = {} },
  renderCustomView,
}: EmbeddedChatViewProps) {
  useImperativeHandle(ref, () => chatStore)
  const list = useRef<BottomListHandle>(null)
  const [voices] = useState(() => new VoicePlayer())
  useEffect(() => voices.stop, [voices])
  const dealId = params.supplyId ?? params.transactionId ?? params.offerId ?? params.sourceId
  const goBack = useEvent(() => navi.goBack())

  useEffect(() => {
    if (!dealId) return
    let isShown = true
    void Actions.createOrderConversations(dealId, () => isShown && goBack()).then(() => {
      if (!isShown || !State.conversationId) return
      Object.assign(ChatOtherDataStore, { covsId: State.conversationId, onSend: Actions.onSend })
      EventBus.publish(EVENT_CHAT_CREATE_MESSAGE, State.conversationId)
      EventBus.publish(EVENT_CHAT_FILL_MESSAGE, State.messages)
    })
    return () => {
      isShown = false
      Actions.close()
      Object.assign(ChatOtherDataStore, { covsId: '', onSend: null })
    }
  }, [dealId])

  const [hasOlder, setHasOlder] = useState(true)
  const loadHistory = async () => {
    const before = State.messages.length
    await Actions.loadHistory()
    setHasOlder(State.messages.length > before)
  }

  const send = (message: NewMessage) => {
    const { userId, userName: name, userAvatar: avatar } = currentUser.userInformation
    const record = {
      ...message,
      id: randomUUID(),
      covsId: State.conversationId,
      loadAll: true,
      sendTime: Date.now(),
      user: { userId, name, avatar },
    }
    Actions.onSend([record])
    list.current?.scrollToEnd()
  }

  const { bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardHeight()
  const lift = useAnimatedStyle(() => ({ paddingBottom: Math.max(keyboard.value, bottom) }))

  return (
    <Animated.View style={[styles.chat, lift]}>
      <View style={styles.messages}>
        <BottomList
          ref={list}
          rows={State.messages}
          keyOf={({ id }) => id}
          typeOf={({ type }) => type}
          render={(message, previous) => (
            <ChatMessageRow
              currentMessage={message}
              previousMessage={previous}
              navi={navi}
              renderCustomView={renderCustomView}
              voices={voices}
            />
          )}
          header={
            hasOlder && State.messages.length >= MESSAGE_COUNT_PER_BATCH ? (
              <LoadHistoryButton isLoadingHistory={State.isLoadingHistory} onLoadHistory={loadHistory} />
            ) : undefined
          }
        />
      </View>
      <Composer onSend={send} />
    </Animated.View>
  )
})

function Composer({ onSend }: { onSend: (message: NewMessage) => void }) {
  const [draft] = useState(() =>
    observable(
      {
        text: '',
        onChangeText(text: string) {
          this.text = text
        },
      },
      {},
      { autoBind: true },
    ),
  )
  const send = () => {
    const msgDetail = draft.text
    if (!msgDetail.trim()) return
    draft.onChangeText('')
    onSend({ type: CardMessageType.text, subType: 0, msgDetail })
  }
  return (
    <InputBar>
      <ChatActionsButton onSend={onSend} />
      <MessageInput draft={draft} onSend={send} />
      <SendButton draft={draft} onSend={send}>
        <View style={styles.edge} />
      </SendButton>
    </InputBar>
  )
}

const styles = StyleSheet.create({
  chat: { flex: 1, backgroundColor: AppColors.white },
  edge: { width: 8 },
  messages: { flex: 1, backgroundColor: AppColors.background },
})
