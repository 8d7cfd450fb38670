import { fileAddress } from '../../files'
import { userNamed } from '../../market/parties'
import { DAY } from '../../market/times'
import { sceneOf } from '../../pictures'
import { turn } from '../../records/lists'
import type { User } from '../../records/users'
import { vessels } from '../../records/vessels'
import { enterSale, enterWish } from './enter'

const ACCOUNTS = ['buyer', 'both', 'cargoOwner'] as const
/** New, taken up, under negotiation, completed, withdrawn. */
const STATUSES = ['O', 'D', 'Q', 'Z', 'C']
/** Those of the market come before. */
const FIRST = 3001

/** Of types that the market sorts by. */
const forSale = vessels.filter(({ sector }) => ['DRY BULK', 'TANKER', 'CONTAINER'].includes(sector))
const SUBTYPES: Record<string, string | undefined> = {
  'DRY BULK': 'Panamax',
  TANKER: 'MR product tanker',
  CONTAINER: 'Feeder container ship',
}

const contactOf = (user: User) => ({
  ...{ cpSalutation: 'Mr', cpName: user.name, cpEmail: user.email, cpMobileNumber: user.phoneNumber },
  ...{ cpPhoneCode: `${user.phoneCountryCode}_${user.phoneDialingCode}`, cpCompanyName: '' },
  ...{ cpCountry: 'SGP', cpCity: 'Singapore', cpState: '' },
})

function sell(user: User, status: string, index: number) {
  const { name_of_ship: name, imo, sector, deadweight: dwt, year, draught, flag } = turn(forSale, index * 3)
  const price = Math.round((dwt ?? 20_000) / 1000) * 250_000
  const time = Date.now() - (70 + index) * DAY
  const sold = { soldPrice: price, soldTo: 'Southern Cross Bulk' }
  const report = { name: 'Valuation.pdf', url: fileAddress(`ship-sales/${name} valuation`), platform: 'HRB' }
  const letter = {
    ...{ createdUserName: 'Harborly', platform: 'HRB', createdDate: time + DAY, contentType: 1 },
    ...{ content: 'Our valuation of your vessel', attachment: [report] },
  }
  enterSale(
    user.id,
    {
      ...{ name, imo, vesselType: sector, vesselSubType: SUBTYPES[sector], dwt, builtYear: year, flag },
      ...{ vesselStatus: 'Trading', builtCountry: 'CHN', geographicLocation: 'SOUTHEAST ASIA' },
      ...{ portOfRegistry: 'Singapore', draft: draught, minPrice: price, maxPrice: price * 1.1 },
      vesselImages: [{ fileName: `${name}.svg`, url: sceneOf(name, 750, 500) }],
      ...(status === 'Z' && sold),
      ...(status === 'Q' && { wip: true, letters: [letter] }),
      ...(status === 'Q' && { platformMinPrice: price * 0.95, platformMaxPrice: price * 1.05 }),
    },
    { status, isSample: true, place: FIRST + index, time },
  )
}

const wish = (user: User, status: string, index: number) =>
  enterWish(
    user.id,
    {
      ...contactOf(user),
      ...{
        vesselTypes: 'DRY BULK',
        vesselSubTypes: 'Supramax',
        dwtFrom: 50_000,
        dwtTo: 60_000 + index * 500,
      },
      ...{ ageId: '3', builtCountry: 'JPN', flag: 'Panama', minPrice: 12_000_000, maxPrice: 16_500_000 },
      remarks: 'Four cranes with grabs. Delivery in the Far East within three months.',
      ...(status === 'Q' && { wip: true }),
    },
    { status, isSample: true, place: FIRST + 100 + index, time: Date.now() - (5 + index) * DAY },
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
