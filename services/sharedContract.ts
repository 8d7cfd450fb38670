import type { paths } from '@/core/settings/ApiEndpoints'
import { type Contract, namesOf } from './contract'

type Shared = Contract<typeof paths>
const { each, about } = namesOf<typeof paths>()

const user = `userId userName userAvatar userAvatarStatus userStatus userType userEmail nicknameStatus
  userContact { contactName phoneNumber phoneDialingCode phoneCountryCode phoneCountryCode2D }
  bizType categories companyId companyName companyLogoUrl companyStatus
  phoneDialingCode phoneCountryCode countryCode3d phoneNumber
  companyInfo { id name bizType companyType status logoUrl countryName countryCode countryId? state city address postcode
    registerDate emailDomain emailDomainText phoneCountryCode phoneDialingCode phoneNumber title email contactName
    department designation }`
const release = `id version forceUpdate remindMode link fileMd5 zhTitle enTitle description enDescription
  zhButton enButton`
const reporter = `page page_title country city platform operating_system client_version device_brand device_model
  sdk_version ip imei language time user user_id user_name user_company user_email chan chan_scene chan_id version
  component component_name component_index extra`
const message = 'id content createdTime isRead bizType extras { * }'

/** One page of a list that the home screen leads to. Its rows come under one of three names. */
const homeRows = (row: string) => `list { ${row} } companyList { ${row} } content { ${row} }`
const homeList = (row: string) => `config { header title tabs { id value } tabNum tabStyle withListHeader
  listHeader { countryCode departurePort arrivalPort departureDate IFOFirst priceFirst unitFirst
    IFOSecond priceSecond unitSecond MGO priceMGO unitSGMO }
  multiButton multiButtons itemType } ${homeRows(row)}`
const price = 'priceType price uom'
const goods = `id url defaultImage name isByHRB storeRating rating storeName companyName storeId ${price}`

const filter = `fieldType displayTitle multiSelectable needDynamicFetch buttonOptions { id name checked } placeholders
  defaultValues keyboardTypes fieldTags defaultDataSources { id name type } textTags selectionPageTitles needSearchFunc`
const banner = 'bannerUrl bannerName bannerImageUrl'
const promotion = `promotionType discountPrice discount { discountRate } instantDiscount { instantDiscountAmount }
  minSpendDiscount { discountAmount minSpend } minQuantityDiscount { discountRate minQuantity }`
/** A row in the lists of ship supplies. */
export const listedSupply = `id name title url defaultImage priceId price priceMax priceType msrp currency uom
  promotion { ${promotion} } promote { ${promotion} } categoryId storeId storeIdList storeName supplierName isByPort
  productTag fixedTag sold viewed`

const fuelPrice = 'priceAtLastUpdate diff status'
const portPlace = 'portCode countryId countryName countryNameZh countryCode3d lon lat'
const port = 'portId id portName name nameZh display countryCode'
const vessel = `name nameOfShip name_of_ship imo mmsi vesselId vessel_id otherId shipType ship_type
  flagCode flag_code country_code countryCode length breadth draught deadweight gt nrt hdg lon lat`

const review = 'review priceRating qualityRating serviceRating anonymous pictures category'

const deal = 'info { companyName companyImage rfqNo closeTime reviewRating }'
const group = 'group groupFixed hideGroupHeader must children { * } *'
const sent = 'id rfqNo seqNum'
const file = 'name type path desc?'
const delivery = `id status appointed airwayBillNumber confirmationNumber logisticsFreight estDeliveryDate desc type
  hasPayment`

const sale = `rfqId rfqNo status quotationId acceptedDttm quotation companyName portName vesselName eta paymentType
  sellerChatId buyerChatId platFormServicerChatIds isVisiterBuyer`
const bunkerSale = `${sale} id rfqValidityDttm quotationValidityDttm optPortName imo etd extraCost totalQuotationAmount
  adminCharge productList { grade minQty maxQty unitPrice } isAnonymousBuyer chatBizId`
