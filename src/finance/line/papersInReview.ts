import { getDayDifference } from '@/common/dates'
import { serverTime } from '@/core/session/serverTime'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'

const NAME = 'CreditPapers'
/** Whoever has heard nothing by then, or was refused, may send others. */
const DAYS = 14

interface Papers {
  /** The application. Papers that go out on the way of a payment belong to the one that the next record names. */
  id?: string
  time: number
}

/** The credit service has them. That takes days, and no record tells of it. */
export const notePapers = (id?: string) => saveValue(ownKey(NAME), { id, time: serverTime() })

/** The next application may go by the same id. */
export const forgetPapers = () => saveValue(ownKey(NAME), undefined)

export async function arePapersInReview(id?: string) {
  const key = ownKey(NAME)
  const papers = id ? await loadValue<Papers>(key) : undefined
  if (!papers || getDayDifference(papers.time) <= -DAYS) return false
  if (!papers.id) await saveValue(key, { ...papers, id })
  return !papers.id || papers.id === id
}
