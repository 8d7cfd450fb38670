import type { ManningRequest } from '@/crewing/manning/records'
import { addDeal } from '../market/deals'
import { companies } from '../records/companies'
import { type User, users } from '../records/users'
import type { Enquiry } from './terms'

/** One agency answers: a manning agency before a supplier, and none that has nobody to read it. */
function agencyFor({ companyId }: User) {
  const able = companies.filter(
    ({ id, status, categories }) =>
      id !== companyId &&
      status === 'A' &&
      categories.includes('CWMAN') &&
      users.some((user) => user.companyId === id),
  )
  const typed = (type: string) => able.find(({ bizType }) => bizType === type)
  return typed('manning_agency') ?? typed('supplier')
}

/** Puts an enquiry on the market, and asks the agency. */
export function ask(
  owner: User,
  request: ManningRequest,
  { time, isSample }: { time?: number; isSample?: boolean } = {},
) {
  const buyer = { userId: owner.id }
  const entry = { buyer, status: 'O', isSample }
  const enquiry: Enquiry = addDeal('CM', { ...entry, kind: 'crewing.enquiry', details: request }, time)
  const agency = agencyFor(owner)
  if (agency) {
    const bid = { kind: 'crewing.quotation', no: enquiry.no, requestId: enquiry.id, details: {} }
    addDeal('CM', { ...entry, ...bid, seller: { companyId: agency.id } }, time)
  }
  return enquiry
}
