/*
 * Shows one of the operator's invitations below a list row, if one belongs there, and opens the
 * feedback screen when pressed. The entries of all lists share `invitations`: the first to mount
 * loads it, and each then works out from its own place whether it shows anything.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { invitations, type Place, positionOf } from './invitations'
import type { BizType } from './TargetedFeedback'

interface Props extends Place {
  bizType: BizType
  style?: StyleProp<ViewStyle>
}

/** Long lists have one after each row: it shows where the operator wants to invite to give feedback. */
export const FeedbackEntry = observer(function FeedbackEntry({ bizType, style, ...place }: Props) {
  useEffect(() => {
    // Each row mounts an entry of its own, so without this condition a long list would send a
    // request per row.
    if (invitations.status === 'idle' && !invitations.hasLoaded) void invitations.load()
  }, [])
  // Until the answer is there, the defaults leave no descriptions, and nothing is drawn.
  const { entryStatus, entryDescriptions = [], afterSlideScreens = 1 } = invitations.data ?? {}
  const position = positionOf(place, afterSlideScreens)
  // Compared with `undefined`, because 0 is the first position and must show.
  if (position === undefined || entryStatus === 'Inactive') return null
  // Goes round when the list has more places than there are descriptions: with 3 of them, position
  // 4 takes 4 % 3 = 1, the second. With none, the index is NaN and the result undefined, which the
  // next condition catches.
  const invitation = entryDescriptions[position % entryDescriptions.length]
  if (!invitation) return null
  return (
    <Touchable
      style={[styles.row, style]}
      onPress={() => NavigationService.navigate('ComprehensiveFeedback', { bizType })}
    >
      <Text numberOfLines={2} style={styles.text}>
        {isChinese() ? invitation.entryDescriptionCN : invitation.entryDescriptionEN}
      </Text>
      <Text style={styles.link}>{`${translate('ME_feedBack')} >>`}</Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 44,
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_min,
    borderRadius: 10,
    backgroundColor: AppColors.white,
  },
  text: { ...textSmallBlack, flex: 1 },
  link: { fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
})
