import { SERVICES } from './addresses'

const port = { id: '1', name: 'Singapore', nameZh: '新加坡' }

const forwarded = ['Can you supply 40 t of deck stores?', '可以，明天送到。'].map((text, index) => ({
  messageId: `${index}`,
  fromName: ['Mara Lindqvist', 'Teo Kai Wen'][index],
  timestamp: Date.UTC(2026, 5, 1, 8, index),
  body: { type: 1, text },
}))

/** A request of the sample buyer that was quoted. */
const request = {
  role: 'SS',
  subCategory: 'SSSSO',
  roleType: '0',
  rfqNo: 'SS000003',
  rfqId: '418383000000000007',
  orderStatus: 'O',
}

/** A bunker enquiry, and an offer for it. */
const bunkers = { item: { rfqId: '416685000000000046', quotationId: '416685000000000047' } }

/** What the screens are opened with; a route that is missing here takes none. */
export const parameters: Record<string, object> = {
  CargoOperation: { isSSCargo: false },
  AfterCreation: { rfqData: { rfqNo: 'BU000041' } },
  BuildRFQScreen: { Role: 'SS' },
  BunkerPaymentSelectScreen: {
    source: 'BU',
    quotationId: '416685000000000012',
    feeAmount: 384_630,
    orderNo: 'BU000003',
  },
  BunkerEnquiryDetailsScreen: bunkers,
  BunkeringOfferEditor: bunkers,
  BunkeringOrderDeliveryRecordScreen: { ...bunkers, pageType: 0 },
  BunkeringUpdateDeliveryOrderScreen: { ...bunkers, pageType: 0 },
  BunkerNegotiateScreen: { supplyId: bunkers.item.quotationId },
  BunkerOrderReviewScreen: {
    params: { orderInfo: { id: '416685000000000066', rfqNo: 'BU000014', companyName: 'Tide and Anvil' } },
  },
  ChatGroupInfoScreen: { conversationId: '1740000000000000008', type: 0 },
  ChatHistoryScreen: {
    title: 'Chat History for Mara and Teo',
    targetMessage: { ext: { record: forwarded } },
  },
  ChatReportScreen: { accusedAccount: 'im2203850000000000901', isGroup: false },
  ChatScreen: { conversationId: '1740000000000000008', type: 0 },
  ChatSystemPromotionDetailScreen: { id: '1830000000000000001' },
  ChatSystemPromotionScreen: { type: 'Promotion' },
  DealPhotosScreen: {
    conversationId: '1740000000000000008',
    type: 0,
    album: {
      uri: `${SERVICES}/pictures/scene/600/400/Berth.svg`,
      width: 600,
      height: 400,
      mime: 'image/jpeg',
    },
  },
  EnquiryTypePickerScreen: { data: [{ name: 'Bunkering', value: 'BU' }] },
  FinanceOperationResultScreen: {
    title: 'Successful Withdrawal',
    text: 'USD 1,200.00',
    route: 'CreditSystemScreen',
  },
  FuelRankAlter: { alterFuel: 0 },
  ImageBrowser: {
    images: [{ url: `${SERVICES}/pictures/scene/600/400/Northern%20Light` }],
    index: 0,
  },
  imChat: { supplyId: '416685000000000002', companyName: 'Tide and Anvil', mainCategory: 'SS' },
  IMTransmitSelectMembersScreen: {
    msgItem: { conversationId: '1740000000000000008', chatType: 0, body: { type: 1, text: 'Hello' } },
  },
  MySelectionList: { title: 'Ports', textTag: 'name' },
  NotificationDetailScreen: {
    Data: {
      id: '1',
      content: 'A supplier has answered your request SS000362.',
      bizType: 'RFQ_Interested',
      extras: { rfqNo: 'SS000362' },
    },
  },
  orderManagement: { Role: 'SS', RoleType: '0' },
  newsDetail: {
    title: 'Market',
    data: {
      id: '1',
      subject: 'Capesize rates firm on iron ore demand',
      content: 'Charterers took eleven vessels for December loading.',
      createdDate: '2026-06-01T08:00:00',
    },
  },
  orderManagementDetails: { PARAMS_DATA: request },
  quotation: { QuotationId: '418383000000000008', Data: request },
  quotationList: { RfqNo: 'SS000003', Data: request },
  registerFinish: { CompanyName: 'Northern Lantern Shipping Pte. Ltd.' },
  ResetPasswordIputOTPCodeScreen: { areaCode: '86', phone: '13800000001' },
  SearchSelectScreen: { headerTitle: 'Port', data: [port], itemTextKey: 'name' },
  SelectionList: { title: 'Ports', textTag: 'name' },
  SendingEnquirySuccessScreen: {
    title: 'Sent Successfully',
    subtitle: 'We will handle it as soon as possible.',
    buttonText: 'Close',
  },
  SupplierOffersScreen: { item: { id: '416685000000000046' } },
  SupplierOfferTermsScreen: {
    offerDetailsParams: { offerStatus: 'Confirm', offerDetails: { quotationId: '416685000000000047' } },
  },
  SupplierSearching: { role: 'BU', matchParams: {} },
  SupplierSelecting: { role: 'BU' },
  VesselPortSearch: { searches: 'vessel' },
  webDetails: { title: 'Terms', url: `${SERVICES}/docs/terms/tnc` },
}
