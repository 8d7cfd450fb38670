import type { paths } from '@/bunkering/endpoints'
import { type Contract, namesOf } from '../contract'

type Bunkers = Contract<typeof paths>
const { each, about } = namesOf<typeof paths>()

const price = `lastUpdateTime gradeprices { grade priceAtLastUpdate diff status }`
const portPrices = `portId portCode portName ${price}`

const chat = 'sellerChatId buyerChatId platFormServicerChatIds isVisiterBuyer isAnonymousBuyer chatBizId'
const person = 'contactName contactEmail contactNo contactNoCountry'
const asked = 'productList { grade minQty maxQty }'
const delivery = 'optPortName vesselName imo eta etd'
const wholeContact = `companyName? contactName? contactEmail? contactNo? contactNoCountry? contactNoCode2d?`

const query = 'category pagination { pageIndex pageSize } keyword? deviceId?'
const counts = 'countStatuses { status count remind }'
const enquiryRow = `id realRfqId rfqId rfqNo rfqValidityDttm status allowableReview quotationCount hasNewOffer hasNewChat
  quotationId paymentStatus quotation quotationCompanyId companyId quotationCompanyName companyName
  quotationCompanyLogoUrl companyLogoUrl ${chat}`
const enquiryDetails = `details { ${delivery} remarks companyName ${person} ${asked} }`

/** On a change, suppliers go back as they came. */
const enquiry = `platform channel details { createRfq category subCategory hideOwner ${asked}
  vesselId? vesselName? mmsi? imo? optPort optPortName eta etd ovDateWithTz matchedSuppliers { id name logoUrl? * } remarks
  sendToInvited sentToPublic ${wholeContact} anonymous }`
const guestEnquiry = `category ${wholeContact} deviceId platform channel`

