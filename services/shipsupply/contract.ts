import type { paths } from '@/shipsupply/endpoints'
import { type Contract, namesOf } from '../contract'
import { listedSupply as listed } from '../sharedContract'

type Supply = Contract<typeof paths>
const { about } = namesOf<typeof paths>()

const page = 'page { pageNo pageSize }'
const promotion = `promotionType discountPrice discount { discountRate } instantDiscount { instantDiscountAmount }
  minSpendDiscount { discountAmount minSpend } minQuantityDiscount { discountRate minQuantity }`
const banner = 'bannerUrl bannerUrlZh bannerName bannerNameZh linkedUrl'

const wanted = `isProduct channel name categoryIds? itemIds? portId? supplierName? sort? { sortBy sortType } ${page}`

const cartLine = 'productId qty storeId priceId? userId? cartType'
const cartChange = 'id productId qty storeId priceId userId?'
const wholeCart = 'deliveryPort channel needFlushCart deviceId cartType'

const onBoard = `boardShip? { eta? etd? shipLocation? vesselName? vesselId? contactPerson? contactEmail? contactNo?
  contactNoCountry? contactCountryCode2d? }`
const ashore = 'shoreAddress? { eta? etd? addressId? address? postalCode? vesselName? vesselId? }'
const delivery = `deliverTo deliveryType ${onBoard} ${ashore} deliveryPort deliveryPortId channel currency`
const pricedLine = 'gst priceId storeId productId quantity unitPrice storeProductId? companyId'
/** A request brings all that the cart says of a line. */
const askedLine = 'no mallStoreId productId quantity unitPrice? productUrl? *'
const documents = 'documents { name ossUrl type }'
const guest = `guestEmail? guestPhone? guestContactNoCountry guestContactCountryCode3d guestContactCountryCode2d
  guestName guestCountryId deviceId`

const costs = `currency subTotalAmount grandTotalAmount deliveryFee deliveryFeeTotalAmount taxAmount taxType taxTypeValue
  otherFeeAmount otherFeeType totalDiscountAmount totalDiscountType totalDiscountValue onlineDiscountRate
  onlineDiscountTotal`
const quoted = `id status generateStatus paymentTerm ${costs} quotationCreateTime expiredTime
  productList { id index impa name quantity uom price storePrice discount specification { itemName } }`
/** Of the supplier, to an offer. */
const offerRemarks = 'sellerRemark sellerDocuments { name ossUrl type } productList { sellerRemark }'
const deliveredTo = `deliveryTo address postalCode vesselName deliveryPort countryName onboardType companyName
  contactPerson contactNo contactNoCountry email`
const ordered = `impa name quantity uom price storePrice discount specification { itemName } productUrl priceId isOnSale
  productId`
/** As lists show an order. */
const listedOrder = `id matchId status channel currency totalAmountFee
  productList { supplierName mallStoreId name products { ${ordered} } }`

const item = 'id name imageUrl? uom? qty price subtotal'
const parcel = `packageMethod weight length width height volume declaredValue isDangerous remark key`
const sender = `senderContactName senderPhoneCountryCode senderPhoneNumber senderEmailAddress senderCountryName
  senderCountryCode senderCity senderState? senderPostCode senderAddress senderAddress2?`
const consignee = `consigneeContactName consigneeCompanyName consigneePhoneCountryCode consigneePhoneNumber
  consigneeEmailAddress consigneeCountryName consigneeCountryCode consigneeState consigneeCity consigneePostCode
  consigneeAddress consigneeAddress2 consigneeAddress3`
