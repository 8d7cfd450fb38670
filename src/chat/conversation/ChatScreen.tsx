import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useLasting } from '@/common/useLasting'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { ChoiceDialog } from '@/components/named/TipsDialog'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { type ChatStore, noticeBtns } from '../ChatStore'
import { myChatId } from '../chatAccount'
import { chatSocket } from '../client/ChatSocket'
import { DealBar, dealPartner, useDealCards } from '../embedded/dealParts'
import { faceOf } from '../messages/names'
import type { ChatParams } from '../openChat'
import { CustomerServiceBar, SuspensionBanner } from './Banners'
import { Conversation } from './Conversation'
import { callCustomerService } from './customerService'
import { useChat } from './useChat'

/** One conversation, with one person or a group. */
export default observer(function ChatScreen({ route, navigation }: ScreenProps<ChatParams>) {
  const chat = useChat(route.params, navigation)
  const { store } = chat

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

  const { conversationInfo } = store
  const renderCard = useDealCards(store, navigation)
  return (
    <View style={styles.screen}>
      <HeaderBar
        navigation={navigation}
        renderTitle={() => <Title store={store} />}
        rightIcon={store.isRemovedGroup ? undefined : images.icon.more}
        rightLabel={translate('IM_chat_info')}
        onRightPress={() =>
          navigation.navigate('ChatGroupInfoScreen', {
            conversationId: store.conversationId,
            type: store.type,
          })
        }
      />
      {store.isGroup && Boolean(conversationInfo?.mute) && (
        <SuspensionBanner until={conversationInfo?.endMuteTime} />
      )}
      {store.showCustomerServiceApplication && !store.selectMore && (
        <CustomerServiceBar onApply={askForHistory} />
      )}
      <DealBar store={store} navigation={navigation} />
      <Conversation chat={chat} navigation={navigation} renderCard={renderCard} />
    </View>
  )
})

const Title = observer(function Title({ store }: { store: ChatStore }) {
  const { subject, isGroup, conversationMembers, chatUserInfo } = store
  const partner = conversationMembers.find(({ imUserName }) => imUserName === chatUserInfo?.imUserName)
  const company = !isGroup && !partner?.anonymous ? partner?.companyName : undefined
  // With the same person, there may be another chat in which the user has a name.
  const own = conversationMembers.find(({ imUserName }) => imUserName === myChatId())
  const { name } = faceOf(own)
  const you = translate('IM_Chart_Notification_Massage_you_from')
  const alias = own?.anonymous && name && labelled(you, name)
  const shown = [alias, company ?? dealPartner(store)].filter(Boolean).join(' · ')
  const isConnecting = useLasting(chatSocket.state === 'connecting', 1000)
  const second = isConnecting ? translate('IM_ws_connecting') : shown
  const nameLook = [styles.name, Boolean(second) && styles.aboveSecond]
  const count = isGroup && conversationMembers.length ? `\u00A0(${conversationMembers.length})` : ''
  return (
    <View accessibilityRole={subject ? 'header' : undefined} style={styles.title}>
      <View style={styles.subject}>
        <Text style={[nameLook, styles.shrinks]} numberOfLines={1} maxFontSizeMultiplier={1.1}>
          {subject}
        </Text>
        <Text style={nameLook} maxFontSizeMultiplier={1.1}>
          {count}
        </Text>
      </View>
      {second ? (
        <Text style={styles.second} numberOfLines={1} maxFontSizeMultiplier={1.1}>
          {second}
        </Text>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  title: { alignItems: 'center', gap: 2 },
  subject: { flexDirection: 'row', maxWidth: '100%' },
  shrinks: { flexShrink: 1 },
  name: {
    fontSize: AppDimens.font_title,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  aboveSecond: { fontSize: AppDimens.font_size_middle },
  second: { fontSize: AppDimens.font_size_small, color: AppColors.white },
})
