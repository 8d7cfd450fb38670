import type { DetailGroup } from '@/core/api/rfq'
import type { Say } from '../../texts'
import { filesOf } from '../groups'
import { lineOf } from '../lines'
import type { Quotation, Request } from '../terms'
import { service } from './priced'
import { groupOf, type Tell, telling } from './says'

const quotingOf = ({ category }: Request) => lineOf(category).quotation ?? service

/** What every quotation ends with. */
function closing({ remarks, ovDateWithTz, attachment }: Quotation, tell: Tell, isWritten: boolean) {
  const end = tell('lang_Quotation_Validity', ovDateWithTz, {
    ...{ component: 'DatePickerItem', destKey: 'ovDate', withTime: true, must: true },
  })
  const files = tell('lang_Attachments', attachment, {
    ...{ component: 'AttachmentsList', destKey: 'attachment', btnTitle: 'ME_mybusiness_upload_files' },
  })
  const notes = tell('lang_remarks', remarks, {
    ...{ component: 'RemarkInput', destKey: 'remarks', holder: 'lang_Enter_remarks' },
  })
  return [
    groupOf('Quotation_Validity', [{ ...end, format: 'date', pattern: 'DD MMM YYYY HH:mm' }]),
    ...(isWritten || remarks ? [groupOf('Remarks', [notes])] : []),
    ...(isWritten || attachment?.length
      ? [groupOf('Attachments', isWritten ? [files] : filesOf(attachment))]
      : []),
  ]
}

/** A quotation as its page shows it or, while the seller writes, as the form asks for it. */
export function describeQuotation(
  request: Request,
  terms: Quotation,
  say: Say,
  isWritten = false,
): DetailGroup[] {
  const tell = telling(say, isWritten)
  const quoting = quotingOf(request)
  const groups = quoting.groups(request, terms, tell, say, isWritten)
  const last = closing(terms, tell, isWritten)
  if (!quoting.hasPages) return [...groups, ...last]
  return groups.map((group) =>
    group === groups.at(-1) ? groupOf('Summary', [...group.children, ...last]) : group,
  )
}

export const formParameters = (request: Request, terms: Quotation) => ({
  ...quotingOf(request).parameters(request, terms),
  ovDateWithTz: 'ovDateWithTz',
  remarks: 'remarks',
  attachment: 'attachment',
})
