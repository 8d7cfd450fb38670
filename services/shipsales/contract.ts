/*
 * Describes the calls of the ship market as short texts of field names, with `sends` for the
 * request and `answers` for the reply. Small lists of names are pasted into larger ones, so a name
 * changed in one of them changes in each operation built from it. A `?` after a name marks a field
 * that may be absent. One operation can appear in several exports: `addVessel` has a purpose,
 * agreed fields, a place among the guesses and open questions that add fields.
 * services/shipsales/index.ts spreads all exports into what the business declares as agreed.
 */
import type { paths } from '@/shipsales/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * Keyed by the operations in `paths`, which is imported as a type only, so nothing of the
 * endpoints is loaded from here. An operation may be left out: `contract` has no entry for
 * `getLatestVesselList`, `addEnquiry` or `getEnquiryDetail`, whose fields stand under `assumed`.
 */
type ShipSales = Contract<typeof paths>
/**
 * Both take names of operations. `each` takes a shape first and is spread into a larger object, as
 * for `withdrawSellForm` and `repostSellForm`; `about` takes names alone, for questions that add
 * no fields. The `as const` on the lists of names below keeps them literal types instead of plain
 * strings.
 */
const { each, about } = namesOf<typeof paths>()

/**
 * One vessel as a row of a list. The discount list wraps it in `records`, the other lists in
 * `content` with a `total`, so a field added here is expected of all of them. The number and the
 * labels are still in question and stand under `assumed`.
 */
const listing = `id title imagePath platformPriceDisplay linePrice discountProportion isFavourite view vesselType dwt
  sellStatus`
/**
 * Not all lists turn pages this way. `getMyEnquiryList` and `getVesselList` write `page { current
 * size }`, `recommendVesselList` sends `current` and `size` without a wrapper, and the lists of
 * own records send `pageSize` and `startPage`. Look at the operation before using this constant
 * for it.
 */
const page = 'page { pageNo pageSize }'
/**
 * The reply of the paged lists of vessels on sale. `queryDiscountList` does not use it, because it
 * answers `records` without a total.
 */
const listings = `content { ${listing} } total`
/**
 * A whole `answers` entry and not a text, so it is spread beside `sends`. The rows need
 * `vesselFormId` because their `id` is that of the mark, as `keptBy` in market/buying.ts writes
 * them; the vessel would otherwise be unknown.
 */
const kept = { answers: `content { ${listing} vesselFormId } total` }
/**
 * Shared by the page of a vessel, the list of enquiries and the page of one enquiry, so that a
 * chat can be opened from each with the same fields.
 */
const chat = 'sellerChatId platFormServicerChatIds isVisiterSeller chatBizId'
/**
 * No name here has a `?`, so a search sends them all, even those that the user left alone;
 * `orderByAsc` is then an empty text. In market/buying.ts `orderByField` picks the value to sort
 * by, and just the text `false` turns the order round.
 */
const choice = 'vesselTypes dwts ages builtCountrys vesselLabels keywords orderByField orderByAsc'
/**
 * Brings its own braces, so it has to follow a field name, as in `minPriceShipSale { priceDisplay
 * }`.
 */
const price = '{ priceDisplay }'

/**
 * Used for vessels put on sale and for enquiries, both sent and read. The records that users write
 * have `sender` and `address` instead, where the company belongs to the address and a salutation
 * is added.
 */
const contact = 'cpName cpPhoneCode cpMobileNumber cpEmail cpCompanyName'
/**
 * Required when a vessel is put on sale, but passed through `optional` when a buyer enquires,
 * which gives `deliveryStartTime? deliveryEndTime? deliveryArea?`.
 */
const delivery = 'deliveryStartTime deliveryEndTime deliveryArea'
/**
 * Only `fileSize` may be absent. The same shape holds when the vessel is read back, since
 * `posting` serves both ways.
 */
const photo = 'fileType fileName filePath fileSize? labelKey'
/**
 * `addVessel` sends it and `vesselDetailNew` answers it, so a form can be filled from the reply
 * and sent again under the same names. A field added here becomes required in both directions;
 * optional ones belong in the entry of `addVessel`.
 */
