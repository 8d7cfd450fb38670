import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'

/** Where in a list an invitation may stand. */
export interface Place {
  /** Of the row above it, from 1; of two columns the last one. */
  index: number
  total: number
  /** How many records fill a screen. */
  screenNum: number
  /** The first one comes after one screen, however many the operator leaves free. */
  showImmediately?: boolean
  /** Two columns. */
  double?: boolean
}

/** How the operator invites to give feedback, for all lists. */
export const invitations = new Loaded(REVIZERodirad.feedbackInvitations)

/** The how manieth invitation of the list stands here, from 0. A short list has one, near its end. */
export function positionOf({ index, total, screenNum, showImmediately, double }: Place, screens: number) {
  const every = showImmediately ? screenNum : screens * screenNum
  if (total >= every) return index % every === 0 ? index / every - 1 : undefined
  const last = double ? total - (total % 2 || 2) : total
  return index > 0 && index === last ? 0 : undefined
}
