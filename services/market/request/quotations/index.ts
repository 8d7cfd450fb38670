import type { DetailGroup } from '@/core/api/rfq'
import { Role } from '@/core/roles/roles'
import type { Say } from '../../texts'
import { filesOf } from '../groups'
import type { Quotation, Request } from '../steps'
import { charter } from './charter'
import { crew } from './crew'
import { port } from './port'
import { priced } from './priced'
import { type Business, groupOf, type Tell, telling } from './says'
import { supply } from './supply'

const businesses: Record<string, Business | undefined> = {
  [Role.Chartering]: charter,
  [Role.Crewing]: crew,
  [Role.PortAgency]: port,
  [Role.ShipSupply]: supply,
}

const businessOf = ({ category }: Request) => businesses[category] ?? priced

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
  const groups = businessOf(request).groups(request, terms, tell, say, isWritten)
  const last = closing(terms, tell, isWritten)
  if (request.category !== Role.Crewing) return [...groups, ...last]
  // For a crew they stand on the last of its pages.
  return groups.map((group) =>
    group === groups.at(-1) ? groupOf('Summary', [...group.children, ...last]) : group,
  )
}

export const formParameters = (request: Request, terms: Quotation) => ({
  ...businessOf(request).parameters(request, terms),
  ovDateWithTz: 'ovDateWithTz',
  remarks: 'remarks',
  attachment: 'attachment',
})