const optional = (fields: string) => fields.replace(/(\w+)\??/g, '$1?')
const companyOrder = `id orderId status companyId companyName logoUrl avatar userId createdBy updatedBy quoterName name
  isProduct transactionItems { id name imageUrl uom qty price subtotal } productTotal freight
  additionals { costType amount } amount paymentMethod paymentDescription deliveryType deliveryList isHrbDelivery
  deliveryCompany wayBillNumber vesselName portName terminalName eta etd ${consignee} remark sellerRemark rejectReason`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  getDetail:
    'a product that a company sells by itself (not one of the shop); the record lies in `data` within the data',
  newPayment: 'orders products that companies sell by themselves, from the cart',

  getRecommendationsNew: 'products that go with one that a company sells by itself',
  getShipSupplyProductDetail: 'a product of the shop, with its prices at each port',
  getStoreInfo: 'a store of the shop in short: name, logo, rating, and whom to write to',
  mallProductCustomSearch:
    'the products of the shop, by keyword, category, port or store; `isProduct` is 1, `channel` “APP”, and `name` empty without a keyword',
  productRecommend: 'products of the shop that go with one, from the same store',

  mallCategoryCategorySub: 'all categories of the shop',
  mallCategoryCode: 'the categories below one; `categoryCode` is “SLICPB” for the whole shop',
  mallCategoryRecommend: 'the categories that the shop recommends, with their banners and brands',
  mallCategoryspecCheckedV1: 'by what a list of products can be narrowed; `type` 2 marks the brands',
  mallStoreProductList: 'the products of the day at one port; `searchType` is “HOT” or “DISCOUNT”',
  getBannerList: 'the banners of the shop',
  mallRecommendCategoryKeywords: 'the words that are searched for most in the shop',
  elasticSearchProductSuggest: 'what to search for in the shop, while it is typed',
  syncUserSearchProduct: 'tells the shop which product was opened after a search',
  calculatePortsDistance: 'sorts ports (by their ids) by how near they are to another one (by its name)',
  getStoreDetail: 'a store of the shop, with what it tells of itself',
  getStorePorts: 'the ports to which a store delivers',
  getStoreLicense: 'the licences of a store',
  getStoreReviews: 'what buyers say of a store',
  getStoreSupplySupplierSearch:
    'Later: suppliers of the shop by name; `bizType` is “supplier”, `isHarborly` 0',

  supplyAddToCart:
    'puts a product of the shop into the user’s cart; `cartType` is “SS”, and the code of a success is 200 here',
  addToGuestCart:
    'puts a product of the shop into a guest’s cart; `cartType` is “SS”, and the code of a success is 200 here',
  supplyGetCartList:
    'the user’s cart of the shop, priced for a port (by its id); `channel` is “APP”, `cartType` “SS”',
  getGuestCartList:
    'a guest’s cart of the shop, priced for a port (by its id); `channel` is “APP”, `cartType` “SS”',
  updateCartItemQty: 'how many of a product are in the user’s cart; `id` is its `cartItemId`',
  updateGuestCartItemQty: 'how many of a product are in a guest’s cart; `id` is its `cartItemId`',
  updateCartItemSpec:
    'chooses another kind of a product in the user’s cart, as another size; `id` is its `cartItemId`',
  updateGuestCartItemSpec:
    'chooses another kind of a product in a guest’s cart, as another size; `id` is its `cartItemId`',
  deleteBatchToCart: 'takes products of the shop out of the user’s cart',
  deleteBatchToGuestCart: 'takes products of the shop out of a guest’s cart',
  cartCalculationPrice:
    'what the ticked products in the cart cost, with all discounts; `storeTip` has a list of `tip` for each store, by its id',

  getOrderPrice:
    'what an order at the prices of the shop costs, with delivery and tax; `channel` is “Purchase”',
  loginStartOrder:
    'a user’s order at the prices of the shop (`channel` “Purchase”), or a request for prices (“MALL” with products, “MATCH” without); times are in milliseconds, `deliverTo` and `deliveryType` are the same, and `deliveryPort` is a name',
  getSupplyOrderDetail: 'one order of the shop, with its costs',
  payOrder: 'the buyer asks to pay an order of the shop on delivery',
  confirmSupplyDelivery: 'the buyer confirms that an order of the shop has arrived',
  supplyOrderPdf: 'an order of the shop as a document',
  matchOrderSendOrderId: 'sends an order of the shop to its buyer by e-mail',
  guestStartOrder: 'a guest’s request for prices of ship supplies',
  matchEnquiryList:
    'a buyer’s requests for prices (`status` “RFQ”), or the offers that the platform has found (“ALL”, or one of their statuses)',
  matchEnquiryDetail: 'one request for prices of ship supplies, with its quotation',
  acceptQuotation:
    'accepts the quotation for a request for ship supplies; the answer is the id of the new order',
  withdrawEnquiry: 'withdraws a request for prices of ship supplies',
  rfqEnquiryDetail: 'Later: the quotation for a request for ship supplies, with the id in the path',
  getCompanyId: 'the id of the user’s company',

  matchListCount: 'how many of a buyer’s purchase lists are open, in progress and completed',
  matchOfferDetail:
    'the offer that the platform has found for a purchase list (a “match”); `generateStatus` 3 means that the invoice is there',
  rejectOffer: 'the buyer rejects the offer for a purchase list (a “match”)',
  acceptMatchOffer: 'the buyer accepts the offer for a purchase list (a “match”)',
  confirmMatchOffer: 'the buyer confirms the purchase order of a match',
  invoice: 'the invoice of a match: the answer is its address',
  createOTP: 'sends the buyer a one-time code by e-mail, to pay a match',
  otpCheck: 'checks the one-time code with which a match is paid',
  salesOrderPay: 'pays a match from the company’s account, once the code was checked',
  paymentBalance: 'what the company’s account holds to pay a match from',
  paymentDetails: 'the bank account to which the buyer of a match can transfer the money instead',
  paymentDownload: 'the bank account for the transfer, as a document',

  getAddressList: 'the user’s addresses ashore, to which supplies are delivered',
  saveAddress: 'saves an address ashore to which supplies are delivered',
  deleteAddress: 'deletes an address ashore to which supplies are delivered',

  getMyOrderList: 'a buyer’s orders of the shop, by their status',
  orderDetailBuyer: 'an order of what a company sells by itself, as its buyer reads it',
  orderDetailSeller: 'an order of what a company sells by itself, as the company reads it',
  editTransactionInfo:
    'a company sends new prices for an order of what it sells by itself; what was read of the order goes back with them',
  rejectTransaction:
    'a company rejects an order of what it sells by itself (`status` “REJ”), or finishes it (“FIN”)',
  confirmOrder: 'the buyer confirms the new prices of an order of what a company sells by itself',
  getFreight:
    'what it costs to send the parcels of an order from the company that sells by itself to the buyer',
  submitPickupInfo: 'the company that sells by itself says when the parcels of an order can be picked up',
  submitDeliveryInfo: 'the company that sells by itself says when it has sent an order, with the waybill',
  matchQuotationSend: 'sends the quotation for a request for ship supplies to the buyer by e-mail',

  supplyOrderTemplateMessage:
    'the card that a chat shows of an order of the shop; it lies in `data` within the data',
  supplyRFQTemplateMessage:
    'the card that a chat shows of a request for prices; it lies in `data` within the data',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Supply = {
  // The catalogue. `categoryCode` is "SLICPB", or that of a shelf. Pictures are `imageWeb` here, and `imageApp` elsewhere.
  mallCategoryCode: {
    sends: 'categoryCode',
    answers: 'id categories { id display scode imageWeb categories { id display scode imageWeb } }',
  },
  mallCategoryCategorySub: { answers: 'id display scode imageApp' },
  mallCategoryRecommend: {
    sends: 'categoryCode',
    answers: `categories { id scode display imageApp categories { id display scode imageApp } banners { ${banner} }
      brands { id name nameZh imageApp specName specNameZh } }`,
  },
  mallCategoryspecCheckedV1: { sends: wanted, answers: 'id name type items { id name ids }' },
  mallProductCustomSearch: {
    sends: `${wanted} storeId?`,
    answers: `current size total totalShow content { ${listed} }`,
  },
  getStoreSupplySupplierSearch: {
    sends: 'bizType isHarborly pagination { pageSize pageIndex } companyName',
    answers: '*',
  },
  mallStoreProductList: { sends: 'portId searchType pageNum pageSize', answers: listed },
  getBannerList: { answers: banner },
  mallRecommendCategoryKeywords: {},
  elasticSearchProductSuggest: { sends: 'name channel' },
  getShipSupplyProductDetail: {
    sends: 'productId storeId?',
    answers: `id name title imageList { url } promotions { ${promotion} } currency isByHRB hrbCreditAcceptable productTag
      categoryCode categoryBreadcrumb subCategoryName spuCode impa specs { name itemName } priceId sold viewed fixedTags
      commodityAttrs { itemLabel itemValue } companyId storeProductId priceList { id activeStatus portId portName
      countryId countryName uom uomZh specs { specId specName specItemId itemName } costCurrency priceType price maxPrice
      promotePrice msrp needQuotation imageList skuCode impa }`,
  },
  productRecommend: { answers: listed },
  calculatePortsDistance: { sends: 'fromPortNames toPortIds', answers: 'port2Id' },
  getStoreInfo: {
    answers: `storeId mallStoreId storeName storeLogoUrl storeType rating countryCode countryName registerCity
      chatUserId`,
  },
  getStoreDetail: {
    answers: `storeType storeName storeLogoUrl rating countryName countryCode registerCity hrbCreditAcceptable
      storeDesc`,
  },
  getStorePorts: { sends: page, answers: 'content { id countryCode portName }' },
  getStoreLicense: { answers: 'licenseImageUrl licenseName' },

  // Its cart.
  supplyAddToCart: { sends: cartLine },
  addToGuestCart: { sends: cartLine },
  supplyGetCartList: { sends: wholeCart },
  getGuestCartList: { sends: wholeCart },
  updateCartItemQty: { sends: 'id qty' },
  updateGuestCartItemQty: { sends: 'id qty' },
  updateCartItemSpec: { sends: cartChange },
  updateGuestCartItemSpec: { sends: cartChange },
  deleteBatchToCart: { sends: 'cartIds' },
  deleteBatchToGuestCart: { sends: 'cartIds' },
  cartCalculationPrice: {
    answers: `totalAmount totalPromotionDiscountAmount totalPaymentAmount currency storeTip { * }
      discountDetail { totalFullAmount totalFullQuantity totalDiscountAmount totalInstantDiscountAmount }`,
  },

  // Orders at its prices, and requests for prices.
  getOrderPrice: {
    sends: `productList { ${pricedLine} } ${delivery}`,
    answers: `itemSubTotal subTotalAmount deliveryFee discountTotal grandTotalAmount exchangeRate
      orderList { storeId companyId subTotalAmount deliveryFee taxAmount onlineDiscountRate onlineDiscountTotal
        promoteDiscount promoteInstantDiscount promoteMinSpendDiscount promoteMinQuantityDiscount freeShippingAmount
        ruleFreight }`,
  },
  // One operation for both: what only one of them has may be missing.
  loginStartOrder: {
    sends: `${delivery} remarks? productList { ${optional(pricedLine)} ${optional(askedLine)} }
      need2Pay? subTotalAmount? deliveryFee? grandTotalAmount? paymentType? documents? { name ossUrl type }`,
    answers: 'id can2Pay',
  },
  guestStartOrder: {
    sends: `guestInfo { ${guest} } ${documents} productList { ${askedLine} } ${delivery} remarks?`,
  },
  getSupplyOrderDetail: {
    sends: 'orderId',
    answers: `${listedOrder} ${costs} enquiryId orderNo ownerId paymentStatus createTime paymentMethod orderPayTime
      adminCharge discount promoteDiscount promoteInstantDiscount promoteMinSpendDiscount promoteMinQuantityDiscount
      otherFeeList { otherFeeName otherFeeTotalAmount } grandTotalAmountUsd isByHRB isByHrb companyPaymentTerm
      countryCode2d quotationCreateTime onboardType`,
  },
  matchEnquiryList: {
    sends: `status keyword ${page} deviceId?`,
    answers: `current size total content { id matchId status lastUpdated eta expiredTime deliveryTo chatUserId
      timelines { remarks createTime updateTime documentName documentUrl } }`,
  },
  rfqEnquiryDetail: { answers: quoted },
  matchEnquiryDetail: {
    answers: `${quoted} onboardType guestEmail guestPhone guestContactNoCountry guestName guestCountryId guestContactId`,
  },
  acceptQuotation: { sends: 'enquiryId deviceId' },
  matchQuotationSend: { sends: 'enquiryId' },

  supplyOrderTemplateMessage: { answers: 'data { * }' },
  supplyRFQTemplateMessage: { answers: 'data { * }' },

  // What the platform finds.
  matchListCount: { answers: 'OPEN IN_PROGRESS COMPLETED ALL' },
  matchOfferDetail: {
    answers: `${quoted} ${deliveredTo} enquiryId updateTime enquiryRemarks productSource documents { ossUrl }
      attachment { documentName documentUrl } ossQuotationUrl`,
  },

  paymentDetails: { answers: 'accountName bankName accountNumber bankAddress swift' },
  salesOrderPay: { sends: 'otpRef otpCode' },

  getAddressList: {
    answers: `id addressId address postalCode contactPerson companyName email contactNoCountry contactNo countryCode2d
      isDefault`,
  },

  // What companies sell by themselves.
  getDetail: {
    answers: `data { name categoryCode descLink images { url } specs { specId name itemName } price priceType priceMax
      priceMin priceId priceForShow uom companyId companyName companyLocation logoUrl rating total flag verifiedTime
      chatData { unreadMessageNum } addToCart { addNum } }`,
  },
  getRecommendationsNew: { answers: 'id url name categoryName price' },
  newPayment: {
    sends: `productIds paymentMethod paymentDescription? deliveryType? vesselName? portId? portName? terminalId?
      terminalName? eta? etd? ${optional(consignee)} remark?`,
  },
  orderDetailBuyer: { sends: 'itemId userId', answers: companyOrder },
  orderDetailSeller: { sends: 'itemId userId', answers: companyOrder },
  getFreight: {
    sends: `map { ${parcel} } ${sender} senderAddress3? packingCompany orderId`,
    answers: 'freight logisticsId',
  },
  editTransactionInfo: {
    sends: `id status edited transactionItems { ${item} } productTotal freight additionals { costType amount key } amount
      remark isHrbDelivery logisticsId? packingCompany? map? { ${parcel} } ${optional(sender)} companyId companyName
      logoUrl? avatar? name? quoterName? userId? createdBy? updatedBy? isProduct? paymentMethod? deliveryList?`,
  },
  getMyOrderList: { sends: 'productType status startPage pageSize userId? companyId?' },
  rejectTransaction: { sends: 'companyId id status' },
  submitPickupInfo: { sends: 'pickupDate readyByTime closeTime orderId userId' },
  submitDeliveryInfo: { sends: 'deliveryDate wayBillNumber orderId userId' },
}

