/*
 * Describes the exchange with the operator's servers for marine services as data. Fields are
 * written as texts of names, in which braces hold the fields of a nested object, `?` marks one
 * that may be absent and `*` stands for further ones. Short texts are defined first and put into
 * the longer ones through template strings, so they must stand above their users. `contract` holds
 * fields by operation, and `assumed` adds others under the question on which they hang; the same
 * operation may therefore appear in several tables, each with a part of its fields.
 */
import type { paths } from '@/marineservices/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * The tables of fields all build on the keys of `paths`. `purposes` takes its keys from there too
 * and needs every one of them, so an operation added to `paths` does not compile until its purpose
 * is written.
 */
type Marine = Contract<typeof paths>
/**
 * `about` makes entries from bare names of operations. It serves where there are no fields to add,
 * because a question, or the guess at server and method, concerns the operation itself. Its result
 * can be spread among other entries or stand as the whole value of a question.
 */
const { about } = namesOf<typeof paths>()

/**
 * Goes into the requests for lists. The catalogue reads `pageIndex` and `pageSize` under exactly
 * these names and takes page 1 with 10 entries where the object is missing.
 */
const page = 'pagination { pageIndex pageSize }'
/**
 * What a service has in a list as well as in its details. Five answers contain this text, so a
 * name added here is expected in all of them. Some have it directly and others inside `data { }`,
 * which is why the wrapper is left to the operation.
 */
const service = 'id serviceName serviceCode price currency uom isRfq'
/**
 * Marks every name as optional, those of nested objects included. The pattern takes in a `?` that
 * is already there, so none is doubled: `eta? files { fileName }` becomes `eta? files? { fileName?
 * }`. Braces and spaces are no word characters and stay as they are, and a second pass changes
 * nothing.
 */
const optional = (fields: string) => fields.replace(/(\w+)\??/g, '$1?')

/**
 * The fields of one file without a name around them, because files come under several names:
 * `attachments` in a request, `files` in an event and `quotationFiles` in an order of the first
 * generation. Only the size may be absent.
 */
const file = 'fileName fileType filePath fileSize?'
/**
 * The same fields under their commonest name. This text stands beside the services of an order,
 * and again inside each of the `endorsementRequirements`, so what it means depends on the braces
 * around it.
 */
const files = `attachments { ${file} }`
/** One of these reaches whoever asks. The dialling code is without "+". */
const contact = 'companyName? contactPerson? email? contactNo? contactNoCountry contactNoCode2d'
/**
 * The object as a whole may be absent, but once it is there it needs both coordinates, since the
 * outer `?` does not reach into the braces. Only `optional`, as applied for `updateRfq`, loosens
 * the inner names too.
 */
const position = 'debunkering? { latitude longitude }'
/**
 * Each end of the flight is a place with its type, and all four names belong together as soon as
 * the object is there. Orders of the first generation have the same names directly in
 * `serviceInfo`, without this wrapper, and `firstDetails` spells them out, so a change here does
 * not reach them.
 */
const flight = 'heliService? { departFrom departFromType destinationTo destinationToType }'

/** By ids: `specId` is a category of the service, and `fieldId` an item of it. */
const specs = `specs? { specId quantity includeAdditional? isMandatory? isRetail? fields { fieldId quantity } }`
/**
 * The vessel and her call at a port, used for `orderInfo` both in the request and in the answer of
 * `getOrderDetailNew`. `acceptV3` lists its own shorter choice, without `imo`, `mmsi` and
 * `remarks`, so a field added here is not sent with an acceptance.
 */
const call = 'portId? portName? vesselId? vesselName? imo? mmsi? eta? portStayDays? remarks?'
/**
 * Stands outside `details`, when a request is created and when it is replaced. `createPanamaOrder`
 * writes `platform` and `channel` itself, as it has neither an order type nor a device id at this
 * level.
 */
const head = 'platform channel orderType? deviceId?'
/**
 * The content of `details`, shared by creating and replacing a request. `creacteRfq` uses it as it
 * stands, so there a service needs its `serviceId`; `updateRfq` passes it through `optional`
 * first, which makes that `serviceId?`. The question marks written here therefore matter for
 * creating alone. A field for both operations belongs here, and one for creating only goes beside
 * it, as `localAgent` does.
 */
