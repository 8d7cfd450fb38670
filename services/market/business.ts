import type { Hono } from 'hono'
import { type Agreed, heldTo } from '../contract'
import { finders } from '../home/search'
import { type Dictionaries, dictionaries } from '../records/dictionaries'
import { onReset } from '../records/lists'
import { type Refusals, refusals } from '../refusals'
import { deals } from './deals'
import { type Kind, kinds } from './kinds'
import { noticeWords } from './noticeWords'
import { type RequestLine, requestLines } from './request/lines'

/** A line of business as the services know it. It names only what it has of its own. */
export interface Business {
  /** Its records, by kind. */
  kinds?: Record<string, Kind>
  /** What it decides about general requests, by the code of the line. */
  requests?: Record<string, RequestLine>
  /** What the operator's servers are sent by it, and what they answer. */
  agreed?: Agreed
  /** A call that is not its own is handed on with `next()`. */
  paths?: readonly Hono[]
  /** What the search of the home screen finds, by the name of its tab. */
  finds?: typeof finders
  /** Takes steps on what it puts on the market. The kinds of all businesses are known by then. */
  samples?(): void
  dictionaries?: Dictionaries
  refusals?: Refusals
  notices?: typeof noticeWords
}

/** Enters all that a business names. Answers how to take it out again. */
function enter(business: Business) {
  const entered: (() => void)[] = []
  const leave = () => {
    for (const undo of entered) undo()
  }
  function put<Entry>(table: Record<string, Entry>, entries: Record<string, Entry> = {}) {
    for (const [name, entry] of Object.entries(entries)) {
      if (table[name]) throw new Error(`Another business has "${name}" already`)
      table[name] = entry
      entered.push(() => delete table[name])
    }
  }
  try {
    put(kinds, business.kinds)
    put(requestLines, business.requests)
    put(finders, business.finds)
    put(dictionaries, business.dictionaries)
    put(refusals, business.refusals)
    put(noticeWords, business.notices)
    for (const [kind, { steps }] of Object.entries(business.kinds ?? {}))
      for (const [step, { tells = {} }] of Object.entries(steps))
        for (const notice of Object.values(tells))
          if (!noticeWords[notice]) throw new Error(`${kind}, ${step}: there are no words for ${notice}`)
  } catch (error) {
    leave()
    throw error
  }
  return leave
}

/** All samples of a business are on the market, or none. Answers their lines. */
function play({ samples }: Business) {
  const before = deals.length
  try {
    samples?.()
    return new Set(deals.slice(before).map(({ no }) => no.slice(0, 2)))
  } catch (error) {
    deals.splice(before)
    throw error
  }
}

interface Joining {
  name: string
  business: Business
  leave(): void
  lines?: Set<string>
}

/** First all kinds, then all samples. A business that fails is left out, and `leftOut` says why; the others run. */
export function join(all: Record<string, () => { business: Business }>) {
  const leftOut: Record<string, string> = {}
  function attempt(name: string, step: () => void) {
    try {
      step()
      return true
    } catch (error) {
      leftOut[name] = String(error)
      console.error(`services/${name} is left out.`, error)
      return false
    }
  }
  const entered: Joining[] = []
  for (const [name, load] of Object.entries(all))
    attempt(name, () => {
      const { business } = load()
      entered.push({ name, business, leave: enter(business) })
    })
  const hasPlayed = (one: Joining) =>
    attempt(one.name, () => {
      one.lines = play(one.business)
    })
  const joined = entered.filter((one) => {
    const isWhole = hasPlayed(one)
    if (!isWhole) one.leave()
    return isWhole
  })
  onReset((line) => joined.filter(({ lines }) => !line || lines?.has(line)).forEach(hasPlayed))
  return {
    paths: joined.flatMap(({ business: { agreed, paths = [] } }) => [
      ...(agreed ? [heldTo(agreed)] : []),
      ...paths,
    ]),
    agreed: joined.flatMap(({ name, business: { agreed } }) => (agreed ? [{ name, ...agreed }] : [])),
    leftOut,
  }
}
