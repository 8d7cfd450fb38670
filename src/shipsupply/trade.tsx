import { OrderStatus } from '@/core/api/rfqCodes'
import { FunctionName } from '@/core/roles/permissions'
import { QuotationHeader } from '@/core/settings/codes'
import { type OrderDelivery, type OrderIds, type Trade, VesselOrderContent, writing } from '@/rfq/trade'
import { SupplyDelivery } from './delivery/SupplyDelivery'
import { SupplyDeliveryHeader } from './delivery/SupplyDeliveryHeader'
import { DeliveryMethodRows } from './quotation/DeliveryMethodRows'
import { SupplyDeliveryForm, SupplyForm } from './quotation/SupplyForm'
import { SupplyOffer } from './quotation/SupplyOffer'
import { ShipSupplyRfqForm } from './requestForm'

const { All, Open, Confirmed, Delivered, Completed, Cancelled, Closed, Expired } = OrderStatus

function deliveryOf(order: OrderIds): OrderDelivery {
  const delivery = new SupplyDelivery(order)
  return {
    state: delivery.state,
    report: delivery,
    draw: (props) => <SupplyDeliveryHeader {...props} delivery={delivery} />,
  }
}

export const trade: Trade = {
  requests: {
    SS: {
      title: 'createrfq_shipSupply_title',
      fields: ShipSupplyRfqForm,
      action: FunctionName.ShipSupplySendRFQ,
    },
  },
  orders: {
    tabs: [All, Open, Confirmed, Delivered, Completed, Cancelled, Closed, Expired],
    more: { title: 'SS_rfqs_of_shop', link: ['ShipSupplyRFQScreen'] },
    Content: VesselOrderContent,
  },
  words: {
    bought: 'ME_mybusiness_OrderManagement_MyRFQ_title',
    sold: 'ME_mybusiness_OrderManagement_MyQuotations_title',
    follow: 'ME_mybusiness_OrderManagementListPage_DeliveryDetails_title',
    confirm: 'ME_mybusiness_OrderManagementListPage_ConfirmDelivery_title',
  },
  quotation: {
    groups: {
      [QuotationHeader.Delivery_Method]: { Body: DeliveryMethodRows },
    },
    write: writing((form) => new SupplyOffer(form), {
      [QuotationHeader.Quotation_Details]: SupplyForm,
      [QuotationHeader.Delivery_Method]: SupplyDeliveryForm,
    }),
  },
  delivery: deliveryOf,
}
