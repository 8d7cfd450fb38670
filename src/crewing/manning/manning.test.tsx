import '../../../tests/measuredLists'
import { conversations } from '@services/chat/conversations'
import { deals, findDeal } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import type { accounts } from '@services/records/users'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { CrewingStatus } from '@/core/api/crewingStatus'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isUnsent } from '@/core/navigation/unsent'
import { currentUser } from '@/core/user/currentUser'
import { forgetSend } from '@/core/user/sends'
import { discardWritten } from '@/core/user/userData'
import { ChatScreen } from '../../../tests/chatScreen'
import { signInToChat } from '../../../tests/chatUser'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { CrewManningApi } from './CrewManningApi'
import CrewManningCustomizeScreen from './enquiry/CrewManningCustomizeScreen'
import CrewManningScreen from './enquiry/CrewManningScreen'
import CrewManningOrderDetail from './order/CrewManningOrderDetail'
import CrewManningUpdateOrderDetail from './quotation/CrewManningUpdateOrderDetail'
import type { ManningCrewRow, ManningTerms } from './records'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(connectLines)
beforeAll(startSignOn)
afterEach(() => {
  memory.isThere = true
})

const screens = {
  Home: undefined,
  CrewManningScreen,
  CrewManningCustomizeScreen,
  CrewManningOrderDetail,
  CrewManningUpdateOrderDetail,
  CrewingMyOrderScreen: undefined,
  login: undefined,
  ChatScreen: ChatScreen as ComponentType<never>,
}

async function start(account: keyof typeof accounts) {
  await signInToChat(account)
  await renderScreens(screens)
}

/** The crew that is usual on a ship of that size. */
const panamax = { vesselType: 'DRY_BULK', countryId: '192952799288360000', vesselSpecific: 'PANAMAX' }

const choose = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('radio', { name }))

const crewIn = (deal?: object) => (deal as { details: ManningTerms }).details.enquiryDetailList

/** The cards that a user can read, newest last. */
const cardsOf = (account: keyof typeof accounts) =>
  [...conversations.values()]
    .filter(({ members }) => members.some(({ imUserName }) => imUserName === `im${userNamed(account).id}`))
    .flatMap(({ messages }) => messages)
    .filter(({ ext }) => ext.code === 'manning.service')
    .sort((a, b) => a.timestamp - b.timestamp)

test('a crew is asked for, quoted over a restart, quoted anew and confirmed, and each side has the cards', async () => {
  await start('buyer')
  await open('CrewManningScreen')
  await choose('Oil Tanker')
  await choose(/VLCC/)
  await press('Continue')
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  const bid = deals.at(-1)
  const orderId = bid?.requestId
  await waitFor(() =>
    expect(cardsOf('buyer').at(-1)?.ext).toMatchObject({ orderId, status: 'PENDING_QUOTE' }),
  )
  expect(cardsOf('manning').at(-1)?.ext).toMatchObject({ orderId, status: 'PENDING_QUOTE' })
  await screen.unmount()

  await start('manning')
  await open('CrewManningUpdateOrderDetail', { orderId })
  await press('Submit')
  expect(await screen.findAllByText(/Please input manning fee/)).toBeTruthy()
  await type('Master, Monthly Salary', '9875.55')
  await type('Manning Fee (Per Month)', '900')
  await press(/^Add on other fees/)
  await type('Amount 1', '2400')
  await press('Submit')
  // The owner is to know for what it is.
  expect(await screen.findAllByText(/^Name /)).toBeTruthy()
  await type('Name 1', 'Visas')
  // Another number is wanted by then, which makes no fee void.
  Object.assign(crewIn(findDeal(orderId))[1] ?? {}, { num: 4 })
  await restart(screens)
  await open('CrewManningUpdateOrderDetail', { orderId })
  for (const isUpdate of [false, true]) {
    await press('Submit')
    await waitFor(() => expect(route()).toBe('ChatScreen'))
    await waitFor(() =>
      expect(cardsOf('buyer').at(-1)?.ext).toMatchObject({ orderId, status: 'PENDING_CONFIRM', isUpdate }),
    )
    NavigationService.goBack()
  }
  await screen.unmount()

  await start('buyer')
  await open('CrewManningOrderDetail', { orderId })
  expect(await screen.findByText('USD 9,875.55')).toBeTruthy()
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  await waitFor(() => expect(cardsOf('manning').at(-1)?.ext.status).toBe('QUOTATION_CONFIRMED'))
  NavigationService.goBack()
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull())
  expect(bid?.history.map(({ step }) => step)).toEqual(['send', 'offer', 'requote', 'accept'])
})

