/*
 * Draws caller-supplied content over a darkened, fading area while the visible flag is set. The
 * outer component passes the flag and the close request to the overlay; the inner one reads the
 * overlay's appearance value for its opacity.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { Overlay, useAppearance } from '../overlay/overlays'

export interface TransparentModalProps {
  modalVisible?: boolean
  /**
   * Being a function, it is called only while the pop-up is visible, so hidden content costs
   * nothing to build.
   */
  render: () => ReactNode
  /** A tap anywhere that no control of the content takes. */
  onClickModal?: () => void
  /** Android's back key. */
  onRequestClose?: () => void
  /** Switches the taps off. */
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** A pop-up over the darkened screen, which its screen opens and closes. */
export function TransparentModal({
  modalVisible = false,
  render,
  onRequestClose,
  ...rest
}: TransparentModalProps) {
  return (
    <Overlay visible={modalVisible} onClose={onRequestClose}>
      {modalVisible && <FadingArea {...rest}>{render()}</FadingArea>}
    </Overlay>
  )
}

/**
 * The pressable wraps the content, so a tap that no inner control takes ends here. It is not an
 * accessible element itself, because it would otherwise hide the content's own controls from
 * screen readers behind a single one.
 */
function FadingArea({
  onClickModal,
  disabled,
  style,
  children,
}: Pick<TransparentModalProps, 'onClickModal' | 'disabled' | 'style'> & { children: ReactNode }) {
  const appearance = useAppearance()
  const fade = useAnimatedStyle(() => ({ opacity: appearance?.value ?? 1 }))
  return (
    <Animated.View style={[styles.area, fade]}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        style={[styles.backdrop, style]}
        onPress={onClickModal}
      >
        {children}
      </Pressable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
})
