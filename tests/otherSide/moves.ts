import { bidsOf, type Deal, findDeal, requestOf, type Side } from '@services/market/deals'
import { exampleFor, kinds, stageOf } from '@services/market/kinds'
import { direct } from '@services/market/steps'

/** A step that somebody may take now, or that comes with its time. */
export interface Move {
  /** "buyer: edit request, other figures" */
  name: string
  by?: Side | 'desk'
  on: 'request' | 'bid' | "rival's bid"
  id: string
  step: string
  form: object
  /** Brings along something else than usual. */
  isVariant: boolean
}

/** Whoever has not read them agrees to something else. */
function otherFigures(value: unknown): unknown {
  if (typeof value === 'number') return value * 10
  if (Array.isArray(value)) return value.map(otherFigures)
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, otherFigures(part)]))
}

/** What a step brings along, the worst first. A request changes in each way that a careless comparison may overlook. */
function formsFor(deal: Deal, step: string): Record<string, object> {
  const example = exampleFor(deal, step)
  if (example) return { ', other figures': otherFigures(example) as object, '': example }
  if (deal.requestId || step !== 'edit') return { '': {} }
  const { productList: lines, ...rest } = deal.details as { productList?: object[] }
  return {
    ', other figures': otherFigures(lines ? { productList: lines } : rest) as object,
    ', other remarks': { ['remark' in rest ? 'remark' : 'remarks']: 'Only on Sundays' },
    ...(lines?.[1] && { ', without the first line': { productList: lines.slice(1) } }),
    '': {},
  }
}

/** All that the tables allow now: on a bid, on its request, and on the bid of one rival. */
export function movesOn(bid: Deal): Move[] {
  const request = requestOf(bid)
  const rival = request && bidsOf(request).find((other) => other !== bid)
  const all = { request, bid, "rival's bid": rival }
  return (Object.keys(all) as Move['on'][]).flatMap((on) => {
    const deal = all[on]
    if (!deal) return []
    return Object.entries(kinds[deal.kind]?.steps ?? {}).flatMap(([step, { by, from, due, refuse }]) => {
      const comes = by || (due && Number.isFinite(due(deal)))
      if (!comes || !from.includes(deal.status)) return []
      return Object.entries(formsFor(deal, step))
        .filter(([, form]) => !refuse?.(deal, form))
        .map(([how, form]) => ({
          by,
          on,
          id: deal.id,
          step,
          form,
          isVariant: how !== '',
          name: `${by ?? 'time'}: ${step} ${on}${how}`,
        }))
    })
  })
}

/** Answers why it could not be made. */
export const make = ({ id, step, form }: Move) => direct(findDeal(id) as Deal, step, form)

/** These bind nobody. */
const FORMAL = ['ovDateWithTz', 'matchedSuppliers', 'invitedSuppliers', 'known']

/** What a side reads of the other, a line for each part. */
export function termsFor(reader: Side, bid: Deal) {
  const { details: terms } = (reader === 'seller' && requestOf(bid)) || bid
  return JSON.stringify(terms, (name, value) => (FORMAL.includes(name) ? undefined : value), 1).split('\n')
}

export interface State {
  way: Move[]
  /** What may happen next. */
  moves: Move[]
  /** No shorter way leads to a status with these moves. */
  isNew: boolean
  /** Of the request and of its bid, in the words that all lines share. */
  statuses: string[]
  /** All that a page of the deal can show of it. */
  record: string
}

/** Where the chosen moves lead, so many of them at most. `start` begins anew, and answers the bid. */
export function explore(start: () => Deal, isChosen: (move: Move) => boolean, longest = 9) {
  const seen = new Set<string>()
  const states: State[] = []
  let ends: Move[][] = [[]]
  // What is dated looks the same each time.
  const now = Date.now()
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now)
  for (let length = 0; length <= longest; length++) {
    const next: Move[][] = []
    for (const way of ends) {
      const bid = start()
      if (way.map(make).some(Boolean)) continue
      const pair = [requestOf(bid) ?? bid, bid]
      const moves = movesOn(bid).filter(isChosen)
      const statuses = pair.map(stageOf)
      const status = [...statuses, ...moves.map(({ name }) => name)].join()
      const isNew = !seen.has(status)
      const record = JSON.stringify([statuses, bid.history.length, ...pair.map(({ details }) => details)])
      states.push({ way, moves, isNew, statuses, record })
      if (isNew) next.push(...moves.map((move) => [...way, move]))
      seen.add(status)
    }
    ends = next
  }
  clock.mockRestore()
  return states
}

/** The ways after which the deal is another one: by one move in any respect, by several in its status. */
export function waysThatMatter(states: State[]) {
  const seen = new Set<string>()
  return states.flatMap(({ way, statuses, record }) => {
    const isKnown = seen.has(way.length < 2 ? record : statuses.join())
    seen.add(record).add(statuses.join())
    return isKnown ? [] : [way]
  })
}