const posting = `newBuildingFlag imo builtCountry minPrice maxPrice exepectedCurrency ${contact} ${delivery} remarks
  vesselImages { ${photo} }`

/** What a user has written is read and changed under the same names. */
const sale = `name vesselStatus vesselType vesselSubType dwt builtYear builtCountry geographicLocation portOfRegistry
  minPrice maxPrice demolition`
/**
 * Answered under the plain names, but sent through `optional`, so `speed` becomes `speed?` in
 * `addSale`. The fields in `sale` are required there.
 */
const particulars = 'speed flag engineType grt manufacturer draft loa class specModel sellerCountry power ldt'
/**
 * Required in `addPurchase`. `snpContactPerson` spells its names out instead of using this list,
 * because its answer has no `cpSalutation`.
 */
const sender = 'cpSalutation cpName cpEmail cpPhoneCode cpMobileNumber'
/**
 * Optional when a vessel to buy is saved, yet plain in the user's own contact and in the record
 * that is read back.
 */
const address = 'cpCompanyName cpCountry cpCity cpState'
/**
 * What else may be said of the wanted vessel; like the address, `addPurchase` sends it as
 * optional.
 */
const size = 'vesselSubTypes dwtFrom dwtTo ageId builtCountry flag remarks'
/**
 * Holds its own name and braces, so it can be set among other fields as it is. For sales it is
 * part of the agreed record; for purchases it is still a question under `assumed`.
 */
const timeline = `timeline { createdUserName createdDate platform content contentType
  attachment { name url platform } }`
/**
 * Wrapped in `data`, unlike the replies of the market. It is agreed for `getSNPSellDetail` alone:
 * `getSellList` is agreed to answer just `data { id }`, and the whole record for it stands as a
 * question under `assumed`.
 */
const saleRecord = `data { id ${sale} ${particulars} vesselImages { imagePath } vesselAttachment { name url }
  platformMinPrice platformMaxPrice orderStatus wip sellStatus soldPrice soldTo ${timeline} }`
/**
 * Has no status, number or timeline. Those are asked about under `assumed`, for the list of
 * purchases and the single record alike, and should move here only when confirmed.
 */
const wishRecord = `data { id vesselTypes minPrice maxPrice demolition ${sender} ${address} ${size} }`
/**
 * Puts a `?` behind each run of letters, digits and underscores: `vesselType dwt` becomes
 * `vesselType? dwt?`. Blanks, braces and `*` stay as they are. Pass plain names only, since
 * `fileSize?` would come out as `fileSize??`, and a name before a brace would be marked as well.
 */
