import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { type Notification, targetOf } from './notificationTargets'

/** One notification of a business, and the way to what it tells of. */
export default observer(function NotificationDetailScreen({
  route,
  navigation,
}: ScreenProps<{ Data: Notification }>) {
  const { Data: notification } = route.params
  const target = targetOf(notification)
  return (
    <>
      <HeaderBar title={translate('lang_notification')} navigation={navigation} />
      <PageContainer style={styles.page}>
        <ScrollView contentContainerStyle={styles.content}>
          {notification.createdTime && (
            <Text style={styles.time}>{format(notification.createdTime, DISPLAY_TIME_V1)}</Text>
          )}
          <Text style={styles.text}>{notification.content}</Text>
        </ScrollView>
        {target && <BottomButtonBar title={translate(target.text)} onPress={target.open} />}
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_huge },
  time: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  text: { fontSize: AppDimens.font_size_middle, lineHeight: MySize(24), color: AppColors.textColor },
})
