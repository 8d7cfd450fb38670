import { Big } from 'big.js'
import type { ManningCrewRow, ManningRequest, ManningTerms } from '@/crewing/manning/records'
import { bidsOf, type Deal, requestOf } from '../market/deals'

/** What an owner asks for, and what the agency has made of it: nothing before it has quoted. */
export type Enquiry = Deal<ManningRequest>
export type Quotation = Deal<Partial<ManningTerms>>

/** Amounts arrive as they were typed. */
const read = (amount: unknown) => new Big(isAmount(amount) ? String(amount) : 0)
export const isAmount = (amount: unknown) => /^\d+(\.\d+)?$/.test(String(amount))

/** Each row counts as it is shown, in whole cents. */
const amountOf = ({ num, salary }: ManningCrewRow) => read(salary).times(num).round(2, Big.roundDown)

/** One agency is asked. */
export const quotationFor = (enquiry: Deal): Quotation | undefined =>
  bidsOf<Partial<ManningTerms>>(enquiry)[0]
export const enquiryOf = (bid: Deal) => requestOf<ManningRequest>(bid) as Enquiry

export const crewOf = (enquiry: Enquiry) =>
  quotationFor(enquiry)?.details.enquiryDetailList ?? enquiry.details.enquiryDetailList

export const totalsOf = (crew: readonly ManningCrewRow[]) => ({
  totalCrew: crew.reduce((total, { num }) => total + num, 0),
  totalMonthlySalary: crew.reduce((total, row) => total.plus(amountOf(row)), new Big(0)).toNumber(),
})
