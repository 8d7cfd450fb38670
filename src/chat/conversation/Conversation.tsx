import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useRef } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { useKeyboardHeight } from '@/platform/keyboard'
import { ChatActionPanel, type PanelHandle } from '../input/ChatActionPanel'
import type { ChatMessage } from '../records'
import { CardPreview } from './CardPreview'
import { callCustomerService } from './customerService'
import type { RenderCard } from './MessageCell'
import { MessageList } from './MessageList'
import { SelectionBar } from './SelectionBar'
import type { useChat } from './useChat'

interface ConversationProps {
  chat: ReturnType<typeof useChat>
  navigation: ScreenNavigation
  /** Draws what a deal has written. */
  renderCard?: RenderCard
  /** It stands under a deal, on its screen. */
  isInDeal?: boolean
  /** Above the oldest message. */
  header?: ReactElement
  /** Where messages are written, when it is not the usual panel. */
  children?: ReactNode
}

/** The messages of a chat, and under them whatever the user does in it. */
export const Conversation = observer(function Conversation({
  chat: { store, voices, list },
  navigation,
  renderCard,
  isInDeal,
  header,
  children,
}: ConversationProps) {
  const panel = useRef<PanelHandle>(null)
  const { bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardHeight()
  // The messages and the field move up as one: nothing is laid out anew while the keyboard comes.
  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboard.value - bottom) }],
  }))

  const forward = (messages: readonly ChatMessage[]) => {
    if (store.serviceSelectPart) void callCustomerService(store, navigation, messages)
    else navigation.navigate('IMTransmitSelectMembersScreen', { msg: messages, bizType: store.bizType })
    store.selectMoreChange(false)
  }

  const { messageCard } = store
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.conversation, lift]}>
        <MessageList
          ref={list}
          chatStore={store}
          voices={voices}
          renderCard={renderCard}
          isInDeal={isInDeal}
          header={header}
          onPress={() => panel.current?.closeRow()}
          onDrag={() => (panel.current ? panel.current.close() : Keyboard.dismiss())}
        />
        {store.selectMore ? (
          <SelectionBar chatStore={store} onForward={forward} />
        ) : store.isRemovedGroup ? (
          <Text style={[styles.left, { paddingBottom: bottom + 16 }]}>{translate('IM_left_group')}</Text>
        ) : (
          <>
            {messageCard && (
              <CardPreview
                data={messageCard}
                onSend={() => void store.sendCardMessage(messageCard)}
                onDismiss={store.dismissMessageCard}
              />
            )}
            {children ?? <ChatActionPanel ref={panel} chatStore={store} onSpeak={voices.stop} />}
          </>
        )}
      </Animated.View>
    </View>
  )
})

const styles = StyleSheet.create({
  // The oldest messages on screen slide under what stands above when the keyboard comes.
  frame: { flex: 1, overflow: 'hidden', backgroundColor: AppColors.background },
  conversation: { flex: 1 },
  left: {
    paddingTop: 16,
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    color: AppColors.textLabel,
    backgroundColor: AppColors.white,
  },
})
