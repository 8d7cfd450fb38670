/*
 * Describes the operations of the tools as data: what each is for, which fields it is sent and
 * answers, and what about it is still a guess or a question. The fields are written as short
 * texts: names with spaces between them, braces around the fields of a nested record, a question
 * mark after a field that may be missing, and a star where the names are left open. tools/index.ts
 * spreads all exports into its call of `heldTo`, under their own names, so renaming one changes
 * what that call receives. No request is handled here.
 */
import type { paths } from '@/tools/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * Ties the keys of the tables below to the names of the endpoints. A table of this type need not
 * hold every operation: `contract` has no entry for `terminal` or `berth`, while `assumed` has.
 * `purposes` is stricter, being a Record over the same names, so an endpoint added without a
 * purpose does not compile. Operations whose purpose begins with "Later:" have no route in
 * tools/index.ts or prices.ts; when one gets a handler, its purpose has to change along with it.
 */
type Tools = Contract<typeof paths>
/**
 * Both build tables of the type above from lists of names. `each` takes one description and gives
 * it to all the names after it, so four operations can share `{ answers: '*' }`; `about` takes
 * names alone, for `unplaced`. `namesOf` gets the paths only as a type, which is gone at run time,
 * so this module does not load the endpoints. The lists spread into these calls are marked `as
 * const`, which keeps the names as literal types rather than plain strings.
 */
const { each, about } = namesOf<typeof paths>()

/**
 * Shared by both freight indices. It ends after a closed brace, so what is added behind it stands
 * beside `startDate` and not within `pagination`: `getBDI` comes to "startDate pagination {
 * pageIndex pageSize } endDate". `getBTI` uses it bare, and its `endDate?` is listed under
 * `assumed` as a question. `pagination` carries no question mark, and has to come with each
 * request: the handlers in prices.ts take `pageIndex` and `pageSize` out of it at once and would
 * throw without it.
 */
const days = 'startDate pagination { pageIndex pageSize }'
/**
 * The head of what `tce_data` is sent, kept apart only for the length of that text. None of these
 * names has a question mark, unlike `LegType?` and `VoyageDays?` within `PortDtls`. Names differ
 * by a single letter, as `fWork` and `dWork` do, so case and spelling count. The text that it goes
 * into runs over two lines, and its line break and indentation become part of the string: whatever
 * reads these texts has to take any run of white space as one gap.
 */
const consumption = `Ballast Laden fWork fIdle FOUnitPrice AtSea dWork dIdle DOUnitPrice`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  getBDI:
    'the indices of the dry bulk market, day by day; days are milliseconds or texts, values numbers or texts with one',
  getBTI:
    'the indices of the tanker market, day by day; days are milliseconds or texts, values numbers or texts with one',
  createEnquiry:
    'asks the platform for a valuation by its experts; `code` 200 is a success, as a number or as a text',
  msitype: 'the types of vessels that can be valued: a bare list of texts',
  msiField: 'the form for a valuation by type, field by field',
  valuationWithMSI: 'what a vessel of one type is worth, by the form for that type: one field for each there',
  valuation: 'what one known ship is worth; “Min Value” and “Max Value” among the answers are in US dollars',
  ds_distance: 'the sea way between ports, and the miles of each leg',
  tce_bunker_price: 'the fuel prices with which the earnings of a voyage are reckoned; `code` 0 is a success',
  tce_data:
    'the time charter equivalent of a voyage: earnings, costs and days; all fields are numbers, and `LegType` is “Laden”, or missing in ballast',

  codes:
    'Later: the tables for reckoning the wages of a crew: ranks, nationalities, types of vessels, wage scales',
  calculateFullCrew: 'Later: the wages of a whole crew of one nationality',
  calculateMixedCrew: 'Later: the wages of a crew of several nationalities, rank by rank',
  country: 'the countries for which port costs can be reckoned',
  portList: 'the ports of one country for which port costs can be reckoned',
  field: 'what has to be filled in to reckon the costs of one port, field by field',
  calculate:
    'what a call at one port costs, item by item; each field of the form goes along under its `paramName`, and a refusal names the missing one in `label`',
  enquiry: 'Later: asks the platform for port costs that cannot be reckoned',
  searchVessel: 'vessels by name, with the particulars from which port costs are reckoned',
  allCurrencies: 'what a US dollar is worth in each currency',

  searchPort: 'Later: ports by name, for reckoning distances',
  valuatorSearch: 'Later: vessels by name, for valuing them',
  allField: 'Later: the form for a valuation, by the type of vessel at the end of the path',
  vesselFind: 'Later: vessels by their particulars, for the market tools',
  vesselFindByPhrase: 'Later: vessels by a part of their name',
  portFind: 'Later: ports by their particulars, for the market tools',
  terminal: 'Later: the terminals of the port at the end of the path',
  berth: 'Later: the berths of the terminal at the end of the path',
  agency: 'Later: the port agencies at one port',
  getCurrencyByCountryCode: 'the currency of a country, and what a US dollar is worth in it',
}

