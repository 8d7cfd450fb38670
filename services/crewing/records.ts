import type { ManningCardData, ManningCrewRow, ManningEnquiry } from '@/crewing/manning/records'
import { buyerOf } from '../market/parties'
import { endOf } from './steps'
import { crewOf, type Enquiry, quotationFor, totalsOf } from './terms'

const STATUS: Record<string, ManningEnquiry['status']> = {
  O: 'PENDING_QUOTE',
  Q: 'PENDING_CONFIRM',
  Z: 'QUOTATION_CONFIRMED',
  E: 'EXPIRED',
}

export const statusOf = ({ status }: Enquiry) => STATUS[status] ?? 'EXPIRED'

/** Owners name the nationality in one place, and agencies in another, where both read it. */
const withCountry = ({ countryInfo, country_name, country_name_ch, ...row }: ManningCrewRow) => ({
  ...row,
  country_name: country_name ?? countryInfo?.countryName,
  country_name_ch: country_name_ch ?? countryInfo?.countryNameZh,
})

/** Its owner and the agency read the same: the newest quotation in place of what was asked for. */
export function enquiryRecord(enquiry: Enquiry): ManningEnquiry {
  const crew = crewOf(enquiry)
  return {
    ...enquiry.details,
    ...quotationFor(enquiry)?.details,
    ...totalsOf(crew),
    id: enquiry.id,
    enquiryNo: enquiry.no,
    status: statusOf(enquiry),
    createdDate: new Date(enquiry.history[0]?.time ?? 0).toISOString(),
    expireDate: new Date(endOf(enquiry)).toISOString(),
    createdBy: enquiry.buyer?.userId ?? '',
    enquiryDetailList: crew.map(withCountry),
  }
}

export function cardData(enquiry: Enquiry): ManningCardData {
  const { totalCrew, totalMonthlySalary } = totalsOf(crewOf(enquiry))
  const owner = buyerOf(enquiry)
  return {
    'Order ID': enquiry.no,
    Status: statusOf(enquiry),
    'Ship Type': enquiry.details.vesselType,
    'Number of Crew': totalCrew,
    'Total Monthly Salary': totalMonthlySalary,
    CompanyId: owner?.companyId ?? owner?.id ?? '',
  }
}
