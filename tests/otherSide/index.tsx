import type { Deal } from '@services/market/deals'
import type { accounts } from '@services/records/users'
import type { ComponentType } from 'react'
import { loadLayers } from '@/components/overlay/overlays'
import { signInAs, startSignOn } from '../signOn'
import { deadEnds } from './deadEnds'
import { explore, type Move, make, movesOn, waysThatMatter } from './moves'
import { nameOf, play, type Schedule } from './play'
import { beginFor, changedBy, isOwn } from './samples'

export { pressAll } from './page'

/** A button that takes a step of a deal, and the page on which it is pressed. */
export interface Press {
  by: keyof typeof accounts
  /** As the tables of the services name it. It is played with the first sample on which the user may take it. */
  step: string
  /** Where the step can be taken in several: that of the bid. */
  status?: string
  /** What has happened to the sample before, where none is as far. */
  after?: string[]
  /** Opens the page, as lists and notices do. */
  open(bid: Deal): Promise<unknown>
  /** What the user types and ticks before. */
  fill?(): Promise<unknown>
  /** Where the application asks once more, the answer too. */
  buttons: string[]
  /** Whoever gives up agrees to nothing: news since the reading does not matter. */
  givesUp?: boolean
  /** It only leads to a page that has a press of its own: a way on, which is not played. */
  isDoor?: boolean
}

/** How a line of business trades. */
export interface Trade {
  /** "BU": the numbers of its requests begin with it. */
  line: string
  /** Those that the presses open, and where they lead. Names without a screen are empty. */
  screens: Record<string, ComponentType<never> | undefined>
  /** One for each step that a user takes, named by who does what. */
  presses: Record<string, Press>
  /** Where its deals are over besides: whoever still wants it asks anew. */
  ends?: string[]
  /** Its records tell what became of a press, too, where a server knows no keys. */
  tellsLost?: boolean
}

/** All that can come between the reading of a page and the answer to its press. `calls`: how many the press makes. */
function schedulesFor({ line, tellsLost }: Trade, press: Press, calls: number) {
  const isOthers = (move: Move) => !isOwn(press, move)
  const schedules: Schedule[] = [{ moves: [], times: 2 }]
  if (tellsLost) schedules.push({ moves: [], isLost: true, isForgotten: true })
  // Between the calls of a press, the worst form of each step is enough.
  const steps = new Set<string>()
  for (const moves of waysThatMatter(explore(() => beginFor(line, press), isOthers, 2)).slice(1)) {
    schedules.push({ moves })
    const [{ id, step } = { id: '', step: '' }, second] = moves
    const isFirst = !second && !steps.has(id + step)
    for (let call = 2; isFirst && call <= calls; call++) schedules.push({ moves, call })
    steps.add(id + step)
  }
  const taken = () => {
    const bid = beginFor(line, press)
    const { id } = changedBy(press, bid)
    const own = movesOn(bid).filter((move) => move.id === id && move.step === press.step)
    make(own.at(-1) as Move)
    return bid
  }
  for (const moves of waysThatMatter(explore(taken, isOthers, 1))) schedules.push({ moves, isLost: true })
  return schedules
}

async function faultsOf(trade: Trade, press: Press) {
  const smooth = await play(trade, press, { moves: [] })
  if (!smooth.count) throw new Error(`"${press.buttons.join(', ')}" does not ${press.step}`)
  const found: string[] = []
  for (const schedule of schedulesFor(trade, press, smooth.calls)) {
    const { faults } = await play(trade, press, schedule, new Set(smooth.words))
    found.push(...faults.filter(Boolean).map((fault) => `${nameOf(schedule)}: ${fault}`))
  }
  return found
}

/** Some twenty pages are opened for each press, also on a busy machine. */
const LONGEST = 180_000

/**
 * Plays all that others may do between the moment when a page was read and the press of its button, and after a press whose
 * answer was lost. The press has to be refused with words, or to be right, and the page then shows what the server has.
 * Whoever may go on has to find a button, in every status that the tables can reach.
 */
export function othersAct(trade: Trade) {
  beforeAll(async () => {
    startSignOn()
    await loadLayers()
  })
  const played = Object.entries(trade.presses).filter(([, { isDoor }]) => !isDoor)
  const playing = async (_: string, press: Press) => {
    await signInAs(press.by)
    expect(await faultsOf(trade, press)).toEqual([])
  }
  test.each(played)('%s, whatever others do meanwhile', playing, LONGEST)
  test('whoever may go on finds a button', async () => expect(await deadEnds(trade)).toEqual([]), LONGEST)
}
