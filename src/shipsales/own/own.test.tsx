import '../../../tests/measuredLists'
import { dealsOf, findDeal } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { apply, direct } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import type { accounts } from '@services/records/users'
import type { Sale, Wish } from '@services/shipsales/own/records'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { collectFields, loadFields } from '@/components/forms/FormWidgets'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { media } from '@/platform/media'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { unsigned } from '../../../tests/unsigned'
import { paths } from '../endpoints'
import { VesselsForSale } from '../market/VesselsForSale'
import { SNPApi } from '../SNPApi'
import AddPurchaseScreen from './AddPurchaseScreen'
import AddSaleScreen from './AddSaleScreen'
import { purchase, sale } from './kinds'
import { entryText } from './names'
import { OwnForm } from './OwnForm'
import SNPPurchaseDetailScreen from './SNPPurchaseDetailScreen'
import SNPScreen from './SNPScreen'
import SNPSellDetailScreen from './SNPSellDetailScreen'
import '../routes'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  await startSignOn()
  await loadDeviceId()
})

const screens = {
  Home: undefined,
  SNPScreen,
  SNPSellDetailScreen,
  SNPPurchaseDetailScreen,
  AddSaleScreen: AddSaleScreen as ComponentType<never>,
  AddPurchaseScreen: AddPurchaseScreen as ComponentType<never>,
}

async function start(account: keyof typeof accounts = 'buyer') {
  resetRecords()
  UserStore.resetData()
  await signInAs(account)
  await renderScreens(screens)
}

/** Of the signed-in buyer, in this state. */
function sample<Kept extends object>(kind: string, status: string) {
  const { id } = userNamed('buyer')
  const found = dealsOf<Kept>(kind).find((deal) => deal.status === status && deal.buyer?.userId === id)
  if (!found) throw new Error(`No ${kind} ${status}`)
  return found
}

test('a vessel that is changed is another one for buyers too, and her record tells what changed', async () => {
  await start()
  const sale = sample<Sale>('shipsales.sale', 'O')
  const photo = sale.details.vesselImages?.[0]?.url
  await open('SNPSellDetailScreen', { id: sale.id })
  await press('Update')
  expect(route()).toBe('AddSaleScreen')
  await type('Price From (USD)', '21000000')
  await type('GRT / NRT', '31,256 / 18,000')
  await press('Save')
  expect(await screen.findByText(/Lowest Price .* → 21000000/)).toBeTruthy()
  expect(unsigned(sale.details.vesselImages)).toMatchObject([{ url: photo }])
  const vessels = new VesselsForSale()
  vessels.search.type(sale.details.name)
  await vessels.pages.refresh()
  expect(vessels.pages.list).toMatchObject([
    { id: sale.details.listingId, platformPriceDisplay: expect.stringContaining('USD 21.00M') },
  ])
  const { data: read } = await SNPApi.getVesselDetail(sale.details.listingId ?? '')
  expect(read).toMatchObject({ gt1: 31_256, nt: 18_000 })
})

test('a vessel is saved as she was written before the application ended, with her pictures', async () => {
  await start()
  const posted = sample<Sale>('shipsales.sale', 'O')
  const { id } = posted
  const photo = posted.details.vesselImages?.[0]?.url
  await open('AddSaleScreen', { id })
  await type('Price From (USD)', '21000000')
  const file = new File(Paths.cache, 'bow.jpg')
  file.write('a picture of her bow')
  const picked = { uri: file.uri, name: 'bow.jpg', type: 'image/jpeg', size: file.size }
  jest.spyOn(media, 'choosePhotos').mockResolvedValue([{ ...picked, width: 4, height: 3 }])
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 4, height: 3 }))
  await press('Upload Pictures')
  await press('Choose from Library')
  await screen.findByText('bow.jpg')
  await restart(screens)
  await open('AddSaleScreen', { id })
  await screen.findByDisplayValue('21,000,000')
  await press('Save')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(posted.details).toMatchObject({ minPrice: 21_000_000 })
  expect(unsigned(posted.details.vesselImages)).toMatchObject([{ url: photo }, { fileName: 'bow.jpg' }])
})

test('a wish that comes back is agreed to anew', async () => {
  await start()
  const { details } = sample<Wish>('shipsales.wish', 'O')
  const before = new OwnForm(purchase)
  await before.page.load()
  loadFields(before.form, before.fields, purchase.toForm(details))
  const after = new OwnForm(purchase)
  await after.page.load()
  after.takeBack(before.written)
  expect(await after.send()).toBe(false)
  after.form.set('cpAgree', true)
  expect(await after.send()).toBe(true)
  const { vesselTypes, ageId, builtCountry, remarks } = details
  expect(dealsOf<Wish>('shipsales.wish')[0]?.details).toMatchObject({
    vesselTypes,
    ageId,
    builtCountry,
    remarks,
  })
})

