import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { PriceRows } from '@/kit/prices/PriceRows'
import type { ServicePayment } from '../orders/records'

/** The cash, its delivery, and what the payment provider has taken besides. */
export const CashPrice = ({ subTotal, serviceFee, downCharge, totalAmount, currency }: ServicePayment) => (
  <Section padded title={translate('MS_amount')}>
    <PriceRows
      currency={currency}
      lines={[
        { title: translate('MS_Cash_Amount'), amount: subTotal },
        { title: translate('MS_CTM_Service_fee'), amount: serviceFee },
        Boolean(downCharge) && { title: translate('BU_admin_Charge'), amount: downCharge },
        { title: translate('MS_Total'), amount: totalAmount, look: 'total' },
      ]}
    />
  </Section>
)