test('a lost answer keeps no card from the other side, also where servers know no keys', async () => {
  const bid = deals.find(
    ({ kind, status, requestId }) =>
      kind === 'crewing.quotation' &&
      status === 'O' &&
      findDeal(requestId)?.buyer?.userId === userNamed('buyer').id,
  )
  const orderId = bid?.requestId
  await start('manning')
  memory.isThere = false
  await open('CrewManningUpdateOrderDetail', { orderId })
  await type('Manning Fee (Per Month)', '900')
  makeTrouble(paths.saveManningQuotation, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/may have arrived already/)
  await press('Submit')
  await waitFor(() =>
    expect(cardsOf('buyer').at(-1)?.ext).toMatchObject({
      orderId,
      status: 'PENDING_CONFIRM',
      isUpdate: false,
    }),
  )
  await screen.unmount()

  await start('buyer')
  await open('CrewManningOrderDetail', { orderId })
  makeTrouble(paths.comfirmManningQuotation, { lost: true, delay: 300, times: 1 })
  const confirm = jest.spyOn(CrewManningApi, 'comfirmManningQuotation')
  await press('Confirm')
  await waitFor(() => expect(confirm).toHaveBeenCalled())
  // It cannot be read either, and the owner comes back later.
  makeTrouble(paths.queryManningEnquiryById, { cut: true, times: 1 })
  await screen.findByText(/may have arrived already/)
  await act(async () => NavigationService.goBack())
  await open('CrewManningOrderDetail', { orderId })
  await screen.findByText('Quotation Confirmed')
  expect(cardsOf('manning').at(-1)?.ext.status).not.toBe('QUOTATION_CONFIRMED')
  await press('Send Again')
  await waitFor(() =>
    expect(cardsOf('manning').at(-1)?.ext).toMatchObject({ orderId, status: 'QUOTATION_CONFIRMED' }),
  )
  expect(bid?.history.map(({ step }) => step)).toEqual(['send', 'offer', 'accept'])
  await screen.unmount()
})

test('the agency hears of an enquiry whose answer got lost, and it is there once', async () => {
  await start('buyer')
  memory.isThere = false
  const enquiries = () => deals.filter(({ kind }) => kind === 'crewing.enquiry')
  const before = enquiries().length
  await open('CrewManningCustomizeScreen', panamax)
  makeTrouble(paths.saveManningEnquiry, { lost: true, times: 1 })
  await press('Send Crew Manning Request')
  await screen.findByText(/may have arrived already/)
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  const orderId = enquiries().at(-1)?.id
  await waitFor(() => expect(cardsOf('manning').at(-1)?.ext).toMatchObject({ orderId }))
  expect(enquiries()).toHaveLength(before + 1)
  await screen.unmount()
})

test('a crew that comes back with the sign-in of a guest is read before it goes out', async () => {
  await start('buyer')
  await open('CrewManningCustomizeScreen', panamax)
  await fireEvent.changeText((await screen.findAllByLabelText('Quantity'))[0] as never, '4')
  await restart(screens)
  await act(async () => currentUser.signOut())
  const before = deals.length
  await open('CrewManningCustomizeScreen', panamax)
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await screen.findByDisplayValue('4')
  // A request would have arrived by then.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)))
  expect([route(), deals.length]).toEqual(['CrewManningCustomizeScreen', before])
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  await screen.unmount()
})

test('an owner reads all fees, and the agency hears of the order though its card was lost at first', async () => {
  await start('buyer')
  await open('CrewManningCustomizeScreen', panamax)
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  const bid = deals.at(-1)
  const orderId = bid?.requestId
  await screen.unmount()

  await start('manning')
  await open('CrewManningUpdateOrderDetail', { orderId })
  await type('Manning Fee (Per Month)', '0')
  await press(/^Add on other fees/)
  await type('Name 1', 'Visas')
  await type('Amount 1', '24000')
  makeTrouble(paths.crewingIMCard, { cut: true, times: 1 })
  await press('Submit')
  await screen.findByText(/has not heard of this yet/)
  await press('Submit')
  // The owner has heard of no quotation before.
  await waitFor(() => expect(cardsOf('buyer').at(-1)?.ext).toMatchObject({ orderId, isUpdate: false }))
  await screen.unmount()

  await start('buyer')
  await open('CrewManningOrderDetail', { orderId })
  expect(await screen.findByText('USD 24,000.00')).toBeTruthy()
  makeTrouble('customer-service', { status: 500, times: 1 })
  await press('Confirm')
  await screen.findByRole('button', { name: 'Send Again' })
  await act(async () => NavigationService.goBack())
  await open('CrewManningOrderDetail', { orderId })
  await press('Send Again')
  await waitFor(() =>
    expect(cardsOf('manning').at(-1)?.ext).toMatchObject({ orderId, status: 'QUOTATION_CONFIRMED' }),
  )
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Send Again' })).toBeNull())
  expect(bid?.history.filter(({ step }) => step === 'accept')).toHaveLength(1)
  await screen.unmount()
})

