import { RoleType } from '@/core/roles/roles'
import { notify } from '../records/notifications'
import { bidsOf, type Deal, requestOf, type Side } from './deals'
import { kinds, nameOf, stageOf } from './kinds'
import { type NoticeKind, noticeWords } from './noticeWords'
import { usersOf } from './parties'
import { saidOf } from './texts'

/** Marks a record as new for a side, and tells its users. Guests get no notifications. */
export function tell(deal: Deal, side: Side, kind: NoticeKind, step = '') {
  deal.unseen[side] = true
  if (deal.isSample) return
  const request = requestOf(deal) ?? deal
  const { subCategory } = request.details as { subCategory?: string }
  const words: Record<string, string | undefined> =
    noticeWords[`${kind}.${deal.kind}.${step}`] ?? noticeWords[`${kind}.${step}`] ?? noticeWords[kind] ?? {}
  const content = (language = 'en') => saidOf(language, words[language] ?? words.en ?? '', nameOf(deal))
  const { notice = () => ({}) } = kinds[deal.kind] ?? {}
  const own = notice(deal, kind)
  const extras = own && {
    categoryCode: deal.no.slice(0, 2),
    subCategoryCode: subCategory,
    rfqId: request.id,
    rfqNo: deal.no,
    quotationId: deal.requestId && deal.id,
    quotationCount: bidsOf(request).filter(({ status }) => status !== 'O').length,
    orderStatus: stageOf(side === 'seller' ? deal : request),
    quotationStatus: deal.status,
    // A supplier that buys would otherwise see the seller's buttons.
    roleType: side === 'buyer' ? RoleType.Buyer : RoleType.Seller,
    ...own,
  }
  for (const { id } of usersOf(deal, side)) notify(id, content, kind, extras)
}
