import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import type { GridRefreshListProps } from '@/components/named/GridRefreshList'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { ChatListStore } from '../ChatListStore'
import { IMBrokerApi, type PushMessage } from '../IMBrokerApi'
import { NotificationStore } from '../notifications/NotificationStore'
import { ChatSystemPromotionType } from './ChatSystemPromotionType'
import { PlatformMessages } from './PlatformMessages'

const PAGE = 10

export interface MessagesParams {
  /** The source: one of `ChatSystemPromotionType`. */
  type: string
}

/** Everything that the platform has told everybody, by its source. Opening it marks all of it read. */
export default observer(function ChatSystemPromotionScreen({
  route,
  navigation,
}: ScreenProps<MessagesParams>) {
  const { type: messageSource } = route.params
  const { imUserName } = ChatListStore.easemobIMUserInfo
  const isSystem = messageSource === ChatSystemPromotionType.SYSTEM
  const newest = (isSystem ? NotificationStore.system : NotificationStore.promotion)?.id
  // biome-ignore lint/correctness/useExhaustiveDependencies: one that comes later is seen, too
  useEffect(() => {
    if (imUserName) void NotificationStore.setSystemAndPromotionRead(imUserName, messageSource)
  }, [imUserName, messageSource, newest])

  const loadPage: GridRefreshListProps<PushMessage>['onRequest'] = async (pageNo, done) => {
    const answer = await IMBrokerApi.getPushMessage({
      page: { pageNo, pageSize: PAGE },
      status: 'Published',
      messageSource,
      currentImUserName: imUserName,
    })
    done(pageNo, answer.data?.content ?? [], answer.data?.total, !isDone(answer))
  }
  return (
    <PlatformMessages
      // Another source has a list of its own.
      key={messageSource}
      title={translate(isSystem ? 'HM_systerm' : 'HM_promotion')}
      navigation={navigation}
      onRequest={loadPage}
      newest={newest}
    />
  )
})
