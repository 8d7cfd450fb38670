import { OrderStatus } from '@/core/api/rfqCodes'
import { FunctionName } from '@/core/roles/permissions'
import { SubCategory } from '@/core/roles/roles'
import { pricedLines, type Trade, VesselOrderContent } from '@/rfq/trade'
import { bunkerDelivery } from './delivery/RequestedDelivery'
import { BunkeringRfqForm } from './requestForm'

const { All, Open, Confirmed, Delivered, Cancelled, Closed, Expired } = OrderStatus

export const trade: Trade = {
  requests: {
    BU: {
      title: 'createrfq_bunkering_title',
      fields: BunkeringRfqForm,
      action: FunctionName.BunkeringRequestForQuotation,
      part: SubCategory.BU.BUBUS,
    },
  },
  orders: {
    tabs: [All, Open, Confirmed, Delivered, Cancelled, Closed, Expired],
    Content: VesselOrderContent,
  },
  words: {
    bought: 'ME_mybusiness_OrderManagement_MyEnquiry_title',
    sold: 'ME_mybusiness_OrderManagement_MyOffer_title',
  },
  quotation: { write: pricedLines({ areGoods: true }), compared: ['price', 'payment'] },
  // Its foot has what its buyer does next.
  order: ({ rfqId }) => ['SupplierOffersScreen', { item: { id: rfqId } }],
  delivery: bunkerDelivery,
  hasNoInterest: true,
}