/** What the operator's servers are sent, and what they answer. Most of the tools answer without the usual envelope. */
export const contract: Tools = {
  getBDI: { sends: `${days} endDate`, answers: 'records { date bdi bci bpi bsi } total' },
  getBTI: { sends: days, answers: 'records { date bdti bcti } total' },

  valuation: {
    sends: 'name dwt? subtype yearBuild? imo countryOfBuild? ldt? iceClass geared',
    answers: 'data { fieldName value }',
  },
  msitype: {},
  msiField: { answers: 'label destKey must extra { type validation { from to } }' },
  valuationWithMSI: { sends: '*', answers: 'data? { lowestValue highestValue } lowestValue? highestValue?' },
  createEnquiry: { sends: 'name company email phone request', answers: 'code' },

  ds_distance: { sends: 'Ports RoutingPoints AntiPiracy AntiMeridian' },
  tce_bunker_price: { answers: 'code info' },
  tce_data: {
    sends: `${consumption} DailyHireRate CargoQty PerUnit OtherCost TotalCommissionPer
      PortDtls { LegType? VoyageDays? PortDaysWork PortDaysIdle }`,
    answers: `TotalFreight TotalVoyageDays TotalProfitLoss NetEarningPerDay CharterHireCost BunkerCost VoyageRelatedCost
      TotalVoyageCost FreightPerUnit`,
  },

  codes: { answers: 'code data { * }' },
  calculateFullCrew: {
    sends: 'nationality vessel_type_id wage_scale_standard_id',
    answers: 'code data { * }',
  },
  calculateMixedCrew: {
    sends: 'vessel_type_id wage_scale_standard_id crews { nationality rank_id quantity }',
    answers: 'code data { * }',
  },

  country: { answers: 'code data { country countryFullName }' },
  portList: { answers: 'code data { port }' },
  field: {
    answers: `code data { fieldName fieldType validation paramName units required disable length
      linked { paramName selections { value options } } }`,
  },
  calculate: {
    sends: 'country port rateOfExchangeLocalAgencyUsd typeOfVessel? portStay? *',
    answers: 'code data { fieldName value comment label }',
  },
  enquiry: { sends: '*', answers: 'code' },
  searchVessel: {
    answers: 'totalRecord data { name imo arrivalDraft breadth dwt flag grt loa nrt rgrt typeOfVessel }',
  },
  allCurrencies: { answers: 'code data { currency rate }' },

  searchPort: { sends: 'condition { name AtoBviaC_only } pageSize start' },
  agency: { sends: 'categoryCode bizType resultType pagination { pageIndex pageSize } portId' },
  getCurrencyByCountryCode: { answers: 'code data { rate countryCode defaultCurrency countryName }' },
}

/** Server and method of these are our guess. */
export const unplaced: Tools = about(
  ...(['getBDI', 'getBTI', 'msiField', 'valuationWithMSI'] as const),
  ...(['searchPort', 'valuatorSearch', 'allField', 'vesselFind', 'vesselFindByPhrase'] as const),
  ...(['portFind', 'terminal', 'berth', 'agency'] as const),
)

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Tools> = {
  'What are these sent, and what do they answer? The application does not ask for them yet.': {
    ...each({ answers: '*' }, 'searchPort', 'allField', 'terminal', 'berth', 'agency'),
    ...each({ sends: '*', answers: '*' }, 'valuatorSearch', 'vesselFind', 'vesselFindByPhrase', 'portFind'),
  },
  'Can the tanker indices be asked for up to a day, as the dry ones can?': { getBTI: { sends: 'endDate?' } },
  'Does the valuation by a type of vessel take that as `type`? And do the fields of its form come with these, as in your other forms?':
    {
      msiField: { sends: 'type', answers: 'component keyboard valueCheck' },
      valuationWithMSI: { sends: 'type' },
    },
  'Does the distance service know ports by their English names? And does it answer the nautical miles of each leg under these names? Without them there is no calculation of a voyage.':
    { ds_distance: { answers: 'Legs { Distance }' } },
  'How does the distance service tell ports of one name apart? It is sent names alone; where its way passes none of the places that we know of a port, we show no distance.':
    { ds_distance: {} },
  'Is each of the `Waypoints`, here and of “distance/v1/calc”, a pair of longitude and latitude? In another form, the way is not drawn.':
    { ds_distance: { answers: 'Waypoints' } },
  'Which moment stands for a day, here and of the prices of bunkers and crude oil? We take it for midnight in your own time zone, from UTC+10 to UTC-13.':
    { getBDI: {}, getBTI: {} },
  'Do the pages of the indices count from 1? If they count from 0, the charts are empty, and the lists lack their newest days.':
    { getBDI: {}, getBTI: {} },
  'Does the price of a fuel have these fields? We take it for fuel oil by the `type` “FO” or a `grade` such as “VLSFO”, and for diesel oil by “DO” or a grade such as “MGO”.':
    { tce_bunker_price: { answers: 'info { type grade price }' } },
  'Are the quantity of the cargo, in tonnes, and how much of it is handled in a day called `cargoQuantity` and `handlingRate` (`paramName`)? Where a port asks for both, we reckon its `portStay` from them, in days.':
    { field: {} },
  'Does the search for a vessel, whose port costs are reckoned, take the text under this name?': {
    searchVessel: { sends: 'name' },
  },
  'Which fields do the tables of crew costs have? The application does not ask for them yet.': each(
    {},
    ...(['codes', 'calculateFullCrew', 'calculateMixedCrew'] as const),
  ),
}
