/*
 * Checks how the crewing code reads answers of uneven shape: refusals inside an answer that
 * arrived, numbers sent as text, and pay that is missing. The server helper replaces serverApi, so
 * the real CrewingApi, CrewRequest and RankChoice run on canned data.
 */
import { Toast } from '@/core/feedback/Toast'
import { isDone, isRefused, type Result } from '@/core/request/ErrorCode'
import * as calls from '@/core/request/serverApi'
import { CrewingApi } from './CrewingApi'
import { CrewRequest } from './manning/enquiry/CrewRequest'
import { RankChoice } from './manning/enquiry/RankChoice'

/** What the operations answer, by the ends of their paths. */
const server = (answers: Record<string, unknown>) =>
  jest.spyOn(calls, 'serverApi').mockImplementation(async ({ path }) => {
    // The first key that fits wins, in the order written. A path ending in "unsave" also ends in
    // "save", so those two can only be told apart if "unsave" is listed first.
    const name = Object.keys(answers).find((end) => path?.endsWith(end))
    // The outer code is 0 whatever the path, so a refusal can come only from the data within. A
    // path that fits no key gets no data.
    return { errorCode: 0, from: 'server', data: name && answers[name] } as Result<never>
  })

// Without this the replaced serverApi would carry over into the next test.
afterEach(() => jest.restoreAllMocks())

const indonesia = { id: 'ID', iso: 'ID', name: 'Indonesia', nameZh: '印度尼西亚' }
const choice = { vesselType: 'TANKER', countryId: 'ID', vesselSpecific: 'VLCC' }

test.each([
  ['its code says so', { errorCode: 0 }, true],
  ['it has another code', { errorCode: 1001, message: 'Not yours' }, false],
  ['it has only a message', { message: 'Not yours' }, false],
  ['it says nothing', undefined, false],
])('CVs and jobs are changed where the crewing service itself says so: %s', async (_, data, isChanged) => {
  server({ save: data, unsave: data, jobClosed: data })
  const answers = [
    await CrewingApi.savedCVs(['1']),
    await CrewingApi.unsavedCVs(['1']),
    await CrewingApi.getMyJobs('jobClosed', ['1']),
  ]
  expect(answers.map(isDone)).toEqual([isChanged, isChanged, isChanged])
  // Each answer has to be either done or refused, so silence from the service counts as a refusal.
  expect(answers.map(isRefused)).toEqual([!isChanged, !isChanged, !isChanged])
  expect(answers[0]?.errorMessage).toBe((data as { message?: string } | undefined)?.message)
})

test('a crew whose numbers come as text adds up, and its rows keep the nationality that they name', async () => {
  // Two at 100 and one without a salary give a size of 3 and a monthly pay of 200. The missing
  // salary comes back as empty text and not as 0.
  const rows = [
    { rank: 'MASTER', num: '2', salary: '100', country_name: 'Indonesia' },
    { rank: 'BOSUN', num: '1' },
  ]
  server({ packets: { rankPacketList: [{ packetId: '1', vesselSpecific: 'VLCC', rankSalaryList: rows }] } })
  const request = new CrewRequest(choice)
  // The rows of the crew come from the packages, so these have to be loaded before the crew is
  // read.
  await request.packages.reload()
  const { crew } = request
  expect([crew.size, crew.monthlyPay]).toEqual([3, 200])
  expect(crew.rows).toMatchObject([{ countryId: 'ID', country_name: 'Indonesia' }, { salary: '' }])
})

test('an owner hears of a rank whose pay is not known, and does not ask for it at nothing', async () => {
  // The answer names the country but no pay for any rank, which leaves BOSUN without a salary.
  server({ 'rank-salaries': [indonesia] })
  const ranks = new RankChoice({ ...choice, nationality: indonesia, crew: [], packages: [] })
  ranks.toggle('BOSUN')
  expect(await ranks.take()).toBeUndefined()
  expect(Toast.text).toBe('The salary for BOSUN is not known')
})
