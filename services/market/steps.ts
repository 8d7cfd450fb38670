import type { User } from '../records/users'
import { bidsOf, type Deal, deals, requestOf, type Side, since, wholeOf } from './deals'
import { exampleFor, kinds, type Step, stageOf } from './kinds'
import { tell } from './notices'
import { isSide } from './parties'
import { hurryDesk, settle, waitsFor } from './waiting'

const stepOf = (deal: Deal, name: string) => kinds[deal.kind]?.steps[name]

/** No two changes bear the same time: whoever accepts an offer names the one that was read by its time. */
function move(deal: Deal, step: string, status: string, time: number) {
  const last = deal.history.at(-1)?.time ?? 0
  deal.status = status
  deal.history.push({ step, status, time: Math.max(time, last + 1) })
}

/** Takes a step that nothing stands against. */
export function apply(deal: Deal, name: string, form: object = {}, time = Date.now()) {
  const step = stepOf(deal, name)
  if (!step) throw new Error(`${deal.kind} knows no ${name}`)
  step.change?.(deal, form)
  move(deal, name, step.to ?? deal.status, time)
  const request = requestOf(deal)
  if (request && step.request) move(request, name, step.request, time)
  for (const [side, kind] of Object.entries(step.tells ?? {})) tell(deal, side as Side, kind, name)
  if (step.by === 'buyer' || step.by === 'seller') deal.unseen[step.by] = false
  const followers = [step.bids ?? []].flat()
  for (const bid of bidsOf(request ?? deal)) {
    const next = followers.find((one) => stepOf(bid, one)?.from.includes(bid.status))
    if (next && bid !== deal) apply(bid, next, {}, time)
  }
}

/** For steps of the operator's people, who need half a minute. */
export const byDesk = { by: 'desk', due: (deal: Deal) => since(deal) + 30_000 } as const

/** The same after the last change, for what its owner may still change. */
export const byDeskAfterChange = {
  by: 'desk',
  due: ({ history }: Deal) => (history.at(-1)?.time ?? 0) + 30_000,
} as const

/** What comes by itself from here on, and when. */
const comingTo = (deal: Deal) =>
  Object.entries(kinds[deal.kind]?.steps ?? {}).flatMap(([name, { by, from, due }]) =>
    due && from.includes(deal.status) && !(by === 'desk' && deal.isSample)
      ? [{ time: due(deal), byDesk: by === 'desk', happen: (time: number) => apply(deal, name, {}, time) }]
      : [],
  )

waitsFor(() => deals.flatMap(comingTo))

/** The operator's people do at once what waits for them on one deal. */
export const hurry = (deal: Deal) => hurryDesk(wholeOf(deal).flatMap(comingTo))

/** From now on it is no sample any more. */
export function touch(deal: Deal) {
  for (const each of wholeOf(deal)) each.isSample = false
}

const isDone = ({ from, to, once }: Step, { status }: Deal) =>
  !from.includes(status) && status === to && !once

/** What has happened to a deal, by its status in the words that all lines share. */
const MEANWHILE: Record<string, string | undefined> = {
  O: 'The supplier has not made an offer yet',
  D: 'The supplier has not made an offer yet',
  Q: 'An offer has already been made',
  A: 'The buyer has already accepted an offer',
  V: 'This has already been delivered',
  Z: 'This order has already been completed',
  X: 'The buyer has already accepted another offer',
  E: 'This has already expired',
  C: 'This has already been cancelled',
}

function meanwhile(deal: Deal) {
  const stage = stageOf(deal)
  // There an offer is a part of an open request.
  const shared = MEANWHILE[stage === 'O' ? deal.status : stage]
  return kinds[deal.kind]?.meanwhile?.[deal.status] ?? shared ?? 'It is too late for this'
}

const refusalOf = (step: Step, deal: Deal, form: object) =>
  step.from.includes(deal.status)
    ? step.refuse?.(deal, form)
    : (deal.status === step.to && step.once) || meanwhile(deal)

const CHANGED = {
  buyer: 'The supplier has changed this offer. Please check it again',
  seller: 'The buyer has changed this request. Please check it again',
}

/** The other side has changed what this step answers, and nobody has read that. */
function unread(step: Step, side: Side, { history, read }: Deal) {
  const isUnread = history.slice(read[side]).some((entry) => step.answers?.includes(entry.step))
  return isUnread ? CHANGED[side] : undefined
}

const isForSides = (step: Step): step is Step & { by: Side } => step.by === 'buyer' || step.by === 'seller'

/** Why a caller may not take a step now. */
export function objectionTo(user: User | undefined, deal: Deal | undefined, name: string, form: object = {}) {
  settle()
  const step = deal && stepOf(deal, name)
  if (!step || !isForSides(step) || !isSide(deal, step.by, user)) return 'There is no such record'
  return isDone(step, deal) ? undefined : (refusalOf(step, deal, form) ?? unread(step, step.by, deal))
}

/**
 * Takes a caller's step, or answers why not; then nothing has changed. It awaits nothing, so the steps of two sides
 * never cross.
 */
export function take(user: User | undefined, deal: Deal | undefined, name: string, form: object = {}) {
  const objection = objectionTo(user, deal, name, form)
  const step = deal && stepOf(deal, name)
  if (objection || !step) return objection
  if (isDone(step, deal)) {
    if (step.corrects) step.change?.(deal, form)
    return
  }
  touch(deal)
  apply(deal, name, form)
}

/** Takes a step for whoever would have to, on samples too: the operator can play everybody. */
export function direct(deal: Deal, name: string, given: object = {}) {
  const step = stepOf(deal, name)
  const form = { ...exampleFor(deal, name), ...given }
  const refusal = step ? refusalOf(step, deal, form) : `There is no step "${name}"`
  if (refusal) return refusal
  touch(deal)
  apply(deal, name, form)
}
