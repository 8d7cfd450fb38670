import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

export interface StatusTagProps {
  text: string
  /** It waits for the reader. */
  isUrgent?: boolean
  /** What is done is green, what came to nothing grey, and what is under way blue. */
  state?: 'underWay' | 'done' | 'over'
  /** Has a dot: the reader has not seen it yet. */
  isNew?: boolean
}

const look = (backgroundColor: string, color: string) => ({ tag: { backgroundColor }, text: { color } })

const looks = {
  underWay: look(AppColors.lightBlue, AppColors.baseColor),
  urgent: look(AppColors.lightRed, AppColors.red),
  done: look(AppColors.lightGreen, AppColors.green),
  over: look(AppColors.background, AppColors.labelColor),
}

/** How far a deal is, beside its number or its name. */
export const StatusTag = ({ text, isUrgent, state = 'underWay', isNew }: StatusTagProps) => {
  const colours = looks[isUrgent ? 'urgent' : state]
  if (!text) return null
  return (
    <View style={[styles.tag, colours.tag]}>
      <Text style={[styles.text, colours.text]}>{text}</Text>
      {isNew && <View style={styles.dot} />}
    </View>
  )
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_least,
  },
  text: { fontSize: AppDimens.font_size_small, fontWeight: AppDimens.weight_500 },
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
