import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { useLargeText } from '@/components/look/useLargeText'
import { translate } from '@/i18n/translate'
import type { PaymentRow } from '../FinanceApi'

const HEAD = ['ME_mybusiness_shipsupply_ProductName_label', 'payment_common_amount_cap', 'lang_text_status']

/** What is paid, and the total at the end. */
export const PaymentRows = observer(function PaymentRows({ rows }: { rows: readonly PaymentRow[] }) {
  const isLarge = useLargeText()
  const row = [styles.row, isLarge && styles.wrapped]
  const nameStyle = isLarge ? styles.wholeName : styles.name
  return (
    <View>
      <View style={row}>
        {HEAD.map((key, column) => (
          <Text
            key={key}
            style={[textSmallGrey, column === 0 ? nameStyle : styles.cell, column === 1 && styles.amount]}
          >
            {translate(key).toUpperCase()}
          </Text>
        ))}
      </View>
      {rows.map(({ name, amount, currency, statusLabel, type }, index) => {
        const total = type === 'total' && styles.total
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat
          <View key={index} style={[row, styles.line]}>
            <Text style={[textNormalBlack, nameStyle, total]}>{name}</Text>
            <Text style={[textNormalBlack, styles.cell, styles.amount, total]}>
              {[formatCurrency(amount), currency].filter(Boolean).join(' ')}
            </Text>
            <Text style={[textSmallGrey, styles.cell]}>{statusLabel}</Text>
          </View>
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_min, paddingVertical: AppDimens.space_small },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line },
  wrapped: { flexWrap: 'wrap' },
  name: { flex: 1.1 },
  wholeName: { width: '100%' },
  cell: { flex: 0.8, textAlign: 'right' },
  // It stays beside its currency.
  amount: { flex: 1.4 },
  total: { fontWeight: AppDimens.weight_700 },
})
