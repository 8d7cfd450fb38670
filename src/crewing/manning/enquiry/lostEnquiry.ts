import { newDate } from '@/common/dates'
import { valuesOf } from '@/common/said'
import { carryingOn } from '@/core/request/quietly'
import { type LastSent, lastUnanswered } from '@/core/user/sends'
import { sumOfSaid } from '@/kit/sending/asRead'
import { CrewManningApi } from '../CrewManningApi'
import type { ManningEnquiry, ManningRequest } from '../records'

/** Milliseconds by which the phone may be wrong about the server's time. */
const COARSE = 5000

/** Of the crew that is asked for, in whichever order its ranks come. */
export const sumOfCrew = ({ vesselType, enquiryDetailList }: Omit<ManningRequest, 'vesselSpecific'>) =>
  sumOfSaid([
    vesselType,
    enquiryDetailList
      .map((row) => String(sumOfSaid(valuesOf(row, ['rank', 'num', 'salary', 'countryId']))))
      .sort(),
  ])

const isThat = (enquiry: ManningEnquiry, { record, time }: LastSent) =>
  newDate(enquiry.createdDate, true).getTime() > time - COARSE && sumOfCrew(enquiry) === record

/** What the form has sent last, where it has never heard what became of it. */
export const lastLostEnquiry = () => lastUnanswered('CrewManningCustomizeScreen')

/** Whether that is this one. */
export function isLostEnquiry(enquiry: ManningEnquiry) {
  const last = lastLostEnquiry()
  return last !== undefined && isThat(enquiry, last)
}

/** The id of an enquiry whose answer got lost, where the owner has it by now. */
export async function findEnquiry(last: LastSent) {
  const carryOn = carryingOn()
  const page = { pageNo: 1, pageSize: 10 }
  const { data } = await CrewManningApi.getCrewManningOrderListData({ page, status: 'PENDING_QUOTE' })
  const rows = data?.page?.records ?? []
  const answers = await carryOn(() =>
    Promise.all(rows.map(({ id }) => CrewManningApi.queryManningEnquiryById(id))),
  )
  return answers.find(({ data: enquiry }) => enquiry && isThat(enquiry, last))?.data?.id
}
