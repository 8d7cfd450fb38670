import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { formatCurrencyOrPlaceholder } from '@/common/numbers'
import { type Action, ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

interface Props extends Omit<Action, 'style'> {
  label?: string
  amount?: number
  /** Before the amount. */
  extra?: ReactNode
  hideLabelAmount?: boolean
  style?: StyleProp<ViewStyle>
}

/** An amount in US dollars, above the button that goes on with it. */
export const AmountBottomBar = observer(function AmountBottomBar({
  label,
  amount,
  extra,
  hideLabelAmount,
  style,
  ...button
}: Props) {
  const hasLine = Boolean(extra) || !hideLabelAmount
  return (
    <View style={[styles.bar, !hasLine && styles.low, style]}>
      {hasLine && (
        <View style={styles.line}>
          {extra}
          {!hideLabelAmount && (
            <Text style={[textNormalBlack, styles.text]}>
              {label && `${label}: `}
              <Text style={styles.amount}>
                {`${translate('lang_USD')} ${formatCurrencyOrPlaceholder(amount)}`}
              </Text>
            </Text>
          )}
        </View>
      )}
      <ActionBar actions={[button]} style={styles.button} />
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    gap: AppDimens.space_min,
    paddingTop: MySize(17),
    paddingHorizontal: AppDimens.space_large,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  low: { paddingTop: MySize(7.5) },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: AppDimens.space_small,
  },
  text: { flexShrink: 1, textAlign: 'center' },
  amount: { fontWeight: AppDimens.weight_700, color: AppColors.baseColor },
  button: { paddingHorizontal: 0, paddingTop: 0, paddingBottom: MySize(7.5) },
})
