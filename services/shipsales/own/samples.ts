import { find2dCountryCode } from '@/components/select/countries'
import { fileAddress } from '../../files'
import { userNamed } from '../../market/parties'
import { DAY } from '../../market/times'
import { turn } from '../../records/lists'
import type { User } from '../../records/users'
import { vessels } from '../../records/vessels'
import { photoOf } from '../market/photos'
import { typeOf } from '../market/ships'
import { enterSale, enterWish } from './enter'

const ACCOUNTS = ['buyer', 'both', 'cargoOwner'] as const
/** New, taken up, under negotiation, completed, withdrawn. */
const STATUSES = ['O', 'D', 'Q', 'Z', 'C']
/** Those of the market come before. */
const FIRST = 3001

/** With a type that brokers have a name for. A copy would work out where each of them is. */
const forSale = vessels.flatMap((vessel) => {
  const type = typeOf({ type: vessel.hull()?.type ?? '' })
  return type ? { vessel, type } : []
})

/** How a record has come to its status. */
const STORIES: Record<string, [step: string, status: string][]> = {
  O: [],
  D: [['takeUp', 'D']],
  Q: [
    ['takeUp', 'D'],
    ['answer', 'Q'],
  ],
  Z: [
    ['takeUp', 'D'],
    ['answer', 'Q'],
    ['sold', 'Z'],
  ],
  C: [['withdraw', 'C']],
}
const historyOf = (status: string, time: number) =>
  [['send', 'O'], ...(STORIES[status] ?? [])].map(([step = '', to = ''], index) => ({
    step,
    status: to,
    time: time + index * DAY,
  }))

const contactOf = (user: User) => ({
  cpSalutation: 'Mr',
  cpName: user.name,
  cpEmail: user.email,
  cpMobileNumber: user.phoneNumber,
  cpPhoneCode: `${find2dCountryCode(user.phoneCountryCode)}_${user.phoneDialingCode}`,
  cpCompanyName: '',
  cpCountry: 'SGP',
  cpCity: 'Singapore',
  cpState: '',
})

function sell(user: User, status: string, index: number) {
  const { type, vessel } = turn(forSale, index * 3)
  const { name_of_ship: name, imo, deadweight: dwt, year, draught, flag } = vessel
  const price = Math.round(dwt / 8000 + 6) * 1_000_000
  const time = Date.now() - (70 + index) * DAY
  const sold = { soldPrice: price, soldTo: 'Southern Cross Bulk' }
  const report = { name: 'Valuation.pdf', url: fileAddress(`ship-sales/${name} valuation`), platform: 'HRB' }
  const letter = {
    createdUserName: 'Harborly',
    platform: 'HRB',
    createdDate: time + DAY,
    contentType: 1,
    content: 'Our valuation of your vessel',
    attachment: [report],
  }
  enterSale(
    user.id,
    {
      name,
      imo,
      vesselType: type.vesselType,
      vesselSubType: type.name,
      dwt,
      builtYear: year,
      flag,
      vesselStatus: 'Trading',
      builtCountry: 'CHN',
      geographicLocation: 'SOUTHEAST ASIA',
      portOfRegistry: 'Singapore',
      draft: draught,
      minPrice: price,
      maxPrice: price + 1_500_000,
      demolition: false,
      vesselImages: [{ fileName: `${name}.svg`, url: photoOf(imo, type.vesselType) }],
      ...(status === 'Z' && sold),
      ...(status === 'Q' && { wip: true, letters: [letter] }),
      ...(status === 'Q' && { platformMinPrice: price - 500_000, platformMaxPrice: price + 750_000 }),
    },
    { status, isSample: true, place: FIRST + index, time, history: historyOf(status, time) },
  )
}

const wish = (user: User, status: string, index: number) =>
  enterWish(
    user.id,
    {
      ...contactOf(user),
      vesselTypes: 'DRY BULK',
      vesselSubTypes: 'Supramax',
      dwtFrom: 50_000,
      dwtTo: 60_000 + index * 500,
      ageId: '3',
      builtCountry: 'JPN',
      flag: 'Panama',
      minPrice: 12_000_000,
      maxPrice: 16_500_000,
      remarks: 'Four cranes with grabs. Delivery in the Far East within three months.',
      ...(status === 'Q' && { wip: true }),
    },
    { status, isSample: true, place: FIRST + 100 + index, history: historyOf(status, Date.now() - 5 * DAY) },
  )

/** Each account has a record of both kinds in every state. */
export function ownSamples() {
  for (const [place, account] of ACCOUNTS.entries())
    for (const [state, status] of STATUSES.entries()) {
      const index = place * STATUSES.length + state
      sell(userNamed(account), status, index)
      wish(userNamed(account), status, index)
    }
}
