/*
 * Drives the manning routes as three signed-in users, from sending an enquiry to its confirmation
 * or expiry. The helpers build on each other: ask starts from a package the server offers and
 * returns the id that read, quote and confirm then take. Reading matters to the outcome, since the
 * owner can confirm an offer again only after reading the newest one.
 */
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { paths } from '@/crewing/endpoints'
import type { ManningPackages } from '@/crewing/manning/records'
import { callerFor, signedIn } from '../../tests/marketCalls'
import { userNamed } from '../market/parties'
import { DAY } from '../market/times'
import { resetRecords } from '../records/lists'

const [owner, agency, stranger] = [signedIn('buyer'), signedIn('manning'), signedIn('both')]
type Caller = typeof owner

beforeEach(resetRecords)
// Without this the clock moved by the expiry test would stay eight days ahead for whatever runs
// next.
afterEach(() => jest.restoreAllMocks())

async function ask() {
  const query = { countryId: '192952799288360000', vesselType: 'TANKER' }
  const { data } = await callerFor().post(addressOf(paths.query_Manning_Packet), query)
  const { rankPacketList = [], countryInfo } = data as ManningPackages
  // The defaults keep an empty package list from throwing here: the crew is then empty and the
  // route refuses the enquiry.
  const [{ packetId, vesselSpecific, rankSalaryList = [] } = {}] = rankPacketList
  const asked = { vesselType: 'TANKER', packetId, vesselSpecific }
  const crew = rankSalaryList.map((row) => ({ ...row, ...asked, countryId: countryInfo?.id, countryInfo }))
  const request = { ...asked, enquiryDetailList: crew }
  const answer = await owner.post(addressOf(paths.saveManningEnquiry), request)
  return String(answer.data)
}

const read = (caller: Caller, id: string) =>
  caller.get(`${addressOf(paths.queryManningEnquiryById)}?enquiryId=${id}`)
const confirm = (caller: Caller, id: string) =>
  caller.post(`${addressOf(paths.comfirmManningQuotation)}?enquiryId=${id}`)

async function quote(caller: Caller, enquiryId: string, salary = '9000.5') {
  // Reads as the agency whoever sends the quotation, so a wrong sender is refused with a full crew
  // in hand, and the owner's own last reading stays as it was.
  const { data } = await read(agency, enquiryId)
  const [master, ...others] = data.enquiryDetailList
  return caller.post(addressOf(paths.saveManningQuotation), {
    enquiryId,
    monthlyFee: '900',
    otherServiceFeeList: [],
    // The order of the rows is the sender's.
    enquiryDetailList: [...others, { ...master, salary }],
  })
}

test('only the two sides read an enquiry, the agency quotes, and the owner confirms what was read', async () => {
  const id = await ask()
  const before = (await read(owner, id)).data
  expect(before.status).toBe('PENDING_QUOTE')
  for (const refused of [read(stranger, id), quote(owner, id), confirm(owner, id)])
    expect((await refused).errorCode).not.toBe(0)

  await quote(agency, id)
  const { data } = await read(owner, id)
  const [master] = before.enquiryDetailList
  // The package has one master, so the total moves by exactly the difference between the two
  // salaries.
  expect(data.totalMonthlySalary).toBe(before.totalMonthlySalary - master.salary + 9000.5)
  // The owner has not read this second offer, so the confirmation that follows must fail.
  await quote(agency, id, '9999')
  expect((await confirm(owner, id)).errorMessage).toMatch(/changed this offer/)
  await read(owner, id)
  expect((await confirm(owner, id)).errorCode).toBe(0)
  expect((await quote(agency, id)).errorCode).not.toBe(0)
  expect((await read(agency, id)).data.status).toBe('QUOTATION_CONFIRMED')
  const { data: reviews } = await owner.post(addressOf(shared.queryForReview), { pageNo: 1, pageSize: 10 })
  expect(reviews.content[0].companyId).toBe(userNamed('manning').companyId)
})

test('an enquiry runs out after a week, and an agency that comes late is heard all the same', async () => {
  const id = await ask()
  // Taken before the clock is mocked, because the mock returns this fixed value.
  const then = Date.now() + 8 * DAY
  jest.spyOn(Date, 'now').mockImplementation(() => then)
  expect((await quote(agency, id)).errorCode).toBe(0)
  expect((await read(owner, id)).data).toMatchObject({ status: 'EXPIRED', monthlyFee: '900' })
})
