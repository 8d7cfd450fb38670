import { type Deal, findDeal } from '@services/market/deals'
import { kinds } from '@services/market/kinds'
import { memory } from '@services/onlyOnce'
import { screen } from '@testing-library/react-native'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { discardWritten } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../renderScreens'
import { route } from '../steps'
import type { Press, Trade } from '.'
import { type Move, make, termsFor } from './moves'
import { network, quiet } from './network'
import { buttonNamed, isSentence, pressAll, texts, without } from './page'
import { beginFor, changedBy, isOwn, sideIn } from './samples'

/** What others do, and when: before the press, unless it says otherwise. */
export interface Schedule {
  moves: Move[]
  /** Before this one of the calls that the press makes. */
  call?: number
  /** How often the user presses before anything is answered. */
  times?: number
  /** The answer gets lost. Then others act, and the user presses again. */
  isLost?: boolean
  /** The server knows no keys: only the record can tell. */
  isForgotten?: boolean
}

export const nameOf = ({ moves, call, times, isLost, isForgotten }: Schedule) => {
  const lost = isForgotten ? 'the answer is lost, and the server knows no keys' : 'the answer is lost'
  const acts = [isLost && lost, times && 'pressed twice', ...moves.map(({ name }) => name)]
  return acts.filter(Boolean).join(', then ') + (call ? `, before call ${call} of the press` : '')
}

/** Answers what the page says before anything is typed. */
export async function openPage({ screens }: Trade, press: Press, deal: Deal) {
  Toast.clear()
  alerts.closeAll()
  // A form that was half written comes back.
  discardWritten()
  await renderScreens({ Home: undefined, ...screens })
  await press.open(deal)
  await quiet()
  return texts()
}

/** Lets others act, and presses. Answers what the user had not read when the step was taken, and how many calls it made. */
async function pressMeanwhile(press: Press, schedule: Schedule, bid: Deal) {
  const { moves, call, times, isLost } = schedule
  const side = sideIn(bid, press)
  const read = termsFor(side, bid)
  const before = takenOn(bid, press)
  const first = network.calls
  let news: string | undefined
  let calls = 0
  const happen = () => {
    moves.map(make)
    if (!isLost) news = termsFor(side, bid).find((part, index) => part !== read[index])
  }
  network.loses = () => {
    if (calls || takenOn(bid, press) === before) return false
    calls = network.calls - first
    return Boolean(isLost)
  }
  if (call) network.before = { call: first + call, happen }
  else if (!isLost) happen()
  await pressAll(press.buttons, times)
  if (isLost) {
    // Whoever is told so in an alert closes that first.
    alerts.closeAll()
    await quiet()
  }
  // Some presses find out by themselves what became of them, and are over.
  if (isLost && buttonNamed(press.buttons[0])) {
    happen()
    await pressAll(press.buttons)
  }
  Object.assign(network, { before: undefined, loses: undefined })
  return { count: takenOn(bid, press) - before, news: news?.trim(), calls }
}

/** How many steps the user has taken. */
function takenOn(bid: Deal, press: Press) {
  const { id, kind, history } = changedBy(press, bid)
  return history.filter(({ step }) => isOwn(press, { id, by: kinds[kind]?.steps[step]?.by })).length
}

const some = (all: string[]) => all.slice(0, 4).join(' | ')

/**
 * Opens the page, lets others act, presses, and answers what is wrong then. `usual` is what the page says when all goes
 * well.
 */
export async function play(trade: Trade, press: Press, schedule: Schedule, usual = new Set<string>()) {
  const bid = beginFor(trade.line, press)
  const empty = await openPage(trade, press, bid)
  memory.isThere = !schedule.isForgotten
  const [button = ''] = press.buttons
  // Some forms have it on their last page only: then another page is in front at the end.
  const isInSight = Boolean(buttonNamed(button))
  await press.fill?.()
  await quiet()
  if (!buttonNamed(button)) throw new Error(`There is no "${button}" on the page`)

  const filled = { texts: texts(), route: route() }
  const ownTerms = () => termsFor(sideIn(bid, press) === 'seller' ? 'buyer' : 'seller', bid).join()
  const own = ownTerms()
  const { count, news, calls } = await pressMeanwhile(press, schedule, bid)
  const shown = texts()
  const hasStayed = route() === filled.route
  const isOffered = hasStayed && isInSight && buttonNamed(button)
  await screen.unmount()
  const faults = [
    count > 1 && `it is done ${count} times`,
    count > 0 && news && !press.givesUp && `it is done on what nobody has read: ${news}`,
  ]
  if (count && !hasStayed) return { faults, count, calls, words: [] }

  const now = await openPage(trade, press, findDeal(bid.id) as Deal)
  // That is true of a step that is not asked for again.
  const maybe = schedule.isForgotten ? [translate('lang_maybe_sent')] : []
  const words = without(shown, filled.texts, now, usual, new Set(maybe)).filter(isSentence)
  if (!count && !words.length) faults.push('it is refused without a word')
  if (count && words.length) faults.push(`it is done, but the page says: ${some(words)}`)
  // Where others have made the user's own terms void the form is empty, and says nothing of what was typed.
  const isAlike = hasStayed && isInSight && route() === filled.route && own === ownTerms()
  const missing = without(now, empty, shown)
  const old = without(empty, now).filter((text) => shown.has(text))
  if (isOffered && !buttonNamed(button)) faults.push(`the page still offers "${button}"`)
  else if (isAlike && missing.length) faults.push(`the page does not say: ${some(missing)}`)
  else if (isAlike && old.length) faults.push(`the page still says: ${some(old)}`)
  await screen.unmount()
  return { faults, count, calls, words }
}