test('the agency hears of each enquiry, whatever was lost on the way', async () => {
  await start('buyer')
  memory.isThere = false
  const capesize = { ...panamax, vesselSpecific: 'CAPESIZE' }
  const told = () => cardsOf('manning').map(({ ext }) => ext.orderId)
  await open('CrewManningCustomizeScreen', capesize)
  makeTrouble(paths.crewingIMCard, { cut: true, times: 1 })
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('CrewManningOrderDetail'))
  await press('Send Again')
  await waitFor(() => expect(told()).toContain(deals.at(-1)?.requestId))

  await open('CrewManningCustomizeScreen', capesize)
  makeTrouble(paths.saveManningEnquiry, { lost: true, times: 1 })
  await press('Send Crew Manning Request')
  await screen.findByText(/may have arrived already/)
  const first = deals.at(-1)?.requestId
  // Its owner finds it by himself.
  await act(async () => NavigationService.goBack())
  await open('CrewManningOrderDetail', { orderId: first })
  await screen.findByRole('button', { name: 'Send Again' })
  await open('CrewManningCustomizeScreen', panamax)
  await press('Send Crew Manning Request')
  await press('Send')
  await waitFor(() => expect(told()).toEqual(expect.arrayContaining([first, deals.at(-1)?.requestId])))
  expect(deals.at(-1)?.requestId).not.toBe(first)
  await screen.unmount()
})

test.each([
  ['Cancel', 'a server that knows what it was sent', true],
  ['Look There', 'a server that knows no keys', false],
])(
  'the agency hears of an enquiry that has arrived after all, also after "%s", from %s',
  async (button, _, isThere) => {
    await start('buyer')
    memory.isThere = isThere
    await open('CrewManningCustomizeScreen', panamax)
    makeTrouble(paths.saveManningEnquiry, { lost: true, times: 1 })
    await press('Send Crew Manning Request')
    await screen.findByText(/may have arrived already/)
    const orderId = deals.at(-1)?.requestId
    await press(/^Master, Nationality/)
    await fireEvent.press(await screen.findByText('Ukraine'))
    await press('Send Crew Manning Request')
    await press(button)
    await waitFor(() => expect(cardsOf('manning').at(-1)?.ext).toMatchObject({ orderId }))
    expect(deals.at(-1)?.requestId).toBe(orderId)
    expect(NavigationService.isInRouteStack(['CrewManningCustomizeScreen'])).toBe(true)
    await forgetSend('CrewManningCustomizeScreen')
    // The changed crew would come back.
    await act(async () => discardWritten())
    await screen.unmount()
  },
)

test('a first quotation that asks for nothing more has not arrived before it has', async () => {
  const isAsked = (id?: string) => findDeal(id)?.buyer?.userId === userNamed('buyer').id
  const bid = deals.findLast(
    ({ kind, status, requestId }) => kind === 'crewing.quotation' && status === 'O' && isAsked(requestId),
  )
  await start('manning')
  memory.isThere = false
  await open('CrewManningUpdateOrderDetail', { orderId: bid?.requestId })
  await type('Manning Fee (Per Month)', '0')
  makeTrouble(paths.saveManningQuotation, { cut: true, times: 1 })
  await press('Submit')
  await screen.findByText(/may have arrived already/)
  await press('Submit')
  await press('Send Again')
  await waitFor(() => expect(bid?.history.map(({ step }) => step)).toEqual(['send', 'offer']))
  await screen.unmount()
})

test('an enquiry that was taken without naming its id does not go out again', async () => {
  const save = jest.spyOn(CrewManningApi, 'saveManningEnquiry').mockResolvedValue({ errorCode: 0 })
  await start('buyer')
  await open('CrewManningCustomizeScreen', panamax)
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('Home'))
  save.mockRestore()
  await screen.unmount()
})

/** What servers read of a row's nationality, in whatever form. Not all rows have it in both. */
const nationalitiesIn = ({ countryId, country_name, country_name_ch, countryInfo }: ManningCrewRow) => [
  ...new Set([countryId, countryInfo?.id ?? countryId]),
  ...new Set([country_name, countryInfo?.countryName ?? country_name]),
  ...new Set([country_name_ch, countryInfo?.countryNameZh ?? country_name_ch]),
]

