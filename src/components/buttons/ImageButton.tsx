import type { ImageProps } from 'expo-image'
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Picture, type PictureSource } from '../look/Picture'
import { Touchable, type TouchableProps } from './Touchable'

export interface ImageButtonProps
  extends Pick<TouchableProps, 'onPress' | 'onLongPress' | 'hitSlop' | 'accessibilityLabel'> {
  icon: PictureSource
  /** Dims it; presses still work unless `disabledTouch` is false. */
  disabled?: boolean
  disabledTouch?: boolean
  style?: StyleProp<ViewStyle>
  imageStyle?: StyleProp<ImageStyle>
  fadeDuration?: number
  onError?: ImageProps['onError']
  /** Receives the touchable. */
  onRef?: TouchableProps['ref']
}

/** A picture that can be pressed. Give it a label: a screen reader has nothing else to say. */
export function ImageButton({
  icon,
  disabled,
  disabledTouch = true,
  style,
  imageStyle,
  fadeDuration,
  onError,
  onRef,
  ...press
}: ImageButtonProps) {
  return (
    <Touchable
      hitSlop={12}
      {...press}
      ref={onRef}
      disabled={disabled && !disabledTouch}
      style={[styles.frame, style, disabled && styles.dimmed]}
    >
      <Picture
        source={icon}
        style={[styles.picture, imageStyle]}
        transition={fadeDuration}
        onError={onError}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  // A browser has no slop around a small picture.
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    minHeight: 24,
  },
  dimmed: { opacity: 0.6 },
  picture: { width: 24, height: 24 },
})
