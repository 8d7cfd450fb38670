import type { paths } from '@/chartering/endpoints'
import { type Contract, namesOf } from '../contract'

type Chartering = Contract<typeof paths>
const { each, about } = namesOf<typeof paths>()

const page = 'page { pageNo pageSize }'
const place = '{ portName countryCode2d }'
const ports = `loadingPort ${place} dischargingPort ${place} deliveryPort ${place}`
const size = 'volume volumeUnit duration durationUnit'
const range = `volumeFrom volumeTo ${size}`
const chat = 'ownUserId businessType bizId anonymous'
const contact = 'email contactNumber contactPerson'
const price = `freight freightType demurrage dailyHire tcDailyHire dayilyHire dailyHireUnit tcDailyHireUnit
  dayliyHireUnit dayilyHireUnit`
const file = 'documentName fileName fileType documentUrl filePath'
const files = `{ id deleted description createdDttm ${file} }`

const cargo = `id enquiryNo charteringType cargoName shipType ${ports} laycanFrom laycanTo enquiryDate`
const listed = `enquiryId charteringType cargoName ${ports} recommendFlag anonymous laycanFrom laycanTo vesselType ${size}
  updateDate`
const poster = `${chat} companyName ${contact} contactNoCountry countryCode autFlag deviceId`
const vessel = `id vesselId vesselName vesselType vesselFlagCode2d anonymous openPortName openDate dwt year updateDate`

const terms = `charteringType cargoQuantity cargoQuantityUnit cargoQuantityRate cargoQuantityRateType loadRateType
  loadLayTime loadLayTimeUnit dischargeLayTime dischargeLayTimeUnit layTimeOption loadRate loadRateUnit dischargeRate
  dischargeRateUnit deliveryLaycan redeliveryPortRegion ${price} subjectDueTime commission commissionType`
const recap = `recapTime recapDocs ${files} q88Docs ${files} otherDocs ${files}`
const offer = `id offerId enquiryId enquiryNo vesselId vesselName vesselType shipownerName charterType ${terms} ownerOption
  lastCargo offerLaycanFrom offerLaycanTo tcPort { portId portName } capacity capacityUnit vesselCountryCode2d
  vesselCountryBuilt vesselAge offerRemarks expiredTime makeOfferDocs ${files} ${recap} offerUserId ${chat}`

const posted = `shipType? laycanFrom? laycanTo? remark? cargoStatus? anonymous? businessType? volume? volumeFrom? volumeTo?
  cargoName? loadingPortId? dischargingPortId? deliveryPortId? duration? durationUnit?`
/** It stands under the name of its sector. */
const inSector = (fields: string) =>
  ['drybulkInfo', 'tankerInfo', 'chemicalInfo', 'gasInfo', 'containerInfo', 'UNDEFINED']
    .map((sector) => `${sector}? { ${fields} }`)
    .join(' ')
const matched = `vesselType charteringType ${page} ${inSector(`${posted} stowageFactor? density?`)}`

const ownDeals = `tag ${page} deviceId portIds? vesselTypes? laycanFrom? laycanTo?`
const tabs = 'open onSub fixed all redPoints'
const market = `${page} deviceId sorts { sortName sortBy }`
const paper = '{ documentName documentUrl fileType? description }'
const step = '{ attachmentList { * } remarks remark operateTime }'

