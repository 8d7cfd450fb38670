/*
 * Describes what the port agency's operations send and answer, as strings of field names that nest
 * with braces and mark optional fields with `?`. Small pieces such as `row`, `call` and `line` are
 * joined into larger ones, and these fill `contract`. `purposes` explains every operation in
 * words, while `unplaced`, `assumed` and `additions` hold what is guessed, asked or wished for.
 * Three operations, `portAgencies`, `rfqComplete` and `searchPdaOrFdaByWords`, have their fields
 * only in `assumed`. The strings are put together at load, so a piece has to be declared above
 * those that use it.
 */
import type { paths } from '@/portagency/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * Tied to the real `paths`, so operations are named as the application names them. An entry may
 * leave operations out, which lets a single question in `assumed` list just the one or two it
 * concerns.
 */
type PortCalls = Contract<typeof paths>
/**
 * `each` takes one set of fields and the operations that share it, and its result is spread into a
 * larger object. `about` takes operations alone, for questions that bring no fields of their own.
 */
const { each, about } = namesOf<typeof paths>()

/**
 * Rows, single calls, offers and accounts all splice this in, so the chat about a call can be
 * opened from any of them. The odd spellings are field names and have to stay: inside a joined
 * string the compiler does not check them.
 */
const chat = 'sellerChatId buyerChatId platFormServicerChatIds isVisiterBuyer'
/**
 * Required as it stands here: an estimate, an acceptance and the taking of a final account name a
 * contact in full. Where a contact may be missing, `ifGiven` is used instead.
 */
const contact = 'contactName contactEmail contactNo contactNoCountry contactNoCode2d contactCountryId'
/**
 * Puts a `?` behind every word of `contact`, `$&` being the word that was matched: “contactName
 * contactEmail” becomes “contactName? contactEmail?”. A field added to `contact` thus turns up
 * here as optional by itself.
 */
const ifGiven = contact.replace(/\w+/g, '$&?')

/**
 * What both sides see of a port call in a list. A field added here enters the lists of ship owners
 * and guests, and the agency's search as well. The line break inside the string only separates two
 * names.
 */
const row = `rfqId rfqNo quotationId supplyId companyId companyName companyLogoUrl portName vesselName eta ata atd status
  paymentStatus statusAck quotation finalActualAmount ${chat}`
/**
 * Guests get the same rows as ship owners who are signed in: `buyOrdersV2` and `visitorSOList`
 * both use this, and differ in that the guest's list also sends a `deviceId`.
 */
const ownersRow = `${row} pdaAdminCharge fdaAdminCharge quotationCount hasNewOffer hasNewChat`
/**
 * Used only by the agency's search in `assumed`, so none of it is settled yet. Its
 * `operationStatus` is the field that `additions` also wants for a single call.
 */
const agencysRow = `${row} operationStatus acceptedDttm actualPaidAmount messageAck`
/**
 * Stands beside `list` in the answer and not inside its rows, so one request brings both the rows
 * of one `status` and the numbers for the others.
 */
const counts = 'countStatuses { status count remind }'

/**
 * The list of services uses this alone, and there `fieldValue` has the choices. A call adds
 * `fieldInputValue?` to it, so what was entered does not overwrite what there was to choose from.
 */
const field = 'fieldId fieldName fieldType fieldValue? fieldUnit?'
/**
 * Being part of `call`, this is both sent with a call and read back with it, under the same names.
 * A changed call can therefore return the services as they were read.
 */
const husbandry = `husbandryJobInfo? { services { serviceId serviceName serviceType isCustom
  fields { ${field} fieldInputValue? } } }`
/**
 * Not part of `call`, because whether a ship owner may send bunkers with a call is still a
 * question in `assumed`. `paReqDetails` and `padAccept` add it themselves; moving it into `call`
 * would make it settled for sending too.
 */
const bunkers = `bunkeringOperationsJobInfo? { bunkers? { bunkerType quantity } bunkerSupplier? bunkerSurveyor? }`
/** `portStayHours` is in hours, unlike `portOfStayDays`. */
const call = `purposes optPort optPortName vesselId vesselName imo? mmsi? eta portStayHours? remarks? contactCompanyName?
  ${ifGiven} ${husbandry}`
/**
 * The three fields added here tell where a call was sent from. They are only sent: `paReqDetails`
 * answers with plain `call`, and so without them.
 */
const sentCall = `${call} platform channel deviceId`

/** "filedUnit" is spelled so. */
const line = `expenseItem expenseItemLabel? expenseId? addType? pdaLocal? pdaUsd?
  expenseItemFields? { fieldName fieldValue? filedUnit? }`
