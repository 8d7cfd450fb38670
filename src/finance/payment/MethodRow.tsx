import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { canChoose, type OfferedMethod } from './offeredMethods'
import type { PaymentSelectStore } from './PaymentSelectStore'

interface MethodRowProps {
  method: OfferedMethod
  choice: PaymentSelectStore
  /** In place of the mark by which the method is chosen. */
  end?: ReactNode
  /** Below its name. */
  children?: ReactNode
}

/** One payment method. The whole row chooses it, so what is pressed for something else stands after it. */
export const MethodRow = observer(function MethodRow({ method, choice, end, children }: MethodRowProps) {
  const isOpen = canChoose(method)
  const texts = (
    <View style={styles.texts}>
      <Text style={[styles.name, !isOpen && styles.closed]}>{method.toolName}</Text>
      {children}
    </View>
  )
  if (end)
    return (
      <View style={styles.row}>
        {texts}
        {end}
      </View>
    )
  return (
    <CheckBox
      kind="radio"
      atEnd
      accessibilityLabel={method.toolName}
      checked={choice.paymentMethodSelect?.alias === method.alias}
      disabled={!isOpen}
      // Why it cannot be chosen has to be readable.
      style={[styles.row, styles.clear]}
      pictureStyle={!isOpen && styles.faint}
      onPress={() => choice.setPaymentMethodSelect(method)}
    >
      {texts}
    </CheckBox>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 56,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_small,
  },
  clear: { opacity: 1 },
  faint: { opacity: 0.4 },
  texts: { flex: 1, alignItems: 'flex-start', gap: AppDimens.space_4 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
  closed: { color: AppColors.textLabel },
})
