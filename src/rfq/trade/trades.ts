import { use } from 'react'
import { patiently } from '@/common/patiently'
import type { Trade } from './Trade'

export type LoadLineTrade = () => Promise<{ trade: Trade }>

let find = (_line: string): LoadLineTrade | undefined => undefined

/** The lines of business lie above: the start names them here. */
export const setTrades = (findIn: typeof find) => {
  find = findIn
}

const trades = new Map<string, Promise<Trade>>()

async function load(line: string): Promise<Trade> {
  const own = find(line)
  return own ? (await patiently(own)()).trade : {}
}

/** What a line brings to the general request. It loads when somebody first trades there. */
export function loadTrade(line = '') {
  const known = trades.get(line)
  if (known) return known
  const trade = load(line)
  trades.set(line, trade)
  trade.then(
    // By these React knows without waiting that it is there.
    (value) => Object.assign(trade, { status: 'fulfilled', value }),
    // The next screen asks again.
    () => trades.delete(line),
  )
  return trade
}

/** For the top of a screen that trades, which appears once it is there. Stores and parts get it from the screen. */
export const useTrade = (line?: string) => use(loadTrade(line))
