/*
 * Makes the companies that the sample market trades with. `SAMPLES` holds what is written by hand,
 * and `companyOf` derives the rest from a sample's name, country and position in the list. Lines
 * of business bring further, complete companies through `addCompanies`. Both end up in
 * `companies`, the samples first.
 */
import { companyStatuses } from '@/core/settings/codes'
import { badgeOf } from '../pictures'
import { countryOf } from './countries'
import { sampleId, sampleList } from './lists'

/**
 * Says what a company is, while `categories` says what it deals in. Both are needed, since ship
 * owners and suppliers below share many of the same categories.
 */
export type BusinessCode =
  'cargo_owner' | 'shipowner' | 'manning_agency' | 'supplier' | 'all_supplier' | 'hrb_supplier'

/**
 * Every field has a value, even where a sample gives none: `companyOf` fills the gaps. A company
 * that comes through `addCompanies` is not completed and has to bring them all.
 */
export interface Company {
  /**
   * Text, because these ids have 19 digits and a JavaScript number is exact only to about 16.
   * Converting one to a number could make two neighbours equal.
   */
  id: string
  name: string
  bizType: BusinessCode
  /** Sub-categories, whose first two letters name the business line. */
  categories: string[]
  /** "A" active, "P" waiting for the operator's review. */
  status: 'A' | 'P' | typeof companyStatuses.suspended
  countryCode: string
  /**
   * Like `countryName` and `phoneDialingCode`, looked up from the country's two-letter code, and
   * empty where that code is not found.
   */
  countryCode3d: string
  countryName: string
  city: string
  address: string
  postcode: string
  /**
   * Year, month and day with fixed widths, so dates sort correctly as plain text.
   */
  registerDate: string
  logoUrl: string
  email: string
  contactName: string
  /**
   * Kept apart from `phoneNumber`, which has no country prefix of its own.
   */
  phoneDialingCode: string
  phoneNumber: string
  /** Out of five. */
  rating: number
  introduction: string
}

/**
 * What the sample ship owners with general needs deal in. Two of them hold this very array and not
 * a copy, so changing the categories of one in place would change the other's as well.
 */
const BUYS = ['BUBUS', 'SSSPA', 'SSSSO', 'SSLUB', 'SSPRV', 'PAPAS', 'MSLOG', 'MSSRP', 'CWMAN', 'SNPP']
/**
 * Starts with everything in `BUYS`, so whatever those ship owners look for, the suppliers with
 * this list can offer. A code added to `BUYS` reaches them too; the seven further ones are theirs
 * alone.
 */
const SELLS = [...BUYS, 'SSMSU', 'SSCIN', 'MSISS', 'MSSYS', 'MSSCL', 'MSSRN', 'MSOMS']

/**
 * Picked from `Company`, so a field that is renamed or retyped there is checked here as well. What
 * is left out is what `companyOf` works out.
 */
type Sample = Pick<
  Company,
  'name' | 'bizType' | 'categories' | 'city' | 'address' | 'contactName' | 'introduction'
> & {
  /**
   * The two-letter code, from which the three-letter one, the name and the dialing code follow. It
   * becomes `countryCode` and does not stay in the company under this name.
   */
  country: string
  /**
   * Only needed for a company that is not active, as a missing status becomes “A”.
   */
  status?: Company['status']
}

/**
 * The order counts: id, postcode, register date, phone number and rating all come from the
 * position. A company put in the middle changes them for all that follow, so new ones belong at
 * the end.
 */
