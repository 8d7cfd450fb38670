import { bidsOf, type Deal } from './deals'
import { formOf, kinds, stageOf } from './kinds'

// What holds for the bids of every line of business, in the words that all of them share.

/** Its offer has been taken. */
export const isOrder = (bid: Deal) => ['A', 'V', 'Z'].includes(stageOf(bid))
export const isFinished = (bid: Deal) => stageOf(bid) === 'Z'

/** Its sides still have to do with each other: an offer may come, or what was ordered. */
export const isUnderWay = (bid?: Deal) => bid !== undefined && !'ZXEC'.includes(stageOf(bid))

/** The accepted bid of a request; of a bid, itself. */
export const orderOf = (deal: Deal) => (deal.requestId ? [deal] : bidsOf(deal)).find(isOrder)

/** Its seller has offered something for the request as it stands. */
export const hasTerms = (bid: Deal) => Object.keys(formOf(bid)).length > 0

export const priceOf = (bid: Deal) => kinds[bid.kind]?.price?.(bid) || undefined