/**
 * Puts the same fields into the cost lines of all three groups, since cargo, husbandry and
 * bunkering costs are built alike. `costsOf('reason?')` thus asks for a `reason` in each group.
 * The supplier and surveyor of the bunkers belong to the group and not to a line, so they come
 * along whatever `lines` is.
 */
const costsOf = (lines: string) => `cargoOperationsJobInfo? { services { ${lines} } }
  husbandryJobInfo? { services { ${lines} } }
  bunkeringOperationsJobInfo? { services { ${lines} } bunkerSupplier? bunkerSurveyor? }`
/** Other applications name a line's fields in their own way. */
const usualCosts = costsOf(`${line} title content value usd`)
/**
 * Amounts stand in the lines twice, in US dollars and in the local currency, and `exchangeRate`
 * links them: at 1.35, a `pdaUsd` of 100 goes with a `pdaLocal` of 135. The rate has to travel
 * with the currency, or the two columns cannot be checked against each other.
 */
const estimate = `selectedCurrency exchangeRate prefund? remarks? ${costsOf(line)}`
/**
 * A final account keeps the estimated amounts and sets `actLocal` and `actUsd` beside them, so
 * both can be compared line by line. The cost groups are therefore named twice in this string,
 * first through `estimate` and then with the actual amounts. In `paQuotationDetails` they come a
 * third time, with `usualCosts`.
 */
const final = `${estimate} ${costsOf(`${line} actLocal? actUsd?`)} ata? atd? paConfirmDeliveryRemark?
  documents? { fileName fileType? filePath fileSize? }`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  buyOrdersV2:
    'a ship owner’s port calls, and how many stand under each `status`: “O”, “A”, “V”, “Z” or “ALL”',
  visitorSOList: 'the port calls that a guest has sent from this phone; `status` is “O”',
  offerList: 'what the agencies at the port estimate for one call',
  portAgencies: 'the agencies at a port, of whom the ship owner chooses some to ask',
  portAgencyServices:
    'the husbandry services that can be ordered for a call, with the fields of each; `type` is 3, and `fieldValue` has what there is to choose from, joined by “,”',
  createPortAgencyRFQ:
    'a ship owner or a guest asks agencies for a port call; `platform` is “MOBILE”, `channel` “HRB”, and `portStayHours` is in hours',
  rfqModify: 'changes the request for a port call',
  rfqComplete: 'the ship owner takes the final account of a call (FDA), which ends the call',
  paReqDetails:
    'one port call, as it was asked for; `companyId` is the ship owner’s, and `portOfStayDays` is in days',
  paServiceList: 'the usual costs at the port of a call, with which an agency begins its estimate',
  paPaytmentDetails: 'what is to be paid now for an estimate or a final account, in US dollars',
  requestPayment: 'the agency asks the ship owner to pay the balance of a port call',
  paQuotationDetails:
    'an agency’s estimate (PDA) or final account (FDA) for a call, in US dollars; `role` is always “buyer”, `readAck` true marks it as read',
  paQuotationCreate:
    'an agency sends its estimate of the costs of a call (PDA); `exchangeRate` is how much of the currency a US dollar is, `prefund` the text “60%”',
  paQuotationUpdate: 'an agency changes its estimate (PDA)',
  padAccept: 'the ship owner accepts an agency’s estimate (PDA)',
  downloadPdaQuotation: 'the estimate for a port call (PDA) as a document: the answer is its address',
  fdaQuotationCreate: 'an agency sends the final account of a call (FDA), with what each item has cost',
  fdaQuotationUpdate: 'an agency changes the final account of a call (FDA)',
  downloadFdaQuotation: 'the final account of a port call (FDA) as a document: the answer is its address',
  askRevise: 'the ship owner asks the agency for another final account (FDA)',
  searchPdaOrFdaByWords: 'an agency searches its port calls',
  offeredList: 'Later: the offers that a ship owner has made for cargoes, as chartering lists them',
  userInfo: 'the contact of the port agency’s user, who signs the accounts',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: PortCalls = {
  buyOrdersV2: { sends: 'status', answers: `${counts} list { ${ownersRow} }` },
  visitorSOList: { sends: 'status deviceId', answers: `${counts} list { ${ownersRow} }` },

  // Calls.
  createPortAgencyRFQ: { sends: sentCall },
  rfqModify: { sends: `rfqId ${sentCall}` },
  paReqDetails: {
    answers: `rfqId rfqNo visitorRfqId status paymentStatus companyId companyName companyLogoUrl rfqValidityDttm
      portOfStayDays eta vesselName optPortName ${chat} details { ${call} ${bunkers} }`,
  },
  portAgencyServices: {
    sends: 'type',
    answers: `data { serviceId serviceName isCustom fields { ${field} } }`,
  },

  // Estimates and final accounts.
  offerList: {
    sends: 'pageIndex pageSize',
    answers: `list { rfqId quotationId companyName companyLogoUrl rating isNewOffer quotation ${chat} }`,
  },
  paServiceList: { answers: usualCosts },
  userInfo: { answers: contact },
  paQuotationDetails: {
    sends: 'quotationId readAck role',
    answers: `id rfqId supplyId status companyName companyLogoUrl reviewRating quotation finalActualAmount ${chat}
      details { ${final} ${contact} ${usualCosts} }`,
  },
  ...each({ sends: `details { ${estimate} ${contact} }` }, 'paQuotationCreate', 'paQuotationUpdate'),
  ...each({ sends: `details { ${final} ${ifGiven} }` }, 'fdaQuotationCreate', 'fdaQuotationUpdate'),
  padAccept: {
    sends: `details { portStayHours contactCompanyName companyName ${contact} contactCountry deviceId ${bunkers} }`,
  },
  askRevise: {},
  offeredList: { answers: 'content { offerId }' },
  requestPayment: { sends: 'quotationId' },
  paPaytmentDetails: { answers: 'usdTotal' },
  downloadPdaQuotation: {},
  downloadFdaQuotation: {},
}

