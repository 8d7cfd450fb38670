import '../../../tests/measuredLists'
import { accountOfUser } from '@services/chat/accounts'
import { conversations, send } from '@services/chat/conversations'
import { dealsOf, findDeal } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { accounts } from '@services/records/users'
import type { Posted, Wanted } from '@services/shipsales/market/records'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { TermsStore, UserStore } from '@/account'
import { momentOfDay } from '@/common/dates'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { reviewsApi } from '@/core/api/reviews'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import * as calls from '@/core/request/serverApi'
import { loadDeviceId } from '@/core/settings/deviceId'
import { ChatScreen } from '../../../tests/chatScreen'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { SNPApi } from '../SNPApi'
import { Offer } from '../sell/Offer'
import VesselPage from '../vessel/VesselPage'
import AddEnquiryScreen from './AddEnquiryScreen'
import { AddEnquriyStore } from './AddEnquriyStore'
import EnquiryList from './EnquiryList'
import EnquiryPage from './EnquiryPage'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  connectLines()
  startSignOn()
  await loadDeviceId()
})

afterEach(clearTrouble)

const screens = {
  Home: undefined,
  login: undefined,
  ChatScreen: ChatScreen as ComponentType<never>,
  SendingEnquirySuccessScreen,
  SNPVessselDetailScreenNew: VesselPage,
  AddEnquriyScreen: AddEnquiryScreen as ComponentType<never>,
  MyEnquriyDetailScreen: EnquiryPage,
  Enquiries: EnquiryList as ComponentType<never>,
  SNPNavigator: undefined,
}

async function start(account: keyof typeof accounts) {
  await signInToChat(account)
  await renderScreens(screens)
}

const day = (inDays: number) => new Date(Date.now() + inDays * 86_400_000)

/** What every form needs besides the vessel. */
function fillIn(enquiry: AddEnquriyStore) {
  enquiry.setDeliveryArea('Singapore')
  enquiry.setFrom(day(10))
  enquiry.contact.fill({ contactEmail: 'mara@lindqvist.example' })
}

/** On sale, and not by this account. */
const vesselFor = (account: keyof typeof accounts) => {
  const posting = dealsOf<Posted>('shipsales.posting').find(
    ({ status, seller }) => status === 'O' && seller?.userId !== userNamed(account).id,
  )
  if (!posting) throw new Error('Nothing is on sale')
  return posting
}

const newest = () => dealsOf<Wanted>('shipsales.enquiry')[0]