const wanted = `${files} supplierInfos { supplierId supplierName supplierLogoUrl? }
  serviceInfos { serviceId serviceCode? serviceCategory? serviceSign? priceMode? quantity? ${specs} }
  orderInfo { ${call} ${position} ${flight} ctmLocation? } contactInfo { ${contact} }
  paymentInfo? { subTotal? serviceFee? totalAmount? currency? }`

/**
 * One entry of `timelines`, which occurs three times: twice in the answer of `getOrderDetailNew`,
 * for the order and inside its `details`, and once in that of `getOrderDetail`. The files of an
 * event are called `files` and not `attachments`, so the text `files` from above does not fit
 * here.
 */
const event = `rfqStatus createdDttm comments files { ${file} }`
/**
 * Contains its own wrapper, since `getOrderDetailNew` has it under the same name at both levels,
 * beside `details` and inside. The first generation has a single `invoiceUrl` instead, which is
 * listed in `firstDetails`.
 */
const invoices = 'invoiceInfo { proformaInvoiceUrl taxInvoiceUrl }'
/** Whose certificates are endorsed. */
const seafarer = `crewName crewRankId endorsementTypeIds vesselType indianOrFilipino mailingAddress mailingType
  billingSameToMailing billingAddress`

/** Of the first generation: the request and its price side by side. `contactNo` begins with the dialling code. */
const firstService = `serviceType serviceName price bunkerSurvey type grade other maker model ${files}`
/**
 * `firstService` goes in twice: for each entry of `serviceTypes`, and directly into `serviceInfo`,
 * so the same fields are known in either place. With them `attachments` stands at three levels:
 * the order, its `serviceInfo` and each service type. The price is apart from the service, in
 * `priceInfo`, with the sums beside it.
 */
