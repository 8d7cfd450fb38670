import { screen } from '@testing-library/react-native'
import { signInAs } from '../signOn'
import type { Trade } from '.'
import { explore, type Move, make, type State } from './moves'
import { buttonNamed } from './page'
import { openPage } from './play'
import { beginDeal, isOwn } from './samples'

/** Nothing is left to do there. */
const OVER = ['X', 'Z', 'C']

/** Which sides find a button for what they may do after each way that a deal can go. */
async function findButtons(trade: Trade, states: State[]) {
  const presses = Object.values(trade.presses)
  const found = new Map<State, Set<unknown>>(states.map((state) => [state, new Set()]))
  for (const by of new Set(presses.map((press) => press.by))) {
    await signInAs(by)
    for (const [{ way, moves }, sides] of found)
      for (const press of presses.filter((one) => one.by === by)) {
        const bid = beginDeal(trade.line, presses)
        way.map(make)
        const move = moves.find((one) => one.step === press.step && isOwn(press, one))
        if (!move || sides.has(move.by)) continue
        await openPage(trade, press, bid)
        if (buttonNamed(press.buttons[0])) sides.add(move.by)
        await screen.unmount()
      }
  }
  return found
}

/** Where somebody may go on and finds no button, and where nobody may. */
export async function deadEnds(trade: Trade) {
  const over = [...OVER, ...(trade.ends ?? [])]
  const begin = () => beginDeal(trade.line, Object.values(trade.presses))
  const isUsual = ({ on, isVariant }: Move) => on !== "rival's bid" && !isVariant
  const states = explore(begin, isUsual).filter(({ isNew }) => isNew)
  const found = await findButtons(trade, states)
  return [...found].flatMap(([{ way, moves, statuses }, sides]) => {
    const [request, bid = ''] = statuses
    // The operator's people have pages of their own.
    const taken = moves.filter(({ by }) => by && by !== 'desk')
    const isLeft = !over.includes(bid) && !moves.some(({ by, on }) => by && (request !== 'O' || on === 'bid'))
    const faults = [
      ...taken.filter(({ by }) => !sides.has(by)).map(({ name }) => `${name}, but there is no button`),
      ...(isLeft ? ['nobody can go on'] : []),
    ]
    return faults.map((fault) => `after ${way.map(({ name }) => name).join(', ') || 'nothing'}: ${fault}`)
  })
}