test('a supplier writes down what to buy, and finds it in the list of that', async () => {
  await start('supplier')
  await open('SNPScreen')
  await press('Purchase Enquiry')
  await act(async () => DeviceEvents.publish(purchase.posted, ''))
  await act(async () => NavigationService.goBack())
  expect(await screen.findByRole('tab', { name: 'Purchase' })).toBeSelected()
  const request = new OwnForm(purchase)
  await request.page.load()
  loadFields(request.form, request.fields, purchase.toForm(dealsOf<Wish>('shipsales.wish')[0]?.details ?? {}))
  expect(await request.send()).toBe(true)
})

test('a field that is emptied goes out empty, and those that never had a word are left out', async () => {
  await start()
  const save = jest.spyOn(SNPApi, 'addSale')
  const kind = { ...sale, save: SNPApi.addSale }
  const form = new OwnForm(kind, sample<Sale>('shipsales.sale', 'O').id)
  await form.page.load()
  form.form.set('flag', '')
  expect(await form.send()).toBe(true)
  const [sent] = save.mock.calls[0] ?? []
  expect(sent).toMatchObject({ flag: '' })
  expect(Object.entries(sent ?? {}).filter(([, value]) => value === null)).toEqual([])
  expect(sent).not.toHaveProperty('engineType')
  save.mockRestore()
})

test.each([
  ['sale', paths.addSale, (id: string) => new OwnForm(sale, id)],
  ['wish', paths.addPurchase, (id: string) => new OwnForm(purchase, id)],
] as const)(
  'a %s whose answer got lost is known by its record, and not sent again',
  async (kind, to, formOf) => {
    await start()
    memory.isThere = false
    const record = sample(`shipsales.${kind}`, 'O')
    const form = formOf(record.id)
    await form.page.load()
    // Servers keep no names of photos.
    const photo = { fileName: 'bow.jpg', type: 'image/jpeg', url: 'https://files.example/8f3a.jpg' }
    const vesselImages = [...((form.form.get('vesselImages') as object[]) ?? []), photo]
    for (const [key, value] of Object.entries({ minPrice: '10000', flag: '', cpAgree: true, vesselImages }))
      form.form.set(key, value)
    makeTrouble(to, { lost: true, times: 1 })
    expect(await form.send()).toBe(false)
    expect(await form.send()).toBe(true)
    expect(record.history.filter(({ step }) => step === 'edit')).toHaveLength(1)
  },
)

test('whoever looks whether a new wish has arrived finds it', async () => {
  await start('supplier')
  memory.isThere = false
  const { details } = sample<Wish>('shipsales.wish', 'O')
  const form = new OwnForm(purchase)
  await form.page.load()
  loadFields(form.form, form.fields, purchase.toForm(details))
  makeTrouble(paths.addPurchase, { lost: true, times: 1 })
  expect(await form.send()).toBe(false)
  const again = form.send()
  await press('Look There')
  expect(await screen.findByRole('tab', { name: 'Purchase' })).toBeSelected()
  expect(await again).toBe(false)
})

test('a record follows its listing: asked about, negotiated, sold', async () => {
  await start('both')
  const sale = sample<Sale>('shipsales.sale', 'O')
  await SNPApi.addEnquiry({
    vesselFormId: sale.details.listingId,
    minPrice: '',
    maxPrice: '',
    currency: 'USD',
    remarks: '',
    cpName: 'Ada',
    cpPhoneCode: '65',
    cpMobileNumber: '81230001',
    cpEmail: 'ada@ship.example',
    cpCompanyName: 'Blue Keel',
  })
  const enquiry = dealsOf('shipsales.enquiry')[0]
  const ways = ['takeUp', 'answer', 'sold'].map((step) => {
    expect(enquiry && direct(enquiry, step, { price: 19_500_000 })).toBeUndefined()
    return sale.status
  })
  expect(ways).toEqual(['D', 'Q', 'Z'])
  await signInAs('buyer')
  await open('SNPSellDetailScreen', { id: sale.id })
  expect(await screen.findByText('Blue Keel')).toBeTruthy()
  expect(screen.getByText('USD 19,500,000')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Withdraw' })).toBeNull()
})

test('whoever takes a vessel back takes her off the market', async () => {
  await start()
  const sale = sample<Sale>('shipsales.sale', 'D')
  await open('SNPScreen')
  fireEvent.press(await screen.findByText(sale.details.name))
  await press('Withdraw')
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('SNPScreen'))
  expect([sale, findDeal(sale.details.listingId)]).toMatchObject([{ status: 'C' }, { status: 'C' }])
})

test.each([
  ['O', true, true],
  ['D', true, false],
  // The platform is at it.
  ['Q', false, false],
  ['Z', false, false],
  ['C', false, false],
])('a request in %s: withdraw %s, update %s', async (status, withdraws, updates) => {
  await start()
  await open('SNPPurchaseDetailScreen', { id: sample('shipsales.wish', status).id })
  await screen.findByText('Contact Information')
  const has = (name: string) => screen.queryByRole('button', { name }) !== null
  expect([has('Withdraw'), has('Update')]).toEqual([withdraws, updates])
})