const myOpen = `data { openCargos { id enquiryNo charteringType shipType cargoName ${ports} laycanFrom laycanTo } }`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  getCargoList:
    'the open cargoes on the market, by port, type of vessel and laycan; all dates of chartering are in milliseconds, `charteringType` is “VC” or “TC”, `anonymous` 1 hides a name, and `vesselType` may be “ALL”',
  getCargoDetails: 'one open cargo, as the market reads it',
  getRecommendCargolList: 'open cargoes that the platform recommends',
  getOpenVesselList: 'the vessels on the market that are free, by port, day and type',
  findOpenVesselList: 'where the open vessels on the market are, for the map',
  getVesselDetails:
    'one open vessel on the market, with her owner’s contact, by the id of her listing and not of the vessel',
  getRecommendVesselList: 'open vessels that the platform recommends',
  getNumbers: 'how many ship owners, open vessels and open cargoes the market has',
  yachtEnquiry: 'asks for the charter of a yacht',

  cargoName: 'names of cargoes, while one is typed',
  matchVesselNew:
    'vessels and ship owners that fit a cargo, before it is posted; `status` “F” means that the search has failed, and `tag` “DEFAULT” recommends an owner',
  inviteOfferV3:
    'a charterer posts a cargo, and asks the ticked ship owners for offers; `cargoStatus` is “MARKET_ORDER” or “PRIVATE_ORDER”, `businessType` “Comm” or “No-Comm”',
  findMyOpenCargo:
    'the charterer’s own open cargoes, page by page; the answer has no code, and `id` is that of the cargo',
  getFindMyOpenCargo: 'Later: the charterer’s own open cargoes, all at once',
  matchByEnquiryId: 'vessels that fit a cargo which is posted already, with their owners',
  addToEnquiry: 'the charterer asks one more ship owner for an offer',
  updateCargoAnonymous: 'hides or shows the charterer’s name at an own cargo',

  addVesselToFleet: 'a ship owner or a guest puts a vessel on the market',
  editVesselAnonymous: 'hides or shows the owner’s name at an own vessel',
  matchByVesselId: 'cargoes that fit a vessel which is on the market',
  getOpenCargoList: 'cargoes that fit a vessel before she is on the market, by type, place and day',
  getEnquiryList:
    'the cargoes for which the user’s company was asked for an offer, and those that fit its vessels; `flag` is “FT” with the first page',
  getOpenEnquiryList: 'open cargoes for guests who want to make an offer',
  checkOfferStatusOfEnquiry:
    'whether the user may still make an offer for a cargo: the answer is a text, of which “UNKNOWN” and “INVITE” allow it',
  getEnquiryById: 'a cargo, as a ship owner reads it before making an offer',
  getOfferById: 'one charter offer, as its ship owner reads it',
  findLastCargoByWords: 'what a vessel can have carried last, while it is typed',
  makeOrUpdateOffer:
    'a ship owner makes an offer for a cargo, or changes it; files have their MIME type, and `deleted` 1 once they were taken away',
  soWithdrawOffer: 'the ship owner withdraws a charter offer',

  getMyCargoList:
    'the charterer’s own cargoes by their status (`tag`), with what is new under each tab (`redPoints`, in the order of the tabs); `id` is that of the cargo',
  getCandidatePortForMycargo: 'the ports of the charterer’s own cargoes, to narrow their list',
  charteringGetMyOrderList:
    'the ship owner’s deals by their status (`tag`), with what is new under each tab (`redPoints`); `id` is that of the offer',
  getCandidatePortForMyOrder: 'the ports of the ship owner’s deals, to narrow their list',
  charteringRedCount: 'how much is new in the own cargoes and deals',
  getMyCargoDetails: 'the charterer’s own cargo, as it was asked for',
  getMyCargoOffers:
    'the offers for the charterer’s own cargo; `source` “RECOMMEND” marks a vessel whose owner has made none',
  getMyCargoOfferDetails: 'one charter offer, as the charterer reads it',
  readNewOffer: 'marks offers as read by the charterer',
  charteringAcceptOffer: 'the charterer accepts an offer',
  closeCargoAction: 'the charterer closes an own cargo',
  offerRecapSendAction:
    'the ship owner sends the recap of an accepted offer, with its papers and until when the subjects are due; `type` is “ON_SUB”, `fileType` short, as “PDF”',
  liftSubAction: 'the charterer lifts the subjects, which fixes the deal; `type` is “FIX”',
  getOfferInfo: 'the terms and papers of a deal, for both sides',
  getEnquiryInfo: 'the cargo of a deal, for both sides',

  cargoList: 'Later: the charterer’s cargoes, by an older operation',
  cargoListCount: 'Later: how many cargoes a charterer has under each status, by an older operation',
  enquiryDetails: 'Later: one cargo, by an older operation',
  invitedVesselList: 'Later: the vessels whose owners were asked for an offer for one cargo',
  charteringOfferList: 'Later: the offers for a cargo, by an older operation',
  offerListByEnquiryId: 'Later: the offers for a cargo, by another older operation',
  charteringOfferDetail: 'Later: one charter offer, by an older operation',
  offerDetailByOfferId: 'Later: one charter offer, by another older operation',
  rejectOfferAction: 'Later: the charterer rejects an offer',
  getFleetAppSample: 'Later: the ids of the user’s own vessels, as a list',
  vesselTypeMap: 'Later: the types of vessels in chartering',
  updateToVisitorOrders: 'Later: makes the deals of a guest those of the user who has signed in',

  queryOfferedList: 'all offers that a ship owner has made, by how far each has come',
  soCountOffered: 'how many offers a ship owner has made, by how far they have come',
  charteringQuotationDetail:
    'one offer of a ship owner, with its cargo and all steps up to the delivery; a step without `attachmentList` has not been taken',
  soDelivery:
    'the ship owner sends the final information of a fixed deal: amount, payment, papers; `type` is “DELIVE”',

  charteringEnquiryTemplateMessage:
    'the card that a chat shows of a cargo; it lies in `data` within the data',
  charteringOfferTemplateMessage:
    'the card that a chat shows of a charter offer; it lies in `data` within the data',
  charteringVesselTemplateMessage:
    'the card that a chat shows of an open vessel; it lies in `data` within the data',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Chartering = {
  getCargoList: {
    sends: `portId? vesselType laycanFrom laycanTo ${market}`,
    answers: `total content { ${listed} }`,
  },
  getCargoDetails: { answers: `${listed} browseCount enquiryUserId ${poster}` },
  findOpenVesselList: { sends: 'vesselType', answers: 'openVessels { vesselId lon lat }' },
  getVesselDetails: {
    answers: `id createUserId ${poster} vesselName vesselType vesselFlagCode2d openPortName openDate dwt year`,
  },
  ...each({ sends: 'pageNo pageSize deviceId' }, 'getRecommendCargolList', 'getRecommendVesselList'),

  // A charterer posts a cargo.
  cargoName: { sends: 'cargoName vesselType', answers: 'id cargoName data { id cargoName }' },
  matchVesselNew: {
    sends: matched,
    answers: `status errMsg vesselList { vesselId vesselName shipOwnerId shipOwnerName source countryCode2d year volume
      shipType vesselClass eta destinationPortName openDate openPortName lon lat }
      shipCompanyList { shipOwnerId shipOwnerName source tag iconUrl }`,
  },
  // The cargo stands beside its sector, too.
  inviteOfferV3: {
    sends: `${matched} ${posted} matched { vesselId? vesselName? shipOwnerId shipOwnerName source } email?
      contactPerson? deviceId?`,
    answers: 'succeed',
  },
  findMyOpenCargo: { sends: 'pageNo pageSize deviceId', answers: myOpen },
  getFindMyOpenCargo: { sends: 'deviceId', answers: myOpen },
  // The own vessels, as a list.
  getFleetAppSample: { sends: 'deviceId', answers: 'vesselId' },
  // In these two the id follows the address directly. Here the owner has other names than above.
  matchByEnquiryId: {
    sends: 'id',
    answers: 'vesselList { id vesselId shipownerId shipownerName source }',
  },
  matchByVesselId: {
    sends: 'id deviceId',
    answers: `${cargo} enquiryId cargoStatus ${range} noOfOffer readNew chatUnread offered offerUserId enquiryUserId ${chat}`,
  },
  addToEnquiry: { sends: 'enquiryId vesselId shiponwerId shiponwerName source' },
  ...each({ sends: 'id anonymous' }, 'updateCargoAnonymous', 'editVesselAnonymous'),

  // An owner looks for cargoes.
  addVesselToFleet: {
    sends: `vesselId vesselName charteringType openDate openPortId openPortName anonymous availability deviceId
      businessType email contactPerson phoneNumber`,
  },
  getOpenCargoList: {
    sends: `${page} deviceId vesselType? vesselId? openDate? openPortName? charteringType`,
    answers: `openCargos { ${cargo} cargoStatus ${range} noOfOffer readNew }`,
  },
  getEnquiryList: {
    sends: `enquiryType? keyword? ${page} flag?`,
    answers: `content { id enquiryNo enquiryDate enquiryType charteringType ${ports} }`,
  },
  getOpenEnquiryList: {
    sends: `vesselType? portId? laycanFrom? laycanTo? ${page}`,
    answers: `content { id enquiryNo enquiryDate enquiryType charteringType ${ports} }`,
  },
  checkOfferStatusOfEnquiry: {},
  getEnquiryById: {
    answers: `enquiryId charteringType charterType vesselType ${size} loadingPort { portId portName }
      deliveryPort { portId portName } chartererLogoUrl anonymous laycanFrom laycanTo capacity capacityUnit ${contact}`,
  },
  findLastCargoByWords: { sends: 'cargoName vesselType', answers: 'id cargoName' },
  makeOrUpdateOffer: {
    sends: `enquiryId offerId vesselId vesselName remarks expiredTime shipownerId shipownerName ownerOption? lastCargo
      subjectDueTime commission commissionType dailyHire? dailyHireUnit? redeliveryPortRegion? portId? portName?
      deliveryLaycan? freightType? freight? layTimeOption? laycanFrom? laycanTo? cargoQuantity? cargoQuantityUnit?
      cargoQuantityRate? cargoQuantityRateType? demurrage? loadRateType? loadRate? loadRateUnit? dischargeRate?
      dischargeRateUnit? loadLayTime? loadLayTimeUnit? dischargeLayTime? dischargeLayTimeUnit?
      documents { id documentName documentUrl fileType? deleted description createdDttm }`,
  },

  getMyCargoList: {
    sends: ownDeals,
    answers: `${tabs} enquiryList { ${cargo} enquiryId ${range} ${price} ${chat} readNew chatUnread cargoStatus preStatus
      offerId noOfOffer shipownerName vesselName offerUserId }`,
  },
  charteringGetMyOrderList: {
    sends: ownDeals,
    answers: `${tabs} offerList { ${cargo} offerId enquiryId vesselType ${range} ${price} ${chat} readNew chatUnread
      offerStatus chartererName vesselName templateUrl enquiryUserId }`,
  },
  ...each({ answers: 'portId portName' }, 'getCandidatePortForMycargo', 'getCandidatePortForMyOrder'),
  getMyCargoDetails: {
    answers: `id enquiryId charteringType laycanFrom laycanTo ${contact} anonymous ${size} capacity capacityUnit shipType
      vesselType sf remarks enquiryDate ${ports}`,
  },
  getMyCargoOffers: { answers: `offerList { ${offer} source readNew }` },
  ...each({ answers: offer }, 'getOfferById', 'getMyCargoOfferDetails'),
  readNewOffer: { sends: 'offerIds' },
  offerRecapSendAction: {
    sends: `type enquiryId offerId expireTime recapDocuments ${paper} q88Documents ${paper} otherDocuments ${paper}`,
  },
  liftSubAction: { sends: 'type enquiryId offerId remarks' },
  getOfferInfo: {
    answers: `${terms} ${recap} liftSubTime liftSubRemarks liftSubDocs ${files} vesselAge tcVesselAge`,
  },
  getEnquiryInfo: {
    answers: `enquiryNo charteringType ${size} volumeTo vesselCapacity vesselCapacityUnit`,
  },

  // The offers that an owner has made.
  queryOfferedList: { answers: 'content { offerId enquiryId offerStatus deleted cargoOfferStatus }' },
  soCountOffered: { answers: 'offered onsub fixed delivered all' },
  charteringQuotationDetail: {
    answers: `cargo { * } offer { charterType expireTime createdDttm vesselName tcCountryBuilt tcPort ${place} duration eta
      ${terms} make ${step} recap ${step} additional ${step} deliveryInfos { createdDttm remarks documentList { * } }
      finalAmountInfo { attachmentList { * } remarks remark operateTime amount paymentStatus deliveryDate } }`,
  },
  soDelivery: {
    sends:
      'type offerId enquiryId finalAmount paymentStatus deliveryDate remarks documents { documentUrl * }',
  },

  ...each(
    { answers: 'data { * }' },
    'charteringEnquiryTemplateMessage',
    'charteringVesselTemplateMessage',
    'charteringOfferTemplateMessage',
  ),
}

