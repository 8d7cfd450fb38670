import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getNotificationTime } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import {
  GridRefreshList,
  type GridRefreshListHandle,
  type GridRefreshListProps,
} from '@/components/named/GridRefreshList'
import { PageContainer } from '@/components/page/PageContainer'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { quietly } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { serviceOfNotice } from '../lines'
import { NotificationStore } from '../notifications/NotificationStore'
import type { Notification } from './notificationTargets'

const PAGE = 20

const loadPage: GridRefreshListProps<Notification>['onRequest'] = async (pageNo, done) => {
  // The service knows no guests.
  if (!currentUser.isLogin) return done(pageNo, [], 0)
  const answer = await NotificationStore.pushNotificationListPage({ pageNo, pageSize: PAGE })
  done(pageNo, (answer.data?.list ?? []) as Notification[], answer.data?.total, !isDone(answer))
}

/** On the way back, the list loads again when there is something new; else it keeps its place. */
function useNews(navigation: ScreenNavigation) {
  const list = useRef<GridRefreshListHandle<Notification>>(null)
  useEffect(
    () =>
      navigation.addListener('focus', async () => {
        const shown = list.current?.dataList[0]
        if (!shown) return
        const { data } = await REVIZERodirad.pushNotificationListPage({ pageNo: 1, pageSize: 1 })
        const newest = data?.list?.[0]
        if (newest && newest.id !== shown.id) list.current?.onHeaderRefresh()
      }),
    [navigation],
  )
  // When one comes, or is tapped, while the list is in sight, nobody comes back to it.
  useEffect(
    () =>
      reaction(
        () => NotificationStore.notificationUnreadInfo.pushMessage?.createdTime,
        () => quietly(() => list.current?.onHeaderRefresh()),
      ),
    [],
  )
  return list
}

/** What the businesses have told the user. */
export default observer(function NotificationListScreen({ navigation }: ScreenProps) {
  const [read, setRead] = useState<readonly string[]>([])
  const list = useNews(navigation)

  const open = async (notification: Notification) => {
    const { id } = notification
    navigation.push('NotificationDetailScreen', { Data: notification })
    if (!id || notification.isRead || read.includes(id)) return
    setRead([...read, id])
    await NotificationStore.readNotification([id])
    void NotificationStore.getUnreadCountAll()
    void NotificationStore.getUnreadCountNew()
  }
  return (
    <>
      <HeaderBar title={translate('lang_notification')} navigation={navigation} />
      <PageContainer>
        <GridRefreshList
          ref={list}
          onRequest={loadPage}
          keyExtractor={({ id }, index) => id ?? String(index)}
          extraData={read}
          renderItem={({ item }) => (
            <NotificationRow
              notification={item}
              isRead={item.isRead || read.includes(item.id ?? '')}
              onPress={() => void open(item)}
            />
          )}
          emptyIcon={images.icon.icon_im_conversation_list_empty}
          footerEmptyDataText="IM_Conversation_list_empty"
        />
      </PageContainer>
    </>
  )
})

interface RowProps {
  notification: Notification
  isRead?: boolean
  onPress: () => void
}

const NotificationRow = observer(function NotificationRow({ notification, isRead, onPress }: RowProps) {
  const { content, createdTime, extras } = notification
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <View style={[styles.dot, isRead && styles.noDot]} />
      <View style={styles.texts}>
        <Text style={[styles.content, isRead && styles.read]} numberOfLines={3}>
          {content}
        </Text>
        <Text style={styles.time}>
          {[serviceOfNotice(extras?.categoryCode), getNotificationTime(createdTime)].join(' · ')}
        </Text>
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    padding: AppDimens.space,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  dot: { width: 8, height: 8, marginTop: MySize(6), borderRadius: 4, backgroundColor: AppColors.red },
  noDot: { backgroundColor: AppColors.transparent },
  texts: { flex: 1, gap: AppDimens.space_6 },
  content: {
    fontSize: AppDimens.font_size_normal,
    lineHeight: MySize(20),
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  read: { fontWeight: AppDimens.weight_400, color: AppColors.labelColor },
  time: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
})