const firstDetails = `serviceId serviceCode serviceName companyId companyName contactPerson email contactNo countryId
  countryName countryCode portId portName vesselId vesselName imo eta portStayDays remarks ${files}
  serviceInfo { latitude longitude departFrom departFromType destinationTo destinationToType serviceCategory
    serviceTypes { ${firstService} } ${firstService} }
  priceInfo { price } currency subTotal promotionType promotion totalAmount invoiceUrl`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  msRecommend:
    'services that the platform recommends at a port, page by page; `excludeIds` holds codes, and `isRfq` 0 means that a service has a price',
  getRecommendedServicesData: 'a few recommended services at a port, as a bare list',
  getBusiness:
    'the categories of marine services, in three levels; `hasSpu` 1 means that there is something to order',
  getMaineServicesRecentPort: 'the port for which a user last looked at services',
  msByCodes: 'names and ids of services, by their codes',
  getMaineServicesDetails: 'one service at one port, with its prices and all that can be chosen',
  getMaineServicesList: 'the services of a category at a port, or those that match a keyword',
  getServices: 'the items that a technical service consists of, with the fields to fill in for each',
  getServicesInfo:
    'services of one kind; `type` is a list with one number: 2 for helicopters and tank cleaning, 3 for other technical services, 4 for standard ones',

  getMarineServiceCartList: 'the services in a user’s cart',
  addToMarineServiceCart: 'puts a service into the user’s cart, and answers the cart',
  updateMarineServiceCart: 'changes how much of a service is in the cart, and answers the cart',
  emptyMarineServiceCartList: 'takes everything out of the cart',

  creacteRfq:
    'sends a request for marine services, or an order at the prices of the catalogue; `platform` is “MOBILE”, `orderType` 1 for a guest, 2 for a user, 3 for an order at known prices, and places of a flight are “Shore”, “Vessel” or “Offshore”',
  updateRfq:
    'replaces a whole request for marine services; `specId` is a category of the service, `fieldId` an item of it, and dialling codes are without “+”',
  cashAmount: 'how much cash a master can order, and what its delivery costs',
  createPanamaOrder:
    'applies for the endorsement of a seafarer’s certificates by Panama; an `rfqId` without a text means a new application, `channel` is “OTHERS”, and `vesselType` 1 a tanker',
  getMSCancalOrder: 'cancels a request or order for marine services',
  getOrderList: 'a customer’s requests and orders for marine services',
  getOrderDetailNew: 'one request or order for marine services, with its quotation, costs and events',
  getOrderDetail: 'one order for marine services of the first generation, which the lists still have',
  acceptV3:
    'accepts the quotation for marine services; where a `realRfqId` comes back, that is the order to be paid',
  accept: 'accepts the quotation for an order for marine services of the first generation',
  confirmCompleted: 'the customer confirms that a marine service was done; `status` is “Closed”',
  getOrderReview: 'the review that a customer has written about an order for marine services',
  submitRemark: 'the customer’s review of an order for marine services of the first generation',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Marine = {
  // The catalogue.
  msRecommend: {
    sends: `excludeIds portId ${page}`,
    answers: `data { ${service} photos { fileUrl } servicePicUrls } total current`,
  },
  getRecommendedServicesData: {
    sends: 'size portId',
    answers: `${service} photos { fileUrl } servicePicUrls`,
  },
  getBusiness: {
    sends: 'portId idList',
    answers: `name serviceName children { id name appIcon hasSpu
      children { id name children { id name } } }`,
  },
  getMaineServicesRecentPort: { sends: 'userId', answers: 'portId portName portCode countryId countryCode' },
  msByCodes: { sends: 'serviceCodes', answers: 'id serviceCode serviceName serviceNameZh' },
  getMaineServicesDetails: {
    sends: 'serviceId portId',
    answers: `${service} servicePicUrls serviceSign priceMode serviceDesc portfolio { combination price }
      specifications { id serviceType selectType includeAdditional isRetail isMandatory
        fields { id fieldValue price currency fieldType } }`,
  },
  getServices: {
    sends: 'serviceCode',
    answers: 'data { id serviceType fields { fieldType fieldName fieldValue required } }',
  },
  getServicesInfo: { sends: 'type', answers: `data { ${service} serviceDesc servicePicUrls }` },
  emptyMarineServiceCartList: {},

  // Requests, and the orders that they become.
  creacteRfq: {
    sends: `${head} details { ${wanted}
      localAgent? { companyName contactPerson email contactNo contactNoCountry } }`,
    answers: 'realRfqId',
  },
  // Replaces the whole request. Before a quotation of the first generation is accepted, it takes the details of that as they
  // came, and beside them all fields of the form in names of their own.
  updateRfq: { sends: `${head} rfqId details { ${optional(wanted)} * }` },
  cashAmount: { answers: 'cashAmount flatFee currency' },
  createPanamaOrder: {
    sends: `platform channel details { orderInfo { rfqId ${seafarer} } contactInfo { ${contact} }
      endorsementRequirements { requirementId ${files} } }`,
    answers: 'realRfqId id',
  },
  getOrderList: {
    sends: `status keyword deviceId includePanama ${page} serviceCategory?`,
    answers: `list { rfqId rfqNo status cancelStatus type serviceId serviceCode serviceName serviceCategory remarks portName
      vesselName eta crewName crewRank crewRankZh currency totalAmount estimatedCost actualCost payRemainingBalance
      quotationCount allowableReview quotationCompanyId quotationCompanyName quotationCompanyLogoUrl isMarine userId }`,
  },
  getOrderDetailNew: {
    answers: `rfqNo status cancelStatus selfSupport allowableReview allowableEdit ${invoices} timelines { ${event} }
      details { serviceInfos { serviceId serviceCode serviceName manualAdd actualCost priceMode quantity serviceSign ${specs} }
        orderInfo { rfqId rfqNo ${call} reviewId visitorCreatedBy ${position} ${flight} ctmLocation
          ${seafarer} endorsementTypes { type } supplierId }
        contactInfo { companyId ${contact} countryId } ${files} ${invoices} timelines { ${event} }
        paymentInfo { currency subTotal serviceFee onlineProcessingFee discount estimatedCost actualCost payRemainingBalance
          downCharge finalCharge totalAmount downPaymentMethod finalPaymentMethod }
        finalSupplierInfo { quotationId supplierId supplierName supplierLogoUrl contactPerson email contactNo userId rating
          isMarine }
        supplierInfos { supplierId supplierName supplierLogoUrl }
        localAgent { companyName contactPerson email contactNo contactNoCountry }
        remittanceInfo { bankName beneficiary accountNumber branchAddress bankCode swiftCode }
        priceInfo { serviceName actualCost manualAdd } feeInfos { feeName currency feeAmount }
        endorsementRequirements { requirementId requirementTitle ${files} } subTotal currency promotionType }`,
  },
  getOrderDetail: {
    answers: `rfqId rfqNo status type quotationId visitorCreatedBy quotationCompanyId quotationCompanyName
      quotationCompanyLogoUrl allowableReview rfqRequestedDttm quotationFiles { ${file} } timelines { ${event} }
      details { ${firstDetails} }`,
  },
  acceptV3: {
    sends: `quotationId orderInfo { vesselId? vesselName? portStayDays? eta? ${position} portId? portName? }
      contactInfo { ${optional(contact)} }`,
    answers: 'realRfqId',
  },
  accept: { sends: 'quotationId' },
  submitRemark: { sends: 'serviceRating priceRating review' },
  confirmCompleted: { sends: 'status rfqId' },
}

