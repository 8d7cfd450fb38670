import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { type DetailRow, InfoRows } from '../record/InfoRows'
import { money } from './money'

export interface PriceLine {
  title: string
  /** Missing or 0: the row says that there is none. */
  amount?: number
  /** In place of an amount: a rate. */
  text?: string
  /** It comes off, or it is what all comes to. */
  look?: 'off' | 'total'
}

interface PriceRowsProps {
  /** `fee > 0 && { … }` leaves a row out. */
  lines: readonly (PriceLine | false | undefined | 0)[]
  currency?: string
}

function rowOf({ title, amount, text, look }: PriceLine, currency?: string): DetailRow {
  const written = MyParseFloat(amount) ? `${look === 'off' ? '-' : ''}${money(amount, currency)}` : undefined
  return { leftText: title, rightText: text ?? written, rightTextStyle: look && written && styles[look] }
}

/** What something comes to, line by line. Each page has its own lines. */
export const PriceRows = observer(function PriceRows({ lines, currency }: PriceRowsProps) {
  return <InfoRows hiddenColon rows={lines.map((line) => line && rowOf(line, currency))} />
})

const styles = StyleSheet.create({
  off: { color: AppColors.red },
  total: { fontWeight: AppDimens.weight_700, color: AppColors.red },
})
