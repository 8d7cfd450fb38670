import type { DetailGroup } from '@/core/api/rfq'
import { QuotationHeader } from '@/core/api/rfqCodes'
import { Role } from '@/core/roles/roles'
import { childrenOf } from '../details/groups'

/** Keys of their titles. */
export const CREWING_TABS = ['QuotationHeader_Crew_Wages', 'lang_Other_Cost', 'QuotationHeader_Summary']

/** What a quotation shows on each of its pages; only one for a crew has several. */
export function pagesOf(details: readonly DetailGroup[], line: string): (readonly DetailGroup[])[] {
  if (line !== Role.Crewing) return [details]
  const named = (wanted: string) => details.filter(({ group }) => group === wanted)
  const { Crew_Wages, Summary } = QuotationHeader
  return [
    named(Crew_Wages),
    details.filter(({ group }) => group !== Crew_Wages && group !== Summary),
    named(Summary).flatMap(childrenOf<DetailGroup>),
  ]
}