/**
 * Used only in `assumed`, for the lists of calls and the agency's search. `offerList` pages in
 * another way: its `pageIndex` and `pageSize` stand at the top and not inside `pagination`.
 */
const page = 'pagination { pageIndex pageSize } keyword?'
/**
 * Reaches the same services as `husbandry`, for questions about a single field of theirs:
 * `services('serviceNameZh?')` gives “husbandryJobInfo? { services { serviceNameZh? } }”. The name
 * is optional when sent and expected when read.
 */
const services = (fields: string) => `husbandryJobInfo? { services { ${fields} } }`
/**
 * Shares its outer name with the cargo costs of `costsOf`, but holds `cargoes` where those hold
 * `services`: here it is what the vessel loads or discharges, there what the work costs.
 */
const cargoes = 'cargoOperationsJobInfo? { cargoes { cargoType quantity operation } }'

/** Server and method of these are our guess. */
export const unplaced: PortCalls = about(...(['portAgencies', 'portAgencyServices', 'padAccept'] as const))

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, PortCalls> = {
  'Do lists of port calls take these fields, and say how many there are in all? Are their rows called `list`, and those of the offers for a call, too?':
    {
      ...each(
        { sends: page, answers: 'pagination { recordCount }' },
        ...(['buyOrdersV2', 'visitorSOList'] as const),
      ),
      ...about('offerList'),
    },
  'Is the list of offers that a ship owner has made asked for like this here, too?': {
    offeredList: { sends: 'tab *' },
  },
  'Does an agency search its port calls like this, and gets rows as in its list?': {
    searchPdaOrFdaByWords: {
      sends: `status ${page}`,
      answers: `list { ${agencysRow} } pagination { recordCount }`,
    },
  },
  'How does a ship owner learn which agencies are at a port? We ask like this. Those with the `tag` “D” are the platform’s own.':
    { portAgencies: { sends: 'portId', answers: 'id name logoUrl rating tag' } },
  'Are the agencies that are asked sent under this name? An empty list means all at the port. A changed call has none: whoever was asked before stays so.':
    { createPortAgencyRFQ: { sends: 'companyIds' } },
  'Do guests send and change their calls here, too? Their `visitorRfqId` goes back with the change.': {
    rfqModify: { sends: 'visitorRfqId?' },
    ...about('createPortAgencyRFQ'),
  },
  'Does a call that was sent as a guest name a company (`companyId`) once its ship owner has signed in? Where it names none, we look for it in the list of the ship owner.':
    about('paReqDetails'),
  'Does a call have its cargoes like this? `quantity` is in tonnes, `operation` “LOADING” or “DISCHARGING”.':
    {
      ...each({ sends: cargoes }, 'createPortAgencyRFQ', 'rfqModify'),
      paReqDetails: { answers: `details { ${cargoes} }` },
    },
  'Can a ship owner say with the call which bunkers the vessel takes, and from whom?': each(
    { sends: bunkers },
    ...(['createPortAgencyRFQ', 'rfqModify'] as const),
  ),
  'Are the purposes of a call, and the ways in which a husbandry service is entered (`serviceType`), called as `PurposeEnum` and `FieldType` in settings/codes.ts list them?':
    about('createPortAgencyRFQ', 'rfqModify', 'paReqDetails', 'portAgencyServices'),
  'Has a husbandry service its Chinese name here? “Crew Change” and “Cash to Master” are known by their English ones.':
    {
      portAgencyServices: { answers: 'data { serviceNameZh }' },
      ...each({ sends: services('serviceNameZh?') }, 'createPortAgencyRFQ', 'rfqModify'),
      paReqDetails: { answers: `details { ${services('serviceNameZh')} }` },
    },
  'Are the times of a call and of an account (`eta`, `ata`, `atd`) taken in milliseconds?': about(
    ...(['createPortAgencyRFQ', 'rfqModify', 'fdaQuotationCreate', 'fdaQuotationUpdate'] as const),
  ),

  'Does a `supplyId` stand for what one agency was asked for in one call, and not for the agency or its company? By it we open the chat about the call, and post new totals there.':
    about('buyOrdersV2', 'paQuotationDetails', 'offerList'),
  'In which currency are the usual costs of a port, and at which rate? Without these fields we take them for Singapore dollars, at the rate of today.':
    { paServiceList: { answers: 'selectedCurrency exchangeRate' } },
  'Are accounts sent like this: with the ids of the call and of what the agency was asked for, from the second time on that of the quotation, and `details` as they are read?':
    {
      paQuotationCreate: { sends: 'rfqId supplyId' },
      ...each(
        { sends: 'rfqId supplyId quotationId' },
        ...(['paQuotationUpdate', 'fdaQuotationCreate', 'fdaQuotationUpdate'] as const),
      ),
    },
  'Does the line of a final account keep the `reason` why it has cost something else than estimated?': {
    ...each(
      { sends: `details { ${costsOf('reason?')} }` },
      ...(['fdaQuotationCreate', 'fdaQuotationUpdate'] as const),
    ),
    paQuotationDetails: { answers: `details { ${costsOf('reason')} }` },
  },
  'In which language do the lines of an account come back? They are sent in that of the agency, and its ship owner may read another one.':
    about('paQuotationDetails'),
  'And what a husbandry service asks for (`fieldName`)? A changed call sends it back as the ship owner has read it. `optPortName` always goes out in English.':
    about('portAgencyServices', 'paReqDetails', 'rfqModify'),

  'What is needed to accept an estimate besides `details`? We send its ids, and in `quotation` the total that the ship owner has read: please refuse where it is another one by now.':
    { padAccept: { sends: 'rfqId supplyId quotationId quotation' } },
  'Can a ship owner accept an estimate for another vessel than the one of the call, by sending it here, and at the same price?':
    { padAccept: { sends: 'details { vesselId? vesselName? imo? mmsi? }' } },
  'Where the answer to an acceptance was lost, a ship owner may send it again with another port stay. Is that refused, or taken? We show what you keep.':
    about('padAccept'),
  'With a `prefund` of “0%”, nothing is paid before the call: is the `paymentStatus` of the accepted estimate “PRP” then, as if that were paid?':
    about('buyOrdersV2', 'paReqDetails'),
  'Does a ship owner take the final account like this? `finalActualAmount` is the total that was read. Do the remarks come back with the call, as `finalRemarks`?':
    {
      rfqComplete: { sends: `rfqId supplyId quotationId finalActualAmount remarks ${contact}` },
      paReqDetails: { answers: 'details { finalRemarks }' },
    },
  'Does an account also say what is paid, and how: “CREDIT,T_T” for estimate and balance? Without that, only the page of the payment names the balance.':
    { paQuotationDetails: { answers: 'actualPaidAmount paymentMethod' } },
  'With a payment, whose company is the `ownerId`? We always send that of the agency, which the list of the ship owner names.':
    about('buyOrdersV2'),
  'Is what is paid for an estimate (`usdTotal`) always `prefund` percent of it? Before the ship owner accepts, only we can name that sum.':
    about('paPaytmentDetails'),
  'Has an offer in the list of a call also these fields? By `supplyId` its chat is found before there is a quotation, and with `details` the offers are compared purpose by purpose.':
    {
      offerList: {
        answers: `list { supplyId hasNewChat details { prefund selectedCurrency exchangeRate ${costsOf(line)} } }`,
      },
    },
}

/**
 * Fields that `contract` does not have, each under the reason for wanting it and what goes wrong
 * without it. They have the same form as `assumed`, but there the question is whether a field is
 * right, and here the field is a request.
 */
export const additions: Record<string, PortCalls> = {
  'A call also says that its ship owner waits for another final account (`operationStatus` 5, as in the list of the agency). Without that, the ship owner’s page goes on asking for the decision, and another final account may be asked for twice.':
    { paReqDetails: { answers: 'operationStatus' } },
  'These say that the ship owner has changed the call since the agency estimated it. Without that, the ship owner accepts an estimate for the call as it was before, and is not asked about it.':
    {
      paQuotationDetails: { answers: 'isOutdated' },
      ...each({ answers: 'list { isOutdated }' }, ...(['offerList', 'searchPdaOrFdaByWords'] as const)),
    },
}
