import type { ChatCard } from '@/chat'
import { formatCurrency } from '@/common/numbers'
import type { ManningCardData } from '../records'

/** A card says the same to both sides, whatever they read: these are its words. */
const STATUS: Record<ManningCardData['Status'], string> = {
  PENDING_QUOTE: 'Pending for Quotation',
  PENDING_CONFIRM: 'Pending for Confirmation',
  QUOTATION_CONFIRMED: 'Quotation Confirmed',
  EXPIRED: 'Expired',
}

/** What a chat shows of an enquiry. `isUpdate`: the agency had quoted before. */
export const manningCard = (
  orderId: string,
  data: ManningCardData,
  vesselType: string,
  isUpdate = false,
): ChatCard => ({
  title: { text: 'Crewing' },
  subTitle: { text: 'Crew Manning Service' },
  status: data.Status,
  isUpdate,
  companyId: data.CompanyId,
  orderId,
  content: [
    ['Enquiry ID', data['Order ID']],
    ['Status', STATUS[data.Status] ?? data.Status],
    ['Vessel Type', vesselType],
    ['Number of Crew', String(data['Number of Crew'])],
    ['Total Monthly Salary', formatCurrency(data['Total Monthly Salary'])],
  ],
})
