/*
 * Lays out a list row by translating its props to those of FieldRow, with an optional picture at
 * the left and an arrow at the right. It also reports the shown value to the parent after
 * rendering, which makes it a way to follow a value that is set from outside.
 */
import { useEffect } from 'react'
import type { ImageStyle, StyleProp, TextProps, TextStyle, ViewStyle } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { images } from '@/components/look/images'
import { Picture, type PictureProps, type PictureSource } from '@/components/look/Picture'
import { FieldRow } from '../inputs/FieldRow'

/**
 * The angles assume a picture that points right by itself; a custom rightIcon is turned in the
 * same way.
 */
const turns = { right: '0deg', down: '90deg', left: '180deg', up: '270deg' }

export interface ArrowRowProps {
  text?: string
  textProps?: TextProps
  textStyle?: StyleProp<TextStyle>
  /** At the right, before the arrow. */
  value?: string
  valueProps?: TextProps
  /** Gets the value that the row shows, and each later one. */
  onValueChange?: (value?: string) => void
  valueStyle?: StyleProp<TextStyle>
  /**
   * Wins over a source in iconProps when both are given.
   */
  icon?: PictureSource
  /** May have the `source` in place of `icon`. */
  iconProps?: Partial<PictureProps>
  iconStyle?: StyleProp<ImageStyle>
  rightIcon?: PictureSource
  rightIconProps?: Partial<PictureProps>
  rightIconStyle?: StyleProp<ImageStyle>
  arrowDirection?: 'none' | keyof typeof turns
  error?: string
  errorProps?: TextProps
  errorStyle?: StyleProp<TextStyle>
  /**
   * Takes the arrow away as well, whatever arrowDirection says.
   */
  disable?: boolean
  showLine?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  itemStyle?: StyleProp<ViewStyle>
}

/** A row of a list: what it is at the left, its value and an arrow at the right. */
export function ArrowRow({
  rightIconProps,
  rightIcon = rightIconProps?.source ?? images.icon.next,
  iconProps,
  icon = iconProps?.source,
  arrowDirection = 'right',
  showLine = true,
  onValueChange,
  ...props
}: ArrowRowProps) {
  const { value } = props
  const tell = useEvent((shown?: string) => onValueChange?.(shown))
  // Runs after the first render too, even if the value is undefined, and later only when the value
  // changes. A new onValueChange alone triggers no call.
  useEffect(() => tell(value), [value])
  // Becomes false for no arrow or a disabled row, and the end of the row is then left empty. For
  // right it is still an object, with a turn of 0deg, so the arrow shows.
  const turn = arrowDirection !== 'none' &&
    !props.disable && { transform: [{ rotate: turns[arrowDirection] }] }
  // A missing or empty value lets the label take its automatic width.
  return (
    <FieldRow
      layout="beside"
      frame={showLine ? 'line' : 'none'}
      labelWidth={value ? undefined : 'auto'}
      label={props.text}
      labelProps={props.textProps}
      labelStyle={props.textStyle}
      value={value}
      valueProps={props.valueProps}
      valueStyle={[{ textAlign: 'right' }, props.valueStyle]}
      icon={
        icon && <Picture size={24} {...iconProps} source={icon} style={[iconProps?.style, props.iconStyle]} />
      }
      end={
        turn ? (
          <Picture
            size={20}
            {...rightIconProps}
            source={rightIcon}
            style={[turn, rightIconProps?.style, props.rightIconStyle]}
          />
        ) : (
          'none'
        )
      }
      error={props.error}
      errorProps={props.errorProps}
      errorStyle={props.errorStyle}
      disabled={props.disable}
      style={[props.style, props.itemStyle]}
      onPress={props.onPress}
    />
  )
}