const supplier = 'companyId companyName companyLogoUrl reviewRating'
const entry = `${supplier} quotationId quotationStatus quotationValidityDttm quotation chatable hasNewChat isNewOffer isPending`
const terms = `productList { grade minQty maxQty unitPrice } extraCost totalQuotationAmount ovDateWithTz ${person} ${delivery}`
const file = 'fileType fileName filePath fileSize'
/** `details` are those of the record that was read, with what was typed into them. */
const offer = 'productList { grade unitPrice * } extraCost totalQuotationAmount ovDateWithTz *'

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  selectAllPricesByPage: 'Later: the bunker prices of all ports, page by page',
  selectAllPricesByPort:
    'the bunker prices of chosen ports, grade by grade, and of those for which the user has last enquired',
  selectPortGradesLatestPrices: 'the latest price of each grade at one port',
  selectAllGrade: 'the grades of bunkers that are traded, as texts',

  buyOrders:
    'the enquiries and orders of a buyer of bunkers, and how many stand under each status; `paymentStatus` null or “PPM” can be paid, but not a missing one',
  closeOrder: 'the buyer confirms that the bunkers were delivered',
  visitorQueryPage:
    'the enquiries for bunkers that a guest has sent from this phone; `rfqContent` is a JSON text with `details`',
  bunkerRfqDetails: 'an enquiry for bunkers, as a supplier reads it for the first offer',
  bunkerSupplierOfferDetail:
    'a supplier’s own offer, with its enquiry and what was delivered; `readAck` true marks it as read',
  makeOfferSend: 'a supplier’s first offer for an enquiry (`rfqId`); `channel` is “HRB”, `platform` “MOBILE”',
  requoteOffer: 'a supplier’s new prices for an enquiry for bunkers; the answer must not be empty',
  updateOfferDetail: 'a supplier tells which bunkers were delivered, with delivery note and invoice',
  getAcknowledgedTime: 'how long a buyer may take to confirm a delivery of bunkers: the answer is a text',
  marineServiceOrderDetails:
    'an enquiry for bunkers by the `id` that came when it was sent; the `rfqId` in the answer is that of lists and details',

  sendOrUpdateBunkeringEnquiry:
    'a user’s enquiry for bunkers, or its change where an `id` goes along; `platform` is “MOBILE”, `channel` “HRB”, `category` “BU”, `subCategory` “BUBUS”',
  createVisitorRFQ: 'a guest’s enquiry for bunkers, in `rfqContent`',
  visitorModifyRFQ: 'a guest changes an enquiry for bunkers; `id` is the `visitorRfqId`',
  getOrderDetails: 'an enquiry for bunkers, as its buyer wrote it',
  getGuestOrderDetails: 'a guest’s enquiry for bunkers, by the `realRfqId` of its row in the list',
  getSupRFQV2: 'the suppliers of bunkers at a port, of whom the buyer chooses some to ask',
  getOfferList:
    'all bunker suppliers who were asked with an enquiry (by the `id` of its row), and their offers; times are in milliseconds',
  getSupplierOffers: 'the offers for an enquiry as a bare list, without those who have made none yet',
  getVistorSupplierOffers:
    'the offers for a guest’s enquiry as a bare list, without those who have made none yet',
  getSupplierOfferDetails: 'one offer for bunkers, as its buyer reads it; `readAck` true marks it as read',
  updateContact:
    'completes vessel and contact of an enquiry for bunkers before an offer is accepted; `rfqId` is its `realRfqId`, or else its `id`, and `userId` whoever has sent it',
  acceptSupplierOfferDetails:
    'accepts an offer for bunkers; the time is the `quotationLastUpdateDttm` of what the buyer has read',
  getBunkerOrderInfo: 'when an order for bunkers was sent, quoted, accepted, paid, delivered and closed',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Bunkers = {
  // Prices.
  selectAllGrade: {},
  selectAllPricesByPort: {
    sends: 'page { pageNo pageSize } ports deviceId? isApp?',
    answers: `records { ${portPrices} } recentPortsRecords { ${portPrices} }`,
  },
  selectPortGradesLatestPrices: { answers: 'grade priceAtLastUpdate diff' },

  // Lists.
  buyOrders: {
    sends: `${query} bunkerCountStatus?`,
    answers: `${counts} list { ${enquiryRow} ${enquiryDetails} }`,
  },
  visitorQueryPage: {
    sends: query,
    answers: `pagination { recordCount } rfqVisitors { rfqContent ${enquiryRow} }`,
  },

  // Enquiries.
  getSupRFQV2: { sends: 'category subCategory portId', answers: 'id name logoUrl tag' },
  sendOrUpdateBunkeringEnquiry: { sends: `id? ${enquiry}`, answers: 'id rfqNo' },
  createVisitorRFQ: { sends: `${guestEnquiry} rfqContent { ${enquiry} }`, answers: 'rfqNo' },
  visitorModifyRFQ: { sends: `id ${guestEnquiry} rfqContent { id ${enquiry} }`, answers: 'rfqNo' },
  marineServiceOrderDetails: {
    sends: 'rfqId',
    answers: `rfqId realRfqId rfqNo rfqValidityDttm status allowableReview ${enquiryDetails}`,
  },
  getOrderDetails: {
    answers: `id rfqId realRfqId rfqNo rfqValidityDttm status allowableReview details { ${asked} optPort ${delivery}
      vesselId mmsi remarks anonymous companyName ${person} contactNoCode2d matchedSuppliers { id name logoUrl rating
      sellerChatId platFormServicerChatIds isAnonymousBuyer } }`,
  },
  getGuestOrderDetails: {
    answers: `id rfqId visitorRfqId rfqValidityDttm visitorContactCompanyName visitorContactEmail visitorContactNo
      visitorContactName visitorContactNoCountry visitorContactCountryCode2d details { ${asked} optPort ${delivery}
      vesselId mmsi remarks anonymous matchedSuppliers { id name logoUrl } }`,
  },

  // Offers for an enquiry.
  getOfferList: { answers: `list { ${entry} canChat ${chat} }` },
  ...each({ answers: `${entry} ${chat}` }, 'getSupplierOffers', 'getVistorSupplierOffers'),
  getSupplierOfferDetails: {
    sends: 'quotationId readAck',
    answers: `rfqId rfqNo rfqCreatedBy status ${supplier} adminCharge allowableReview quotationValidityDttm
      quotationLastUpdateDttm paymentMethod userContact { companyName ${person} } ${chat} quotationCompanyId
      quotationCompanyName quotationCompanyLogoUrl details { ${terms} currency vesselId mmsi }`,
  },
  updateContact: {
    sends: `rfqId userId companyName vesselName vesselId imo? mmsi? ${person} contactNoCode2d`,
  },
  acceptSupplierOfferDetails: { sends: 'quotationId lastUpdateDttm' },

  // The supplier's side, and the delivery.
  bunkerSupplierOfferDetail: {
    sends: 'quotationId readAck',
    answers: `id quotationId supplyId rfqId rfqNo status ${supplier} quotedDttm rfqValidityDttm ovDateWithTz paymentMethod
      adminCharge rfqDetails { remarks } userContact { companyName ${person} } details { ${terms} remarks contactNoCode2d
      portName productList { actualQty } bdnDate invoiceDate deliveryDocument { ${file} } invoiceDocument { ${file} } }`,
  },
  makeOfferSend: { sends: `channel platform rfqId details { ${offer} }`, answers: 'id' },
  requoteOffer: { sends: `channel platform rfqId details { ${offer} }` },
  updateOfferDetail: {
    sends: `channel platform rfqId details { productList { actualQty } ${offer} invoiceDate deliveryDocument { ${file} }
      invoiceDocument { ${file} } }`,
  },
  closeOrder: {},
  getAcknowledgedTime: {},
}