test('a record of which the server does not say how far it has come can be changed and taken back', async () => {
  await start()
  const { id } = sample<Wish>('shipsales.wish', 'O')
  const { data } = await SNPApi.getSNPPurchaseDetail(id)
  const read = jest.spyOn(SNPApi, 'getSNPPurchaseDetail')
  read.mockResolvedValue({ errorCode: 0, data: data && { ...data, orderStatus: undefined, wip: undefined } })
  await open('SNPPurchaseDetailScreen', { id })
  expect(await screen.findByRole('button', { name: 'Update' })).toBeTruthy()
  await press('Withdraw')
  await press('Confirm')
  await waitFor(() => expect(findDeal(id)?.status).toBe('C'))
  read.mockRestore()
})

test('a vessel that is not sold yet opens, where the server writes 0 for her price', async () => {
  await start()
  const { id } = sample<Sale>('shipsales.sale', 'O')
  const { data } = await SNPApi.getSNPSellDetail(id)
  const read = jest.spyOn(SNPApi, 'getSNPSellDetail')
  read.mockResolvedValue({ errorCode: 0, data: data && { ...data, soldPrice: 0 } })
  await open('SNPSellDetailScreen', { id })
  expect(await screen.findByRole('button', { name: 'Update' })).toBeTruthy()
  read.mockRestore()
})

test('a purchase request begins with its sender, and comes back into its form as it was sent', async () => {
  await start()
  const request = new OwnForm(purchase)
  await request.page.load()
  const { name: cpName, email: cpEmail } = userNamed('buyer')
  const phone = { cpPhoneCode2D: 'SG', cpPhoneCode: '+65' }
  expect(collectFields(request.form, request.fields)).toMatchObject({ cpName, cpEmail, ...phone })
  const { details } = sample<Wish>('shipsales.wish', 'D')
  loadFields(request.form, request.fields, { ...purchase.toForm(details), maxPrice: '' })
  expect(await request.send()).toBe(true)
  const sent = dealsOf<Wish>('shipsales.wish')[0]
  const { cpPhoneCode, vesselTypes, vesselSubTypes, builtCountry, ageId } = details
  expect(sent?.details).toMatchObject({ cpPhoneCode, vesselTypes, vesselSubTypes, builtCountry, ageId })
  expect(sent?.details.maxPrice).toBe('')

  const again = new OwnForm(purchase, sent?.id)
  await again.page.load()
  expect(collectFields(again.form, again.fields)).toEqual(collectFields(request.form, request.fields))
})

test('what was changed on another phone meanwhile is not undone', async () => {
  await start()
  const wish = sample<Wish>('shipsales.wish', 'O')
  const { id } = wish
  const request = new OwnForm(purchase, id)
  await request.page.load()
  request.form.set('remarks', 'With grabs')
  apply(wish, 'edit', { cpCity: 'Busan', remarks: 'Without cranes' })
  expect(await request.send()).toBe(false)
  expect(Toast.text).toMatch(/has changed/)
  expect(await request.send()).toBe(true)
  expect(findDeal<Wish>(id)?.details).toMatchObject({ cpCity: 'Busan', remarks: 'With grabs' })
})

test('nor is it by what comes back after an end of the application', async () => {
  await start()
  const wish = sample<Wish>('shipsales.wish', 'O')
  const before = new OwnForm(purchase, wish.id)
  await before.page.load()
  before.form.set('remarks', 'With grabs')
  apply(wish, 'edit', { cpCity: 'Busan', remarks: 'Without cranes' })
  const after = new OwnForm(purchase, wish.id)
  await after.page.load()
  after.takeBack(before.written)
  expect(await after.send()).toBe(true)
  expect(wish.details).toMatchObject({ cpCity: 'Busan', remarks: 'With grabs' })
})

test.each([
  ['[{"label":"Transaction Status","from":1,"to":"2"}]', 'Enquiry Status: Processing → Negotiation'],
  ['[{"label":"Age","to":2},{"label":"Flag","from":"  ","to":"Malta"}]', 'Age: 5 - 10 years\nFlag: Malta'],
  ['[]', ''],
  ['[null]', '[null]'],
  ['A surveyor comes on Monday', 'A surveyor comes on Monday'],
  [undefined, ''],
])('the timeline reads %s', (content, text) =>
  expect(entryText({ content, contentType: 2, createdUserName: '', createdDate: 0 })).toBe(text),
)

test('a guest is asked to sign in, and the server is not asked before', async () => {
  await start()
  UserStore.resetData()
  const list = jest.spyOn(SNPApi, 'getSellList')
  await open('SNPScreen')
  expect(await screen.findByRole('button', { name: 'Sign In' })).toBeTruthy()
  expect(list).not.toHaveBeenCalled()
  list.mockRestore()
})
