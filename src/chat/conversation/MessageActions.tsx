import { useState } from 'react'
import { Pressable, StyleSheet, Text } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, height, MySize, width } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { Backdrop } from '@/components/overlay/Backdrop'
import { overlays, useAppearance } from '@/components/overlay/overlays'

export interface MessageAction {
  text: string
  icon: PictureSource
  onPress: () => void
}

/** Where the bubble is on screen. */
interface Frame {
  x: number
  y: number
  width: number
  height: number
}

/** Offers what can be done with a message, right beside it. */
export const openMessageActions = (actions: MessageAction[], bubble: Frame) =>
  overlays.open((close) => <MessageActions actions={actions} bubble={bubble} close={close} />)

const EDGE = 8
const HIGHEST = MySize(76)

function MessageActions({
  actions,
  bubble,
  close,
}: {
  actions: MessageAction[]
  bubble: Frame
  close: () => void
}) {
  const { top } = useSafeAreaInsets()
  const [size, setSize] = useState({ width: actions.length * MySize(60), height: HIGHEST })
  const appearance = useAppearance()
  const appear = useAnimatedStyle(() => {
    const shown = appearance?.value ?? 1
    return { opacity: shown, transform: [{ scale: 0.9 + 0.1 * shown }] }
  })
  const above = bubble.y - size.height - EDGE
  const below = Math.min(bubble.y + bubble.height + EDGE, height - size.height - 4 * EDGE)
  const middle = bubble.x + (bubble.width - size.width) / 2

  return (
    <>
      <Backdrop style={styles.backdrop} onPress={close} />
      <Animated.View
        role="menu"
        style={[
          styles.menu,
          {
            top: above > top + AppDimens.bar_height ? above : below,
            left: Math.min(Math.max(middle, EDGE), width - size.width - EDGE),
          },
          appear,
        ]}
        onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      >
        {actions.map(({ text, icon, onPress }, index) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
            key={index}
            role="menuitem"
            style={({ pressed }) => [styles.action, pressed && styles.pressed]}
            onPress={() => {
              close()
              onPress()
            }}
          >
            <Picture source={icon} size={22} tintColor={AppColors.white} />
            <Text style={styles.text} numberOfLines={2}>
              {text}
            </Text>
          </Pressable>
        ))}
      </Animated.View>
    </>
  )
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: AppColors.transparent },
  menu: {
    position: 'absolute',
    flexDirection: 'row',
    maxWidth: width - 2 * EDGE,
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: AppColors.darkBlue,
    boxShadow: '0 6px 24px rgba(11, 34, 64, 0.3)',
  },
  action: {
    flexShrink: 1,
    alignItems: 'center',
    gap: 4,
    minWidth: MySize(56),
    minHeight: MySize(60),
    paddingHorizontal: 6,
    paddingVertical: 10,
    borderRadius: 8,
  },
  pressed: { backgroundColor: AppColors.whiteAlpha },
  text: { textAlign: 'center', fontSize: AppDimens.font_size_11, color: AppColors.white },
})