const SAMPLES: Sample[] = [
  {
    name: 'Northern Lantern Shipping Pte. Ltd.',
    bizType: 'shipowner',
    categories: BUYS,
    country: 'SG',
    city: 'Singapore',
    address: '18 Lantern Quay, #07-02',
    contactName: 'Mara Lindqvist',
    introduction: 'Owns and manages eight bulk carriers and a product tanker.',
  },
  {
    name: 'Tide and Anvil Marine Supplies Pte. Ltd.',
    bizType: 'supplier',
    categories: SELLS,
    country: 'SG',
    city: 'Singapore',
    address: '5 Chandler Loop',
    contactName: 'Teo Kai Wen',
    introduction: 'Stores, spare parts, bunkers and agency at every berth of the port, day and night.',
  },
  {
    name: 'Amber Quay Maritime Co., Ltd.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC', ...BUYS],
    country: 'CN',
    city: 'Shanghai',
    address: '266 Amber Quay Road, Hongkou',
    contactName: 'Shen Yulan',
    introduction: 'Charters out six vessels between East Asia and the Indian Ocean.',
  },
  {
    name: 'Saltgrass Commodities Ltd.',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'CH',
    city: 'Geneva',
    address: 'Quai des Saules 9',
    contactName: 'Ilse Baumgartner',
    introduction: 'Grain, fertiliser and minerals, about three million tonnes a year.',
  },
  {
    name: 'Pale Harbour Traders S.A.',
    bizType: 'shipowner',
    categories: BUYS,
    country: 'GR',
    city: 'Piraeus',
    address: '41 Akti Lefki',
    contactName: 'Nikos Vardalis',
    introduction: 'Coastal trade in the Aegean.',
    status: companyStatuses.suspended,
  },
  {
    name: 'Seven Ropes Crew Management Inc.',
    bizType: 'manning_agency',
    categories: ['CWMAN'],
    country: 'PH',
    city: 'Manila',
    address: '1204 Mabini Pier Street, Ermita',
    contactName: 'Rosario Quiambao',
    introduction: 'Officers and ratings for bulk carriers, tankers and container ships.',
  },
  {
    name: 'Deepwell Bunkering B.V.',
    bizType: 'supplier',
    categories: ['BUBUS', 'BUSUR', 'BUOIL'],
    country: 'NL',
    city: 'Rotterdam',
    address: 'Peilkade 77',
    contactName: 'Joost van der Wiel',
    introduction: 'Marine fuel by barge from Antwerp to Hamburg.',
  },
  {
    name: 'Cormorant Point Bunkers LLC',
    bizType: 'supplier',
    categories: ['BUBUS'],
    country: 'AE',
    city: 'Fujairah',
    address: 'Anchorage Road 3',
    contactName: 'Salim Al Mazroui',
    introduction: 'Fuel at the anchorage, with mass flow meters on every barge.',
  },
  {
    name: 'Lighthouse Row Agencies Sdn. Bhd.',
    bizType: 'supplier',
    categories: ['PAPAS', 'MSLOG'],
    country: 'MY',
    city: 'Port Klang',
    address: '12 Jalan Rumah Api',
    contactName: 'Nurul Izzah Rahim',
    introduction: 'Port agents in all Malaysian ports since 1988.',
  },
  {
    name: 'Ironwake Ship Repair Co., Ltd.',
    bizType: 'supplier',
    categories: ['MSSRP', 'MSSCL', 'SSSPA'],
    country: 'CN',
    city: 'Zhoushan',
    address: '8 Drydock Avenue, Putuo',
    contactName: 'Gu Wenbo',
    introduction: 'Two docks for vessels up to 180,000 tonnes deadweight.',
  },
  {
    name: 'Copperline Lubricants GmbH',
    bizType: 'supplier',
    categories: ['SSLUB', 'BUOIL'],
    country: 'DE',
    city: 'Hamburg',
    address: 'Messingdamm 20',
    contactName: 'Frauke Petersen',
    introduction: 'Cylinder, system and gear oils in 300 ports.',
  },
  {
    name: 'Fairlead Provisions Ltda.',
    bizType: 'supplier',
    categories: ['SSPRV', 'SSSSO', 'SSCIN'],
    country: 'BR',
    city: 'Santos',
    address: 'Rua do Cabresto 155',
    contactName: 'Beatriz Monteiro',
    introduction: 'Fresh provisions and bonded stores along the Brazilian coast.',
  },
  {
    name: 'Harborly Marketplace Pte. Ltd.',
    bizType: 'hrb_supplier',
    categories: SELLS,
    country: 'SG',
    city: 'Singapore',
    address: '1 Harborly Place',
    contactName: 'Customer Service',
    introduction: 'The platform’s own store.',
  },
  {
    name: 'Thymari Sea Transport S.A.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'GR',
    city: 'Piraeus',
    address: '12 Odos Thymariou',
    contactName: 'Eleni Karavasili',
    introduction: 'Bulk carriers and tankers, family owned in the third generation.',
  },
  {
    name: 'Yukimine Kisen K.K.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'JP',
    city: 'Kobe',
    address: '3-8 Yukimine Building, Chuo',
    contactName: 'Haruto Inagaki',
    introduction: 'Japanese-built ships, most of them on long charters.',
  },
  {
    name: 'Lanting Ocean Shipping Co., Ltd.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'CN',
    city: 'Ningbo',
    address: '88 Lanting Road, Beilun',
    contactName: 'Wu Zhiyuan',
    introduction: 'Bulk, chemicals and containers between China and the world.',
  },
  {
    name: 'Sundbakken Rederi AS',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'NO',
    city: 'Bergen',
    address: 'Sundbakken 14',
    contactName: 'Ragnhild Tveito',
    introduction: 'Tankers, gas carriers, coasters and supply vessels in northern waters.',
  },
  {
    name: 'Heather and Brine Ships Ltd.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'GB',
    city: 'Leith',
    address: '5 Brine Wynd',
    contactName: 'Fergus Abercairn',
    introduction: 'Dry cargo and product tankers under one roof.',
  },
  {
    name: 'Monsoon Gate Shipping Pte. Ltd.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'SG',
    city: 'Singapore',
    address: '77 Monsoon Gate, #12-01',
    contactName: 'Anjali Menon',
    introduction: 'From barge tow to panamax, all over the Indian Ocean.',
  },
  {
    name: 'Incirli Denizcilik A.S.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'TR',
    city: 'Istanbul',
    address: 'Incirli Yokusu 9',
    contactName: 'Selin Dagdeviren',
    introduction: 'Coasters, chemical tankers and tugs from the Black Sea to Suez.',
  },
  {
    name: 'White Awning Yachts Ltd.',
    bizType: 'shipowner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'MT',
    city: 'Valletta',
    address: 'Strada Bianca 21',
    contactName: 'Oriana Zammit',
    introduction: 'Motor and sailing yachts with crew, by the week or by the season.',
  },
  {
    name: 'Ferncroft Grain S.A.',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'CH',
    city: 'Lausanne',
    address: 'Chemin des Fougeres 3',
    contactName: 'Matthieu Corbaz',
    introduction: 'Grain, oilseeds and sugar from eleven origins.',
  },
  {
    name: 'Red Gully Minerals Pty Ltd',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'AU',
    city: 'Perth',
    address: '40 Gully Parade',
    contactName: 'Imogen Tarrant',
    introduction: 'Iron ore, coal and bauxite for mills in Asia.',
  },
  {
    name: 'Jinhe Steel Trading Co., Ltd.',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'CN',
    city: 'Tianjin',
    address: '6 Jinhe Square',
    contactName: 'Liu Peishan',
    introduction: 'Steel, scrap and project cargo.',
  },
  {
    name: 'Tallow Lane Oils Sdn. Bhd.',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'MY',
    city: 'Johor Bahru',
    address: '19 Jalan Lilin',
    contactName: 'Farah Iskandar',
    introduction: 'Vegetable oils and chemicals in bulk.',
  },
  {
    name: 'Coldharbour Energy Trading Ltd.',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'GB',
    city: 'London',
    address: '2 Coldharbour Steps',
    contactName: 'Dominic Ashgrove',
    introduction: 'Crude oil, products and gas.',
  },
  {
    name: 'Short Sea Crates B.V.',
    bizType: 'cargo_owner',
    categories: ['CHCVC', 'CHCTC'],
    country: 'NL',
    city: 'Rotterdam',
    address: 'Kistenkade 8',
    contactName: 'Femke Oosterveld',
    introduction: 'Charters in container ships, offshore vessels and yachts for its clients.',
  },
]