const portCallSale = `${sale} supplyId companyId companyLogoUrl ata atd paymentStatus operationStatus statusAck
  actualPaidAmount finalActualAmount messageAck`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  register: 'makes an account for a new user, with the company’s name; `app` is “HRB”',
  logout: 'ends the session of the user',
  usercenterApplyCancellation: 'the user asks to have the account closed',
  usercenterCancellationStatus: 'how far the closing of the user’s account is',

  userInformation: 'the signed-in user, with contact and company',
  updateUserInfo:
    'saves name, picture and contact of the user; `contact` is a JSON text of contactName, phoneDialingCode, phoneCountryCode and phoneNumber',
  updateAvatar: 'saves the user’s picture',
  findPassword: 'sends an e-mail to somebody who has forgotten the password',
  changePassword: 'changes the user’s password',
  authPwd: 'whether a password is the user’s',
  resetPwdBysms: 'sets a new password by a code that came by SMS',
  skipResetPassword: 'the user puts off a change of password that the platform has asked for',
  changeEmail: 'changes the user’s e-mail address',
  resendEmail: 'sends the e-mail once more by which a new address is confirmed',
  resendByEmail: 'sends the e-mail once more by which a new account is activated; `app` is “HRB”',
  getCodeForBindPhone: 'sends a one-time code by SMS, to bind a mobile number or to reset a password',
  verificationCode: 'whether a code that came by SMS is right',
  bindPhone: 'binds a mobile number to the account, by the code that came there',
  getBindPhone: 'the mobile number that is bound to the account',
  guestContact: 'saves how suppliers can reach a guest',
  verifyPrivilege: 'Later: whether the user may do something; “categry” is spelled so',
  setLanguage: 'Later: tells the server the user’s language, which is that of the call',
  subscriptionList: 'by which ways the user gets notices: a list of those that are on',
  updateSubscription: 'saves by which ways the user gets notices: a list of those that are on',
  imbrokerPushable: 'whether new chat messages are told to the phone',

  searchCompany: 'companies by name, for a new user who joins one',
  createCompany: 'enters a new company, for a user whose company is not there',
  getCOD: 'whether a company may pay its supplies on delivery',
  getCustomerproduct: 'with whom a chat with a company begins: the user id of its seller',
  joinCompany: 'the user joins one of the companies that a search has found; it goes back as it came',
  applyForJoiningAlliance: 'a ship owner asks to join the alliance of ship owners',

  deletePush: 'takes a phone off the list of those that get notices; the whole answer is `true`',
  pushList: 'Later: all notices of a user at once; `application` is “hrb”, and `retCode` 200 a success',
  pushListPage: 'the notices of a user, page by page; `application` is “hrb”, and `retCode` 200 a success',
  readPush: 'marks notices as read; `retCode` 200 is a success',
  unread: 'how many notices the user has not read; `application` is “hrb”, and `retCode` 200 a success',
  unreadV2:
    'how many notices the user has not read, with the latest one; `application` is “hrb”, and `retCode` 200 a success',
  unreadAll: 'how many notices of all kinds the user has not read; `retCode` 200 is a success',
  syncPush: 'registers a phone to get notices',
  inboxMsgList: 'Later: the messages in a user’s inbox',
  inboxRead: 'Later: marks messages in the inbox as read',
  inboxUnreadMessage: 'Later: how many messages in the inbox are not read; `application` is “CHARTERING”',

  versionControl:
    'the newest version of the application; `forceUpdate` 1 forces it, `remindMode` 1 reminds at every start and 3 once a day: numbers',
  appUpgrade:
    'the newest version of the Android application for China, with the same fields as `versionControl`',
  getDefaultData: 'a setting of the platform, by its name: a text or a JSON text',
  queryConfigByName: 'Later: a setting of the platform, by its name, from the main API',
  queryLatestLangPackage: 'the texts of the application that are newer than those on the phone',
  getLanguageList: 'the languages that the application can have',
  getDictData: 'the platform’s words for the codes of one kind, in the user’s language',
  uploadImage:
    'stores a picture or a document: a form with its fields in this order; the whole answer is the file’s address',
  reportData: 'counts how the application is used',
  reportDataV2: 'Later: counts how the application is used, at another address',

  whatBecameOf: 'what became of a send whose answer was lost, by its key',

  getCartList: 'the user’s cart of what companies sell by themselves: a bare list; `channel` is “WEB”',
  addAllToCart:
    'puts several products that companies sell by themselves into the cart, as at the sign-in of a guest',
  deleteToCart: 'Later: takes several products that companies sell by themselves out of the cart',
  addToCart: 'puts a product that a company sells by itself into the cart',
  getShoppingCartList: 'changes how many of a product that a company sells by itself are in the cart',
  cartItem: 'takes a product that a company sells by itself out of the cart',
  syncSupplyCurrency: 'the currency in which this phone shows prices',
  lastDeliveryPort: 'the port for which this phone last looked at supplies',
  recordDeliveryPort: 'notes for which port this phone looks at supplies',

  getShipSupplyProduct: 'products of ship supply, beside the first screen: ten rows a page',
  getShipSupplySupplier: 'suppliers of ship supply: ten rows a page',
  getServiceMore: 'marine services and insurances that companies offer: ten rows a page',
  getServiceProvider: 'companies that offer marine services or insurances: ten rows a page',
  getBunkeringSelling: 'bunkers on sale: ten rows a page',
  getBunkeringSupplier: 'suppliers of bunkers: ten rows a page',
  getCharteringCargo: 'open cargoes: ten rows a page',
  getCharteringVessel: 'open vessels: ten rows a page',
  getSupplierLocal: 'local port agencies: ten rows a page',
  getSupplierSelling: 'services that port agencies offer: ten rows a page',
  getShips: 'vessels for sale: ten rows a page',

  getHomeList:
    'what companies offer, of any kind: products, services, suppliers, vessels, courses; `category` tells them apart',
  productHomepageSearch: 'Later: a search for products on the first screen',

  getShipSupplySellingFilter: 'by what the list of ship supplies can be narrowed',
  getShipSupplyProviderFilter: 'by what the list of ship suppliers can be narrowed',
  getBunkeringSellingFilter: 'by what the list of bunkers on sale can be narrowed',
  getBunkeringProviderFilter: 'by what the list of bunker suppliers can be narrowed',
  getCharteringCargoFilter: 'by what the list of open cargoes can be narrowed',
  getCharteringVesselFilter: 'by what the list of open vessels can be narrowed',
  getPortAgencytSellingFilter: 'by what the list of port agencies’ services can be narrowed',
  getPortAgencyLocalProviderFilter: 'by what the list of port agencies can be narrowed',
  getShipForSaleFilter: 'by what the list of vessels for sale can be narrowed',
  getServiceSellingFilter: 'by what the list of marine services can be narrowed',
  getServiceProviderFilter: 'by what the list of those who offer marine services can be narrowed',
  getInsuranceServiceSellingFilter: 'by what the list of insurances can be narrowed',
  getInsuranceServiceProviderFilter: 'by what the list of insurers can be narrowed',
  getCrewCVFilter: 'by what the list of seafarers’ CVs can be narrowed',
  getCrewCourseFilter: 'by what the list of training courses can be narrowed',
  getCrewManningFilter: 'by what the list of manning agencies can be narrowed',
  getCrewCenterFilter: 'by what the list of training centres can be narrowed',
  getFilterSubCategories: 'the categories below a chosen one, to narrow a list of ship supplies',
  getFilterSpecifications:
    'what can be specified of the products of a chosen category, to narrow a list of ship supplies',

  guideList: 'the lines of business that go with one, as companions to look at next',
  guideListNew: 'Later: the lines of business that go with one, by a newer operation',

  getRecommendations: 'products that go with one of the shop: a bare list, without the envelope',
  generalRecommendations: 'Later: products that go with another one, from the general server',
  mallProductCustomRecommend:
    'the ship supplies that the platform recommends; `recommends` is one query, of `recommendLevel` 8, and the answer a list whose one element is the page',

  banners: 'the banners of one category',
  bannersCarousel:
    'the banners that change at the top of the first screen; `language` is 1 for Chinese and 2 for all others',

  portDistanceRangePrice: 'bunker prices at the ports within 200 nautical miles of one',
  selectPopularPortsPrices: 'the latest bunker prices at the popular ports, grade by grade',
  selectPortGradesPrices:
    'the history of bunker prices at one port, for all grades; days are in milliseconds',
  selectGradePortsPrices: 'the history of the price of one grade at several ports; days are in milliseconds',
  selectOilIndexHistoricalData: 'the history of crude oil prices; days are in milliseconds',
  newsOilIndex: 'the latest crude oil prices',
  currenciesSGP: 'how many Singapore dollars a US dollar is; `rate` stands at the top or in `data`',

  newNumber: 'how many requests and quotations have moved since a user or a phone last looked',
  sellOrders:
    'what bunker suppliers and port agencies were asked for; only bunkers have a `category`, “BU”, and `operationStatus` 5 means that the ship owner waits for another final account',
  fastSearchPdaOrFda:
    'what to search port calls and vessels for sale for, while it is typed: a list of texts',
  supplierOrderList:
    'orders of what companies sell by themselves; buyers ask by `userId` with `isBuyer`, sellers by `companyId` alone',
  supplierOrderDetail: 'one order of what companies sell by themselves, in short; amounts are texts',
  supplierOrderTimeline: 'what has happened to an order of what companies sell by themselves',

  countryCode: 'Later: the countries with their dialling codes',
  countryCodeNew: 'the countries with their codes of three letters',
  getNationalityList: 'Later: all countries',
  nationalityList: 'all nationalities, as texts',
  getCountryByRegion: 'the countries of a region of the world',
  getPortByRegionCountry: 'the ports of a region and a country',
  searchPortGql: 'Later: ports by a keyword, for the map; `env` is “prod” on the stage “pro”',
  searchPortSimple: 'ports by name, to narrow lists of cargoes',
  portsForKey: 'Later: ports by name, while one is typed',
  searchPortRFQ: 'ports by name, for the form of a request',
  getTerminalList: 'the terminals of a port, to which an order can be delivered',
  locationPort:
    'ports by name or country, to which the shop delivers: a bare list; here `id` is that of a country',
  soPort: 'Later: all ports of chartering at once',
  getCommonSearchPorts: 'ports by name, with the popular ones of a line of business (`forum`)',
  getAllPorts: 'all ports where bunkers are sold',
  getAllPopularPorts: 'the most popular ports for bunkers',
  portDistance: 'the way by sea between ports, point by point',
  apiPortV2Calculate: 'an estimate of what a port call costs, and how long it takes',
  vesselSearchGql:
    'vessels by name, IMO number or MMSI, for the form of a request; `env` is “prod” on the stage “pro”',
  vesselDetailForMmsi: 'Later: a vessel by her MMSI',
  getVesselByName: 'vessels by name or IMO number, with the user’s own first',
  vesselSearch: 'Later: vessels by the query at the end of the path',
  fleetAppSample: 'the user’s own vessels that are on the market, or those of a guest’s phone',
  getMyFleet: 'the vessels of the user’s company, to choose one to sell',

  inviteByEmails: 'asks people by e-mail for a review of the user’s company',
  getCompanyReviewHistory: 'the reviews that the user’s company got, in all lines of business or in one',
  queryForReview: 'the companies that have asked the user for a review',
  inviteForReview:
    'asks people at other companies for a review: the body is the list itself, and the answer names the addresses that had been invited before',
  getReviewHistory:
    'Later: the reviews of a company, from the general server; `offset` is the number of the page, from 1',
  getCompaniesForReview:
    'Later: the companies that wait for a review, from the general server; `offset` is the number of the page, from 1',
  createReview: 'the review of a company after an order of what it sells by itself',
  addCompanyReview: 'the review of a company that has asked for it; `category` is “INVITATION”',
  addOrderReview: 'the review of an order; `category` is “SS”, “BU” or “MS”',
  targetedFeedback: 'whether a user or a guest was content with how a request was sent',
  feedbackInvitations: 'the words with which lists ask users for feedback, and how often',

  RFQ: 'a general request, as both sides read it, group by group',
  createRFQ: 'sends a general request to suppliers',
  modifyRFQ: 'changes a general request',
  rfqQuotations: 'the quotations for a general request',
  showInterest: 'a seller shows interest in a general request or an open cargo; the answer must not be empty',
  supplyInfo: 'the name of the company that has quoted, by its `supplyId`',
  getSupRFQ: 'the suppliers who fit a general request, of whom the buyer chooses some to ask',
  getPreSupRFQ: 'the suppliers that the platform prefers in a line of business, offered to the buyer first',
  vessel4Sale: 'a request to sell a vessel',
  vesselPurchase: 'a request to buy a vessel',
  belongTo: 'makes the requests of a guest those of the user who has signed in',
  marineServiceBelongTo: 'makes a guest’s requests for marine services those of the user who has signed in',
  generalizeOrder: 'makes a guest’s requests for ship supplies those of the user who has signed in',

  quotation: 'the quotation for a general request, as both sides read it',
  quotationEditInfo:
    'the form in which a seller quotes a general request, filled in where a quotation is changed',
  createQuotation:
    'a seller quotes a general request, or changes the quotation; what is quoted lies beside `role`, not within `details`',
  acceptOffer: 'the buyer accepts the quotation for a general request',
  sendOffer: 'a ship owner’s offer for a cargo that came as a general request',
  editSendOffer:
    'changes a ship owner’s offer for a cargo that came as a general request; `channel` is “HRB”, `platform` “MOBILE”',

  cargoOpenList: 'open cargoes that were requested, for ship owners',

  orderList:
    'requests and orders of one line of business, for buyers (`roleType` “0”, by the `id` of the request) or sellers (“1”, by that of the quotation)',
  orderBasicInfo:
    'Later: the line of business of an order; `id` is the quotation’s for sellers (`roleType` “1”) and the request’s for buyers (“0”)',
  orderBasicInfoByRfq: 'Later: the line of business of an order, by the id of its request',
  orderDeliveryStatus: 'Later: how far the delivery of an order has come',
  confirmDelivery: 'the buyer confirms that an order from a general request was delivered',
  timeline: 'what has happened to an order from a general request, and what both sides have written about it',
  sendTimeline: 'adds a text or files to the timeline of an order; both fields always go out',
  deleteTimeline: 'deletes an own entry in the timeline of an order',

  getLogisticsByQuotationId:
    'how an accepted quotation is delivered; of a charter offer, its terms, to change them',
  getLogisticsByLogisticsId: 'one delivery, by its id',
  getLogisticsByRfqIdQtnId: 'the deliveries of an order, by request and quotation; the first one counts',
  putLogisticsBylogisticsId: 'the seller changes a delivery: date, waybill, status',
  pickupRequest: 'the seller asks the delivery company to pick the goods up',
  postDeliveryDetails: 'the seller says how much was delivered, with papers',
  getDeliveryDetailsByQuotationId: 'what the seller has said of a delivery',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Shared = {
  // Account.
  register: {
    sends: `email password companyName contactName? phoneNumber? phoneDialingCode? phoneCountryCode?
      verifyCode? source? userId? platform app`,
  },
  logout: {},
  userInformation: { answers: user },
  updateUserInfo: { sends: 'name avatar contact' },
  resendByEmail: { sends: 'app email' },
  getCodeForBindPhone: {
    sends: 'areaCode phone countryCode app platform smsServiceType sessionId? scene? sig? token?',
  },
  getBindPhone: { answers: 'phone' },
  verifyPrivilege: { sends: 'categry', answers: 'status' },
  setLanguage: {},
  subscriptionList: { answers: 'typeName' },
  updateSubscription: { sends: 'typeName' },
  imbrokerPushable: { sends: 'imUserName? pushable' },

  searchCompany: { sends: 'offset companyName', answers: 'companyList { * }' },
  joinCompany: { sends: '*' },
  getCustomerproduct: { sends: 'companyId', answers: 'sellerId' },
  applyForJoiningAlliance: { sends: 'name emailAddress phoneNumber phoneCode' },

  pushList: { sends: 'userId application', answers: 'retCode retMsg' },
  pushListPage: { sends: 'userId application', answers: 'retCode retMsg' },
  readPush: { sends: 'ids userId', answers: 'retCode retMsg' },
  unread: { sends: 'userId application', answers: 'retCode retMsg total' },
  unreadV2: {
    sends: 'userId application',
    answers: 'retCode retMsg total pushMessage { content createdTime }',
  },
  unreadAll: { answers: 'retCode retMsg total' },
  deletePush: { sends: 'registrationId deviceId platform' },
  inboxMsgList: { sends: 'userId? limit' },
  inboxRead: { sends: 'userId? ids' },
  inboxUnreadMessage: { sends: 'userId? application' },

  versionControl: { answers: release },
  appUpgrade: { sends: 'platform version', answers: release },
  getDefaultData: { answers: 'configContent' },
  queryConfigByName: { sends: 'name' },
  getDictData: { sends: 'dicType language magicShow?', answers: 'dicKey display' },
  uploadImage: { sends: 'file env ossFilePath project' },

  // Cart.
  getCartList: {
    sends: 'userId channel',
    answers: `id name storeName storeId isByHrb noPermission carts { id productId storeId companyId name priceId qty
      subTotal priceForShow priceType maxPrice uom imageUrl storeName rating portId portName isProduct isByHrb }`,
  },
  addToCart: { sends: 'productId qty userId' },
  getShoppingCartList: { sends: 'id qty' },
  cartItem: {},
  syncSupplyCurrency: { sends: 'currency deviceId', answers: 'currency' },
  lastDeliveryPort: { sends: 'deviceId', answers: 'portId portName countryCode countryId currency id' },
  recordDeliveryPort: { sends: 'portId deviceId categoryId?' },

  // Lists that the home screen leads to.
  getShipSupplyProduct: { answers: homeList(goods) },
  getShipSupplySupplier: { answers: homeList('id') },
  getServiceMore: { answers: homeList(goods) },
  getServiceProvider: { answers: homeList('id') },
  getBunkeringSelling: { answers: homeList(goods) },
  getBunkeringSupplier: { answers: homeList('id') },
  getCharteringCargo: {
    answers: homeList(`id rfqNo quotationId quotable companyName companyLogoUrl details { cargoName quantity
      potentialLoadingPort potentialDischargingPort laycan laycanEnd validityDttm }`),
  },
  getCharteringVessel: {
    answers: homeList('id countryCode shipType deadweight openPort openDate vesselId company { name }'),
  },
  getSupplierLocal: { answers: homeList('id') },
  getSupplierSelling: { answers: homeList(goods) },
  getShips: {
    answers: homeList(
      'id vesselImages { imagePath } vesselType dwt builtYear builtCountry minPrice maxPrice demolition',
    ),
  },

  mallProductCustomRecommend: {
    sends: 'recommends { recommendLevel pageNum pageSize }',
    answers: `current size total content { id name title url defaultImage priceId price priceMax priceType uom msrp
      currency storeIdList promotion { ${promotion} } promote { ${promotion} } }`,
  },

  // Lists by category, and their filters.
  getHomeList: {
    sends: `startPage pageSize requestFrom? isProduct? searchKeyword? visible? portId? type? activeStatus? countryCode?
      categoryId? storeId? specItemIds? sortBy? sortType?`,
    answers: `id category url name companyName categoryName location rating price uom logoUrl service countryName
      vesselImages { imagePath } vesselBaseType dwt builtYear cpCountry platformMinPrice platformMaxPrice sellStatus
      categoryCode addToCart companyId minimumAttendee duration commencementDate`,
  },
  productHomepageSearch: { sends: 'productType *', answers: '*' },
  getRecommendations: { answers: listedSupply },
  generalRecommendations: {},
  guideList: { answers: 'buType' },
  guideListNew: {},
  getShipSupplySellingFilter: { answers: filter },
  getShipSupplyProviderFilter: { sends: 'supplierAllCategory', answers: filter },
  getBunkeringSellingFilter: { answers: filter },
  getBunkeringProviderFilter: { answers: filter },
  getCharteringCargoFilter: { answers: filter },
  getCharteringVesselFilter: { answers: filter },
  getPortAgencytSellingFilter: { answers: filter },
  getPortAgencyLocalProviderFilter: { answers: filter },
  getShipForSaleFilter: { answers: filter },
  getServiceSellingFilter: { answers: filter },
  getServiceProviderFilter: { answers: filter },
  getInsuranceServiceSellingFilter: { answers: filter },
  getInsuranceServiceProviderFilter: { answers: filter },
  getCrewCVFilter: { answers: filter },
  getCrewCourseFilter: { answers: filter },
  getCrewManningFilter: { answers: filter },
  getCrewCenterFilter: { answers: filter },
  getFilterSubCategories: { answers: 'id name checked' },
  getFilterSpecifications: { answers: 'name items { id name checked }' },
  banners: { sends: 'category lang?', answers: `${banner} bannerUrlZh bannerNameZh linkedUrl` },
  bannersCarousel: { sends: 'language type', answers: banner },

  currenciesSGP: { answers: 'rate data { rate }' },

  // Prices.
  portDistanceRangePrice: { answers: `portName prices { grade ${fuelPrice} }` },
  selectPopularPortsPrices: { answers: `grade lastUpdateTime portPrices { ${port} ${fuelPrice} }` },
  selectGradePortsPrices: {
    sends: 'grade portIds startDate endDate fillType',
    answers: `date portPrices { portId ${fuelPrice} fillType }`,
  },

  // Offers and orders.
  supplierOrderList: {
    sends: 'offset limit productType status userId? isBuyer? companyId?',
    answers: 'list { id company companySource * } total',
  },
  supplierOrderDetail: {
    sends: 'isBuyer?',
    answers: `list additionals { costType amount } logoUrl companyId companyName productAmount totalAmount address
      remarks`,
  },

  supplierOrderTimeline: {},

  // Places and vessels.
  nationalityList: {},
  getCountryByRegion: { sends: 'regionId', answers: 'id name type' },
  getPortByRegionCountry: { sends: 'regionId countryId', answers: 'id name' },
  searchPortGql: {
    sends: 'limit keyword env',
    answers: `geometry { coordinates } properties { id name unctad countryCode flag_code country_code lon lat
      others { timezone } }`,
  },
  searchPortSimple: { sends: 'portName offset', answers: 'name' },
  portsForKey: { answers: 'name' },
  searchPortRFQ: { answers: 'id name countryName countryCode3d' },
  getTerminalList: { sends: 'portId', answers: 'terminalName' },
  locationPort: { sends: 'name? id? pageSize', answers: 'id name display' },
  getCommonSearchPorts: {
    sends: 'name? page? { size current } forum? hot? needHot?',
    answers: `list { ${port} } hot { ${port} }`,
  },
  getAllPorts: { answers: port },
  getAllPopularPorts: { answers: port },
  portDistance: { sends: 'Ports RoutingPoints AntiPiracy AntiMeridian', answers: 'Waypoints { * }' },
  apiPortV2Calculate: { sends: 'portId vesselType dwt purpose' },
  vesselSearchGql: {
    sends: 'limit keyword env',
    answers: `${vessel} properties { ${vessel} } geometry { coordinates }`,
  },
  vesselDetailForMmsi: { sends: 'mmsi', answers: vessel },
  getVesselByName: {
    answers: 'vesselId vesselName currentVesselName countryCode2d imo mmsi gt shipType dwt volume',
  },
  soPort: { sends: 'pageSize' },
  cargoOpenList: { sends: 'offset sector shipTypeSector quantity laycanFrom loadingPortName' },
  fleetAppSample: {
    sends: 'pageNo pageSize deviceId',
    answers: 'content { id vesselId vesselName availability anonymous openDate openPortId openPortName }',
  },
  getMyFleet: {
    sends: 'page { pageNo pageSize }',
    answers: 'fleet { vesselName vesselType dwt countryOfBuild year vesselFlagCode2d updatedDate }',
  },

  // Reviews and feedback.
  inviteByEmails: { sends: 'emailList' },
  getCompanyReviewHistory: {
    sends: 'pageNo pageSize',
    answers: `content { userName userAvatar anonymous userCompanyName userCompanyLogoUrl rating review pictures
      createTime }`,
  },
  queryForReview: {
    sends: 'pageNo pageSize',
    answers: 'content { invitationId companyId companyName companyLogoUrl createTime }',
  },
  inviteForReview: { sends: 'companyId name email companyName contactNumber' },
  getReviewHistory: {
    sends: 'companyId offset limit',
    answers: `userName userAvatar anonymous userCompanyName userCompanyLogoUrl rating review pictures createTime`,
  },
  getCompaniesForReview: { sends: 'companyId offset limit' },
  createReview: {
    sends: `id categoryName companyId companyName userCompanyName completeTime orderId priceRating qualityRating
      serviceRating review userId userCompanyId`,
  },
  addCompanyReview: { sends: `${review} companyId invitationId` },
  addOrderReview: { sends: `${review} orderId orderNo companyId? mallStoreIdList? showMore?` },
  targetedFeedback: {
    sends: 'deviceId bizNo bizType feedbackComment feedbackContent? feedbackContactEmail?',
  },
  feedbackInvitations: {
    answers: 'entryDescriptions { entryDescriptionEN entryDescriptionCN } entryStatus afterSlideScreens',
  },

  // Requests. What `details` hold, each line of business knows.
  RFQ: { sends: 'rfqId', answers: `${deal} rfqEditType details { ${group} }` },
  createRFQ: { sends: 'details { * } remarks?', answers: sent },
  modifyRFQ: { sends: 'details { * } id', answers: sent },
  vessel4Sale: { sends: 'createRfq category subCategory hideOwner *', answers: sent },
  vesselPurchase: { sends: 'details { * } remarks?', answers: sent },
  rfqQuotations: {
    sends: 'rfqId',
    answers: `quotationId role supplyId name image quotationPrice paymentTerm quotationValidity quotationTag
      quotationStatus`,
  },
  showInterest: { sends: 'id' },
  supplyInfo: { sends: 'supplyId', answers: 'quotationCompanyName' },
  getSupRFQ: {
    sends: `category subCategory? companyId? portId? nationality? vesselType? sector? openDate? dwtFrom? regionId?
      serviceType?`,
    answers: 'id name logoUrl rating status',
  },
  getPreSupRFQ: { sends: 'category subCategory? keyword', answers: 'id name logoUrl rating' },
  belongTo: {},
  marineServiceBelongTo: {},
  generalizeOrder: { sends: 'deviceId' },

  // Quotations.
  quotation: {
    sends: 'quotationId role subCategory',
    answers: `${deal} acceptable details { ${group} }`,
  },
  quotationEditInfo: {
    sends: 'role subCategory edit rfqId quotationId?',
    answers: `${deal} acceptable details { ${group} } paramsObj { * }`,
  },
  createQuotation: { sends: 'role rfqId quotationId? *', answers: 'id' },
  acceptOffer: { sends: 'quotationId' },
  sendOffer: {
    sends: `createQuotationOnlyQuotationTerm rfqId priceIndication totalQuotationAmount priceIndicationFreeText
      demurrage laytime vesselId? vesselName vesselType? mmsi? imo? arrivalDraft? breadth? dwt? loa? nrt? grt?
      laycan laycanEnd remarks? ovDateWithTz agree attachment? { fileName type url }`,
    answers: sent,
  },
  editSendOffer: { sends: 'channel platform rfqId id details { * }' },

  newNumber: { sends: 'deviceId', answers: 'rfqNum qtnNum' },
  sellOrders: {
    sends: 'category? bunkerCountStatus? status? pagination { pageIndex pageSize } keyword? deviceId?',
    answers: `countStatuses { status count remind } list { ${bunkerSale} ${portCallSale} }`,
  },
  fastSearchPdaOrFda: { sends: 'keyword' },
  // Orders.
  orderList: {
    sends: 'role subCategory? roleType status offset limit hasQtn?',
    answers: `rfqId supplyId rfqNo platform quotationId orderStatus deliveryStatus paymentType paymentStatus userName
      userAvatar postDate expiresDate quotationCount chatable info { name value }
      vesselInfo { name type IMO MMSI flag } service`,
  },
  orderBasicInfo: { sends: 'roleType id', answers: 'category' },
  orderBasicInfoByRfq: { sends: 'rfqId roleType' },
  orderDeliveryStatus: { sends: 'id' },
  confirmDelivery: { sends: 'rfqId' },
  timeline: { sends: 'id roleType showType?' },
  sendTimeline: { sends: 'id roleType content attachments' },
  deleteTimeline: { sends: 'timelineId' },

  getLogisticsByQuotationId: {
    sends: 'quotationId',
    answers: 'status details { logisticsMethod logisticsId * }',
  },
  getLogisticsByLogisticsId: { sends: 'logisticsId', answers: delivery },
  getLogisticsByRfqIdQtnId: { sends: 'rfqId quotationId', answers: delivery },
  putLogisticsBylogisticsId: {
    sends: 'logisticsId estDeliveryDate airwayBillNumber desc request hasPayment hasEvent status',
  },
  pickupRequest: { sends: 'request hasPayment hasEvent status' },
  postDeliveryDetails: {
    sends: 'quotationId module quantity document { fileName fileLabel filePath fileType }',
  },
  getDeliveryDetailsByQuotationId: {
    sends: 'quotationId',
    answers: 'data { action details { quantity document { fileName fileType filePath refId } } }',
  },
}