const optional = (names: string) => names.replace(/\w+/g, '$&?')

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  getSNPSellDetail: 'the record that a user has written of a vessel to sell',
  getSNPPurchaseDetail: 'the record that a user has written of a vessel to buy',
  getSellList: 'all records that a user has written of vessels to sell',
  getPurchaseList: 'all records that a user has written of vessels to buy',
  addSale: 'saves the record of a vessel to sell; with an `id` it changes that one',
  addPurchase: 'saves the record of a vessel to buy; with an `id` it changes that one',
  snpWithDraw: 'withdraws the record of a vessel to sell',
  snpWithDrawPurchase: 'withdraws the record of a vessel to buy',
  snpContactPerson: 'the user’s own contact, with which the record of a vessel to buy begins',
  vesselTypeList: 'the types of vessels that a record of a vessel to sell can have',
  getSNPDetail: 'Later: a vessel for sale, with her pictures, by an older operation',
  getSNPDataForType: 'Later: what is on sale or wanted, by its kind',

  getBanner: 'the banner over the market for ships; the names are JSON texts',
  queryDiscountList: 'vessels for sale whose price was lowered',
  getLatestVesselList: 'the vessels that were put on sale last',
  recommendVesselList: 'vessels for sale that the platform recommends',
  findConditionsVessel: 'vessels for sale by type, size, age, country of build, labels and keywords',
  searchHistorySale: 'what vessels were sold for, with the lowest and the highest price',
  myEnquirylistFavorites: 'the vessels that a user has marked',
  addOrCancelFavouriteEnquiryForm: 'marks a vessel for sale, or takes the mark away',
  isFavourite: 'whether the user has marked a vessel for sale',
  viewHistoryList: 'the vessels for sale that a user has looked at',
  recommendService:
    'whether the platform offers to look for a vessel for this user: the answer is the id of its offer, or nothing',
  acceptRecommendedService: 'the user takes the platform’s offer to look for a vessel',

  addVesselView: 'counts that somebody looks at a vessel for sale, and answers how often she was looked at',
  getVesselDetail: 'a vessel for sale, with all particulars, papers and pictures, as buyers read her',
  querySimilarSale: 'what similar vessels were sold for',
  getDownloadVesselPdf: 'the description of a vessel for sale as a document',
  addEnquiry: 'a buyer’s enquiry, for one vessel on sale or for what is looked for',
  getMyEnquiryList: 'the enquiries that a buyer of vessels has sent',
  getEnquiryDetail: 'one enquiry of a buyer of vessels, for the buyer and for the seller of the vessel',

  getSNPLabels: 'which photos a seller should take of a vessel, such as bridge and engine room',
  addVessel: 'puts a vessel on sale, or changes one that the platform has not checked yet; prices are texts',
  getVesselList:
    'the vessels that a user has put on sale, and how many are pending, on sale, sold and withdrawn',
  vesselDetailNew: 'a vessel that the user has put on sale, as it was written',
  withdrawSellForm: 'takes a vessel off the market',
  repostSellForm: 'puts a withdrawn vessel on sale again',
  transactionList: 'what vessels were sold for lately, each as one line of text',
  platformVesselCount: 'how many vessels are on sale, and how many were sold',
}

/** What the operator's servers are sent, and what they answer. Guests are known by the `deviceId` of their phone. */
export const contract: ShipSales = {
  getBanner: { answers: 'bannerUrl bannerName bannerNameZh' },
  queryDiscountList: { sends: 'deviceId', answers: `records { ${listing} }` },
  recommendVesselList: { sends: 'current size deviceId?', answers: listings },
  findConditionsVessel: { sends: `${page} ${choice} deviceId?`, answers: listings },
  searchHistorySale: {
    sends: `${page} transactionTimeOption vesselTypes dwts? ages? vesselName deviceId`,
    answers: `content { id title priceDisplay transactionDateDiff transactionDateTime vesselName buyer } total
      minPriceShipSale ${price} maxPriceShipSale ${price}`,
  },
  myEnquirylistFavorites: { sends: `favourite ${page} deviceId?`, ...kept },
  viewHistoryList: { sends: `${page} deviceId`, ...kept },
  isFavourite: { sends: 'vesselFormId deviceId?', answers: 'isFavourite favouriteFormId' },
  addOrCancelFavouriteEnquiryForm: { sends: 'vesselFormId favourite deviceId?', answers: 'id' },
  recommendService: { sends: 'deviceId?' },
  acceptRecommendedService: { sends: 'id deviceId? email?' },

  addVesselView: { sends: 'id deviceId', answers: 'view' },
  getVesselDetail: {
    sends: 'deviceId?',
    answers: `id seqNum title name imagePath vesselImage platformPriceDisplay _platformPriceDisplay linePrice view
      vesselType _vesselType vesselSubType dwt _dwt vesselLabels { isFixed display iconUrl }
      vesselImages { imagePath labelKey } vesselAttachments { attachmentLabel url file_type name } pdfName ${chat}
      flag passengers geographicLocation ${delivery} builtCountry builtYear loa breadth draft speed hatches ldt gt1 nt
      extraCapacity extraCapacityUnit grain bale liquid gas_capacity teu bollard_pull gearless engineMaker engineModel
      power aux_engine_model aux_engine_builder total_hp_main_eng yacht { * } gasLNG { * } gasLPG { * }
      vesselClass { class survey_date class_notation } surveys { surveyName assignedDate dueDate }
      certificates { certificate issueDate expiryDate issuedBy inspected }
      valueCurrency valueMinPriceDisplay valueMaxPriceDisplay`,
  },
  querySimilarSale: {
    answers: `total minSale { priceDisplay transactionTime } maxSale { priceDisplay transactionTime }
      deals { name year built priceDisplay deadweight buyer transactionTime }`,
  },
  getDownloadVesselPdf: { answers: 'pdfUrl' },
  getMyEnquiryList: {
    sends: 'type page { current size } deviceId',
    answers: `content { id title vesselLine createdDate budgetPriceDisplay newBuildingNum imagePath ${chat} }`,
  },

  getSNPLabels: { answers: 'labelKey display description isRequired isCollapsible' },
  addVessel: { sends: `id? ${posting} deviceId?`, answers: 'id' },
  getVesselList: {
    sends: 'page { current size } type deviceId?',
    answers: `content { id title name imagePath createdDate ${delivery} exepectedCurrency exepectedPriceDisplay minPrice
      maxPrice newBuildingNum publish withdrawn view vesselType }
      totalPending totalOnSale totalSold totalWithdrawn`,
  },
  vesselDetailNew: {
    sends: 'deviceId?',
    answers: `id ${posting} newBuildingNum publish createdDate exepectedPriceDisplay
      shipBuilderI18n { labelEn labelZh }`,
  },
  ...each({ sends: 'sellFormId deviceId' }, 'withdrawSellForm', 'repostSellForm'),
  transactionList: {},
  platformVesselCount: { answers: 'onSale sold' },

  ...each({ sends: 'pageSize startPage q', answers: 'data { id }' }, 'getSellList', 'getPurchaseList'),
  getSNPSellDetail: { answers: saleRecord },
  getSNPPurchaseDetail: { answers: wishRecord },
  addSale: {
    sends: `id? sourceType tc ${sale} ${optional(particulars)} vesselImages? { * } vesselAttachment? { * }`,
  },
  addPurchase: {
    sends: `id? sourceType vesselTypes minPrice maxPrice demolition ${sender} ${optional(`${address} ${size}`)}`,
  },
  ...each({ sends: 'id' }, 'snpWithDraw', 'snpWithDrawPurchase'),
  vesselTypeList: { answers: 'code data { label }' },
  getSNPDetail: { answers: 'data { vesselImages { imagePath } }' },
  getSNPDataForType: {},
  snpContactPerson: { answers: `data { cpName cpEmail cpPhoneCode cpMobileNumber ${address} }` },
}

