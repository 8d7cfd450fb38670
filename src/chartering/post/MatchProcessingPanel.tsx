/*
 * Shows a card with a spinner, a text and a cancel button at the bottom of the screen while a
 * match is running. It holds no state and starts nothing: whoever renders it decides when it
 * appears and goes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Button } from '@/components/buttons/Button'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, ShadowStyle, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { tap } from './tap'

/** While vessels are looked for around the port. */
export const MatchProcessingPanel = observer(function MatchProcessingPanel({
  onCancel,
}: {
  /**
   * Pressing the button only calls this; ending the search and removing the card are up to the
   * caller.
   */
  onCancel(): void
}) {
  // Added to the margin, so the card stays above the system area at the lower edge: an inset of 34
  // lifts it by 34 more.
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.card, { marginBottom: bottom + AppDimens.margin }]}>
      <Spinner />
      <View style={styles.texts} accessibilityLiveRegion="polite">
        <Text style={cardTitle}>{translate('CH_smart_matching')}</Text>
        <Text style={textSmallGrey}>
          {translate('CH_match_powered_by') + translate('CH_real_time_smart_matching')}
        </Text>
      </View>
      <Button
        {...tap}
        theme="SECONDARY_BUTTON"
        title={translate('lang_Cancelled')}
        buttonName="Cancel Match Vessels"
        style={styles.button}
        onPress={onCancel}
      />
    </View>
  )
})

/**
 * The card floats over its parent and takes no room in the layout. The texts take the width that
 * spinner and button leave.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    bottom: 0,
    left: AppDimens.space_small,
    right: AppDimens.space_small,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
    ...ShadowStyle,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  button: { paddingHorizontal: AppDimens.margin },
})
