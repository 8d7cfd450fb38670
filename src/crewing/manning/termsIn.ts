import { type Said, valuesOf } from '@/common/said'
import type { ManningEnquiry } from './records'

/** What an agency asks for a crew, or what the owner has asked for. */
export const termsIn = ({ enquiryDetailList, monthlyFee, otherServiceFeeList }: ManningEnquiry): Said => [
  valuesOf(enquiryDetailList, ['rank', 'countryId', 'num', 'salary']),
  monthlyFee,
  valuesOf(otherServiceFeeList, ['serviceFeeName', 'serviceFeeSalary']),
]
