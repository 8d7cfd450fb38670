import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

export interface StatusTagProps {
  text: string
  /** It waits for the reader. */
  isUrgent?: boolean
  /** Has a dot: the reader has not seen it yet. */
  isNew?: boolean
}

/** How far a deal is, beside its number or its name. */
export const StatusTag = ({ text, isUrgent, isNew }: StatusTagProps) =>
  text ? (
    <View style={[styles.tag, isUrgent && styles.urgent]}>
      <Text style={[styles.text, isUrgent && styles.urgentText]}>{text}</Text>
      {isNew && <View style={styles.dot} />}
    </View>
  ) : null

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_least,
    backgroundColor: AppColors.lightBlue,
  },
  urgent: { backgroundColor: AppColors.lightRed },
  text: { fontSize: AppDimens.font_size_small, color: AppColors.baseColor },
  urgentText: { color: AppColors.red },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: AppDimens.space_min,
    height: AppDimens.space_min,
    borderRadius: AppDimens.space_4,
    backgroundColor: AppColors.redPoint,
  },
})
