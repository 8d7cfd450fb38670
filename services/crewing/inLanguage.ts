/*
 * Turns keys and day counts into what a reader sees; dates are days in UTC.
 */
import type { Context } from 'hono'
import { nameIn } from '../reply'
import { ranks, vesselTypes } from './ranks'

const DAY = 86_400_000

/** "YYYY-MM-DD". Samples count their days from today. */
export const dayFromToday = (days: number) => new Date(Date.now() + days * DAY).toISOString().slice(0, 10)

interface Entry {
  key: string
  name: string
  nameZh: string
}

const textIn = (entries: readonly Entry[]) => (c: Context, key: string) => {
  const entry = entries.find((each) => each.key === key)
  // An unknown key is shown as it stands, so a text always comes back.
  return entry ? nameIn(c, entry) : key
}

export const rankIn = textIn(ranks)
export const vesselTypeIn = textIn(vesselTypes)
