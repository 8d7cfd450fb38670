import { type Deal, findDeal } from '../../market/deals'
import { defineKind, type Kind, type Step } from '../../market/kinds'
import { apply, byDeskAfterChange } from '../../market/steps'
import type { Posted } from '../market/records'
import { changesOf } from './changes'
import { listingFor, type Sale, type Wish } from './records'

// "O" new, "D" taken up, "Q" under negotiation, "Z" completed, "C" withdrawn.

type Form = Record<string, unknown>

const TAKEN_UP = 'This is already being worked on'

function write(deal: Deal<Sale | Wish>, form: Form) {
  const { changes = [] } = deal.details
  deal.details = { ...deal.details, ...form, changes: [...changes, changesOf(deal.details, form)] }
}

const withdraw: Step<Sale | Wish> = {
  by: 'buyer',
  from: ['O', 'D', 'Q'],
  to: 'C',
  refuse: ({ details }) => (details.wip ? TAKEN_UP : undefined),
}

/** It follows the furthest of the enquiries that buyers send for its listing. */
const saleSteps: Record<string, Step<Sale>> = {
  edit: {
    by: 'buyer',
    from: ['O'],
    change(sale, form: Form) {
      write(sale, form)
      const listing = findDeal<Posted>(sale.details.listingId)
      if (listing) listing.details = { ...listingFor(sale), views: listing.details.views }
    },
  },
  takeUp: { from: ['O'], to: 'D' },
  answer: { from: ['O', 'D'], to: 'Q' },
  sold: {
    from: ['O', 'D', 'Q'],
    to: 'Z',
    change: ({ details }, { price, buyer }: { price?: number; buyer?: string }) =>
      void Object.assign(details, { soldPrice: price, soldTo: buyer }),
  },
  withdraw: {
    ...withdraw,
    change({ details }) {
      const listing = findDeal<Posted>(details.listingId)
      if (listing) apply(listing, 'withdraw')
    },
  },
}

/** What becomes of a listing, its sale record tells its owner. */
export function tellSale(listing: Deal<Posted> | undefined, step: 'takeUp' | 'answer' | 'sold', form = {}) {
  const sale = findDeal<Sale>(listing?.details.saleId)
  if (sale && saleSteps[step]?.from.includes(sale.status)) apply(sale, step, form)
}

/** It stays with the desk. */
const wishSteps: Record<string, Step<Wish>> = {
  edit: { by: 'buyer', from: ['O'], change: write },
  takeUp: { ...byDeskAfterChange, from: ['O'], to: 'D' },
  negotiate: { from: ['O', 'D'], to: 'Q' },
  complete: { from: ['O', 'D', 'Q'], to: 'Z' },
  withdraw,
}

/** The lists and pages of all general requests show them too. */
const shared: Kind = {
  steps: {},
  stage: ({ status }) => ('DQ'.includes(status) ? 'O' : status),
  row: () => ({ deliveryStatus: '' }),
  meanwhile: { D: TAKEN_UP, Q: TAKEN_UP },
  notice: () => undefined,
}

export const sales = defineKind<Sale>({ ...shared, steps: saleSteps })
export const wishes = defineKind<Wish>({
  ...shared,
  steps: wishSteps,
  asForm({ details }) {
    const [cpPhoneCode2D, dialling] = (details.cpPhoneCode ?? '').split('_')
    return { ...details, cpPhoneCode2D, cpPhoneCode: dialling && `+${dialling}` }
  },
})