const payment = 'paymentMethod? paymentMethodLabel? paymentMethodDesc? creditLineDays? attachment? { * }'

/** Server and method of these are our guess. */
export const unplaced: Bunkers = about(
  ...(['getSupRFQV2', 'sendOrUpdateBunkeringEnquiry', 'createVisitorRFQ', 'visitorModifyRFQ'] as const),
  ...(['getOrderDetails', 'getGuestOrderDetails'] as const),
  ...(['getOfferList', 'getSupplierOfferDetails', 'updateContact', 'acceptSupplierOfferDetails'] as const),
  ...(['getSupplierOffers', 'getVistorSupplierOffers', 'getBunkerOrderInfo'] as const),
)

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Bunkers> = {
  'Are the latest prices asked for by the `portId` of one port?': {
    selectPortGradesLatestPrices: { sends: 'portId' },
  },
  'What does this take, and what does it answer? No page asks for it yet.': {
    selectAllPricesByPage: { sends: '*', answers: '*' },
  },
  'Does a supplier read the form for a first offer here? We need no more than these fields; `status` is “O”, and `details` are those of the enquiry.':
    {
      bunkerRfqDetails: {
        answers: `rfqNo rfqValidityDttm status details { ${asked} optPort ${delivery} vesselId mmsi remarks ovDateWithTz
          companyName ${person} }`,
      },
    },
  'A guest’s enquiry has one `id` in the guest’s list. Once the guest has signed in, do its details and its offers go by the `rfqId` of that row?':
    about('visitorQueryPage', 'getOrderDetails', 'getOfferList'),
  'Does a supplier who was asked read an enquiry here too, by its `rfqId`? Is the supplier’s own company in `matchedSuppliers` then?':
    about('getOrderDetails'),
  'Is an acceptance refused when its `lastUpdateDttm` is older than the last change of the offer?': about(
    'acceptSupplierOfferDetails',
  ),
  'Is the change of an enquiry refused when a supplier has made an offer for it meanwhile? A guest is not told that there is one.':
    about('sendOrUpdateBunkeringEnquiry', 'visitorModifyRFQ'),
  'The chat about an offer asks for the card of its enquiry by the `rfqId`, as the rows of orders have it. Is that right also where the enquiry has another `realRfqId`?':
    about('getOfferList'),
  'Does this list also say how many rows there are in all?': {
    buyOrders: { answers: 'pagination { recordCount }' },
  },
  'Do the `eta` and `etd` of an enquiry come back as the moment that was sent, be it in UTC?':
    about('getOrderDetails'),
  'The form that all lines of business share also asks how the buyer wants to pay, and takes files. Are these fields in an enquiry that was sent with it? A change of the enquiry sends them back as they came.':
    {
      ...each({ answers: `details { ${payment} }` }, 'getOrderDetails', 'bunkerRfqDetails'),
      bunkerSupplierOfferDetail: { answers: `rfqDetails { ${payment} }` },
      sendOrUpdateBunkeringEnquiry: { sends: `details { ${payment} }` },
    },
  'An offer can have the status “I_P” beside “V” and “Z”. Have its bunkers arrived, and is its buyer still to confirm them?':
    about('bunkerSupplierOfferDetail'),
  'Does an offer have here what its supplier wrote to it, and the files that came along?': each(
    { answers: 'details { remarks attachment { * } }' },
    ...(['getSupplierOfferDetails', 'bunkerSupplierOfferDetail'] as const),
  ),
  'What is delivered may cost less than what was ordered. Does an order say under this name what its buyer has paid?':
    { bunkerSupplierOfferDetail: { answers: 'paidAmount' } },
  'Is this how the times of an order are asked for, and are these their names? `companyId` is the supplier’s, or empty.':
    {
      getBunkerOrderInfo: {
        sends: 'rfqId companyId',
        answers: 'rfqNo createdDttm quotedDttm acceptedDttm paidDttm deliveredDttm closedDttm',
      },
    },
}
