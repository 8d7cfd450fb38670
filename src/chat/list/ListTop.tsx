import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { replaceContent } from '@/common/texts'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { sentences } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { ChatSystemPromotionType } from '../centre/ChatSystemPromotionType'
import type { PushMessage } from '../IMBrokerApi'
import { NotificationStore } from '../notifications/NotificationStore'
import { SearchField } from '../search/SearchField'
import { NoticeRow } from './NoticeRow'

const { SYSTEM, PROMOTION } = ChatSystemPromotionType

const CHANNELS = [
  'news_NewsListScreen_Report_label',
  'news_NewsListScreen_Market_label',
  'news_NewsListScreen_People_label',
] as const

const latestOf = (message?: PushMessage) =>
  message && {
    content: sentences(message.title, replaceContent(message)),
    time: message.createTime,
  }

/** Above the conversations: the search, what the platform has to say, and its news. */
export const ListTop = observer(function ListTop({ navigation }: { navigation: ScreenNavigation }) {
  const { notificationUnreadInfo, unreadCountInfo, system, promotion } = NotificationStore
  const { total, pushMessage } = notificationUnreadInfo
  const open = (type: string) => navigation.navigate('ChatSystemPromotionScreen', { type })
  return (
    <>
      <SearchField
        hint={translate('IM_Conversation_list_Search_chat_history')}
        onPress={() => navigation.navigate('ChatSearchScreen')}
      />
      {pushMessage && (
        <NoticeRow
          icon={images.icon.alarm}
          title={translate('lang_notification')}
          unread={total}
          content={pushMessage.content}
          time={pushMessage.createdTime}
          onPress={() => navigation.navigate('NotificationList')}
        />
      )}
      {system && (
        <NoticeRow
          icon={images.icon.home_notice}
          color={AppColors.darkBlue}
          title={translate('HM_systerm')}
          unread={unreadCountInfo[SYSTEM]}
          {...latestOf(system)}
          onPress={() => open(SYSTEM)}
        />
      )}
      {promotion && (
        <NoticeRow
          icon={images.icon.detailOffer()}
          color={AppColors.orange}
          title={translate('HM_promotion')}
          unread={unreadCountInfo[PROMOTION]}
          {...latestOf(promotion)}
          onPress={() => open(PROMOTION)}
        />
      )}
      <NoticeRow
        icon={images.icon.news}
        color={AppColors.labelColor}
        title={translate('news_NewsListScreen_commonheader_title')}
        content={CHANNELS.map((channel) => translate(channel)).join(' · ')}
        onPress={() => navigation.navigate('newsListNew')}
      />
      <View style={styles.gap} />
    </>
  )
})

const styles = StyleSheet.create({
  gap: { height: AppDimens.space_min },
})
