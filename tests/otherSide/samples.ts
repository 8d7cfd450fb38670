import { leftOut } from '@services/app'
import { type Deal, deals, findDeal, requestOf, wholeOf } from '@services/market/deals'
import { kinds, stageOf } from '@services/market/kinds'
import { isSide, sideOf, userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import type { Press } from '.'
import { type Move, make, movesOn } from './moves'

/** A business that failed has none. */
const noSample = (message: string) =>
  new Error([message, ...Object.entries(leftOut).map(([name, why]) => `services/${name}: ${why}`)].join('\n'))

/** Samples keep their ids when the records begin anew. */
const known = new Map<unknown, string>()

function sampleFor(line: string, key: unknown, isRight: (bid: Deal) => boolean) {
  resetRecords(line.slice(0, 2))
  const bid =
    findDeal(known.get(key)) ??
    deals.find((deal) => deal.requestId && isRight(deal)) ??
    // An order, or a question to one seller, has no request.
    deals.find((deal) => deal.seller && isRight(deal)) ??
    // What stays with the platform has nobody on the other side.
    deals.find(isRight)
  if (bid) known.set(key, bid.id)
  return bid
}

export const isOwn = ({ by: user }: Press, { by, id }: Pick<Move, 'by' | 'id'>) =>
  (by === 'buyer' || by === 'seller') && isSide(findDeal(id) as Deal, by, userNamed(user))

export const sideIn = (bid: Deal, { by }: Press) => sideOf(bid, userNamed(by)) ?? 'buyer'

/** What the step changes: the bid, or its request. */
export const changedBy = ({ step }: Press, bid: Deal) =>
  kinds[bid.kind]?.steps[step] ? bid : (requestOf(bid) as Deal)

/** Begins anew, with the first sample on which the user may press. */
export function beginFor(line: string, press: Press) {
  const { by, status, after = [], step } = press
  const isRight = (bid: Deal) =>
    bid.no.startsWith(line) &&
    (!status || bid.status === status) &&
    sideOf(bid, userNamed(by)) !== undefined &&
    (after.length > 0 || movesOn(bid).some((move) => move.step === step && isOwn(press, move)))
  const bid = sampleFor(line, press, isRight)
  if (!bid) throw noSample(`There is no sample of ${line} on which ${by} may ${step}`)
  for (const name of after) {
    const move = movesOn(bid).find((one) => one.step === name && one.id === bid.id)
    if (!move || make(move)) throw new Error(`The sample does not ${name}`)
  }
  return bid
}

/** Begins anew, with a request that nobody has answered yet, between two of the users. */
export function beginDeal(line: string, presses: Press[]) {
  const users = [...new Set(presses.map(({ by }) => by))].map(userNamed)
  const bid = sampleFor(line, line, (one) => {
    const steps = wholeOf(one).flatMap(({ kind }) => Object.values(kinds[kind]?.steps ?? {}))
    const isBetween = (['buyer', 'seller'] as const).every(
      (side) => !steps.some(({ by }) => by === side) || users.some((user) => isSide(one, side, user)),
    )
    // Some kinds have words of their own for their statuses.
    const isOpen = one.status === 'O' || (one.history.length === 1 && stageOf(one) === 'O')
    return one.no.startsWith(line) && isOpen && isBetween
  })
  if (!bid) throw noSample(`There is no open sample of ${line}, between those who press`)
  return bid
}
