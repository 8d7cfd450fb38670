/*
 * Ties the two kinds of chartering deal, a cargo and an offer for it, to the steps, cards, tasks
 * and forms that the shared market code works with. Each key is the string that a deal carries in
 * its kind field, as in offerOf, so the two must stay the same.
 */
import { BizType } from '@/chat/ChatConstants'
import type { Deal } from '../market/deals'
import { type DealChat, defineKind, type ListedRow } from '../market/kinds'
import { cargoCard, offerCard } from './deals/cards'
import { examples } from './deals/examples'
import { charterersTask, ownersTask } from './deals/tasks'
import { asRequest, asShown } from './offers/shared'
import type { CargoDetails, Offer, OfferDetails } from './records'
import { cargoOf, cargoSteps, offerSteps } from './steps'

/**
 * Turns this line's own statuses into shared ones: an offer in S reads as A, and a status outside
 * the table, such as E, stays as it is.
 */
const stage = ({ status }: Deal) => ({ Q: 'O', S: 'A', F: 'Z' })[status] ?? status

/** Nothing is paid or confirmed on the pages that all lines share. */
const row = (): ListedRow => ({ deliveryStatus: '' })

/** The two talk alone, or with the chartering team that speaks for the charterer. */
function chat(offer: Offer): DealChat {
  // Both settings belong to the cargo, so the chats of all its offers follow them alike.
  const { anonymous, businessType } = cargoOf(offer).details
  return {
    bizType: BizType.CHARTERING,
    isPrivate: true,
    isAnonymous: anonymous,
    withDesk: businessType === 'Comm',
  }
}

export const kinds = {
  'chartering.cargo': defineKind<CargoDetails>({
    steps: cargoSteps,
    stage,
    row,
    card: cargoCard,
    task: charterersTask,
    asForm: asRequest,
    secrets: ['cargoName'],
  }),
  'chartering.offer': defineKind<OfferDetails>({
    steps: offerSteps,
    stage,
    row,
    examples,
    chat,
    meanwhile: {
      S: 'The recap has already been sent',
      F: 'The subjects have already been lifted',
    },
    card: offerCard,
    sellerTask: ownersTask,
    asForm: asShown,
  }),
}