test('a crew that an owner has put together has one nationality a row, also where the agency changes it', async () => {
  const tanker = { vesselType: 'TANKER', countryId: '192952799288360000' }
  await start('buyer')
  await open('CrewManningCustomizeScreen', tanker)
  await press('Add Crew')
  for (const rank of ['Master', 'Bosun'])
    await fireEvent.press(await screen.findByRole('checkbox', { name: rank }))
  await press('OK')
  const findBosun = () => screen.findByRole('button', { name: /^Bosun, Nationality/ })
  await findBosun()
  await restart(screens)
  await open('CrewManningCustomizeScreen', tanker)
  await findBosun()
  await press('Send Crew Manning Request')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  const bid = deals.at(-1)
  const asked = crewIn(findDeal(bid?.requestId))
  expect(asked).toHaveLength(2)
  for (const row of asked) expect(nationalitiesIn(row)).toHaveLength(3)
  await screen.unmount()

  await start('manning')
  await open('CrewManningUpdateOrderDetail', { orderId: bid?.requestId })
  await press(/^Master, Nationality/)
  await fireEvent.press(await screen.findByText('Ukraine'))
  await type('Manning Fee (Per Month)', '900')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  const [master, bosun] = crewIn(bid)
  for (const row of crewIn(bid)) expect(nationalitiesIn(row)).toHaveLength(3)
  expect(master).toMatchObject({ country_name: 'Ukraine', country_name_ch: '乌克兰' })
  expect(bosun?.countryId).toBe(asked[1]?.countryId)
  await screen.unmount()
})

test('what a colleague has quoted meanwhile is read first, and stays where nothing else was typed', async () => {
  const bid = deals.find(({ kind, status }) => kind === 'crewing.quotation' && status === 'Q')
  if (!bid) throw new Error('no quotation')
  const { enquiryDetailList: crew } = bid.details as ManningTerms
  await start('manning')
  await open('CrewManningUpdateOrderDetail', { orderId: bid.requestId })
  await type('Master, Monthly Salary', '9999')
  const quoted = crew.map((row) => ({ ...row, salary: '1234' }))
  await act(async () =>
    apply(bid, 'requote', { enquiryDetailList: quoted, monthlyFee: '700', otherServiceFeeList: [] }),
  )
  await press('Submit')
  expect(await screen.findByDisplayValue('700')).toBeTruthy()
  expect(bid.details).toMatchObject({ monthlyFee: '700' })
  await press('Submit')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  const { enquiryDetailList: sent } = bid.details as ManningTerms
  expect(sent.map(({ salary }) => salary)).toEqual(['9999', ...quoted.slice(1).map(() => '1234')])
})

test('an enquiry that had run out is quoted without a card, though the quotation takes it up again', async () => {
  const bid = deals.find(({ kind, status }) => kind === 'crewing.quotation' && status === 'Q')
  const before = cardsOf('buyer').length
  const { queryManningEnquiryById: ask } = CrewManningApi
  const read = jest.spyOn(CrewManningApi, 'queryManningEnquiryById').mockImplementationOnce(async (id) => {
    const { data, ...answer } = await ask(id)
    return { ...answer, data: data && { ...data, status: CrewingStatus.EXPIRED } }
  })
  await start('manning')
  await open('CrewManningUpdateOrderDetail', { orderId: bid?.requestId })
  await type('Manning Fee (Per Month)', '950')
  await press('Submit')
  await waitFor(() => expect(bid?.details).toMatchObject({ monthlyFee: '950' }))
  const last = () => read.mock.results.at(-1)?.value
  await waitFor(async () => expect((await last())?.data?.monthlyFee).toBe('950'))
  await act(async () => new Promise((resolve) => setTimeout(resolve, 100)))
  expect(cardsOf('buyer')).toHaveLength(before)
  expect(route()).toBe('CrewManningUpdateOrderDetail')
  read.mockRestore()
  await screen.unmount()
})

test('what an agency corrects while its quotation is on its way stays, to be sent next', async () => {
  const bid = deals.find(({ kind, status }) => kind === 'crewing.quotation' && status === 'Q')
  await start('manning')
  await open('CrewManningUpdateOrderDetail', { orderId: bid?.requestId })
  await type('Master, Monthly Salary', '1000')
  await type('Manning Fee (Per Month)', '940')
  const { saveManningQuotation: save } = CrewManningApi
  let arrive = () => {}
  const way = new Promise<void>((resolve) => {
    arrive = resolve
  })
  const sending = jest.spyOn(CrewManningApi, 'saveManningQuotation').mockImplementationOnce(async (terms) => {
    const answer = await save(terms)
    await way
    return answer
  })
  await press('Submit')
  await waitFor(() => expect(bid?.details).toMatchObject({ monthlyFee: '940' }))
  await type('Master, Monthly Salary', '10000')
  await type('Manning Fee (Per Month)', '980')
  await act(async () => arrive())
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  NavigationService.goBack()
  await waitFor(() => expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(true))
  await press('Submit')
  await waitFor(() => expect(bid?.details).toMatchObject({ monthlyFee: '980' }))
  expect(bid?.details).toHaveProperty('enquiryDetailList.0.salary', '10000')
  await waitFor(() => expect(route()).toBe('ChatScreen'))
  sending.mockRestore()
  await screen.unmount()
})
