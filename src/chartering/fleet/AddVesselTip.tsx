/*
 * Draws a bubble and a downward arrow over a dark backdrop, with a copy of the add button beneath
 * them. FirstTimeOverlay decides whether the tip appears and hands down close, which both the
 * backdrop and the bubble call.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { Backdrop } from '@/components/overlay/Backdrop'
import { FirstTimeOverlay } from '@/components/overlay/FirstTimeOverlay'
import { behind } from '@/components/overlay/layers'
import { translate } from '@/i18n/translate'

/** Points once at the button below the fleet. */
export const AddVesselTip = () => (
  <FirstTimeOverlay name="HasShownCharteringGuide">{(close) => <Tip close={close} />}</FirstTimeOverlay>
)

/**
 * The copy has to lie exactly over the page's real button, so its title and its place at the
 * bottom must change together with that one.
 */
const Tip = observer(function Tip({ close }: { close: () => void }) {
  // The overlay pads the bottom inset itself: with an inset of 34 the copy ends 34 above the
  // screen's edge.
  const { bottom } = useSafeAreaInsets()
  return (
    <>
      <Backdrop onPress={close} />
      <View style={[styles.place, { paddingBottom: bottom }]}>
        <Touchable style={styles.bubble} onPress={close}>
          <Text style={styles.text}>{translate('CH_tips_add_vessel')}</Text>
          <Text style={styles.button}>{translate('lang_Got_It')}</Text>
        </Touchable>
        <View style={styles.arrow} />
        {/* The button itself, which the backdrop would darken. */}
        <View {...behind(true)} style={styles.target}>
          <BottomButtonBar title={translate('CH_add_vessel')} />
        </View>
      </View>
    </>
  )
})

/**
 * The arrow is an empty view made of borders. With 10 on the left, right and top, none at the
 * bottom and colour on the top alone, it becomes a triangle 20 wide and 10 high.
 */
const ARROW = 10

/**
 * 'box-none' on place and 'none' on target let a press beside the bubble, or on the copied button,
 * fall through to the backdrop, which closes the tip.
 */
const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  bubble: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: AppDimens.space,
    maxWidth: 320,
    marginHorizontal: AppDimens.space,
    padding: AppDimens.space,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.baseColor,
  },
  text: { fontSize: AppDimens.font_size_normal, textAlign: 'center', color: AppColors.white },
  button: {
    overflow: 'hidden',
    paddingVertical: AppDimens.space_6,
    paddingHorizontal: AppDimens.space_large,
    borderRadius: 4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.baseColor,
    backgroundColor: AppColors.white,
  },
  arrow: {
    alignSelf: 'center',
    marginBottom: AppDimens.space_min,
    borderWidth: ARROW,
    borderBottomWidth: 0,
    borderColor: AppColors.transparent,
    borderTopColor: AppColors.baseColor,
  },
  target: { pointerEvents: 'none' },
})
