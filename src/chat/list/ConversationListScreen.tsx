import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useLasting } from '@/common/useLasting'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { List } from '@/components/lists/List'
import { SwipeActionRow } from '@/components/lists/SwipeableRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PicturesLater } from '@/components/look/PicturesLater'
import { EmptyView, NoConnectionView } from '@/components/page/EmptyView'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { translate } from '@/i18n/translate'
import { ChatListStore } from '../ChatListStore'
import { openChat } from '../openChat'
import type { Conversation } from '../records'
import { ConversationCell } from './ConversationCell'
import { titleOf } from './conversationTexts'
import { ListTop } from './ListTop'
import { type MenuEntry, PopoverMenu } from './PopoverMenu'
import { useConversations } from './useConversations'

const MENU: MenuEntry[] = [
  { titleKey: 'IM_Conversation_list_Popover_menu_New_Chat', route: ['IMSelectMembersScreen'] },
]

function open(conversation: Conversation) {
  const { conversationId, type } = conversation
  openChat({ conversationId, type, title: titleOf(conversation) })
}

const remove = (conversation: Conversation) => void ChatListStore.deleteToConversationList(conversation)

const reconnect = () => void ChatListStore.loginEasemobIM()

/** All conversations of the user: a tab, or a screen of its own with a way back. */
export default observer(function ConversationListScreen({
  route,
  navigation,
}: ScreenProps<{ showLeftBtn?: boolean } | undefined>) {
  const { isLoading, reload } = useConversations(navigation)
  const [isPulled, setPulled] = useState(false)
  const rows = ChatListStore.conversationArr

  const pull = async () => {
    setPulled(true)
    ChatListStore.doubtNames()
    await reload()
    setPulled(false)
  }
  const nothing =
    AppStatusStore.socketConnected && ChatListStore.isTold ? (
      <EmptyView
        icon={images.icon.icon_im_conversation_list_empty}
        text={translate('IM_Conversation_list_empty')}
      />
    ) : (
      <NoConnectionView onPress={reconnect} />
    )
  return (
    <View style={styles.screen}>
      <PicturesLater>
        <Head navigation={navigation} hasWayBack={route.params?.showLeftBtn} />
        <List
          data={rows}
          keyExtractor={({ conversationId }) => conversationId}
          renderItem={({ item }) => (
            <ConversationCell item={item} onConversationCellClick={open} onDeleteClick={remove} />
          )}
          ListHeaderComponent={<ListTop navigation={navigation} />}
          empty={nothing}
          refreshing={isPulled || (isLoading && rows.length === 0)}
          onRefresh={() => void pull()}
          onScrollBeginDrag={SwipeActionRow.closeAll}
        />
      </PicturesLater>
    </View>
  )
})

interface HeadProps {
  navigation: ScreenNavigation
  hasWayBack?: boolean
}

const Head = observer(function Head({ navigation, hasWayBack }: HeadProps) {
  const { socketConnected, serverReachable } = AppStatusStore
  const isWaiting = useLasting(!socketConnected || !serverReachable, 1000)
  const lost = serverReachable ? 'im_connecting' : 'im_connect_closed'
  return (
    <HeaderBar
      navigation={navigation}
      hideLeft={!hasWayBack}
      renderTitle={() => (
        <Touchable style={styles.head} onPress={reconnect}>
          <Text
            style={[styles.title, isWaiting && styles.lost]}
            numberOfLines={2}
            maxFontSizeMultiplier={1.4}
            aria-live="polite"
          >
            {translate(isWaiting ? lost : 'HM_message')}
          </Text>
        </Touchable>
      )}
      renderRight={() => (
        <View style={styles.ways}>
          <ImageButton
            icon={images.icon.alarm}
            accessibilityLabel={translate('notifcation_message_center')}
            imageStyle={styles.icon}
            onPress={() => navigation.navigate('MessageCenterScreen', { showBackIcon: true })}
          />
          <PopoverMenu data={MENU} />
        </View>
      )}
    />
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  // The places around them that take presses do not meet.
  ways: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  icon: { tintColor: AppColors.white },
  head: { justifyContent: 'center', minHeight: 44 },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  lost: { fontSize: AppDimens.font_size_normal },
})
