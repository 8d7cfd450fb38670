import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { FieldRow } from '../inputs/FieldRow'

const turns = { right: '0deg', down: '90deg', left: '180deg', up: '270deg' }

export interface ArrowRowProps {
  text?: string
  textStyle?: StyleProp<TextStyle>
  /** At the right, before the arrow. */
  value?: string
  valueStyle?: StyleProp<TextStyle>
  icon?: PictureSource
  iconStyle?: StyleProp<ImageStyle>
  rightIcon?: PictureSource
  rightIconStyle?: StyleProp<ImageStyle>
  arrowDirection?: 'none' | keyof typeof turns
  error?: string
  errorStyle?: StyleProp<TextStyle>
  disable?: boolean
  showLine?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A row of a list: what it is at the left, its value and an arrow at the right. */
export function ArrowRow({
  rightIcon = images.icon.next,
  arrowDirection = 'right',
  showLine = true,
  ...props
}: ArrowRowProps) {
  const turn = arrowDirection !== 'none' &&
    !props.disable && { transform: [{ rotate: turns[arrowDirection] }] }
  return (
    <FieldRow
      layout="beside"
      frame={showLine ? 'line' : 'none'}
      labelWidth={props.value ? undefined : 'auto'}
      label={props.text}
      labelStyle={props.textStyle}
      value={props.value}
      valueStyle={[{ textAlign: 'right' }, props.valueStyle]}
      icon={props.icon && <Picture source={props.icon} size={24} style={props.iconStyle} />}
      end={turn ? <Picture source={rightIcon} size={20} style={[turn, props.rightIconStyle]} /> : 'none'}
      error={props.error}
      errorStyle={props.errorStyle}
      disabled={props.disable}
      style={props.style}
      onPress={props.onPress}
    />
  )
}
