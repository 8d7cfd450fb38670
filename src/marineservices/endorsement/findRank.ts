import { translate } from '@/i18n/translate'
import { rankOf } from './tables'

/** What a rank is called. */
export function findRank(id?: string | number) {
  const rank = rankOf(id)
  return rank && translate(rank.rank)
}
