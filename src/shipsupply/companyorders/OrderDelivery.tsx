import { observer } from 'mobx-react-lite'
import { EmptyView } from '@/components/page/EmptyView'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { HorizentalSteps } from '@/kit/record/Steps'
import type { CompanyOrder, CompanyOrderStatus } from './records'

const STAGES = ['lang_Timeline_Order_Processing', 'On_going_Delivery', 'lang_Delivered']

/** Before that there is nothing to deliver yet. */
const REACHED: Partial<Record<CompanyOrderStatus, number>> = { PAING: 0, PAD: 1, DEL: 1, FIN: 2 }

/** How far the delivery of an order has come. */
export const OrderDelivery = observer(function OrderDelivery({ order }: { order: CompanyOrder }) {
  const { status, deliveryCompany, wayBillNumber } = order
  const reached = REACHED[status]
  if (reached === undefined) return <EmptyView text={translate('lang_text_noresult')} />
  return (
    <Section title={translate('lang_Timeline_Shipment_Status')} padded>
      <HorizentalSteps current={reached} titles={STAGES} moreStepAfter={2} />
      {reached > 0 && (
        <InfoRows
          hiddenColon
          rows={[
            { leftText: translate('lang_Delivery_Company'), rightText: deliveryCompany },
            { leftText: translate('Way_Bill_No'), rightText: wayBillNumber },
          ]}
        />
      )}
    </Section>
  )
})
