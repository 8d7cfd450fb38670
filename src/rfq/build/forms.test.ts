import { alerts } from '@/core/feedback/alerts'
import { connectLines } from '../../../tests/lines'
import { loadTrade } from '../trade/trades'
import { RequestForm } from './RequestForm'
import { requestIn } from './requestKinds'
import { GetMockParams } from './samples'

const FORMS = [
  ['BU', 'BUBUS'],
  ['PA', 'PAPAS'],
  ['SS', undefined],
  ['CH', 'CHCVC'],
  ['CH', 'CHCTC'],
  ['CH', 'OFF'],
  ['CW', 'CWMAN'],
  ['MS', 'MSSRP'],
  ['SP', 'SNP'],
  ['SP', 'SNPP'],
] as const

beforeAll(connectLines)

test.each(FORMS)('a stored request of %s %s is complete, and goes out unchanged', async (role, subRole) => {
  const form = new RequestForm()
  form.init(role, subRole, requestIn(await loadTrade(role), role, subRole)?.fields)
  const request = GetMockParams(role, subRole)
  form.fill(request, false)
  expect([form.testAllFeild(), alerts.open]).toEqual([true, []])
  expect(form.getRFQParams()).toEqual(expect.objectContaining(request))
})
