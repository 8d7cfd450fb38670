import type { GroupReply } from '@/core/api/rfq'
import type { Say } from '../../texts'
import { filesOf } from '../groups'
import { lineOf } from '../lines'
import type { Quotation, Request } from '../terms'
import { service } from './priced'
import { groupOf, telling } from './says'

const quotingOf = ({ category }: Request) => lineOf(category).quotation ?? service

/** What every quotation ends with, in texts. While it is written, the application knows how to ask for that. */
const closing = ({ remarks, ovDateWithTz, attachment }: Quotation, isWritten: boolean) => [
  groupOf('Quotation_Validity', ovDateWithTz ? [ovDateWithTz] : []),
  ...(isWritten || remarks ? [groupOf('Remarks', remarks ? [remarks] : [])] : []),
  ...(isWritten || attachment?.length ? [groupOf('Attachments', filesOf(attachment))] : []),
]

/** A quotation as its page shows it or, while the seller writes, as the form asks for it. */
export function describeQuotation(
  request: Request,
  terms: Quotation,
  say: Say,
  isWritten = false,
): GroupReply[] {
  const quoting = quotingOf(request)
  const groups = quoting.groups(request, terms, telling(say, isWritten), say, isWritten)
  const last = closing(terms, isWritten)
  if (!quoting.hasPages) return [...groups, ...last]
  return groups.map((group) =>
    group === groups.at(-1) ? groupOf('Summary', [group.children, last].flat()) : group,
  )
}

export const formParameters = (request: Request, terms: Quotation) => ({
  ...quotingOf(request).parameters(request, terms),
  ovDateWithTz: 'ovDateWithTz',
  remarks: 'remarks',
  attachment: 'attachment',
})
