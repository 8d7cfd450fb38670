/*
 * Shows a label with its value, side by side or stacked, and optionally a flag, an icon, a footer
 * and a press handler. The layout is decided once and then governs the colon, the flag's size, the
 * alignment and the label's greatest width. The value is built apart from its container, so the
 * same content goes into a pressable box or a plain one.
 */
import type { ReactNode } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { colon } from '@/i18n/phrase'
import { FlagView } from './CountryFlag'

export interface InfoRowProps {
  textLeft?: string
  /**
   * The dashes replace only an undefined value: 0 is shown as 0, and an empty string leaves the
   * place blank.
   */
  textRight?: string | number
  /** Where the label stands. */
  layout?: 'beside' | 'above'
  /** The country whose flag stands before the value. */
  code?: string
  icon?: PictureSource
  /** Either leaves out the colon after the label. */
  donotShowSymbol?: boolean
  hiddenColon?: boolean
  /** Follows the value. */
  footerText?: string
  /** Makes the value one that can be pressed. */
  onPress?: () => void
  /**
   * Without a limit, the label or the value wraps over as many lines as it needs.
   */
  leftNumberOfLines?: number
  rightNumberOfLines?: number
  style?: StyleProp<TextStyle>
  textRightStyle?: StyleProp<TextStyle>
  containerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  footerTextStyle?: StyleProp<TextStyle>
  imgStyle?: StyleProp<ImageStyle>
  /** In place of the label. */
  children?: ReactNode
}

/** A label and its value, to read. */
export function InfoRow({
  textLeft = '',
  textRight = '--',
  layout = 'beside',
  onPress,
  ...props
}: InfoRowProps) {
  const isBeside = layout === 'beside'
  // Stacked labels have no colon, whatever the two flags say. It is part of the label's text, so
  // `children` in place of the label come without it, too.
  const end = isBeside && !props.donotShowSymbol && !props.hiddenColon ? colon() : ''
  // An empty code has to become null here: with && the empty string itself would land in the box,
  // and React Native wants strings inside a Text.
  const value = (
    <>
      {props.code ? <FlagView code={props.code} style={isBeside ? styles.smallFlag : styles.flag} /> : null}
      {props.icon && <Picture source={props.icon} size={MySize(14)} style={props.imgStyle} />}
      <Text
        numberOfLines={props.rightNumberOfLines}
        style={[styles.value, isBeside && styles.right, onPress && styles.link, props.textRightStyle]}
      >
        {textRight}
      </Text>
    </>
  )
  // Beside a label the value takes the rest of the row and moves to its right end; below one it
  // starts at the left.
  const content = [styles.content, isBeside && styles.end, props.contentStyle]
  return (
    <View style={[isBeside ? styles.beside : styles.above, props.containerStyle]}>
      {props.children ?? (
        <Text
          numberOfLines={props.leftNumberOfLines}
          style={[styles.label, isBeside && styles.half, props.style]}
        >
          {textLeft}
          {end}
        </Text>
      )}
      {onPress ? (
        <Touchable hitSlop={12} style={content} onPress={onPress}>
          {value}
        </Touchable>
      ) : (
        <View style={content}>{value}</View>
      )}
      {props.footerText ? (
        <Text style={[styles.footer, props.footerTextStyle]}>{props.footerText}</Text>
      ) : null}
    </View>
  )
}

/**
 * Neither `layout` nor `onPress` is among these, so a pair is stacked and only for reading.
 */
export type TextPairRowProps = Pick<
  InfoRowProps,
  'textLeft' | 'textRight' | 'code' | 'style' | 'textRightStyle' | 'containerStyle'
>

/** The same with the label above the value. */
export const TextPairRow = ({ textRight = '---', containerStyle, ...rest }: TextPairRowProps) => (
  <InfoRow {...rest} layout="above" textRight={textRight} containerStyle={[styles.pair, containerStyle]} />
)

/**
 * `half` stops a long label at 55% of the row, 165 in a row of 300, so that the value keeps its
 * room.
 */
const styles = StyleSheet.create({
  beside: { flexDirection: 'row', gap: AppDimens.space_min, paddingVertical: MySize(4) },
  above: { gap: AppDimens.space_4 },
  pair: { paddingBottom: MySize(15) },
  label: textNormalGrey,
  half: { flexShrink: 1, maxWidth: '55%' },
  content: { flexDirection: 'row', alignItems: 'center', gap: MySize(5) },
  end: { flex: 1, justifyContent: 'flex-end' },
  value: { ...textNormalBlack, flexShrink: 1 },
  right: { textAlign: 'right' },
  link: { color: AppColors.baseColor },
  footer: { fontSize: AppDimens.font_size_normal, color: AppColors.placeholderColor },
  smallFlag: { width: MySize(16), height: MySize(12) },
  flag: { width: MySize(20), height: MySize(15) },
})