const cart = `isByHrb sectionId sectionTitle sectionImage data { cartItemId id name defaultImage qty priceId storeId
  storeName storeProductId companyId price priceMax priceType currency uom specs { specId specName specItemId itemName } portId
  portName impa needQuotation }`
const review = `id userName userAvatar anonymous userCompanyName userCompanyLogoUrl rating priceRating qualityRating
  serviceRating review pictures category createTime`
const savedAddress = `addressId? address postalCode? contactPerson? companyName? email? contactNoCountry? contactNo?
  countryCode2d? isDefault?`
const count = '{ count }'

/** Server and method of these are our guess. */
export const unplaced: Supply = {
  ...about('mallCategoryCategorySub', 'mallCategoryCode'),
  ...about('mallCategoryRecommend', 'mallCategoryspecCheckedV1', 'mallStoreProductList', 'getBannerList'),
  ...about('mallRecommendCategoryKeywords', 'elasticSearchProductSuggest', 'syncUserSearchProduct'),
  ...about('calculatePortsDistance', 'getStoreDetail', 'getStorePorts', 'getStoreLicense', 'getStoreReviews'),
  ...about('supplyAddToCart', 'addToGuestCart', 'supplyGetCartList', 'getGuestCartList'),
  ...about('updateCartItemQty', 'updateGuestCartItemQty', 'updateCartItemSpec', 'updateGuestCartItemSpec'),
  ...about('deleteBatchToCart', 'deleteBatchToGuestCart', 'cartCalculationPrice', 'getOrderPrice'),
  ...about('loginStartOrder', 'guestStartOrder', 'getSupplyOrderDetail', 'getMyOrderList', 'payOrder'),
  ...about('confirmSupplyDelivery', 'matchOrderSendOrderId', 'matchEnquiryList', 'matchEnquiryDetail'),
  ...about('acceptQuotation', 'withdrawEnquiry', 'matchQuotationSend', 'matchListCount', 'matchOfferDetail'),
  ...about('createOTP', 'otpCheck', 'salesOrderPay', 'paymentBalance', 'paymentDetails', 'paymentDownload'),
  ...about('rfqEnquiryDetail', 'getCompanyId'),
  ...about('rejectOffer', 'acceptMatchOffer', 'confirmMatchOffer', 'invoice', 'getAddressList'),
  ...about('saveAddress', 'deleteAddress', 'editTransactionInfo', 'rejectTransaction', 'confirmOrder'),
  ...about('getFreight', 'submitPickupInfo', 'submitDeliveryInfo'),
  ...about('supplyOrderTemplateMessage', 'supplyRFQTemplateMessage'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Supply> = {
  'The search for products by a keyword lies on the main API. Are a category and a store searched there, too?':
    about('mallProductCustomSearch'),

  'Are the popular search words, and what is suggested while somebody types, lists of plain texts?': about(
    'mallRecommendCategoryKeywords',
    'elasticSearchProductSuggest',
  ),
  'Does this take the product that was opened, and the words by which it was found, under these names?': {
    syncUserSearchProduct: { sends: 'productId keyword' },
  },
  'When the filters are asked for, does each option that is ticked already go along with these fields?': {
    mallCategoryspecCheckedV1: { sends: 'checkedItems? { id name? }' },
  },
  'Does a row in the lists of products have its IMPA code under this name?': {
    mallProductCustomSearch: { answers: 'content { impa }' },
    mallStoreProductList: { answers: 'impa' },
    productRecommend: { answers: 'impa' },
  },
  'Your list of addresses may also have a `getProductDetail`. Is that this one? We read all products of the shop here.':
    about('getShipSupplyProductDetail'),
  'Does a product say in this field where its description is?': {
    getShipSupplyProductDetail: { answers: 'descLink' },
  },
  'Does a price whose `portId` is that of a country hold for each of its ports? Until you say so, buyers there ask for the price.':
    about('getShipSupplyProductDetail'),
  'Where a filter’s option stands for several `ids`, do we send its `id` alone, in `itemIds`?': about(
    'mallProductCustomSearch',
    'mallCategoryspecCheckedV1',
  ),
  'Are the categories above a product listed from the widest to its own, and with these fields?': {
    getShipSupplyProductDetail: { answers: 'categoryBreadcrumb { id display }' },
  },
  'Is this how other products of the same store are asked for?': {
    productRecommend: { sends: 'storeId productId portId' },
  },
  'Are the reviews of a store asked for by its id alone, and has each of them these fields?': {
    getStoreReviews: { answers: review },
  },

  'When a guest puts something into the cart, does this id of the phone say whose cart it is?': {
    addToGuestCart: { sends: 'deviceId' },
  },
  'Does the cart come as a list of stores, with their lines in `data`? We take `isByHrb` as 1 for your own store, 0 for others, and -1 for one last group of what is no longer sold.':
    { supplyGetCartList: { answers: cart }, getGuestCartList: { answers: cart } },
  'Is the `price` of a line in the cart that of the product, with no promotion taken off yet? It goes back as `unitPrice`.':
    about('supplyGetCartList', 'getGuestCartList', 'getOrderPrice'),
  'Does what a guest has put into the cart on this phone join the user’s cart at the sign-in?':
    about('supplyGetCartList'),
  'Is this how the ticked lines of a cart are priced, for guests too? `deliveryPort` is the id of the port, `cartIds` are those of the lines.':
    {
      cartCalculationPrice: { sends: 'deliveryPort cartIds' },
    },

  'Do you refuse an order for a product that its store does not sell? Links and cards in chats name the two together, and the application shows that store.':
    about('loginStartOrder'),

  'Is a list of what a ship needs, for which you find the supplier (a “match”), sent by this operation too? Does the berth then go as `type`, and the country as `tba`, where it is not known yet how it will be delivered?':
    {
      loginStartOrder: {
        sends: 'boardShip? { type? } tba? { vesselName? vesselId? countryCode2d? countryName? }',
      },
    },
  'Does the answer to a request have the number that the buyer reads under this name?': {
    loginStartOrder: { answers: 'orderNo' },
  },
  'Do these take the id of a request under this name?': {
    matchEnquiryDetail: { sends: 'enquiryId' },
    withdrawEnquiry: { sends: 'enquiryId' },
  },
  'Does a request say under these names where it is to be delivered, what the buyer has written, and which files came along?':
    { matchEnquiryDetail: { answers: `${deliveredTo} eta etd remarks documents { name ossUrl type }` } },
  'Does an order say under these names where it is delivered, and what the buyer has written?': {
    getSupplyOrderDetail: { answers: `${deliveredTo} eta etd remarks` },
  },
  'Does a request say where the PDF of its quotation is, as an offer does in this field?': {
    matchEnquiryDetail: { answers: 'ossQuotationUrl' },
  },
  'Which operation answers where the PDF of an order is, and does it take its id under this name?': {
    supplyOrderPdf: { sends: 'orderId' },
  },

  'Do these take the id of a match, or of the offer in it, under this name?': {
    matchOfferDetail: { sends: 'id' },
    rejectOffer: { sends: 'id' },
    acceptMatchOffer: { sends: 'id' },
    confirmSupplyDelivery: { sends: 'id' },
    invoice: { sends: 'id' },
  },
  'Before the buyer has accepted an offer, which of these reads a match by the `id` of its row in the list?':
    about('matchOfferDetail', 'matchEnquiryDetail'),
  'Which of the two accepts the offer for a purchase list that was uploaded? It stands among the requests and among the matches.':
    about('acceptQuotation', 'acceptMatchOffer'),
  'Can matches be listed by the `status` values “OPEN”, “IN_PROGRESS” and “COMPLETED”, as they are counted?':
    about('matchEnquiryList'),
  'Is this all that confirms the purchase order of a match: its id, the buyer’s own reference (`po`) and remarks, how it is paid (`paymentType` is “cash” for the account and “other” for a transfer), and the address of the offer?':
    {
      confirmMatchOffer: {
        sends: `id po? remarks? paymentType? paymentTypeText? addressData? { address? companyName? contactPerson?
          contactNo? email? contactNoCountry? postalCode? }`,
      },
    },
  'Which field of the balance tells how much there is to pay a match from? We read none of them so far, and only ask whether there is an account.':
    { paymentBalance: { answers: 'balance currency' } },

  'Does the one-time code for the payment of a match come with these fields? The `reference` goes back as `otpRef`.':
    {
      createOTP: { answers: 'user email reference timing' },
    },
  'Is a match paid with this record: the id of the offer that was accepted, what it comes to, and the code?':
    {
      salesOrderPay: { sends: 'id feeAmount currency?' },
    },
  'Does this list a buyer’s orders of supplies, by the `status` values “WAIT_FOR_SHIPMENT”, “PAID_PENDING_CONFIRM”, “DELIVERING”, “APP_COMPLETED” and “APP_ALL”? Does it also say how many there are of each?':
    {
      getMyOrderList: {
        answers: `list { ${listedOrder} } total orderCount { WAIT_FOR_SHIPMENT ${count} PAID_PENDING_CONFIRM ${count}
          DELIVERING ${count} COMPLETED ${count} ALL ${count} }`,
      },
    },
  'Does an order have its `orderNo` in lists, too?': { getMyOrderList: { answers: 'list { orderNo }' } },
  'Is this how a buyer asks to pay an order on delivery? We send its `id` as `salesOrderId`, and not its `enquiryId`.':
    {
      payOrder: { sends: 'salesOrderId paymentType feeAmount currency' },
    },
  'Does this confirm the receipt of any order, or only that of a match?': about('confirmSupplyDelivery'),
  'Does this take the id of the order that is sent to the buyer by e-mail under this name?': {
    matchOrderSendOrderId: { sends: 'orderId' },
  },
  'Do these take the id of the order, or of the request, that a chat shows as a card, under this name?': {
    supplyOrderTemplateMessage: { sends: 'id' },
    supplyRFQTemplateMessage: { sends: 'id' },
  },

  'Is the id of a delivery address called `addressId`, and not `id`?': about('getAddressList'),
  'Is this how a delivery address is saved, and how it is deleted? Without an id it is a new one.': {
    saveAddress: { sends: savedAddress, answers: `${savedAddress} id?` },
    deleteAddress: { sends: 'addressId' },
  },

  'Does the answer list the orders that were placed, one for each company, with the code of its line of business (“SS”, “CW”) as `category`?':
    { newPayment: { answers: 'id category' } },
  'Is the order that a company sells by itself paid and reviewed under the id by which the lists have it? Its record can have others.':
    about('orderDetailBuyer'),
  'What is answered for an order that only `supplierOrderDetail` knows? We read a refusal, no record, and one without a `status` alike.':
    about('orderDetailBuyer', 'orderDetailSeller'),
  'Does the answer hold the product as its `data`, or is it the product itself? We read both.':
    about('getDetail'),
  'Does this take the order that its buyer confirms, and the buyer, under these names?': {
    confirmOrder: { sends: 'orderId userId' },
  },
}

export const additions: Record<string, Supply> = {
  'A request, a match and an order say what the supplier has written to the offer, the first two also which files came along. Without that, their buyer accepts it unread.':
    {
      matchEnquiryDetail: { answers: offerRemarks },
      matchOfferDetail: { answers: offerRemarks },
      getSupplyOrderDetail: { answers: 'productList { products { sellerRemark } }' },
    },
  'An order says whether its buyer may still write a review. Without that, each phone only knows of the reviews that were written there, and another one of the same user asks for them again.':
    {
      getMyOrderList: { answers: 'list { allowableReview }' },
      getSupplyOrderDetail: { answers: 'allowableReview' },
      orderDetailBuyer: { answers: 'allowableReview' },
    },
}