type Names = (keyof typeof paths)[]

const companyLists: Names = [
  ...(['getShipSupplySupplier', 'getServiceProvider', 'getBunkeringSupplier', 'getSupplierLocal'] as const),
]
const homeLists: Names = [
  ...companyLists,
  ...(['getShipSupplyProduct', 'getServiceMore', 'getBunkeringSelling', 'getSupplierSelling'] as const),
  ...(['getCharteringCargo', 'getCharteringVessel', 'getShips'] as const),
]
const homeListQuery = 'id pageNo pageSize keyword selection { * } categoryId? categoryCode?'
const listedCompany = homeRows('id name logoUrl rating city countryName verifiedTime')

/** Server and method of these are our guess. */
export const unplaced: Shared = {
  ...about('userInformation', 'updateUserInfo', 'updateAvatar', 'findPassword', 'changePassword'),
  ...about('authPwd', 'resetPwdBysms', 'skipResetPassword', 'changeEmail', 'resendEmail', 'resendByEmail'),
  ...about('getCodeForBindPhone', 'verificationCode', 'bindPhone', 'getBindPhone', 'guestContact'),
  ...about('subscriptionList', 'updateSubscription', 'imbrokerPushable', 'syncPush'),
  ...about('createCompany', 'joinCompany', 'getCOD', 'applyForJoiningAlliance', 'getDictData'),
  ...about('syncSupplyCurrency', 'lastDeliveryPort', 'recordDeliveryPort', 'banners', 'bannersCarousel'),
  ...about('getDefaultData', 'currenciesSGP'),
  ...about(...homeLists),
  ...about('getFilterSubCategories', 'getFilterSpecifications', 'getNationalityList', 'nationalityList'),
  ...about('portsForKey', 'searchPortRFQ', 'getTerminalList', 'vesselSearchGql', 'vesselDetailForMmsi'),
  ...about('getVesselByName', 'getMyFleet', 'vesselSearch', 'soPort', 'cargoOpenList'),
  ...about(
    'createReview',
    'addOrderReview',
    'targetedFeedback',
    'feedbackInvitations',
    'getSupRFQ',
    'getPreSupRFQ',
  ),
  ...about('belongTo', 'marineServiceBelongTo', 'generalizeOrder', 'mallProductCustomRecommend'),
  ...about('productHomepageSearch', 'queryConfigByName'),
  ...about('getRecommendations', 'generalRecommendations', 'fastSearchPdaOrFda'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Shared> = {
  'Are the addresses of files signed, so that they run out? A form that changes a record sends back the addresses that it has read, with what stands behind the “?”: is the file then kept by its place alone?':
    {},

  'Which `env` do the map data want of the Chinese edition in production: “proch”, which we send, or “prod”, as of the other one? With the wrong one, nobody finds a ship or a port there.':
    about('vesselSearchGql'),

  'Do these take the e-mail address under this name?': each(
    { sends: 'email' },
    ...(['findPassword', 'changeEmail', 'resendEmail'] as const),
  ),
  'Does “oss/oss/file” on the main API take the same form as this one, and answer the address in the same way? Photos go there (src/common/files/ImageUploadUtils.ts).':
    about('uploadImage'),
  'Does this take the address of the picture under this name?': { updateAvatar: { sends: 'avatar' } },
  'Does this take the password under this name, and is 1 the answer to the right one?': {
    authPwd: { sends: 'password' },
  },
  'Does this take the company’s id under this name?': { getCOD: { sends: 'companyId' } },
  'Are the old and the new password sent under these names, and nothing to put that off?': {
    changePassword: { sends: 'oldPassword newPassword' },
    skipResetPassword: {},
  },
  'Does a code that came by SMS go out under these names, to be checked, to bind the number, and to set a new password? Is 1 the answer when that is done?':
    {
      ...each({ sends: 'areaCode phone verifyCode' }, 'verificationCode', 'bindPhone'),
      resetPwdBysms: { sends: 'areaCode phone verifyCode password' },
    },
  'Does a code still hold once the first of these has found it right? The second is sent the same one, with the new password. If a code counts once, nobody can reset a password by phone until the application leaves the check out.':
    about('verificationCode', 'resetPwdBysms'),
  'Does this also take a phone off the list whose session has expired, so that it calls as a guest? At a sign-out it is called with the token of the user, which ends after that.':
    about('deletePush'),
  'Does this lie on the main API, as we have it, or at the business service?': about('getCustomerproduct'),
  'Is a company of which `companyList` has only the name sent as that text, in quotation marks (JSON)?':
    about('joinCompany'),
  'Do the kinds that are sent here take the place of all that the user gets? An iPhone knows none but “Push”: does its update turn off what the same user has on for an Android phone?':
    about('updateSubscription'),
  'Is nothing sent to ask for the bound mobile number?': about('getBindPhone'),
  'Is this all that a new company needs? `categories` are the codes of the lines of business in which it trades.':
    { createCompany: { sends: 'bizType name countryCode categories' } },
  'Does “usercenter/u/register” found a company with the `companyName` that it is sent? Whoever names a registered one there is told to sign up with the own name in its place, and to join the company afterwards (src/account/registration/register.ts). A user who has a company by then is not offered to join another.':
    about('joinCompany'),
  'With which `errorMessage` is a sign-in refused that comes after too many wrong ones? We take “Too many attempts, please try again later”; what we do not know reads “Sign-in failed” (src/account/signin/signIn.ts).':
    {},
  'Is `companyStatus` the code that `companyStatuses` in settings/codes.ts has, where the company is suspended?':
    about('userInformation'),
  'Is nothing sent to close an account, and does `status` say how far that is: “NONE” or “APPLIED”?': each(
    { answers: 'status' },
    ...(['usercenterApplyCancellation', 'usercenterCancellationStatus'] as const),
  ),
  'Which call gives a new phone the token of a guest? We know of none: until somebody signs in there, it calls without a token.':
    {},
  'Do guests leave their name, telephone number and e-mail address under these names?': {
    guestContact: { sends: 'contactName contactNo contactNoCountry contactEmail deviceId' },
  },
  'Does an application for the alliance have the company’s name under this one?': {
    applyForJoiningAlliance: { sends: 'companyName' },
  },
  'Does a phone register for push messages here, with these fields? Is `registrationId` the address that Firebase or Apple give the phone, or the id of a push service of your own?':
    {
      syncPush: { sends: 'registrationId deviceId platform userId' },
    },
  'Do the push messages come as `list`, with these fields? Their `bizType` and `extras` lead to what they are about.':
    each({ answers: `list { ${message} }` }, 'pushList', 'pushListPage'),
  'Is one page of the push messages asked for by these fields, and does `total` count all of them?': {
    pushListPage: { sends: 'pageNo pageSize', answers: 'total' },
  },
  'Which fields have the messages of the inbox, and their number?': about(
    'inboxMsgList',
    'inboxUnreadMessage',
  ),
  'Is the latest language package asked for with the language and the version that the phone has, and do its texts come by their keys?':
    { queryLatestLangPackage: { sends: 'language version', answers: 'version texts { * }' } },
  'Is anything sent to ask for the languages, and does each come with its code as `dicKey` and its name as `display`?':
    { getLanguageList: { answers: 'dicType dicKey display countryCode' } },
  'Do reports of usage come as a list `events`, beside the data of phone and user? Is the second address sent the same?':
    each({ sends: `${reporter} events { * }` }, 'reportData', 'reportDataV2'),

  'Are several products added to the cart by a list of these?': { addAllToCart: { sends: 'productId qty' } },
  'What is sent to take several products out of the cart?': about('deleteToCart'),
  'The cart of company products is a bare list. What comes in its place when you refuse: another status, or the envelope with an `errorCode`? We take both.':
    about('getCartList'),
  'Are these lists asked for by these fields? `id` is the number of the list, and `selection` has an entry for each section of its filter, in their order: the chosen buttons as a list, or the chosen place.':
    each({ sends: homeListQuery }, ...homeLists),
  'Has a company these fields in these lists? `verifiedTime` is the day since when it is verified.': each(
    { answers: listedCompany },
    ...companyLists,
  ),
  'Does a row of the bunkers on sale name its port, by a record, and its grade?': {
    getBunkeringSelling: { answers: homeRows(`port { ${port} ${portPlace} } grade`) },
  },
  'Does a recommended product say who sells it?': {
    mallProductCustomRecommend: { answers: 'content { companyName }' },
  },
  'Is the whole answer the list of products, or does the list lie in its `data`?':
    about('getRecommendations'),
  'Does the general server recommend the same as the shop, with the same fields?': {
    generalRecommendations: { answers: listedSupply },
  },
  'Under which name do these take the line of business (“VS” for ships) whose companions are wanted, and is the answer of the new one the same?':
    { guideList: { sends: 'buType' }, guideListNew: { sends: 'buType', answers: 'buType' } },
  'Does a setting that is asked for by `name` come as `configContent`, too?': {
    queryConfigByName: { answers: 'configContent' },
  },
  'Have `type`, `requestFrom` and, for each kind of row, `category` the values that `HOME_LIST_TYPE`, `LIST_REQUEST_FROM` and `ITEM_TYPE` list in settings/codes.ts?':
    about('getHomeList'),
  'Is `fieldType`, here and in all other filters, “FlowButtons” for buttons, “Radio” for a choice of one, “Selection” for a list to choose from, and “Input” for a text?':
    about('getShipSupplySellingFilter'),
  'Do these take the category, or sub-category, whose next level is asked for under these names?': {
    getFilterSubCategories: { sends: 'categoryId' },
    getFilterSpecifications: { sends: 'subCategoryId' },
  },
  'Have the banners at the top of the home screen the `type` “Home”?': about('bannersCarousel'),

  'Are these prices asked for with these fields, and do days, grades or crude oils, values and changes come under these names?':
    {
      selectPortGradesPrices: {
        sends: 'portId startDate endDate',
        answers: `date gradePrices { grade ${fuelPrice} fillType }`,
      },
      selectOilIndexHistoricalData: {
        sends: 'startDate endDate',
        answers: `date ${['WTI', 'Brent'].map((oil) => `${oil} { indexValue diff status fillType }`).join(' ')}`,
      },
      newsOilIndex: { answers: 'indexType index indexDifference' },
    },
  'Does the estimate of a port call answer its costs and times under these names?': {
    apiPortV2Calculate: { answers: 'totalCost pilotage towage portStay' },
  },

  'Has a country these fields here?': {
    countryCode: { answers: 'name countryCode dialingCode' },
    countryCodeNew: { answers: 'id iso' },
    getNationalityList: { answers: 'id name countryCode' },
  },
  'Which names must countries and regions have in the Chinese edition? The server is asked for their ids alone: the names come from a table of our own, `countryTable.ts`, which both editions share.':
    about('countryCodeNew'),
  'Is nothing sent to ask for these?': about('countryCodeNew', 'nationalityList'),
  'Do these searches take the text under this name?': each(
    { sends: 'keyword' },
    ...(['portsForKey', 'searchPortRFQ'] as const),
  ),
  'Are these the searches of the map data (“hrbdata/port/search”, “hrbdata/vessel/search”, “data/vesselDetal”), or others?':
    about('searchPortGql', 'vesselSearchGql', 'vesselDetailForMmsi'),
  'Do the fields of a vessel lie at the top or within `properties`, and is its id `vesselId` or `vessel_id`?':
    about('vesselSearchGql'),
  'Has a vessel of the fleet here the fields that it has in the list of the open ones, and is the number of all beside the page?':
    {
      fleetAppSample: {
        answers: `total content { vesselType shipType vesselFlagCode2d imo mmsi dwt volume buildYear lon lat
          destinationPort eta charteringType }`,
      },
    },
  'Does this search take the name of a vessel as `vesselName`, and its IMO number as well? And does it say of the user’s own vessels where and when they are free?':
    {
      getVesselByName: {
        sends: 'vesselName',
        answers: 'id openDate openPortId openPortName charteringType',
      },
    },
  'Has a vessel of the own fleet an id and an IMO number here, too?': {
    getMyFleet: { answers: 'fleet { vesselId imo }' },
  },
  'Has a terminal an id?': { getTerminalList: { answers: 'id' } },
  'Which fields has an open cargo in this list, which no page shows yet?': {
    cargoOpenList: { answers: '*' },
  },
  'What is this search asked with, and what does it answer?': { vesselSearch: { sends: '*', answers: '*' } },
  'Has a port the same fields here as in the other lists of ports?': { soPort: { answers: port } },
  'In which language is the `display` of a port here: always in Chinese, or in that of the user? One list of ports shows it to all users, the other to those who read Chinese.':
    about('locationPort'),
  'Has a port `portId` and `portName`, or `id` and `name`?': {
    ...about('getCommonSearchPorts', 'getAllPorts', 'getAllPopularPorts', 'selectPopularPortsPrices'),
  },

  'Does a port also say in which country it is, which code it has there, and where it lies?': {
    getCommonSearchPorts: { answers: `list { ${portPlace} } hot { ${portPlace} }` },
    ...each({ answers: portPlace }, 'getAllPorts', 'getAllPopularPorts'),
  },

  'Bunker suppliers and port agencies have one list of what they were asked for. How do you tell which one is wanted? We ask for bunkers with the `category` “BU” and the tab in `bunkerCountStatus`, and for port calls without a category, with the tab in `status`: “O”, “A”, “V”, “Z” or “ALL”.':
    about('sellOrders'),
  'Does this list also say how many rows there are in all, and of bunkers whether there is something new in the chat?':
    { sellOrders: { answers: 'pagination { recordCount } list { hasNewChat }' } },

  'Has a value that is a date, in the rows of this list, its `format` “date” and a `pattern`, as in the details of a request?':
    { orderList: { answers: 'info { format pattern }' } },
  'Do marine services ask for their suppliers without a `subCategory`?': about('getSupRFQ'),
  'Which orders of the list `supplierOrderList` does this know, and which do `orderDetailBuyer` and `orderDetailSeller`? Have the products in its `list` these fields?':
    { supplierOrderDetail: { answers: 'list { id name imageUrl uom qty price subtotal }' } },
  'Does this answer with the same page of invitations as `queryForReview`?': {
    getCompaniesForReview: {
      answers: 'total content { invitationId companyId companyName companyLogoUrl createTime }',
    },
  },
  'Has a received review the name of its writer where it was written without one?':
    about('getCompanyReviewHistory'),
  'Does a received review also say under these names how its writer can be reached?': {
    getCompanyReviewHistory: { answers: 'content { email chatId }' },
  },
  'Which requests of a guest become those of the user who has signed in: bunkers alone, or also chartering, port agency, crewing and ship sales?':
    about('belongTo'),
  'Do these know by the `deviceId` which guest it was?': each(
    { sends: 'deviceId' },
    ...(['belongTo', 'marineServiceBelongTo'] as const),
  ),
  'Has `group`, by which the parts of a request or quotation are told apart, the values that `RFQHeader` and `QuotationHeader` in settings/codes.ts list?':
    about('RFQ', 'quotation', 'quotationEditInfo'),
  'Is `rfqEditType`, which says what the buyer may still change, one of `RFQEditType` in settings/codes.ts?':
    about('RFQ'),
  'Are the lists of orders asked for by the codes that `orderStatuses` in settings/codes.ts lists, and has `orderStatus` the same ones? Is `deliveryStatus` one of `DeliveryStatus` there?':
    about('orderList'),
  'Is `closeTime` in UTC where it names no time zone?': about('RFQ', 'quotation'),
  'Does a day of a request, as its ETA or laycan, come back as it was sent (“23 Dec 2036”)? Where it comes as a moment, the day that is written there counts; in UTC, that of the nearest midnight.':
    about('RFQ'),
  'Does a change of a request leave alone what it does not send? A form is filled with what `details` tells, by the titles there: other fields do not go out unless the user has written them again. Of a port only the name goes out, and the suppliers who were asked are not named again. Nor does `subCategory` go out where the list of orders does not say it.':
    about('modifyRFQ'),
  'Where does the form of a quotation for bunkers say how much is wanted: as `quantity` or `maxQty` in a row of `productList`? Without either, the quantity is read from the rows of the request.':
    about('quotationEditInfo'),
  'Has a row of `productList`, in the form of a quotation for ship supplies, the product itself: `productName`, `quantity` and `uom`? What it lacks, or only names a field for (“quantity1”), is read from the rows of the quotation, and then of the request.':
    about('quotationEditInfo'),
  'When a quotation of a port agency is revised, do its expenses come in `children` as they were sent, one list for each name in `expense` (`portExpenses` in settings/codes.ts), of `title` (or `expenseItem`), `pdaUsd` and `pdaLocal`? Otherwise the form starts without them. Whatever else an expense has goes back with it.':
    about('quotationEditInfo'),
  'Is a port agency paid the `usdTotal` of its quotation? The buyer reads that sum, and `totalQuotationAmount` is not sent with it.':
    about('createQuotation'),
  'Is `additionalBills`, beside `children`, the list of what a quotation of ship supplies costs besides its products, each with `label` and `value`, or with `title` and `content`? It is sent with `label` and `value`.':
    about('quotationEditInfo', 'createQuotation'),
  'By which names do the sums in `sumCost`, and the rows of the costs of a crew, say of which cost they are? The name of the cost within them is looked for (“totalManningFee”), or as the value in `sumCost`.':
    about('quotationEditInfo'),
  'Does a changed quotation keep its term of payment where none is sent? That is so when its words are none of the application’s terms.':
    about('createQuotation'),
  'Does a charter offer that is read to be revised say its price, as `priceIndicationFreeText`? Where it does not, the price only goes out once it is written anew: does the offer keep it otherwise?':
    about('getLogisticsByQuotationId', 'editSendOffer'),
  'Is `edit` “create” for a new quotation, and “edit” for a changed one?': about('quotationEditInfo'),
  'Is `quotationTag` “AWARDED” for the quotation that was accepted (`quotationTags` in settings/codes.ts), and is `quotationStatus` “D” for shown interest, “Q” sent, “A” accepted, “X” closed, “E” expired?':
    about('rfqQuotations'),
  'Which fields do these answer of an order?': about('orderBasicInfoByRfq', 'orderDeliveryStatus'),
  'Are the entries of this timeline, of what companies sell by themselves, like those of all other orders?': {
    supplierOrderTimeline: {
      answers: `id avatar userName admin content postTime isPoster attachments { ${file} }`,
    },
  },
  'Has an entry of the timeline these fields, and a file that is added to one? `admin` tells what the platform wrote, `isPoster` what the user did.':
    {
      timeline: {
        answers: `id avatar userName admin content postTime isPoster attachments { ${file} }`,
      },
      sendTimeline: { sends: `attachments { ${file} }` },
    },
  'Has the request for a pick-up the span of time under these names, and does `logisticsId` name the delivery?':
    {
      pickupRequest: { sends: 'pickupFrom pickupTo logisticsId' },
    },
}

/** The same, without whose answer nobody gets in, or no file into a chat. */
export const first: Record<string, Shared> = {
  'Do all answers come as { errorCode, errorMessage, data }, with an `errorCode` of 0 for a success, but for the operations that say otherwise? Anything else is taken for a failure (src/core/request/ApiRequest.ts).':
    {},
  'Is the token a JWT, with the id of the user in `sub` and its end in `exp`, in seconds? Is `isGuest` true for a guest, and `acceptTc` false for whoever has to renew the password first? (src/core/session/loginInformation.ts)':
    {},
  'Do all servers know the user, or the guest, by the header “Authorization” with the whole token (“Bearer …”)? And do they take the language and the currency of their answers from the headers “language” and “currency”? (src/core/request/RestClient.ts)':
    {},
  'Does the answer to a sign-in bring the token in its header “authorization”, as “Bearer …”? And does “usercenter/u/refresh-token” bring the new one there, too? If either comes elsewhere, nobody gets in, or stays in (src/core/session/Sso.ts; the paths stand in apiConfig.ts beside it).':
    {},
  'Does “usercenter/u/v2/login” take `identifier`, `password`, `productionID` (“HRB”), `platform`, `sessionId`, `sig`, `token` and `scene` under these names? The last four come from the page that checks for a person, and are empty without it (src/core/session/Sso.ts).':
    {},
  'Does “usercenter/domestic/login” take a one-time code with the `loginMode` “OTP_LOGIN”, the code in `verifyCode` and an empty `password`? With a password the `loginMode` is “PWD_LOGIN”. The other fields are `identifier`, `app` (“HRB”), `platform`, `client`, `localIp` (empty) and the four of the check (src/account/signin/signIn.ts).':
    {},
  'In which form do flags come (`true`, 1 or “1”), and in which times (milliseconds, or texts such as “2027-01-05T18:15:00.000Z”)? If not all servers do it alike, which of them differ?':
    {},
  'Does “oss/token/crew” give its keys to guests, too? They send files in the chat. And does the object store take a PUT signed with these keys, by `Authorization` (“OSS accessKeyId:signature”), `x-oss-date` and `x-oss-security-token`? Signed are, line by line: “PUT”, an empty line, the content type, the date, both `x-oss-…` headers as “name:value”, and “/bucket/path”. If not, no file gets into a chat (src/core/api/uploads.ts).':
    {},
}

export const additions: Record<string, Shared> = {
  'An operation that says what became of a send whose answer was lost, by the header “Idempotency-Key” that goes along with each. It answers as the send was answered, with the `key` beside the `errorCode`; or 1001 with the `key`, if it has not come and will not be taken any more. Without it, a user who presses again may have to say whether it had arrived.':
    { whatBecameOf: { sends: 'key', answers: '*' } },
  'The row of a port call says that the ship owner has changed the call since the agency estimated it. Without it, the agency learns that from the page of the call.':
    { sellOrders: { answers: 'list { isOutdated }' } },
  'These say how far the deal has come: the status of the request, and id and status of the accepted quotation or, for a seller, of the own one. Without that, a page that an old notification opens may offer what is no longer possible.':
    each({ answers: 'orderStatus quotationId quotationStatus' }, 'RFQ', 'quotation'),
  'A row of this list says its part of the line of business, and whether its buyer may still write a review. Without that, nobody is asked for a review there.':
    { orderList: { answers: 'subCategory allowableReview' } },
}
