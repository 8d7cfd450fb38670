import { badgeOf } from '../pictures'
import { countryOf } from './countries'
import { sampleId, sampleList } from './lists'

export type BusinessCode =
  'cargo_owner' | 'shipowner' | 'manning_agency' | 'supplier' | 'all_supplier' | 'hrb_supplier'

export interface Company {
  id: string
  name: string
  bizType: BusinessCode
  /** Sub-categories, whose first two letters name the business line. */
  categories: string[]
  /** "A" active, "B" suspended, "P" waiting for the operator's review. */
  status: 'A' | 'B' | 'P'
  countryCode: string
  countryCode3d: string
  countryName: string
  city: string
  address: string
  postcode: string
  registerDate: string
  logoUrl: string
  email: string
  contactName: string
  phoneDialingCode: string
  phoneNumber: string
  /** Out of five. */
  rating: number
  introduction: string
}

const BUYS = ['BUBUS', 'SSSPA', 'SSSSO', 'SSLUB', 'SSPRV', 'PAPAS', 'MSLOG', 'MSSRP', 'CWMAN', 'SNPP']
const SELLS = [...BUYS, 'SSMSU', 'SSCIN', 'MSISS', 'MSSYS', 'MSSCL', 'MSSRN', 'MSOMS']

type Sample = Pick<
  Company,
  'name' | 'bizType' | 'categories' | 'city' | 'address' | 'contactName' | 'introduction'
> & {
  country: string
  status?: Company['status']
}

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
    status: 'B',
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
]

function companyOf({ country, status = 'A', ...sample }: Sample, index: number): Company {
  const { iso3 = '', name = '', phonecode = '' } = countryOf(country) ?? {}
  return {
    ...sample,
    id: sampleId('2203850000000000101', index),
    status,
    countryCode: country,
    countryCode3d: iso3,
    countryName: name,
    postcode: String(10_000 + index * 731),
    registerDate: `${2009 + index}-03-${10 + index}`,
    logoUrl: badgeOf(sample.name),
    email: `office@${sample.name.split(' ')[0]?.toLowerCase()}.example`,
    phoneDialingCode: phonecode,
    phoneNumber: String(62_300_000 + index * 4_117),
    rating: 3.9 + (index % 11) / 10,
  }
}

export const companies = sampleList(() => SAMPLES.map(companyOf))
