import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { sum } from '@/kit/prices/money'
import { type PriceLine, PriceRows } from '@/kit/prices/PriceRows'
import type { ServicePayment } from '../orders/records'

interface CashPriceProps extends ServicePayment {
  /** What its delivery has cost besides. */
  added?: readonly PriceLine[]
}

/** The cash, its delivery, and what the payment provider has taken besides. */
export function CashPrice({ added = [], ...payment }: CashPriceProps) {
  const { subTotal, serviceFee, downCharge, finalCharge, totalAmount, currency } = payment
  const charge = sum([downCharge, finalCharge])
  return (
    <Section padded title={translate('MS_amount')}>
      <PriceRows
        currency={currency}
        lines={[
          { title: translate('MS_Cash_Amount'), amount: subTotal },
          { title: translate('MS_CTM_Service_fee'), amount: serviceFee },
          ...added,
          charge > 0 && { title: translate('BU_admin_Charge'), amount: charge },
          { title: translate('MS_Total'), amount: totalAmount, look: 'total' },
        ]}
      />
    </Section>
  )
}
