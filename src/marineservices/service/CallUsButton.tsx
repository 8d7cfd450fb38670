import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { callPhone } from '@/common/phone'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'

/** Of its resting place, from the bottom of the screen: right above the bar with the cart. */
const REST = MySize(75)
/** Below the header. */
const LEAST_TOP = 89

/** The operator's telephone at the edge of a list. It can be pushed up and down, out of the way of what it covers. */
export const CallUsButton = observer(function CallUsButton() {
  const { height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const highest = Math.max(0, height - REST - bottom - LEAST_TOP - top)
  const start = useSharedValue(0)
  const raised = useSharedValue(0)
  const drag = Gesture.Pan()
    .activeOffsetY([-5, 5])
    .onStart(() => {
      start.value = raised.value
    })
    .onUpdate(({ translationY }) => {
      raised.value = Math.min(highest, Math.max(0, start.value - translationY))
    })
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: -raised.value }] }))
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.place, place]}>
        <Touchable style={styles.button} onPress={() => callPhone(CUSTOMER_CARE_PHONE)}>
          <Picture source={images.marineService.call_us_white} size={16} />
          <Text style={styles.text}>{translate('MS_call_btn_text')}</Text>
        </Touchable>
      </Animated.View>
    </GestureDetector>
  )
})

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 0, bottom: AppDimens.space_min },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_6,
    minWidth: MySize(85),
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    borderTopLeftRadius: 22,
    borderBottomLeftRadius: 22,
    backgroundColor: AppColors.baseColor,
    opacity: 0.85,
  },
  text: { fontSize: AppDimens.font_size_small, color: AppColors.white },
})
