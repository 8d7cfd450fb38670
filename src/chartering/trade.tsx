import type { OrderRow } from '@/core/api/rfq'
import { OrderStatus } from '@/core/api/rfqCodes'
import { FunctionName } from '@/core/roles/permissions'
import { SubCategory } from '@/core/roles/roles'
import { ItemInfoRow } from '@/kit/record/ItemInfoRow'
import { orderFacts, type Trade } from '@/rfq/trade'
import { CharteringOfferForm, TimeCharterRfqForm, VoyageCargoRfqForm } from './requestForm'

const { All, Open, Accepted, Completed, Cancelled, Closed, Expired } = OrderStatus

/** Ports and terms are long: each has a row to itself. */
const CargoContent = ({ order }: { order: OrderRow }) =>
  orderFacts(order).map((fact) => (
    <ItemInfoRow key={fact.title} {...fact} name={fact.title} value={fact.content} />
  ))

const CARGOES = 'ME_mybusiness_OrderManagement_Cargo_title'

export const trade: Trade = {
  requests: {
    CH: {
      title: 'ME_mybusiness_biz_AddCargo_title',
      fields: VoyageCargoRfqForm,
      action: FunctionName.CharteringAddCargo,
    },
    CHCTC: {
      title: 'addcargo_sidemenu_addtimechart',
      fields: TimeCharterRfqForm,
      action: FunctionName.CharteringAddCargo,
    },
    OFF: {
      title: 'lang_send_offer',
      fields: CharteringOfferForm,
      action: FunctionName.CharteringAddOffer,
    },
  },
  orders: {
    tabs: [All, Open, Accepted, Completed, Cancelled, Closed, Expired],
    part: SubCategory.CH.CHCVC,
    Content: CargoContent,
  },
  words: {
    bought: CARGOES,
    sold: CARGOES,
    request: 'CH_cargo_name',
    quotation: 'CH_one_offer',
    requestNo: 'ME_mybusiness_RFQPage_CargoID_label',
    closing: 'CH_cargo_details_bread',
    closingNote: 'Based_on_local_Time',
  },
  hasNoInterest: true,
  quotation: { compared: ['validity'] },
  offer: {
    write: ({ line, rfqId, subCategory }, onSent) => [
      'BuildRFQScreen',
      {
        Role: line,
        subRole: SubCategory.CH.OFFER,
        selectedItem: { id: rfqId, categoryCode: subCategory },
        callBack: onSent,
      },
    ],
    revise: ({ quotationId, rfqId }) => ['EditSendOfferScreen', { quotationId, rfqId }],
  },
}
