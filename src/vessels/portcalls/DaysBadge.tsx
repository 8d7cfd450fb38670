import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

interface DaysBadgeProps {
  label: string
  /** With a part of a day, if need be. */
  days: number
}

/** How long something lasts, beside the name of what it is about. */
export const DaysBadge = observer(function DaysBadge({ label, days }: DaysBadgeProps) {
  const unit = translate(days > 1 ? 'TL_PortCalls_Days' : 'TL_PortCalls_Day')
  return <Text style={styles.badge}>{`${label}${days}${unit}`}</Text>
})

const styles = StyleSheet.create({
  badge: {
    ...textSmallBlack,
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.radius,
    overflow: 'hidden',
    color: AppColors.baseColor,
    backgroundColor: AppColors.lightBlue,
  },
})
