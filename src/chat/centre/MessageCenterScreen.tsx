import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { matches } from '@/common/pinyin'
import { HeaderBar } from '@/components/header/HeaderBar'
import { List } from '@/components/lists/List'
import { SectionHead } from '@/components/lists/SectionIndexList'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { serviceOfChat } from '../lines'
import { ConversationCell } from '../list/ConversationCell'
import { titleOf } from '../list/conversationTexts'
import { NoticeRow } from '../list/NoticeRow'
import { NotificationStore } from '../notifications/NotificationStore'
import { conversationStore } from '../rootStores'
import { SearchField } from '../search/SearchField'
import { openNegotiation } from './negotiations'

const LONGEST = 30

/** What is new: the notifications, and the deals with unread messages. */
export default observer(function MessageCenterScreen({
  route,
  navigation,
}: ScreenProps<{ showBackIcon?: boolean } | undefined>) {
  useEffect(() => () => NotificationStore.setSearchKey(), [])
  const { total, pushMessage } = NotificationStore.notificationUnreadInfo
  const found = conversationStore.State.unReadMessageCovns.filter((conversation) =>
    matches(titleOf(conversation), NotificationStore.searchKey),
  )
  return (
    <>
      <HeaderBar
        title={translate('notifcation_message_center')}
        hideLeft={!route.params?.showBackIcon}
        navigation={navigation}
      />
      <PageContainer>
        <SearchField
          hint={translate('HM_Search')}
          maxLength={LONGEST}
          searchDelay={600}
          onValueChange={NotificationStore.setSearchKey}
        />
        <NoticeRow
          icon={images.icon.notification_icon}
          title={translate('lang_notification')}
          unread={total}
          content={pushMessage?.content}
          time={pushMessage?.createdTime}
          onPress={() => navigation.navigate('NotificationList')}
        />
        <SectionHead title={translate('notifcation_chat_history')} />
        <List
          data={found}
          keyExtractor={({ conversationId }) => conversationId}
          renderItem={({ item }) => (
            <ConversationCell
              item={item}
              service={serviceOfChat(item.messageInfo?.bizType)}
              onConversationCellClick={openNegotiation}
            />
          )}
          empty={
            <EmptyView
              icon={images.icon.icon_im_conversation_list_empty}
              text={translate('IM_Conversation_list_empty')}
            />
          }
        />
      </PageContainer>
    </>
  )
})
