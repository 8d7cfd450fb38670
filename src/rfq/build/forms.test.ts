import { alerts } from '@/core/feedback/alerts'
import { RequestForm } from './RequestForm'
import { GetConfiguration } from './RfqFormRegistry'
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

test.each(FORMS)('a stored request of %s %s is complete, and goes out unchanged', (role, subRole) => {
  const form = new RequestForm()
  form.init(role, subRole, GetConfiguration(role, subRole))
  const request = GetMockParams(role, subRole)
  form.fill(request, false)
  expect([form.testAllFeild(), alerts.open]).toEqual([true, []])
  expect(form.getRFQParams()).toEqual(expect.objectContaining(request))
})