/**
 * Derives the same values on each run, as nothing here is random. For index 4, the postcode is
 * 10000 + 4 × 731 = 12924, the date 2013-03-14, the phone number 62300000 + 4 × 4117 = 62316468
 * and the rating about 4.3. The date starts over after 15 companies and the rating after 11, which
 * keeps the day between 10 and 24, always two digits, and the rating between 3.9 and 4.9. The
 * email takes the first word of the name, so two companies that begin alike would share one.
 */
function companyOf({ country, status = 'A', ...sample }: Sample, index: number): Company {
  // `name` is the country's here; the company's own is `sample.name`. An unknown country gives
  // empty texts and no error.
  const { iso3 = '', name = '', phonecode = '' } = countryOf(country) ?? {}
  return {
    ...sample,
    id: sampleId('2203850000000000101', index),
    status,
    countryCode: country,
    countryCode3d: iso3,
    countryName: name,
    postcode: String(10_000 + index * 731),
    registerDate: `${2009 + (index % 15)}-03-${10 + (index % 15)}`,
    logoUrl: badgeOf(sample.name),
    email: `office@${sample.name.split(' ')[0]?.toLowerCase()}.example`,
    phoneDialingCode: phonecode,
    phoneNumber: String(62_300_000 + index * 4_117),
    rating: 3.9 + (index % 11) / 10,
  }
}

/** Those of the lines of business. */
const added: Company[] = []

/**
 * Passed as a function, so each run builds new company objects and takes in whatever `added` has
 * by then. The added ones are copied, so that changing a top-level field of a listed copy leaves
 * the one in `added` as it was. The copy is shallow: their `categories` are still shared.
 */
export const companies = sampleList(() => [...SAMPLES.map(companyOf), ...added.map((one) => ({ ...one }))])

/**
 * Takes finished companies with ids of their own, which must not repeat those of the samples.
 * Nothing checks for duplicates, so calling it twice with the same company lists it twice.
 */
export function addCompanies(...more: Company[]) {
  // Both pushes are needed: `added` keeps the companies for the next time the list is built, and
  // `companies` shows them in the list as it is now.
  added.push(...more)
  companies.push(...more)
}
