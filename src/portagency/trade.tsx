import type { OrderRow } from '@/core/api/rfq'
import { OrderStatus } from '@/core/api/rfqCodes'
import { FunctionName } from '@/core/roles/permissions'
import { QuotationHeader } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { type DetailGroup, headingOf, type Trade, VesselOrderContent, writing } from '@/rfq/trade'
import { PortExpenses } from './quotation/PortExpenses'
import { PortExpenseForm, PortExpenseTables } from './quotation/PortExpenseTables'
import { PortAgencyRfqForm } from './requestForm'

const { All, Open, Confirmed, Delivered, Cancelled, Closed, Expired } = OrderStatus

function titleWithRate({ title, rate = 0 }: DetailGroup, isWritten: boolean) {
  const heading = headingOf('QuotationHeader', title)
  // The form has a row for the rate.
  return isWritten ? heading : `${heading} (${translate('Rate_of_Exchange')}: ${rate})`
}

/** A port call may wait for the name of its vessel. */
const PortCall = ({ order }: { order: OrderRow }) => <VesselOrderContent order={order} awaitsVessel />

export const trade: Trade = {
  requests: {
    PA: {
      title: 'createrfq_portAgency_title',
      fields: PortAgencyRfqForm,
      action: FunctionName.PortAgencyRequestForQuotation,
    },
  },
  orders: { tabs: [All, Open, Confirmed, Delivered, Cancelled, Closed, Expired], Content: PortCall },
  words: {
    bought: 'ME_mybusiness_OrderManagement_MyEnquiry_title',
    sold: 'ME_mybusiness_OrderManagement_OfferMade_title',
  },
  quotation: {
    groups: {
      [QuotationHeader.Quotation_Details]: { title: titleWithRate, Body: PortExpenseTables },
    },
    write: writing((form) => new PortExpenses(form), {
      [QuotationHeader.Quotation_Details]: PortExpenseForm,
    }),
  },
}
