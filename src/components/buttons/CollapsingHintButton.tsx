import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated'
import { RotatingImage } from '../display/RotatingImage'
import { AppColors } from '../look/AppColors'
import { AppDimens, MySize } from '../look/AppDimens'
import { textNormalWhite } from '../look/CommonStyles'
import { images } from '../look/images'
import { Touchable } from './Touchable'

interface CollapsingHintButtonProps {
  content: string
  onPress?: () => void
  /** It stays open. */
  noHidden?: boolean
  /** Round at both ends, and not only at the left. */
  borderAround?: boolean
  /** Of the text, while it is open. */
  textWidth?: number
  style?: StyleProp<ViewStyle>
}

const PAUSE = 1000
const TURN = 200

/** Says for a moment what it leads to. After that it is an arrow, of which the first press shows the text again. */
export function CollapsingHintButton({
  content,
  onPress,
  noHidden,
  borderAround,
  textWidth = MySize(85),
  style,
}: CollapsingHintButtonProps) {
  const [isOpen, setOpen] = useState(true)
  const isShown = isOpen || Boolean(noHidden)
  useEffect(() => {
    if (!isOpen || noHidden) return
    const timer = setTimeout(() => setOpen(false), PAUSE + TURN)
    return () => clearTimeout(timer)
  }, [isOpen, noHidden])
  const width = useDerivedValue(
    () => withTiming(isShown ? textWidth : 0, { duration: TURN }),
    [isShown, textWidth],
  )
  const room = useAnimatedStyle(() => ({ width: width.value }))
  return (
    <Touchable
      accessibilityLabel={content}
      style={[styles.button, borderAround && styles.round, style]}
      onPress={() => (isShown ? onPress?.() : setOpen(true))}
    >
      <Animated.View style={[styles.room, room]}>
        <Text numberOfLines={1} style={[textNormalWhite, { width: textWidth }]}>
          {content}
        </Text>
      </Animated.View>
      <RotatingImage
        source={images.icon.next}
        tintColor={AppColors.white}
        style={styles.arrow}
        rotate={!isShown}
      />
    </Touchable>
  )
}

const ROUND = 22

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    minHeight: 2 * ROUND,
    paddingHorizontal: AppDimens.space_small,
    borderTopLeftRadius: ROUND,
    borderBottomLeftRadius: ROUND,
    backgroundColor: AppColors.baseColor,
  },
  round: { borderRadius: ROUND },
  room: { overflow: 'hidden' },
  arrow: { width: 18, height: 18 },
})
