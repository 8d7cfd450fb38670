/*
 * Fills the ship market with sample postings and enquiries for the three accounts in ACCOUNTS.
 * marketSamples posts the ships under the accounts by turns, adds a new building for each account,
 * hands the ship postings to markSamples and then lets each account enquire about vessels of the
 * others. The postings have to come first, since an enquiry is chosen from them by status and
 * copies their id, seller and prices. Dates are counted from the moment of the run, so the samples
 * do not grow stale.
 */
import { addDeal } from '../../market/deals'
import { userNamed } from '../../market/parties'
import { DAY } from '../../market/times'
import { turn } from '../../records/lists'
import type { User } from '../../records/users'
import { markSamples } from './marks'
import type { Posted, Posting, Wanted } from './records'
import { type Ship, ships } from './ships'

const ACCOUNTS = ['buyer', 'both', 'cargoOwner'] as const
/** On sale, pending, sold, withdrawn: the first of them is what buyers find. */
const STATUSES = ['O', 'P', 'Z', 'C']
/** The general requests begin the line. */
const FIRST = 2001

/** How buyers' questions reach a seller. */
const contactOf = ({ name, email, phoneDialingCode, phoneNumber }: User) => ({
  cpName: name,
  cpEmail: email,
  cpPhoneCode: phoneDialingCode,
  cpMobileNumber: phoneNumber,
})

/**
 * The index settles age, place and views together: index 0 is one day old, stands at 2001 and has
 * 37 views; index 8 is nine days old, stands at 2009 and has 37 + 424 % 400 = 61. Prices become
 * text, as a seller's form holds them, and readers turn them back with Number.
 */
function post(ship: Ship, seller: User, status: string, index: number): Posting {
  const { imo, minPrice, maxPrice, builtCountry, remarks } = ship
  const time = Date.now() - (index + 1) * DAY
  return addDeal<Posted>(
    'SP',
    {
      kind: 'shipsales.posting',
      status,
      isSample: true,
      place: FIRST + index,
      seller: { userId: seller.id },
      details: {
        ...contactOf(seller),
        imo,
        builtCountry,
        remarks,
        newBuildingFlag: 0,
        exepectedCurrency: 'USD',
        vesselImages: [],
        minPrice: String(minPrice),
        maxPrice: String(maxPrice),
        deliveryArea: ship.deliveryArea,
        deliveryStartTime: Date.now() + ship.deliveryStart * DAY,
        views: 37 + ((index * 53) % 400),
        deliveryEndTime: Date.now() + ship.deliveryEnd * DAY,
      },
    },
    time,
  )
}

/** Sister ships that a yard builds: the platform has not checked them yet. */
function postNewBuildings(seller: User, index: number) {
  // Places start at 2101, which keeps clear of the ships as long as there are no more than 100 of
  // them. With status P these wait for the publish step. For the three accounts they are Hull 1204
  // to 1206, with 2, 3 and 4 vessels.
  addDeal<Posted>('SP', {
    kind: 'shipsales.posting',
    status: 'P',
    isSample: true,
    place: FIRST + 100 + index,
    seller: { userId: seller.id },
    details: {
      ...contactOf(seller),
      name: `Hull ${1204 + index}`,
      imo: '',
      vesselType: 'CONTAINER',
      dwt: '6',
      engineModel: 'G80ME-C10.5',
      extraCapacity: '5900',
      extraCapacityUnit: 'TEU',
      builtCountry: 'KR,CN',
      newBuildingFlag: 1,
      newBuildingNum: 2 + index,
      minPrice: '74500000',
      maxPrice: '78000000',
      exepectedCurrency: 'USD',
      deliveryStartTime: Date.now() + 400 * DAY,
      deliveryEndTime: Date.now() + 700 * DAY,
      vesselImages: [],
      views: 0,
    },
  })
}

export function marketSamples() {
  const sellers = ACCOUNTS.map(userNamed)
  const owners = sellers.map(({ id }) => ({ userId: id }))
  // Each account has one of each; what is left is on sale, by turns.
  const own = ACCOUNTS.length * STATUSES.length
  // The first 12 ships give the statuses in threes: 0 to 2 are O, 3 to 5 are P, 6 to 8 are Z and 9
  // to 11 are C, while the seller changes with every ship. The 3 is the number of accounts and has
  // to change along with ACCOUNTS, or an account would miss a status.
  const listed = ships.map((ship, index) =>
    post(ship, turn(sellers, index), index < own ? turn(STATUSES, Math.floor(index / 3)) : 'O', index),
  )
  sellers.forEach(postNewBuildings)
  markSamples(listed)
  for (const [index, buyer] of owners.entries())
    for (const [place, status] of ['O', 'D', 'Q', 'Z'].entries()) {
      // What is completed has been sold.
      const state = status === 'Z' ? 'Z' : 'O'
      // Nobody enquires about a vessel of their own, and a completed enquiry needs a sold posting.
      // At least one such posting must exist for each buyer, as its details are read right away.
      const ofOthers = listed.filter((one) => one.status === state && one.seller?.userId !== buyer.userId)
      // Steps of four send the buyers to different stretches of the list: 0 to 3, 4 to 7 and 8 to
      // 11.
      const posting = turn(ofOthers, index * 4 + place)
      const { minPrice = '', maxPrice = '' } = posting.details
      const details: Wanted = {
        vesselFormId: posting.id,
        minPrice,
        maxPrice,
        currency: 'USD',
        cpEmail: 'buyer@ship.example',
        cpName: 'Mara Lindqvist',
        cpPhoneCode: '65',
        cpMobileNumber: '81230001',
        cpCompanyName: '',
        remarks: 'May we inspect her at the next discharging port?',
      }
      const { seller } = posting
      const time = Date.now() - (place + 1) * DAY
      // Ten places are kept for each buyer and four are used, so the last enquiry of the third
      // buyer stands at 2001 + 500 + 20 + 3 = 2524.
      const sample = {
        kind: 'shipsales.enquiry',
        status,
        isSample: true,
        place: FIRST + 500 + index * 10 + place,
      }
      addDeal<Wanted>('SP', { ...sample, buyer, seller, details }, time)
    }
}