/**
 * Sent as optional by `addVessel`, together with `newBuildingNum`. For `vesselDetailNew` that
 * number is not added, because its agreed answer names it already.
 */
const newBuilding = `name engineModel vesselType dwt extraCapacity extraCapacityUnit negotiationFlag`
/**
 * Optional in an enquiry, since one about a given vessel can leave it out and name `vesselFormId`
 * instead. Both replies about enquiries list it without a `?`.
 */
const wanted = 'vesselType dwt age builtCountry'

/** Server and method of these are our guess. */
export const unplaced: ShipSales = about(
  ...(['getBanner', 'queryDiscountList', 'getLatestVesselList', 'recommendVesselList'] as const),
  ...(['findConditionsVessel', 'searchHistorySale', 'myEnquirylistFavorites', 'isFavourite'] as const),
  ...(['addOrCancelFavouriteEnquiryForm', 'viewHistoryList', 'recommendService'] as const),
  ...(['acceptRecommendedService', 'addVesselView', 'querySimilarSale', 'getDownloadVesselPdf'] as const),
  ...(['addEnquiry', 'getMyEnquiryList', 'getEnquiryDetail', 'getSNPLabels', 'addVessel'] as const),
  ...(['getVesselList', 'withdrawSellForm', 'repostSellForm', 'transactionList'] as const),
  ...(['platformVesselCount', 'getSellList', 'getPurchaseList', 'addSale', 'addPurchase'] as const),
  ...(['snpWithDraw', 'snpWithDrawPurchase', 'snpContactPerson', 'vesselTypeList'] as const),
)

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, ShipSales> = {
  'Is the page of a vessel read with GET, with her id at the end of the path, and the phone of a guest as the parameter `deviceId`?':
    about('getVesselDetail', 'vesselDetailNew'),
  'Are the latest vessels listed like those that are recommended?': {
    getLatestVesselList: { sends: 'deviceId', answers: listings },
  },
  'Has a vessel these fields in lists: the number by which people name her, and labels with their colours?': {
    ...each(
      { answers: 'content { seqNum vesselLabels { display backColor textColor } }' },
      ...(['getLatestVesselList', 'recommendVesselList', 'findConditionsVessel'] as const),
      ...(['myEnquirylistFavorites', 'viewHistoryList'] as const),
    ),
    queryDiscountList: { answers: 'records { seqNum vesselLabels { display backColor textColor } }' },
  },
  'Does the page of a vessel tell whether she is sold (1) or withdrawn (2), whether the reader sells her and in which record, how many messages about her are unread, and these particulars?':
    {
      getVesselDetail: { answers: 'sellStatus isOwn saleId chatUnread newBuildingNum capacity remarks' },
    },
  'Is a purchase enquiry sent like this? `vesselFormId` is the vessel that it is about; without one, type, size, age and country say what is looked for.':
    {
      addEnquiry: {
        sends: `vesselFormId? ${optional(wanted)} newBuildingNum? negotiationFlag? minPrice maxPrice currency
          ${optional(delivery)} remarks ${contact} deviceId?`,
        answers: 'seqNum',
      },
    },
  'May a purchase enquiry bring `collection`, which the page of the vessel was given by whatever led there?':
    {
      addEnquiry: { sends: 'collection?' },
    },
  'Has a purchase enquiry these fields, in the list and on its page? There, the seller of the vessel reads it too (`isSeller`).':
    {
      getMyEnquiryList: { answers: `content { seqNum ${wanted} chatUnread }` },
      getEnquiryDetail: {
        sends: 'id deviceId?',
        answers: `id seqNum orderStatus createdDate budgetPriceDisplay newBuildingNum ${wanted} vesselFormId ${chat}
          chatUnread isSeller remarks ${delivery} ${contact}`,
      },
    },
  'Does `orderByAsc` say “true” for the lowest first, and “false” for the highest? It is an empty text until a user sorts.':
    about('findConditionsVessel'),
  'Are new buildings offered with these fields besides? `negotiationFlag` is 1 where the price is left to negotiation.':
    {
      addVessel: { sends: optional(`${newBuilding} newBuildingNum`) },
      vesselDetailNew: { answers: newBuilding },
    },
  'Has a vessel that a user sells a number by which people name her, and is her page told whether she is sold (1) or withdrawn (2)?':
    {
      getVesselList: { answers: 'content { seqNum }' },
      vesselDetailNew: { answers: 'seqNum sellStatus withdrawn' },
    },
  'May the record of a vessel for sale bring her IMO number and her MMSI, where the user has chosen her from the register?':
    { addSale: { sends: 'imo? mmsi?' } },
  'Do the lists of what a user has written answer whole records?': {
    getSellList: { answers: saleRecord },
    getPurchaseList: { answers: wishRecord },
  },
  'Has a record of a vessel for sale her number and the id of her page for buyers, and one of a vessel to buy its number, its status and its timeline?':
    {
      ...each({ answers: 'data { seqNum vesselFormId }' }, 'getSellList', 'getSNPSellDetail'),
      ...each(
        { answers: `data { seqNum orderStatus wip ${timeline} }` },
        ...(['getPurchaseList', 'getSNPPurchaseDetail'] as const),
      ),
    },
  'Is the type of the vessel in such a record, and in the list of types that it can have, one of `ownVesselTypes` in settings/codes.ts?':
    about('getSNPSellDetail', 'getSNPPurchaseDetail', 'addSale', 'addPurchase', 'vesselTypeList'),
  'Are vessels found by the codes that `popularLabels` (`vesselLabels`) and `builderCountries` (`builtCountrys`) in settings/codes.ts list?':
    about('findConditionsVessel'),
  'Where a user empties a field of such a record, we send an empty text, or an empty list of files. Does that empty it?':
    about('addSale', 'addPurchase', 'addVessel'),
}
