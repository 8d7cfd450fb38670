// Codes that the application and the operator's servers have to write in the same way, on all stages. These are assumptions
// until the operator's engineer has compared them. Where a server writes another code, correct the text in quotes; the name
// before the colon is the application's own and stays.

/** Companies: whether one may trade (`companyStatus` of its users). Nobody of a suspended one can sign in. */
export const companyStatuses = { suspended: 'B' } as const

/**
 * Chartering: how far a cargo, or an offer for it, has come. Cards and pages of cargoes and offers show it, and it decides
 * what can be done there. "OPEN", "NEW_OFFER", "ON_SUB", "FIXED" and "DELIVERED" are agreed.
 */
export const charteringStatuses = {
  /** A shipowner was asked for an offer, and has not made one yet. */
  invited: 'INVITE',
  /** The charterer has accepted the offer. */
  accepted: 'ACCEPTED',
  cancelled: 'CANCELED',
  /** Nobody answered in time. */
  expired: 'EXPIRED',
  /** Another offer was accepted. */
  invalid: 'INVALID',
  /** Asks for deals of every status: for the last tab of "My Cargoes" and "My Orders", and for the search there. */
  all: 'ALL',
} as const

/**
 * Chartering: at whose option the quantity may differ from the one that is offered (`cargoQuantityRateType`). Users read the
 * name before the colon, as charter parties have it.
 */
export const toleranceOptions = {
  /** More or less in the owner's option, and in the charterer's. */
  MOLOO: 'MOLOO',
  MOLCO: 'MOLCO',
  /** More alone. */
  MOO: 'MOO',
  MCO: 'MCO',
} as const

/** The same offers: how laytime counts (`layTimeOption`). Several can hold together, with a comma between them. */
export const laytimeTerms = {
  SHINC: 'SHINC',
  SHEX: 'SHEX',
  FHEX: 'FHEX',
  EIU: 'EIU',
  UU: 'UU',
  WWD: 'WWD',
  FAP: 'FAP',
} as const

/** The same offers: what the commission is, a percentage or an amount (`commissionType`). */
export const commissionTypes = { percent: 'PERCENT', amount: 'USD' } as const

/** Chartering: how much of a delivered charter was paid, as its owner tells at the end (`paymentStatus`). */
export const finalPayments = { paid: 'Paid', partlyPaid: 'Partly Paid', unpaid: 'Unpaid' } as const

/**
 * Search on the home screen: to which part of the application a result belongs. The search service sends the code with each
 * result (`module`), and with the number of results, which become the tabs. "Custom", for tools, is agreed.
 */
export const searchModules = {
  vessel: 'Vessel',
  port: 'Port',
  /** Products of ship supply. */
  supply: 'Supply',
  company: 'Company',
  chartering: 'Chartering',
  bunkering: 'Bunkering',
  marineService: 'MarineService',
  portAgency: 'PortAgency',
  crewing: 'Crewing',
  /** Vessels for sale. */
  shipSales: 'ShipSales',
  news: 'News',
} as const

/** The same search: what a result of chartering is (`tag`), a cargo or a vessel that is free. */
export const charteringTypes = { Cargo: 'Cargo', Vessel: 'Vessel' } as const

/** The same search: what a result of crewing is (`tag`), a training course or a seafarer's CV. */
export const crewingTypes = { TrainingCourses: 'TrainingCourses', CV: 'CV' } as const

/**
 * Catalogues of companies: what kind of item a row is. The server sends the number with each row (`category`), and the filter
 * of such a list goes by it.
 */
export const ITEM_TYPE = {
  product: 1,
  /** A product whose category is a type of insurance. */
  productFS: 2,
  supplier: 3,
  service: 4,
  /** A vessel for sale. */
  vesselPort: 5,
  insurance: 6,
  /** A training course. */
  course: 7,
} as const

/** Lists of what companies offer: which list is asked for (`type`), and from where (`requestFrom`). */
export const HOME_LIST_TYPE = { spareParts: 'SPARE_PARTS' } as const
export const LIST_REQUEST_FROM = { store: 'STORE', search: 'SEARCH' } as const

/**
 * Business coverage of a manning agency: for which ships it has seafarers (`vesselTypes`). The name is what the server keeps. Its
 * text is "BU_code_crewVesselType_" and the name without blanks and signs: a new name needs such a text.
 */
