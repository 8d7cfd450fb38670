import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { isNoNumber } from '@/common/numbers'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { money } from '../prices/money'

// `ActionBar` under the names and properties by which the businesses know it.

export interface PriceFooterBarProps {
  titles: readonly string[]
  footerButtonClick?: (index: number) => unknown
  amountName?: string
  amountNameSubStr?: string
  amountValue?: number | string | null
  currency?: string
  /** In place of the currency and the value. */
  amountStr?: string
  amountSubStr?: string
  /** Shows what the amount consists of. */
  onAmountPress?: () => void
  /** false: buttons only. */
  hasText?: boolean
  leftContentWidth?: number
  /** Of two buttons, the second gets three quarters of the room. */
  quotationDetail?: boolean
  /** Puts a dot on the first button. */
  chatUnread?: number | null
  /** Of the main buttons: the light one before them still takes presses. */
  disabled?: boolean
  /** What a press on one of those runs while `disabled`. */
  whyNot?: () => unknown
  style?: StyleProp<ViewStyle>
  /** Its presence puts the amount beside its name. */
  grandStyle?: StyleProp<ViewStyle>
  amountNameStyle?: StyleProp<TextStyle>
  subTextStyle?: StyleProp<TextStyle>
  textStyle?: StyleProp<TextStyle>
}

export const PriceFooterBar = observer(function PriceFooterBar({
  titles,
  hasText = true,
  disabled,
  grandStyle,
  leftContentWidth: width,
  amountName,
  onAmountPress,
  ...props
}: PriceFooterBarProps) {
  const isWeighted = props.quotationDetail && titles.length === 2
  const actions = titles.map((title, index) => {
    const isLight = index === 0 && titles.length > 1
    return {
      title,
      onPress: () => props.footerButtonClick?.(index),
      unread: index === 0 && Number(props.chatUnread) > 0,
      disabled: disabled && !isLight,
      whyNot: props.whyNot,
      titleStyle: [hasText && titles.length > 1 && styles.narrow, props.textStyle],
      weight: isWeighted && index === 1 ? 3 : 1,
    }
  })
  const isBeside = Boolean(grandStyle)
  const look = [
    width ? { width } : styles.amount,
    titles.length === 0 && styles.whole,
    isBeside && styles.beside,
    grandStyle,
  ]
  const { amountValue, amountStr } = props
  const value = isNoNumber(amountValue) ? EMPTY_PLACEHOLDER : money(amountValue, props.currency)
  const amount = (
    <>
      {amountName ? (
        <Text style={[styles.name, props.amountNameStyle]}>
          {amountName}
          <Text style={[textSmallGrey, props.subTextStyle]}>{props.amountNameSubStr}</Text>
        </Text>
      ) : null}
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.value, isBeside && styles.right]}>
        {amountStr || value}
        <Text style={[textSmallGrey, props.subTextStyle]}>{props.amountSubStr}</Text>
      </Text>
    </>
  )
  return (
    <ActionBar actions={actions} style={props.style}>
      {hasText &&
        (onAmountPress ? (
          <Touchable style={[look, styles.pressed]} onPress={onAmountPress}>
            <View style={styles.shrinks}>{amount}</View>
            <RotatingImage rotate source={images.icon.arrow_down} style={styles.arrow} />
          </Touchable>
        ) : (
          <View style={look}>{amount}</View>
        ))}
    </ActionBar>
  )
})

export type OfferTermsFooterBarProps = Pick<
  PriceFooterBarProps,
  'titles' | 'footerButtonClick' | 'chatUnread' | 'style'
>

/** Buttons only, the first one narrower. */
export const OfferTermsFooterBar = ({
  titles,
  footerButtonClick,
  chatUnread,
  style,
}: OfferTermsFooterBarProps) => (
  <ActionBar
    style={style}
    actions={titles.map((title, index) => ({
      title,
      weight: index === 0 ? 2 : 3,
      unread: index === 0 && Number(chatUnread) > 0,
      onPress: () => footerButtonClick?.(index),
    }))}
  />
)

const styles = StyleSheet.create({
  amount: { flexShrink: 1, minWidth: '25%', maxWidth: '45%', gap: AppDimens.space_2 },
  whole: { flex: 1, maxWidth: '100%' },
  narrow: { fontSize: AppDimens.font_size_normal },
  beside: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pressed: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  shrinks: { flexShrink: 1 },
  arrow: { width: 18, height: 18 },
  name: { fontSize: AppDimens.font_size_small, color: AppColors.grey2 },
  value: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_700,
    color: AppColors.red,
  },
  right: { textAlign: 'right' },
})