/**
 * One line of a cart. `id` and `priceKey` together tell which choice it is, as the cart compares
 * them, and `*` lets all other fields of the line through. The same text serves both directions,
 * although a change sends one line and is answered with all lines of the cart.
 */
const cart = 'id priceKey quantity *'

/** Server and method of these are our guess. */
export const unplaced: Marine = {
  ...about('msRecommend', 'getRecommendedServicesData', 'getBusiness'),
  ...about('getMaineServicesRecentPort', 'msByCodes'),
  ...about('getMaineServicesDetails', 'getMaineServicesList', 'getServices', 'getServicesInfo'),
  ...about('getMarineServiceCartList', 'addToMarineServiceCart', 'updateMarineServiceCart'),
  ...about('emptyMarineServiceCartList', 'creacteRfq', 'updateRfq', 'cashAmount'),
  ...about('createPanamaOrder', 'getMSCancalOrder', 'getOrderList', 'getOrderDetailNew'),
  ...about('getOrderDetail', 'acceptV3', 'accept', 'confirmCompleted', 'getOrderReview', 'submitRemark'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Marine> = {
  'Do these take the id of an order in the body, under this name?': {
    getOrderDetailNew: { sends: 'rfqId' },
    getOrderDetail: { sends: 'rfqId' },
    getMSCancalOrder: { sends: 'rfqId' },
    ...about('confirmCompleted'),
  },
  'By which field does a review of the first generation name its order?': {
    submitRemark: { sends: 'orderId' },
  },
  'Does `getOrderDetailNew` refuse orders of the first generation? From notices and chats we know only the id of an order, and ask it first.':
    about('getOrderDetailNew'),
  'Does the correction of an order of the first generation, which goes out before its quotation is accepted, take the id of the order in the body, as all other changes do?':
    about('updateRfq'),
  'Are requests and orders for services of the catalogue created by this operation too, as those for special services are?':
    about('creacteRfq'),
  'Is the `totalAmount` of an order at known prices what is left after the discount: 2 % from three services on, and 5 % from five? `subTotal` is the sum before it.':
    about('creacteRfq'),
  'Does the list take the `status` of a tab in these words: “All”, “Open”, “Unpaid”, “In Progress”, “Completed”, “Closed”?':
    about('getOrderList'),
  'Is the `type` of an order one of `marineOrderTypes` in settings/codes.ts, and its `status` one of `marineOrderStatuses` or, for those of the first generation, of `firstMarineOrderStatuses`?':
    about('getOrderList', 'getOrderDetailNew', 'getOrderDetail'),
  'Is this how the services of a category at a port are listed, and how they are searched?': {
    getMaineServicesList: {
      sends: `categoryId? keyword? portId ${page}`,
      answers: `data { ${service} photos { fileUrl } servicePicUrls } total current`,
    },
  },
  'Is this the cart of a user? `priceKey` is “PriceKey” with the ids of the chosen items, and the other fields of a line come back as they were sent. What is added with the `id` and `priceKey` of a line that is there joins it: its `quantity`, or that of its extras by the piece, becomes more.':
    {
      getMarineServiceCartList: { answers: cart },
      addToMarineServiceCart: { sends: cart, answers: cart },
      updateMarineServiceCart: { sends: cart, answers: cart },
    },
  'Do technical services carry their items like this, as `getServices` answers them and with what the buyer has filled in, and a class survey (“3-F”) its category: “Annual”, “Intermediate” or “Special”? Has each item its price once it is quoted?':
    Object.fromEntries(
      (['creacteRfq', 'updateRfq', 'getOrderDetailNew'] as const).map((name) => {
        // Both additions are optional, so a service without a survey or items still fits. Inside
        // an item only `serviceName` is fixed, and `*` leaves room for the fields that the buyer
        // has filled in, whose names depend on the form.
        const items = 'details { serviceInfos? { surveyCategory? items? { serviceName * } } }'
        // The same fields go to different sides: `creacteRfq` and `updateRfq` get them as `sends`,
        // and `getOrderDetailNew`, which reads an order, as `answers`. Any other name put into the
        // list above would count as one that sends, so a second reading operation needs this
        // condition extended.
        return [name, name === 'getOrderDetailNew' ? { answers: items } : { sends: items }]
      }),
    ),
  'Is cash for a master ordered like this: its place (`ctmLocation`) as one of the codes that `cashLocations` in settings/codes.ts lists, and with the e-mail address of the vessel? `serviceCategory` is “CTM”, `serviceId` is empty, and `orderType` is 3, as for orders at the prices of the catalogue.':
    {
      creacteRfq: {
        sends: 'details { orderInfo { vesselEmail? } }',
      },
      getOrderDetailNew: { answers: 'details { orderInfo { vesselEmail } }' },
    },
  'Does a list of orders say like this how many there are in all, and under each tab (“All”, “Open”, “Unpaid”, “In Progress”, “Completed”, “Closed”), with those that have moved since the user last saw them as `remind`?':
    { getOrderList: { answers: 'total counts { * }' } },
  'Has a service of an order its pictures, and what was chosen of it in words?': {
    getOrderDetailNew: {
      answers: 'details { serviceInfos { servicePicUrls specArr { specName quantity } } }',
    },
  },
  'Is the `actualCost` of a service that is ordered several times that of all of them? We show what one costs, beside their number.':
    about('getOrderDetailNew'),
  'Several suppliers may quote one request: does an order list what each of them asks like this? We read it without a `supplierId`, and with one only after the buyer has chosen between them, until one is accepted: does it come with the quotation of that supplier then?':
    {
      getOrderDetailNew: {
        sends: 'supplierId?',
        answers: 'details { supplierInfos { quotationId currency totalAmount } }',
      },
    },
  'Is a quotation accepted for a vessel without an id, which the search does not know? We ask the buyer for one that it knows.':
    about('acceptV3', 'updateRfq'),
  'An acceptance names the vessel by her id and name alone. Has the order then her IMO number and MMSI, also where the request had named another one?':
    about('acceptV3'),
  'Does the acceptance take the arrival as a date (“2027-01-05T18:15:00.000Z”), where most requests have milliseconds?':
    about('acceptV3'),
  'The details of an order do not say its type, as the lists do. Where only the id is known, as from a notice: is it cash for a master if it has a `ctmLocation`, and a crew endorsement if it has a `crewRankId`?':
    about('getOrderDetailNew'),
  'Where the answer to a request gets lost, we look for it in the list, so that it is not sent twice. Is the first of the `timelines` of an order its sending, with the time to the second (in milliseconds, or as a date in UTC), and does an order say what was asked for as it was sent, with the same addresses of files?':
    about('getOrderList', 'getOrderDetailNew'),
  'Does a file of an emergency name the machine that it shows like this?': {
    getOrderDetailNew: { answers: 'details { attachments { maker model } }' },
  },
  'Is a crew endorsement read by `getOrderDetailNew`, with a `finalSupplierInfo` once it is quoted? Is it accepted by `acceptV3`, with the `quotationId` from there and an empty `orderInfo`, and paid with the `source` “MS”?':
    about('getOrderDetailNew', 'acceptV3'),
  'By which operation is the review of an order read? We ask with the `reviewId` of the order, and for one of the first generation with its `rfqId`.':
    {
      getOrderReview: {
        sends: 'reviewId',
        answers: `userName userAvatar createTime completeTime rating priceRating serviceRating review pictures`,
      },
    },
}
