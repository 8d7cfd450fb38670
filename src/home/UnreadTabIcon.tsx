import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ChatListStore, NotificationStore } from '@/chat'
import { AppColors } from '@/components/look/AppColors'
import { Picture, type PictureSource } from '@/components/look/Picture'

/** The messages tab's picture with the number of unread messages and notifications. */
export const UnreadTabIcon = observer(function UnreadTabIcon({
  icon,
  size,
}: {
  icon: PictureSource
  size: number
}) {
  const unread = ChatListStore.unreadCount + NotificationStore.unreadTotal
  return (
    <View>
      <Picture source={icon} size={size} />
      {unread > 0 && <Text style={styles.badge}>{unread > 99 ? '99+' : unread}</Text>}
    </View>
  )
})

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -4,
    left: 14,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
    textAlign: 'center',
    color: AppColors.white,
    backgroundColor: AppColors.red,
  },
})