test('a buyer asks for a vessel, her seller answers in the chat, and the desk closes the sale', async () => {
  await start('buyer')
  const posting = dealsOf<Posted>('shipsales.posting').find(
    ({ status, seller }) => status === 'O' && seller?.userId === userNamed('both').id,
  )
  await open('SNPVessselDetailScreenNew', { id: posting?.id })
  await press('Send Enquiry')
  await type('Delivery Location', 'Singapore')
  await type('Email', accounts.buyer)
  await press(/^From/)
  await press('OK')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(await screen.findByRole('radio', { name: 'Satisfied' })).toBeTruthy()
  const enquiry = newest()
  expect(enquiry?.details).toMatchObject({ vesselFormId: posting?.id, deliveryArea: 'Singapore' })
  await press('View My Enquiry')
  await waitFor(() => expect(route()).toBe('SNPNavigator'))
  await screen.unmount()

  await start('both')
  const chats = [...conversations.values()].filter(({ bizId }) => bizId === posting?.id)
  expect(chats).toHaveLength(1)
  expect(chats[0]?.messages.at(-1)?.ext).toMatchObject({ code: 'snp.enquiry', id: enquiry?.id })
  await open('MyEnquriyDetailScreen', { id: enquiry?.id })
  expect(await screen.findByText('Singapore')).toBeTruthy()
  expect(screen.queryByText('Contact Information')).toBeNull()
  await press('Chat Online')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  // Whoever opens it, it is the same group.
  expect([...conversations.values()].filter(({ bizId }) => bizId === posting?.id)).toHaveLength(1)
  const [chat] = chats
  const card = chat?.messages.at(-1)
  if (chat && card)
    send(chat, accountOfUser(userNamed('both')).imUserName, {
      body: { ...card.body, text: 'She can be inspected at Singapore.' },
    })
  await screen.unmount()

  await start('buyer')
  await open('Enquiries')
  await fireEvent.press(await screen.findByRole('tab', { name: /^Negotiation/ }))
  expect(await screen.findByText(enquiry?.no ?? '')).toBeTruthy()
  if (enquiry) expect(direct(enquiry, 'sold', { price: 21_000_000 })).toBeUndefined()
  expect(findDeal(posting?.id)).toMatchObject({ status: 'Z', details: { soldPrice: 21_000_000 } })
  const { data: toReview } = await reviewsApi.queryForReview(1, 1)
  expect(toReview?.content?.[0]?.companyId).toBe(userNamed('both').companyId)
  await open('SNPVessselDetailScreenNew', { id: posting?.id })
  expect(await screen.findByText('Sold')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Send Enquiry' })).toBeNull()
})

/** Written, and not sent yet. */
async function askFor(posting: { id: string }) {
  await open('AddEnquriyScreen', { id: posting.id })
  await type('Delivery Location', 'Singapore')
  await type('Email', accounts.buyer)
  await press(/^From/)
  await press('OK')
}

test('who finds the session over signs in again, and the enquiry goes out as it was written', async () => {
  await start('buyer')
  const posting = vesselFor('buyer')
  await askFor(posting)
  makeTrouble(paths.getVesselDetail, { status: 401, times: 1 })
  await press('Submit')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(newest()?.details).toMatchObject({ vesselFormId: posting.id, deliveryArea: 'Singapore' })
})

test('an enquiry goes on after the end of the application, and its buyer hears that she costs more by now', async () => {
  await start('buyer')
  const posting = vesselFor('buyer')
  await askFor(posting)
  await type('My Budget, From', '20000000')
  Object.assign(posting.details, { minPrice: '31000000', maxPrice: '' })
  await restart(screens)
  await open('AddEnquriyScreen', { id: posting.id })
  await waitFor(() => expect(Toast.text).toMatch(/has changed meanwhile/))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(newest()?.details).toMatchObject({
    vesselFormId: posting.id,
    deliveryArea: 'Singapore',
    deliveryStartTime: expect.any(Number),
    minPrice: '20000000',
    cpEmail: accounts.buyer,
  })
})

test('what is looked for goes on after the end of the application, without the filters that had led there', async () => {
  await start('buyer')
  await open('AddEnquriyScreen', { vesselType: 'TANKER' })
  await type('Delivery Location', 'Singapore')
  await restart(screens)
  await open('AddEnquriyScreen', {})
  await screen.findByDisplayValue('Singapore')
  expect(screen.getByText('Tanker')).toBeTruthy()
  expect(Toast.text).not.toMatch(/has changed meanwhile/)

  // A price that was typed for a tanker is no price for a container ship.
  await restart(screens)
  await open('AddEnquriyScreen', { vesselType: 'CONTAINER' })
  await waitFor(() => expect(Toast.text).toMatch(/has changed meanwhile/))
})

test.each([
  ['the same filters lead there', 'TANKER', 'GAS'],
  ['others do', 'CONTAINER', 'CONTAINER'],
])('what was chosen in place of a filter, when %s again', (_, vesselType, chosen) => {
  const before = new AddEnquriyStore({ vesselType: 'TANKER' })
  before.setWish({ vesselType: 'GAS' })
  const after = new AddEnquriyStore({ vesselType })
  after.takeBack(before.written)
  expect(after.wish.vesselType).toBe(chosen)
})

test('an enquiry is not doubled when its buyer looked elsewhere while it went out, and the answer was lost', async () => {
  await start('buyer')
  const before = newest()
  await askFor(vesselFor('buyer'))
  makeTrouble(paths.getVesselDetail, { delay: 300, times: 1 })
  makeTrouble(paths.addEnquiry, { lost: true, times: 1 })
  await press('Submit')
  await open('SNPNavigator')
  await waitFor(() => expect(Toast.text).toMatch(/may have arrived already/))
  const sent = newest()
  expect(sent).not.toBe(before)
  await act(async () => NavigationService.goBack())
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(newest()).toBe(sent)
})

test('a server may take an enquiry without naming its number', async () => {
  await start('buyer')
  const add = jest.spyOn(SNPApi, 'addEnquiry').mockResolvedValueOnce({ errorCode: 0 })
  await askFor(vesselFor('buyer'))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(add).toHaveBeenCalledTimes(1)
  add.mockRestore()
})

test('a vessel that a list has called on sale meanwhile has not changed', async () => {
  await start('buyer')
  const { data } = await SNPApi.getVesselDetail(vesselFor('buyer').id)
  const read = jest.spyOn(SNPApi, 'getVesselDetail')
  for (const sellStatus of [undefined, 0])
    read.mockResolvedValueOnce({ errorCode: 0, data: data && { ...data, sellStatus } })
  const enquiry = new AddEnquriyStore({ id: data?.id })
  await enquiry.load()
  fillIn(enquiry)
  const before = newest()
  await enquiry.send(new TermsStore())
  expect(newest()).not.toBe(before)
  read.mockRestore()
})

test('nothing goes out for a vessel that has been taken back meanwhile', async () => {
  await start('buyer')
  const posting = vesselFor('buyer')
  const before = newest()
  await askFor(posting)
  expect(direct(posting, 'withdraw')).toBeUndefined()
  await press('Submit')
  await waitFor(() => expect(Toast.text).toMatch(/has changed/))
  await press('Submit')
  await waitFor(() => expect(Toast.text).toBe('This vessel is not available'))
  expect(newest()).toBe(before)
})

test('a guest asks for any vessel that fits, and finds the enquiry after the sign-in', async () => {
  UserStore.resetData()
  await renderScreens(screens)
  await open('AddEnquriyScreen', { vesselType: 'TANKER', dwt: '3', age: '3' })
  await press('Submit')
  expect(await screen.findAllByText(/^Country of Build .*empty/)).toBeTruthy()
  await press(/Country of Build/)
  await fireEvent.press(await screen.findByText('Japan'))
  await type('Delivery Location', 'Fujairah')
  await press(/^From/)
  await press('OK')
  await type('Email', accounts.buyer)
  await press('Submit')
  expect(await screen.findByText('Please agree to the Terms and Conditions')).toBeTruthy()
  await fireEvent.press(await screen.findByRole('checkbox', { name: /agree/i }))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const enquiry = newest()
  await screen.unmount()

  await signInAs('buyer')
  await renderScreens(screens)
  await open('Enquiries')
  expect(await screen.findByText(enquiry?.no ?? '')).toBeTruthy()
  expect(await screen.findByText(/^Tanker · 30,001 - 60,000 DWT · .* · Japan$/)).toBeTruthy()
})

test('what a seller has answered a guest waits in the chat after the sign-in', async () => {
  UserStore.resetData()
  const seller = userNamed('both')
  const posting = dealsOf<Posted>('shipsales.posting').find(
    ({ status, seller: party }) => status === 'O' && party?.userId === seller.id,
  )
  await SNPApi.addEnquiry({
    vesselFormId: posting?.id,
    minPrice: '20000000',
    maxPrice: '21000000',
    currency: 'USD',
    remarks: '',
    cpName: 'Mara',
    cpPhoneCode: '',
    cpMobileNumber: '',
    cpCompanyName: '',
    // Not the one that the user signs in with.
    cpEmail: 'office@lantern.example',
  })
  const chat = [...conversations.values()].findLast(({ bizId }) => bizId === posting?.id)
  const card = chat?.messages.at(-1)
  const text = 'She lies at Busan.'
  if (chat && card) send(chat, accountOfUser(seller).imUserName, { body: { ...card.body, text } })

  await start('buyer')
  await open('MyEnquriyDetailScreen', { id: newest()?.id })
  expect(await screen.findByText('USD 20.00M - 21.00M')).toBeTruthy()
  expect(await screen.findByText(/DWT · built/)).toBeTruthy()
  await press('Chat Online')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  expect(await screen.findByText(text)).toBeTruthy()
})

test('new buildings that come on sale later reach whoever has asked for some', async () => {
  await start('buyer')
  const asked = { vesselType: 'CONTAINER', dwt: '6', builtCountry: 'KR', newBuildingNum: 2 }
  await SNPApi.addEnquiry({
    ...asked,
    minPrice: '',
    maxPrice: '',
    currency: 'USD',
    remarks: '',
    cpName: 'Mara',
    cpPhoneCode: '',
    cpMobileNumber: '',
    cpEmail: accounts.buyer,
    cpCompanyName: '',
  })
  const enquiry = newest()
  if (enquiry) expect(direct(enquiry, 'takeUp')).toBeUndefined()
  await open('MyEnquriyDetailScreen', { id: enquiry?.id })
  expect(await screen.findByText('Processing')).toBeTruthy()
  const posting = dealsOf<Posted>('shipsales.posting').find(
    ({ details, seller }) => details.newBuildingNum && seller?.userId === userNamed('both').id,
  )
  if (posting) expect(direct(posting, 'publish')).toBeUndefined()
  await open('Enquiries')
  await fireEvent.press(await screen.findByRole('tab', { name: /^Processing/ }))
  expect(await screen.findByText(posting?.details.name ?? '')).toBeTruthy()
  // They have gone before the two talked: the platform looks for others.
  if (posting) expect(direct(posting, 'withdraw')).toBeUndefined()
  await open('MyEnquriyDetailScreen', { id: enquiry?.id })
  expect(await screen.findByText(/Waiting for Harborly to match/)).toBeTruthy()
  if (posting) expect(direct(posting, 'repost')).toBeUndefined()
  expect((await SNPApi.getEnquiryDetail(enquiry?.id ?? '')).data?.vesselFormId).toBe(posting?.id)
})

test('whoever takes her by today can do so from today on, at any hour', () => {
  const enquiry = new AddEnquriyStore({ id: '1' })
  const today = momentOfDay(new Date())
  enquiry.setTo(today)
  expect(enquiry.from).toEqual(today)
})

test.each([
  ['may have begun', -7, 7, undefined],
  ['must not be over', -7, -2, 'delivery'],
] as const)('a time of delivery %s', (_, from, to, fault) => {
  const enquiry = new AddEnquriyStore({ id: '1' })
  fillIn(enquiry)
  const offer = new Offer()
  for (const form of [enquiry, offer]) {
    form.setFrom(day(from))
    form.setTo(day(to))
  }
  enquiry.check.passes()
  expect([enquiry.check.told?.at, offer.termsFault?.at]).toEqual([fault, fault])
})

test('a budget is in order, and worth a ship', () => {
  const enquiry = new AddEnquriyStore({ id: '1' })
  fillIn(enquiry)
  const faultFor = (min: string, max: string) => {
    enquiry.budget.setMin(min)
    enquiry.budget.setMax(max)
    enquiry.check.passes()
    return enquiry.check.told?.message
  }
  expect(faultFor('', '')).toBeUndefined()
  expect(faultFor('20000', '20000')).toMatch('must be higher')
  expect(faultFor('5000', '50000')).toMatch('10000')
  expect(faultFor('', '5000')).toMatch('10000')
  expect(faultFor('50000', '')).toBeUndefined()
})

test('new buildings take years, and a single price of them is a hint', () => {
  const enquiry = new AddEnquriyStore({ isNew: true, vesselType: 'TANKER', dwt: '3', builtCountry: 'KR' })
  enquiry.setCount('2')
  fillIn(enquiry)
  expect(enquiry.to).toBeUndefined()
  enquiry.setTo(day(900))
  enquiry.budget.setMax('5000')
  expect(enquiry.check.passes()).toBe(true)
})

test('a chat from the page of an enquiry reaches the seller whom only the list names', async () => {
  await signInAs('buyer')
  const { data } = await SNPApi.getMyEnquiryList(0, { current: 1, size: 10 })
  const row = data?.content.find(({ sellerChatId }) => sellerChatId)
  const post = jest
    .spyOn(calls, 'serverApi')
    .mockResolvedValueOnce({ errorCode: 0, data: { remarks: 'Soon' } })
  const { data: detail } = await SNPApi.getEnquiryDetail(row?.id ?? '')
  post.mockRestore()
  expect(detail).toMatchObject({ sellerChatId: row?.sellerChatId, remarks: 'Soon' })
  makeTrouble(paths.getEnquiryDetail, { status: 500, times: 1 })
  expect((await SNPApi.getEnquiryDetail(row?.id ?? '')).data).toEqual(row)
})