export const crewVesselTypes = [
  ...['Bulk Carrier', 'Container Ship', 'General Cargo', 'Tanker (Oil/Product)', 'Tanker (Chemical)'],
  ...['Tanker (LNG/LPG)', 'Ro-Ro', 'Passenger Ship', 'Offshore'],
]

/**
 * Marine services: what an order is (`type`, a number). It decides which page shows the order, what is asked there, and how it is
 * paid.
 */
export const marineOrderTypes = {
  /** Of the first generation, which the server still lists. */
  first: 1,
  /** The same, for orders that are only read once their quotation is accepted. */
  firstReadOnly: 2,
  service: 3,
  /** Shown as the last one is. */
  otherService: 4,
  /** Cash to master. */
  cash: 5,
  /** An endorsement of a seafarer's papers that no page shows. */
  unshownEndorsement: 6,
  endorsement: 7,
} as const

/**
 * Marine services: how far an order has come (`status`). Order cards and pages show it, and it decides under which tab an
 * order is found. The other statuses, such as "Open" and "In Progress", are agreed.
 */
export const marineOrderStatuses = {
  cancelled: 'Cancelled',
  /** A provider was appointed. */
  appointed: 'Appointed',
} as const

/** The same for orders of the first generation, which the server still lists. "New" and "Quoted" are agreed. */
export const firstMarineOrderStatuses = {
  /** The customer has accepted the quotation. */
  confirmed: 'Confirmed',
  paid: 'Paid',
  jobCompleted: 'Job Completed',
  closed: 'Closed',
  reviewed: 'Reviewed',
} as const

/**
 * Cash to master: where in the port the cash is handed over (`ctmLocation`). The order form offers these places, and the
 * order's page names the chosen one. Here the server's code stands before the colon, and the key of the text that users
 * read behind it.
 */
export const cashLocations = {
  ANCHORAGE: 'MS_at_anchorage',
  BERTH: 'MS_at_berth',
  SHIPYARD: 'MS_in_shipyard',
} as const

/**
 * Ship sales: countries in which ships are built, those that build most first. Buyers filter by them (`builtCountrys`), and
 * sellers choose one. Codes of two or three letters; the application knows the names.
 */
export const builderCountries = [
  ...['CN', 'JP', 'KR', 'VN', 'PH', 'TR', 'IT', 'DE', 'NL', 'NO', 'FI', 'FR', 'ES', 'PL', 'RO'],
  ...['HR', 'GB', 'US', 'BR', 'IN', 'ID', 'MY', 'SG', 'AU'],
]

/**
 * Ship sales: what buyers look for most among the labels of vessels (`vesselLabels`), offered as "Features" in the filter.
 * `value` is the server's code, `title` the key of the text that users read.
 */
export const popularLabels = [
  { value: 'bwts', title: 'SP_label_bwts' },
  { value: 'scrubber', title: 'SP_label_scrubber' },
  { value: 'eco', title: 'SP_label_eco' },
  { value: 'sspassed', title: 'SP_label_survey_passed' },
  { value: 'japan', title: 'SP_label_japan' },
  { value: 'grabs', title: 'SP_label_grabs' },
  { value: 'ice', title: 'SP_label_ice' },
  { value: 'resale', title: 'SP_new_building_resale' },
  { value: 'demolition', title: 'SP_forDemolition' },
] as const

/**
 * Ship sales: types of vessels, in what users write themselves of one to sell (`vesselType`) or to buy (`vesselTypes`). Here,
 * too, the server's code stands before the colon, and the key of the text that users read behind it. A code that is missing
 * here reads "Others".
 */
export const ownVesselTypes: Record<string, string | undefined> = {
  'DRY BULK': 'SP_dry_bulk',
  TANKER: 'SP_tanker',
  CONTAINER: 'SP_container',
  GAS: 'SP_lng',
  CHEMICAL: 'SP_chemical',
  OFFSHORE: 'SP_offshore',
  OSV: 'SP_offshore',
  YACHT: 'SP_yacht',
}

/**
 * Requests of all lines of business: the groups in which the server describes one (`group`). Each is a section on the page
 * of the request, and its name decides how the section is drawn. Its heading is the text "RFQHeader_" and the name, with "_"
 * for blanks and signs: a new name needs such a text.
 */