const fromPhone = { sends: 'deviceId?' }

/** Server and method of these are our guess. */
export const unplaced: Chartering = {
  ...about('getCargoList', 'getCargoDetails', 'getRecommendCargolList', 'getOpenVesselList'),
  ...about('findOpenVesselList', 'getVesselDetails', 'getRecommendVesselList', 'updateCargoAnonymous'),
  ...about('addVesselToFleet', 'editVesselAnonymous', 'getOpenCargoList', 'getEnquiryList'),
  ...about('getOpenEnquiryList', 'checkOfferStatusOfEnquiry', 'getEnquiryById', 'getOfferById'),
  ...about('findLastCargoByWords', 'makeOrUpdateOffer', 'soWithdrawOffer', 'getMyCargoList'),
  ...about('getCandidatePortForMycargo', 'charteringGetMyOrderList', 'getCandidatePortForMyOrder'),
  ...about('getMyCargoDetails', 'getMyCargoOffers', 'getMyCargoOfferDetails', 'readNewOffer'),
  ...about('charteringAcceptOffer', 'getOfferInfo', 'getEnquiryInfo', 'queryOfferedList'),
  ...about('soCountOffered', 'charteringQuotationDetail', 'soDelivery', 'charteringRedCount'),
  ...about('charteringEnquiryTemplateMessage', 'charteringVesselTemplateMessage'),
  ...about('charteringOfferTemplateMessage', 'getNumbers', 'yachtEnquiry', 'updateToVisitorOrders'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Chartering> = {
  'Guests post cargoes and vessels, too. Does this id of the phone show in these calls that they are the guest’s own?':
    {
      ...each(
        fromPhone,
        'getCargoDetails',
        'getVesselDetails',
        'updateCargoAnonymous',
        'editVesselAnonymous',
      ),
      ...each(fromPhone, 'matchByEnquiryId', 'addToEnquiry', 'getCandidatePortForMycargo'),
      ...each(fromPhone, 'getMyCargoDetails', 'getMyCargoOffers', 'getMyCargoOfferDetails', 'getOfferById'),
      ...each(fromPhone, 'readNewOffer', 'charteringAcceptOffer', 'closeCargoAction', 'liftSubAction'),
      ...each(fromPhone, 'getOfferInfo', 'getEnquiryInfo'),
    },
  'Have a cargo and its offers the codes that `charteringStatuses` in settings/codes.ts lists? And is its “ALL” the `tag` for deals of every status?':
    about('getMyCargoList', 'charteringGetMyOrderList', 'checkOfferStatusOfEnquiry', 'queryOfferedList'),
  'Are the codes of an offer those that `toleranceOptions`, `laytimeTerms` and `commissionTypes` in settings/codes.ts list: at whose option the quantity may differ (`cargoQuantityRateType`), how laytime counts (`layTimeOption`), and what the commission is (`commissionType`)?':
    about('makeOrUpdateOffer', 'getOfferById'),
  'Is `paymentStatus` of the final information one of `finalPayments` in settings/codes.ts?': about(
    'soDelivery',
    'charteringQuotationDetail',
  ),
  'A guest’s filter sends the beginning of a day. Does the last one, `laycanTo`, count whole?':
    about('getOpenEnquiryList'),
  'Do these answer 100 rows at once, where `pageSize` asks for them?': about(
    'getMyCargoList',
    'charteringGetMyOrderList',
    'queryOfferedList',
    'findMyOpenCargo',
  ),
  'Once an owner has sent the final information, do these say “DELIVERED”, or does the deal stay “FIXED”?':
    about('charteringGetMyOrderList', 'queryOfferedList', 'getMyCargoList'),
  'Do both sides still read what was asked for, and whom they deal with, once a deal is fixed? And does its owner find the final information here?':
    about('getMyCargoDetails', 'charteringQuotationDetail'),
  'Are offers that were withdrawn, and invitations that nobody has answered, among those for a cargo? And do they say so, by their `offerStatus`?':
    about('getMyCargoOffers'),
  'Which of the two is whoever has posted the cargo, `enquiryUserId` or `offerUserId`? We take the first, and the other where that is missing.':
    about('matchByVesselId'),
  'Where only the ids of a deal are known, does anything but `liftSubTime` and `recapTime` tell the charterer whether it was accepted?':
    about('getOfferInfo'),

  'Is this how the vessels of the market are asked for, and has each of them these fields?': {
    getOpenVesselList: {
      sends: `vesselType portId? openDate? ${market}`,
      answers: `total content { ${vessel} }`,
    },
  },
  'What does the map say of an open vessel besides its place?': {
    findOpenVesselList: {
      answers: 'openVessels { vesselName vesselType openPortName companyName anonymous }',
    },
  },
  'Have the rows of these lists the fields of `getCargoList`, and of the list of open vessels?': {
    getRecommendCargolList: { answers: `records { ${listed} }` },
    getRecommendVesselList: { answers: `records { ${vessel} }` },
    ...each({ answers: `content { ${listed} }` }, 'getEnquiryList', 'getOpenEnquiryList'),
    getOpenCargoList: { answers: 'openCargos { vesselType anonymous updateDate }' },
    matchByVesselId: { answers: 'vesselType updateDate' },
  },
  'Does an open cargo say its number and its day on its own page, too?': {
    getCargoDetails: { answers: 'enquiryNo enquiryDate' },
  },
  'Do owners read under these names what the charterer has written, and how fast it is loaded and discharged?':
    each(
      { answers: 'remark loadRate loadRateUnit dischargeRate dischargeRateUnit' },
      'getCargoDetails',
      'getEnquiryById',
    ),
  'Under which names are the market’s figures: ship owners, open vessels and open cargoes?': {
    getNumbers: { answers: 'shipOwners openTonnages openCargoes' },
  },
  'Is this how a yacht is asked for?': {
    yachtEnquiry: {
      sends: `charterDate charterTime duration destination numberOfPax numberOfCabins remarks contactEmail contactNo
        contactNoCountry contactNoCode2d contactName deviceId`,
    },
  },

  'Are these the names for how somebody who posts a cargo or a vessel can be reached?': {
    inviteOfferV3: { sends: 'phoneNumber? companyName? contactNoCountry? countryCode?' },
    addVesselToFleet: { sends: 'companyName? contactNoCountry? countryCode?' },
  },
  'Under which name goes the room that a cargo takes, in cubic metres?': {
    matchVesselNew: { sends: inSector('capacity?') },
    inviteOfferV3: { sends: `capacity? ${inSector('capacity?')}` },
  },
  'Does a vessel that matches say that its owner stays without a name? And has it the same fields here and there?':
    {
      matchVesselNew: { answers: 'vesselList { anonymous vesselType }' },
      matchByEnquiryId: {
        answers: `vesselList { anonymous vesselName countryCode2d year volume shipType eta destinationPortName openDate
          openPortName }`,
      },
    },
  'From a list of open vessels, a charterer can ask the owner of one for an offer. Only `matchByEnquiryId` names the owner: shall the charterer be told that the vessel does not match, where it is not there?':
    about('matchByEnquiryId', 'addToEnquiry'),

  'Can the own deals be searched by a text?': each(
    { sends: 'keyword?' },
    'getMyCargoList',
    'charteringGetMyOrderList',
  ),
  'Do deals say until when the next step is due: `expiredTime` for an offer, `expireTime` for the subjects?':
    {
      getMyCargoList: { answers: 'enquiryList { expireTime }' },
      charteringGetMyOrderList: { answers: 'offerList { expiredTime expireTime }' },
    },
  'Do deals say which laycan was agreed, as the offer does? Without it, lists show the one that was asked for.':
    {
      getMyCargoList: { answers: 'enquiryList { offerLaycanFrom offerLaycanTo }' },
      charteringGetMyOrderList: { answers: 'offerList { offerLaycanFrom offerLaycanTo }' },
      queryOfferedList: { answers: 'content { offerLaycanFrom offerLaycanTo }' },
      charteringQuotationDetail: { answers: 'offer { offerLaycanFrom offerLaycanTo }' },
    },
  'Does an order that has come to nothing say under this name how far it had come, as a cargo does?': {
    charteringGetMyOrderList: { answers: 'offerList { preStatus }' },
  },
  'How is it answered how much is new in the own deals, for each side?': {
    charteringRedCount: { sends: 'deviceId', answers: 'myOrderRedCnt myCargoRedCnt' },
  },
  'Do these take an offer, or a cargo, under this name?': {
    ...each({ sends: 'offerId' }, 'charteringAcceptOffer', 'soWithdrawOffer'),
    closeCargoAction: { sends: 'enquiryId' },
  },
  'Do the recap and the lift of the subjects go to these two, with this `type`? And do the files of the lift go along under this name?':
    { offerRecapSendAction: {}, liftSubAction: { sends: `documents ${paper}` } },

  'Do these answer an empty list where a charterer has no open cargo? Without a list we say that something went wrong.':
    about('findMyOpenCargo', 'getFindMyOpenCargo'),
  'No page reads these. What do they take and answer?': {
    ...each({ answers: '*' }, 'cargoListCount', 'enquiryDetails', 'invitedVesselList', 'charteringOfferList'),
    ...each({ answers: '*' }, 'offerListByEnquiryId', 'charteringOfferDetail', 'offerDetailByOfferId'),
    cargoList: { sends: '*', answers: 'content { * }' },
    rejectOfferAction: { sends: '*', answers: '*' },
    vesselTypeMap: { sends: '*', answers: '*' },
    getFleetAppSample: { answers: '*' },
  },

  'Under which names does this take what an owner says of the vessel (capacity, country of build, age) and of the laytime of a whole voyage? We do not send it.':
    about('makeOrUpdateOffer'),
  'Is this how the offers that an owner has made are asked for, and do they say what orders say?': {
    queryOfferedList: {
      sends: `tab keyword? ${page}`,
      answers: `content { ${cargo} vesselType ${range} ${price} ${chat} readNew chatUnread chartererName vesselName
        templateUrl enquiryUserId preStatus expiredTime expireTime }`,
    },
  },
  'Has an own offer the capacity of its vessel as `capacity` with `capacityUnit`, and the laytime in hours as `layTime`, on its own page, too?':
    { charteringQuotationDetail: { answers: 'offer { capacity capacityUnit layTime }' } },
  'Does an offer name the deadweight of its vessel as `dwt`, and her class as `vesselClass`?': each(
    { answers: 'dwt vesselClass' },
    'getMyCargoOfferDetails',
    'getOfferInfo',
  ),
  'Which operation reads one of them, for the cargo and the offer?': about('charteringQuotationDetail'),
  'Do these take what the card is about under this name?': each(
    { sends: 'id' },
    'charteringEnquiryTemplateMessage',
    'charteringVesselTemplateMessage',
    'charteringOfferTemplateMessage',
  ),
}
