import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { isEmpty } from '@/common/emptiness'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { AmountTable } from '@/kit/prices/AmountTable'
import type { Amount } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import type { GradeLine } from '../records'
import { quantityText, rangeOf, subtotalOf } from './amounts'
import { makeTotal } from './BunkerCardHelpers'

/** Beside what was delivered stands what was paid for. */
const orderedText = ({ actualQty, ...asked }: GradeLine) =>
  isEmpty(actualQty) ? rangeOf(asked) : quantityText(asked.maxQty)

export interface QuotationProductTableProps {
  title?: string
  data?: readonly GradeLine[]
  extraCost?: Amount
  /** As the server has counted it: this is what will be paid. */
  totalQuotationAmount?: Amount
  /** The key of its label. */
  estSubTotal?: string
  /** What has been paid, where that and the total may differ. */
  paidAmount?: Amount
  adminCharge?: Amount
}

/** Each grade with its price, and what it comes to. */
export const QuotationProductTable = observer(function QuotationProductTable({
  title = translate('BU_My_Enquiry'),
  data = [],
  extraCost,
  totalQuotationAmount,
  estSubTotal = 'BU_Est_Grand_Total',
  paidAmount,
  adminCharge,
}: QuotationProductTableProps) {
  const isPriced = data.some(({ unitPrice }) => MyParseFloat(unitPrice))
  const delivered = {
    title: translate('BU_actualQty'),
    text: ({ actualQty }: GradeLine) => quantityText(actualQty),
  }
  const price = {
    title: translate('BU_usd_pmt'),
    text: ({ unitPrice }: GradeLine) => (MyParseFloat(unitPrice) ? formatCurrency(unitPrice) : '--'),
  }
  const subtotal = {
    title: translate('BU_Sub_Total'),
    text: (line: GradeLine) => (MyParseFloat(line.unitPrice) ? formatCurrency(subtotalOf(line)) : '--'),
  }
  return (
    <Section title={title} padded>
      <AmountTable
        columns={[
          { title: translate('BU_quoting_details_grad'), text: ({ grade }) => grade },
          { title: translate('BU_Order_MT'), text: orderedText },
          ...(data.some(({ actualQty }) => !isEmpty(actualQty)) ? [delivered] : []),
          ...(isPriced ? [price, subtotal] : []),
        ]}
        lines={data}
      />
      {isPriced && (
        <View style={styles.amounts}>
          <InfoRows
            rows={[
              MyParseFloat(extraCost) > 0 && {
                ...makeTotal(extraCost, 'BU_extra_cost'),
                rightTextStyle: undefined,
              },
              MyParseFloat(paidAmount) > 0 && {
                ...makeTotal(paidAmount, 'PA_Amount_paid'),
                rightTextStyle: undefined,
              },
              !isEmpty(totalQuotationAmount) && makeTotal(totalQuotationAmount, estSubTotal),
              MyParseFloat(adminCharge) > 0 && makeTotal(adminCharge, 'BU_admin_Charge'),
            ]}
          />
        </View>
      )}
    </Section>
  )
})

const styles = StyleSheet.create({ amounts: { paddingTop: AppDimens.space_min } })
