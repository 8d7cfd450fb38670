import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useLasting } from '@/common/useLasting'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { ChoiceDialog } from '@/components/overlay/TipsDialog'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { useKeyboardHeight } from '@/platform/keyboard'
import { type ChatStore, noticeBtns } from '../ChatStore'
import { chatSocket } from '../client/ChatSocket'
import { ChatActionPanel, type PanelHandle } from '../input/ChatActionPanel'
import type { ChatParams } from '../openChat'
import type { ChatMessage } from '../records'
import { CustomerServiceBar, SuspensionBanner } from './Banners'
import { CardPreview } from './CardPreview'
import { callCustomerService } from './customerService'
import { MessageList } from './MessageList'
import { SelectionBar } from './SelectionBar'
import { useChat } from './useChat'

/** One conversation, with one person or a group. */
export default observer(function ChatScreen({ route, navigation }: ScreenProps<ChatParams>) {
  const { store, voices, list } = useChat(route.params, navigation)
  const panel = useRef<PanelHandle>(null)
  const { bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardHeight()
  // The messages and the field move up as one: nothing is laid out anew while the keyboard comes.
  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboard.value - bottom) }],
  }))

  const askForHistory = () =>
    ChoiceDialog.showDialog({
      title: translate('ship_supply_notice'),
      message: translate('IM_notice_message'),
      data: noticeBtns,
      callBack(index) {
        if (noticeBtns[index] !== 'IM_forward_part') {
          const isAll = noticeBtns[index] === 'IM_forward_all'
          return void callCustomerService(store, navigation, isAll ? store.messages : [])
        }
        store.selectMoreChange(true)
        runInAction(() => {
          store.serviceSelectPart = true
        })
      },
    })

  const forward = (messages: readonly ChatMessage[]) => {
    if (store.serviceSelectPart) void callCustomerService(store, navigation, messages)
    else navigation.navigate('IMTransmitSelectMembersScreen', { msg: messages })
    store.selectMoreChange(false)
  }

  const { messageCard, conversationInfo } = store
  return (
    <View style={styles.screen}>
      <View style={styles.top}>
        <HeaderBar
          navigation={navigation}
          renderTitle={() => <Title store={store} />}
          rightIcon={images.icon.more}
          rightLabel={translate('IM_chat_info')}
          onRightPress={() =>
            navigation.navigate('ChatGroupInfoScreen', {
              conversationId: store.conversationId,
              type: store.type,
            })
          }
        />
        {store.isGroup && conversationInfo?.mute && <SuspensionBanner until={conversationInfo.endMuteTime} />}
        {store.showCustomerServiceApplication && !store.selectMore && (
          <CustomerServiceBar onApply={askForHistory} />
        )}
      </View>
      <Animated.View style={[styles.conversation, lift]}>
        <MessageList
          ref={list}
          chatStore={store}
          voices={voices}
          onPress={() => panel.current?.closeRow()}
          onDrag={() => panel.current?.close()}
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
            <ChatActionPanel ref={panel} chatStore={store} />
          </>
        )}
      </Animated.View>
    </View>
  )
})

const Title = observer(function Title({ store }: { store: ChatStore }) {
  const { subject, isGroup, conversationMembers, chatUserInfo } = store
  const partner = conversationMembers.find(({ imUserName }) => imUserName === chatUserInfo?.imUserName)
  const company = !isGroup && !partner?.anonymous ? partner?.companyName : undefined
  const isConnecting = useLasting(chatSocket.state === 'connecting', 1000)
  const second = isConnecting ? translate('IM_ws_connecting') : company
  const count = isGroup && conversationMembers.length ? `\u00A0(${conversationMembers.length})` : ''
  return (
    <View accessibilityRole="header" style={styles.title}>
      <View style={styles.subject}>
        <Text style={[styles.name, styles.shrinks]} numberOfLines={1}>
          {subject}
        </Text>
        <Text style={styles.name}>{count}</Text>
      </View>
      {second ? (
        <Text style={styles.second} numberOfLines={1}>
          {second}
        </Text>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  // The oldest messages on screen slide under it when the keyboard comes.
  top: { zIndex: 1 },
  conversation: { flex: 1 },
  left: {
    paddingTop: 16,
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    color: AppColors.textLabel,
    backgroundColor: AppColors.white,
  },
  title: { alignItems: 'center', gap: 2 },
  subject: { flexDirection: 'row', maxWidth: '100%' },
  shrinks: { flexShrink: 1 },
  name: {
    fontSize: AppDimens.font_title,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  second: { fontSize: AppDimens.font_size_small, color: AppColors.white },
})