export const RFQHeader = {
  Insurance_Details: 'Insurance_Details',
  Enquiry_Details: 'Enquiry_Details',
  Cargo_Details: 'Cargo_Details',
  Vessel_Information: 'Vessel_Information',
  Product_Information: 'Product_Information',
  Purpose_of_Call: 'Purpose_of_Call',
  Fuel_Details: 'Fuel_Details',
  Delivery_Address: 'Delivery_Address',
  Delivery_Requirement: 'Delivery_Requirement',
  Remarks: 'Remarks',
  Payment_Method: 'Payment_Method',
  Attachments: 'Attachments',
} as const

/** The same for quotations. Here the text of the heading begins with "QuotationHeader_". */
export const QuotationHeader = {
  Quotation_Details: 'Quotation_Details',
  /** Ship supply: who brings the goods. */
  Delivery_Method: 'Delivery_Method',
  /** Crewing: one group for each rank. */
  Crew_Wages: 'Crew_Wages',
  Summary: 'Summary',
  Attachments: 'Attachments',
  Remarks: 'Remarks',
  Quotation_Validity: 'Quotation_Validity',
  Payment_Method: 'Payment_Method',
} as const

/**
 * Requests and orders of all lines of business: how far one has come (`orderStatus`). Their lists are asked for by the same
 * codes (`status`), one tab each, and it decides who may quote, change, follow or pay.
 */
export const orderStatuses = {
  /** Asks for those of every status. */
  all: 'ALL',
  open: 'O',
  /** A quotation was accepted, and the order is under way. */
  accepted: 'A',
  delivered: 'V',
  completed: 'Z',
  cancelled: 'C',
  /** Another seller was taken. */
  closed: 'X',
  expired: 'E',
  draft: 'D',
} as const

/** The same orders: how far the delivery or the service has come (`deliveryStatus`). */
export const DeliveryStatus = {
  Open: 'OPEN',
  /** The seller is done, and the buyer has to confirm it. */
  PendingAppointed: 'PENDING_APPOINTED',
  Appointed: 'APPOINTED',
} as const

/** Requests of all lines of business: what the buyer may still change (`rfqEditType`). */
export const RFQEditType = {
  /** Nothing. */
  normal: 'normal',
  edit: 'edit',
  /** Only how long it is open. */
  edit_validity: 'edit_validity',
} as const
export type RFQEditType = (typeof RFQEditType)[keyof typeof RFQEditType]

/**
 * The quotations for a request: how the server marks the one that the buyer has accepted (`quotationTag`). It is shown in blue.
 * These codes are others than those of a quotation's status.
 */
export const quotationTags = { awarded: 'AWARDED' } as const

/**
 * Port agency: the groups of expenses in which a quotation is written. The server names them in the form (`expense`), and gets
 * each under its name. "optDiscountItem", which is taken off, is agreed.
 */
export const portExpenses = {
  port: 'portExpenseItem',
  agency: 'agencyItem',
  husbandry: 'husbandryItem',
  discount: 'optDiscountItem',
} as const

/**
 * Port agency: what a vessel calls for (`purposes`). The request for a port call, the accounts of the agencies and the search
 * of the home screen go by it.
 */
export const PurposeEnum = {
  CARGO_OPERATIONS: 'CARGO_OPERATIONS',
  BUNKERING_OPERATIONS: 'BUNKERING_OPERATIONS',
  HUSBANDRY: 'HUSBANDRY',
} as const

/**
 * Port agency: how a husbandry service is entered (`serviceType`). It goes out with each service of a port call. The last is
 * that of a single field (`fieldType`), one of whose values is chosen.
 */
export const FieldType = {
  /** The user has named it. */
  CUSTOM: 'CUSTOM',
  /** It is only ticked. */
  CHECKBOX: 'CHECKBOX',
  TEXT_INPUT: 'TEXT_INPUT',
  UNKNOWN: 'UNKNOWN',
  MULTI_FIELDS: 'MULTI_FIELDS',
  TEXT_INPUT_WITH_SELECT: 'TEXT_INPUT_WITH_SELECT',
  SELECT: 'SELECT',
} as const
