import { addDeal, type Party } from '../../market/deals'
import { userNamed } from '../../market/parties'
import { DAY } from '../../market/times'
import { turn } from '../../records/lists'
import { markSamples } from './marks'
import type { Posted, Posting, Wanted } from './records'
import { type Ship, ships } from './ships'

const ACCOUNTS = ['buyer', 'both', 'cargoOwner'] as const
/** On sale, pending, sold, withdrawn: the first of them is what buyers find. */
const STATUSES = ['O', 'P', 'Z', 'C']
/** The general requests begin the line. */
const FIRST = 2001

function post(ship: Ship, seller: Party, status: string, index: number): Posting {
  const { imo, minPrice, maxPrice, builtCountry, remarks } = ship
  const time = Date.now() - (index + 1) * DAY
  return addDeal<Posted>(
    'SP',
    {
      ...{ kind: 'shipsales.posting', status, seller, isSample: true, place: FIRST + index },
      details: {
        ...{ imo, builtCountry, remarks, newBuildingFlag: 0, exepectedCurrency: 'USD', vesselImages: [] },
        ...{ minPrice: String(minPrice), maxPrice: String(maxPrice), deliveryArea: ship.deliveryArea },
        ...{ deliveryStartTime: Date.now() + ship.deliveryStart * DAY, views: 37 + ((index * 53) % 400) },
        deliveryEndTime: Date.now() + ship.deliveryEnd * DAY,
      },
    },
    time,
  )
}

export function marketSamples() {
  const owners = ACCOUNTS.map((account) => ({ userId: userNamed(account).id }))
  // Each account has one of each; what is left is on sale, by turns.
  const own = ACCOUNTS.length * STATUSES.length
  const listed = ships.map((ship, index) =>
    post(ship, turn(owners, index), index < own ? turn(STATUSES, Math.floor(index / 3)) : 'O', index),
  )
  markSamples(listed)
  const onSale = listed.filter(({ status }) => status === 'O')
  for (const [index, buyer] of owners.entries())
    for (const [place, status] of ['O', 'D', 'Q', 'Z'].entries()) {
      const posting = onSale.filter(({ seller }) => seller?.userId !== buyer.userId)[index * 4 + place]
      if (!posting) continue
      const { minPrice = '', maxPrice = '' } = posting.details
      const details: Wanted = {
        ...{ vesselFormId: posting.id, minPrice, maxPrice, currency: 'USD', cpEmail: 'buyer@ship.example' },
        ...{ cpName: 'Mara Lindqvist', cpPhoneCode: '65', cpMobileNumber: '81230001', cpCompanyName: '' },
        remarks: 'May we inspect her at the next discharging port?',
      }
      const { seller } = posting
      addDeal<Wanted>('SP', {
        ...{ kind: 'shipsales.enquiry', status, buyer, seller, details, isSample: true },
        place: FIRST + 500 + index * 10 + place,
      })
    }
}
