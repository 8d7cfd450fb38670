/*
 * Lays down the steps that postings and purchase enquiries can take: from which status, to which,
 * and what else a step sets off. The two kinds meet in match, which ties an enquiry to a vessel
 * and puts its card in the chat. That happens from either side: when a posting comes on sale,
 * through matchWaiting, or when the desk takes up an enquiry. Closing an enquiry as sold also
 * moves its posting to sold, records the price and may ask the buyer for a review.
 */
import type { PostingForm } from '@/shipsales/records'
import { askForReview } from '../../company/invitations'
import { dealsOf, findDeal } from '../../market/deals'
import { defineKind, type Step } from '../../market/kinds'
import { buyerOf, usersOf } from '../../market/parties'
import { apply, byDesk, byDeskAfterChange } from '../../market/steps'
import { companyOf } from '../../records/users'
import { tellSale } from '../own/steps'
import { sectorOf } from './listing'
import {
  buildersOf,
  type Enquiry,
  isParty,
  type Posted,
  type Posting,
  postingFor,
  shipOf,
  type Wanted,
} from './records'
import { ageOf, capacityOfShip } from './ships'
import { enquiryCard, putCard, vesselCard } from './talk'

/** A buyer has described a vessel, and none was found yet. */
const isOpen = (enquiry: Enquiry) => !postingFor(enquiry)

/**
 * A wish left empty fits any vessel, and a vessel of several builders needs just one that fits. An
 * enquiry for capacity 2 with no age takes a ship of 25,000 DWT however old she is. New buildings
 * and existing ships are kept apart, and buyers are not offered their own vessel.
 */
function suits({ details, buyer }: Enquiry, posting: Posting) {
  const { vesselType, dwt, age, builtCountry } = details
  const fits = (wanted: string | undefined, own: string | undefined) => !wanted || wanted === own
  const ship = shipOf(posting)
  return (
    !isParty(posting.seller, buyer?.userId ?? buyer?.deviceId ?? '') &&
    Boolean(details.newBuildingNum) === Boolean(posting.details.newBuildingFlag) &&
    fits(vesselType, sectorOf(ship)) &&
    fits(dwt, capacityOfShip(ship)) &&
    fits(age, ageOf(ship.builtYear)) &&
    buildersOf(ship).some((country) => fits(builtCountry, country))
  )
}

/**
 * The enquiry has to hold the match before putCard runs, since putCard looks the posting up from
 * the enquiry and does nothing without one.
 */
function match(enquiry: Enquiry, posting: Posting) {
  enquiry.seller = posting.seller
  enquiry.details.matchedId = posting.id
  putCard(enquiry)
}

/** A vessel comes on sale: some have waited for one like her. */
export function matchWaiting(posting: Posting) {
  // Enquiries still at O are passed over: they look for a vessel themselves when the desk takes
  // them up. One posting can be matched to several enquiries.
  for (const enquiry of dealsOf<Wanted>('shipsales.enquiry'))
    if (enquiry.status === 'D' && isOpen(enquiry) && suits(enquiry, posting)) match(enquiry, posting)
}

/** "P" until the desk has checked it, then "O" on sale. */
const postingSteps: Record<string, Step<Posted>> = {
  edit: {
    by: 'seller',
    from: ['P'],
    // The form replaces the details as a whole, so a field it leaves out is gone. Views are
    // carried over, as they are not the seller's to set.
    change(posting, { id, deviceId, ...form }: PostingForm) {
      posting.details = { ...form, views: posting.details.views }
    },
  },
  publish: { ...byDeskAfterChange, from: ['P'], to: 'O', change: matchWaiting },
  withdraw: { by: 'seller', from: ['O'], to: 'C' },
  repost: { by: 'seller', from: ['C'], to: 'O', change: matchWaiting },
  sold: {
    from: ['O'],
    to: 'Z',
    // Without a price soldPrice stays undefined, and the list of sales falls back on the lowest
    // asking price. The void keeps the result of Object.assign from being returned.
    change: ({ details }, { price }: { price?: number }) => void Object.assign(details, { soldPrice: price }),
  },
}

/** "O" new, "D" taken up by the desk, "Q" since the seller has answered, "Z" when the vessel is sold. */
const enquirySteps: Record<string, Step<Wanted>> = {
  takeUp: {
    ...byDesk,
    from: ['O'],
    to: 'D',
    change(enquiry) {
      // An enquiry that already has its vessel finds nothing here, because isOpen fails for every
      // posting.
      const found = dealsOf<Posted>('shipsales.posting').find(
        (posting) => posting.status === 'O' && isOpen(enquiry) && suits(enquiry, posting),
      )
      if (found) match(enquiry, found)
      tellSale(postingFor(enquiry), 'takeUp')
    },
  },
  /** In the chat. */
  answer: { from: ['O', 'D'], to: 'Q', change: (enquiry) => tellSale(postingFor(enquiry), 'answer') },
  /** The operator has closed the sale. */
  sold: {
    from: ['O', 'D', 'Q'],
    to: 'Z',
    // Of two enquiries about one vessel, the first to be closed takes the posting from O to Z, and
    // the second is refused. One without a posting is refused as well.
    refuse: (enquiry) => (postingFor(enquiry)?.status === 'O' ? undefined : 'This vessel is not available'),
    change(enquiry, { price }: { price?: number }) {
      const posting = findDeal<Posted>(postingFor(enquiry)?.id)
      if (posting) apply(posting, 'sold', { price })
      // The company stands for the buyer if it is given; an empty one gives way to the contact's
      // name.
      const { cpCompanyName, cpName, cpEmail } = enquiry.details
      tellSale(posting, 'sold', { price, buyer: cpCompanyName || cpName })
      const [seller] = posting ? usersOf(posting, 'seller') : []
      const company = seller && companyOf(seller)
      // The address of the buyer's account goes before the one typed into the enquiry. No review
      // is asked for unless the seller has a company and an address is found.
      const email = buyerOf(enquiry)?.email ?? cpEmail
      if (company && email) askForReview(company.id, email)
    },
  },
}

export const postings = defineKind<Posted>({
  steps: postingSteps,
  meanwhile: {
    O: 'This vessel is already on sale',
    Z: 'This vessel has already been sold',
    C: 'This vessel has already been withdrawn',
  },
  card: vesselCard,
  // Sold and withdrawn postings stay public; those the desk has yet to check do not.
  isPublic: ({ status }) => status !== 'P',
  notice: () => undefined,
})
export const shipEnquiries = defineKind<Wanted>({
  steps: enquirySteps,
  card: enquiryCard,
  notice: () => undefined,
})
