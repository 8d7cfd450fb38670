import { getDayDifference } from '@/common/dates'
import { serverTime } from '@/core/session/serverTime'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'

const NAME = 'CreditPapers'
/** Whoever has heard nothing by then, or was refused, may send others. */
const DAYS = 14

interface Papers {
  /** Of the application, as the next record names it: replies to an enquiry may name it in another way. */
  id?: string
  time: number
}

/** The credit service has them. That takes days, and no record tells of it. */
export const notePapers = () => saveValue(ownKey(NAME), { time: serverTime() })

/** The next application may go by the same id. */
export const forgetPapers = () => saveValue(ownKey(NAME), undefined)

export async function arePapersInReview(id?: string) {
  const key = ownKey(NAME)
  const papers = id ? await loadValue<Papers>(key) : undefined
  if (!papers || getDayDifference(papers.time) <= -DAYS) return false
  if (!papers.id) await saveValue(key, { ...papers, id })
  return !papers.id || papers.id === id
}
