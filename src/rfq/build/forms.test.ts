import { describeRequest } from '@services/market/request/groups'
import { textsIn } from '@services/market/texts'
import { loadFields } from '@/components/forms/FormWidgets'
import type { KeptFields } from '@/components/forms/keptFields'
import { keyOf } from '@/components/forms/Widget'
import { alerts } from '@/core/feedback/alerts'
import { packed, unpacked } from '@/core/user/packed'
import { AttachmentsCfg } from '@/kit/fields/requestFields'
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

test.each(FORMS)(
  'a stored request of %s %s is complete, and goes out unchanged, also when it was cut short',
  async (role, subRole) => {
    const form = new RequestForm()
    form.init(role, subRole, requestIn(await loadTrade(role), role, subRole)?.fields)
    const request = GetMockParams(role, subRole)
    loadFields(form, form.configSource, request)
    expect([form.testAllFeild(), alerts.open]).toEqual([true, []])
    expect(form.getRFQParams()).toEqual(expect.objectContaining(request))

    const after = new RequestForm()
    after.init(role, subRole, form.configSource)
    after.takeBack(unpacked(packed(form.kept)) as KeptFields)
    // Consent is asked for anew.
    const consents = form.configSource.filter(({ component }) => component === 'AgreementItem').map(keyOf)
    for (const key of consents) after.set(key, form.get(key))
    expect(after.getRFQParams()).toEqual(form.getRFQParams())
  },
)

test('a file that was under way when the application ended is missed, and not left out', () => {
  const form = new RequestForm()
  form.init('SS', undefined, [AttachmentsCfg])
  const came: [] = []
  const documents = [{ name: 'stores.pdf', type: '', uri: '1', isUploading: false }]
  form.takeBack({ held: {}, files: [{ documents, came }] })
  expect(form.testAllFeild()).toBe(false)
  expect(form.faultOf('attachment')).toMatch('failed to upload')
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

const renamed = (titles: Record<string, string>) => (page: string) =>
  Object.entries(titles).reduce((told, [ours, theirs]) => told.replaceAll(`"${ours}"`, `"${theirs}"`), page)
const paid = (words: string) => (page: string) => page.replace(/"Apply credit line[^"]*"/, `"${words}"`)

test.each<[string, string, (page: string) => string, string[], object]>([
  ['products counted by "Amount"', 'SS', renamed({ Quantity: 'Amount' }), ['productList'], {}],
  ['fuels counted by "At most"', 'BU', renamed({ 'Maximum quantity': 'At most' }), ['productList'], {}],
  ['products with notes', 'SS', renamed({ Remarks: 'Notes' }), ['productList'], {}],
  ['a term of its own', 'SS', paid('Platform cash account'), ['paymentMethod', 'paymentMethodLabel'], {}],
  [
    'products without a remark',
    'SS',
    renamed({ 'In drums': '' }),
    [],
    { productList: [expect.objectContaining({ quantity: '1,200' })] },
  ],
  ['the code of a term', 'SS', paid('CASH'), [], { paymentMethod: 'cash' }],
  ['a day that cannot be read', 'BU', renamed({ '23 Dec 2036': '23-12-2036 18:00' }), ['eta'], {}],
])('of a request whose page has %s, nothing unread goes out', async (_, category, word, unread, known) => {
  const request = { ...GetMockParams(category), category }
  const fields = requestIn(await loadTrade(category), category)?.fields ?? []
  const page = JSON.stringify(describeRequest(request, textsIn('en')))
  const told = word(page)
  expect(told).not.toBe(page)
  const form = new RequestForm()
  form.init(category, undefined, fields, undefined, '7')
  const details = readDetails(JSON.parse(told))
  form.fill(valuesIn({ info: { closeTime: '2036-12-20T18:00:00.000Z' }, details }, fields), false)
  expect(form.lost).toHaveLength(unread.length ? 1 : 0)
  const sent = form.getRFQParams()
  expect(Object.keys(sent).filter((name) => unread.includes(name))).toEqual([])
  expect(sent).toMatchObject({ agree: true, ...known })
})
