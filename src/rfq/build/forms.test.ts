import { describeRequest } from '@services/market/request/groups'
import { textsIn } from '@services/market/texts'
import { loadFields } from '@/components/forms/FormWidgets'
import { alerts } from '@/core/feedback/alerts'
import { connectLines } from '../../../tests/lines'
import { readDetails } from '../details/readDetails'
import { loadTrade } from '../trade/trades'
import { RequestForm } from './RequestForm'
import { requestIn } from './requestKinds'
import { GetMockParams } from './samples'
import { valuesIn } from './sentValues'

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
  loadFields(form, form.configSource, request)
  expect([form.testAllFeild(), alerts.open]).toEqual([true, []])
  expect(form.getRFQParams()).toEqual(expect.objectContaining(request))
})

const SUPPLIERS = ['matchedSuppliers', 'invitedSuppliers', 'sendToInvited']
const SIZE = ['arrivalDraft', 'breadth', 'dwt', 'loa', 'nrt', 'grt']
const PRIVACY = ['sentToPublic', 'hideOwner']

test.each<[string, string | undefined, string[]]>([
  ['BU', undefined, ['vesselId', 'optPort', ...SUPPLIERS]],
  ['PA', undefined, ['vesselId', 'optPort', 'portId', 'lastPort', 'lastPortId', ...SUPPLIERS]],
  ['SS', undefined, ['vesselId', ...SIZE, 'optPort', 'portId', ...SUPPLIERS]],
  ['CH', 'CHCVC', [...SUPPLIERS, ...PRIVACY]],
  ['CH', 'CHCTC', [...SUPPLIERS, ...PRIVACY]],
  ['CW', undefined, SUPPLIERS],
  ['MS', undefined, SUPPLIERS],
])('a form of %s %s is filled with what the page of its request says', async (category, part, untold) => {
  const request = { ...GetMockParams(category, part), category, subCategory: part }
  const fields = requestIn(await loadTrade(category), category, part)?.fields ?? []
  const form = new RequestForm()
  form.init(category, part, fields, undefined, '7')
  const details = readDetails(describeRequest(request, textsIn('en')))
  form.fill(valuesIn({ info: { closeTime: '2036-12-20T18:00:00.000Z' }, details }, fields), false)
  expect(form.lost).toEqual(category === 'CH' ? ['sent2All', 'hideOwner'] : [])
  const sent = JSON.parse(JSON.stringify(form.getRFQParams())) as Record<string, unknown>
  const left = Object.entries(request).filter(([name, value]) => value !== undefined && !(name in sent))
  expect(left.map(([name]) => name).sort()).toEqual(untold.sort())
  const told = Object.entries(request).filter(([name]) => name in sent && name !== 'attachment')
  expect(sent).toMatchObject(Object.fromEntries(told))
})
