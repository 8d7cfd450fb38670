import { observer } from 'mobx-react-lite'
import type { ImageStyle, StyleProp } from 'react-native'
import { ChatListStore, NotificationStore } from '@/chat'
import type { PictureSource } from '@/components/look/Picture'
import { BadgeIcon } from '@/components/media/BadgeIcon'

interface Props {
  renderIcon: PictureSource
  iconStyle?: StyleProp<ImageStyle>
}

/** The messages tab's picture with the number of unread messages and notifications. */
export default observer(function UnreadTabIcon({ renderIcon, iconStyle }: Props) {
  const unread = ChatListStore.unreadCount + NotificationStore.unreadTotal
  return <BadgeIcon icon={renderIcon} iconStyle={iconStyle} badgeValue={unread} style={centred} />
})

const centred = { alignSelf: 'center' } as const
