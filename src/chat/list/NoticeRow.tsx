import { StyleSheet, Text, View } from 'react-native'
import { type DateValue, getNotificationTime } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { CountBadge } from '@/components/media/BadgeIcon'
import { PORTRAIT } from './Portrait'
import { rowStyles } from './rowStyles'

interface NoticeRowProps {
  icon: PictureSource
  color?: string
  title: string
  unread?: number
  /** The latest, with its time. */
  content?: string
  time?: DateValue
  onPress: () => void
}

/** Everything of one kind that the platform has told the user. */
export function NoticeRow({
  icon,
  color = AppColors.baseColor,
  title,
  unread,
  content,
  time,
  onPress,
}: NoticeRowProps) {
  return (
    <Touchable style={rowStyles.row} onPress={onPress}>
      <View style={[styles.sign, { backgroundColor: color }]}>
        <Picture source={icon} size={MySize(24)} tintColor={AppColors.white} />
        <CountBadge text={unread} color={AppColors.red} style={rowStyles.badge} />
      </View>
      <View style={rowStyles.texts}>
        <View style={rowStyles.line}>
          <Text style={rowStyles.title} numberOfLines={1}>
            {title}
          </Text>
          {time ? (
            <Text style={rowStyles.time} numberOfLines={1}>
              {getNotificationTime(time)}
            </Text>
          ) : null}
        </View>
        {content ? (
          <Text style={rowStyles.content} numberOfLines={1}>
            {content.replace(/\s+/g, ' ')}
          </Text>
        ) : null}
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  sign: {
    alignItems: 'center',
    justifyContent: 'center',
    width: PORTRAIT,
    height: PORTRAIT,
    borderRadius: PORTRAIT / 2,
  },
})
