/*
 * Translates the props of a select field into those of FieldRow, with the label beside the value
 * and a line as frame by default. The row keeps no value: it shows text as given, and the ref
 * merely reads that same text back.
 */
import { type Ref, useImperativeHandle } from 'react'
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { renderCoupon } from '@/components/named/CouponTag'
import { FieldRow, type FieldRowProps } from '../inputs/FieldRow'

export interface SelectRowHandle {
  /**
   * Answers the text prop of the latest render, undefined while nothing is chosen.
   */
  getText(): string | undefined
}

export interface SelectRowProps {
  ref?: Ref<SelectRowHandle>
  label?: string
  /** Where the label stands. */
  layout?: FieldRowProps['layout']
  /** The chosen value. */
  text?: string
  placeholder?: string
  isRequired?: boolean
  onPress?: () => void
  disabled?: boolean
  /**
   * Replaces the usual arrow at the end of the row; a disabled row shows neither.
   */
  footerIcon?: PictureSource
  vesselCountryCode2d?: string
  /**
   * An empty string counts as no coupon, so nothing is put before the value.
   */
  coupon?: string
  style?: StyleProp<ViewStyle>
  /**
   * Goes to the label as well, and labelStyle wins where both set the same property.
   */
  styleLeft?: StyleProp<TextStyle>
  asteriskStyle?: StyleProp<TextStyle>
  labelStyle?: StyleProp<TextStyle>
  textStyle?: StyleProp<TextStyle>
  placeholderStyle?: StyleProp<TextStyle>
  imageStyle?: StyleProp<ImageStyle>
}

/** A label with the value that was chosen for it; a press lets the user choose. */
export function SelectRow({ ref, text, coupon, footerIcon = images.icon.next, ...props }: SelectRowProps) {
  // The dependency on text renews the handle when the value changes; without it getText would keep
  // answering an old one.
  useImperativeHandle(ref, () => ({ getText: () => text }), [text])
  return (
    <FieldRow
      layout={props.layout ?? 'beside'}
      frame="line"
      label={props.label}
      labelStyle={[props.styleLeft, props.labelStyle]}
      required={props.isRequired}
      markStyle={props.asteriskStyle}
      flag={props.vesselCountryCode2d}
      before={coupon ? renderCoupon(coupon) : undefined}
      value={text}
      valueStyle={props.textStyle}
      placeholder={props.placeholder}
      placeholderStyle={props.placeholderStyle}
      end={props.disabled ? 'none' : <Picture source={footerIcon} size={20} style={props.imageStyle} />}
      disabled={props.disabled}
      style={props.style}
      onPress={props.onPress}
    />
  )
}
