import { SERVICES } from './addresses'

const port = { id: '1', name: 'Singapore', nameZh: '新加坡' }

const forwarded = ['Can you supply 40 t of deck stores?', '可以，明天送到。'].map((text, index) => ({
  messageId: `${index}`,
  fromName: ['Mara Lindqvist', 'Teo Kai Wen'][index],
  timestamp: Date.UTC(2026, 5, 1, 8, index),
  body: { type: 1, text },
}))

/** A request that was quoted, of the user who opens the screens. */
const request = {
  role: 'SS',
  subCategory: 'SSSSO',
  roleType: '0',
  rfqNo: 'SS000012',
  rfqId: '418383000000000034',
  orderStatus: 'O',
}

/** A bunker enquiry, and an offer for it. */
const bunkers = { item: { rfqId: '416685000000000046', quotationId: '416685000000000047' } }

/** What the screens are opened with; a route that is missing here takes none. */
export const parameters: Record<string, object> = {
  AccountOverviewScreen: {
    data: [{ titleKey: 'CD_repayment_row2_totaluse', currency: 'USD', Balances: '48,120.00' }],
  },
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
  CreditLimitResultScreen: { title: 'Credit Application', route: 'CreditApplicationScreen' },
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
  DealReviewScreen: {
    role: 'SS',
    order: { rfqId: '418383000000000046', rfqNo: 'SS000016', userName: 'Tide and Anvil' },
  },
  EnquiryTypePickerScreen: { data: [{ name: 'Bunkering', value: 'BU' }] },
  FilterScreenNew: { id: 6 },
  FinanceApplicationDetailsScreen: { id: '419000000000000008' },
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
  imChat: { supplyId: '418383000000000035', companyName: 'Tide and Anvil', mainCategory: 'SS' },
  IMTransmitSelectMembersScreen: {
    msgItem: { conversationId: '1740000000000000008', chatType: 0, body: { type: 1, text: 'Hello' } },
  },
  MapVesselDetailsNewScreen: { item: { vesselId: '504100000000000002', vesselType: 'DRY BULK' } },
  MapVesselDetailsScreen: { vesselId: '504100000000000002' },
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
  quotation: { QuotationId: '418383000000000035', Data: request },
  quotationList: { RfqNo: 'SS000012', Data: request },
  registerFinish: { CompanyName: 'Northern Lantern Shipping Pte. Ltd.' },
  ResetPasswordIputOTPCodeScreen: { areaCode: '86', phone: '13800000001' },
  portEstimationScreen: {
    total: 16_550,
    result: [
      { fieldName: 'Port Dues', value: '14,470.00', comment: 'Charged on the gross tonnage.' },
      { fieldName: 'Agency Fee', value: '2,080.00', comment: 'For a usual call.' },
      { fieldName: 'Grand Total', value: '16,550.00' },
    ],
  },
  SearchSelectScreen: { headerTitle: 'Port', data: [port], itemTextKey: 'name' },
  SelectionList: { title: 'Ports', textTag: 'name' },
  SendingEmailSuccessScreen: { email: 'buyer@harborly.example' },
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
  PortCallsScreen: {
    item: {
      vessel_id: '504100000000000002',
      mmsi: '563102041',
      name_of_ship: 'CALM MERIDIAN',
      vesselType: 'DRY BULK',
    },
  },
  TransactionRFQDetailScreen: { id: '416685000000000012', type: 0 },
  VesselValuationResultScreen: {
    valued: { type: 'Bulk Carrier', fields: { dwt: 57_000, yearBuild: '2015' } },
    particulars: [{ label: 'DWT', des: '57,000' }],
  },
  VesselPortSearch: { searches: 'vessel' },
  webDetails: { title: 'Terms', url: `${SERVICES}/docs/terms/tnc` },
}
