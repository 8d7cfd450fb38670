import { type Deal, deals } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { userNamed } from '@services/market/parties'
import { apply, take } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { UserStore } from '@/account'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import * as uploadSection from '@/components/media/DocumentUploadSection'
import type { AttachedFile } from '@/core/api/rfq'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isUnsent } from '@/core/navigation/unsent'
import { RoleType } from '@/core/roles/roles'
import { getToken } from '@/core/session/loginInformation'
import { TokenManager } from '@/core/session/TokenManager'
import { paths } from '@/core/settings/ApiEndpoints'
import { keyValueStore } from '@/platform/keyValueStore'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import OrderManagementDetailsScreen from '../details/OrderManagementDetailsScreen'
import '../routes'
import AttachmentManagementScreen from './AttachmentManagementScreen'
import { TimelineStore } from './TimelineStore'
import { TimelineUploads } from './TimelineUploads'

const order = (no: string) => deals.find((deal) => deal.no === no && deal.requestId) as Deal

/** The timeline of a supply order, as one side opens it. */
async function openTimeline(rfqNo: string, roleType: string) {
  const { id: quotationId, requestId: rfqId, status: orderStatus } = order(rfqNo)
  await open('orderManagementDetails', {
    PARAMS_DATA: { role: 'SS', roleType, rfqNo, rfqId, quotationId, orderStatus },
    PARAMS_TAB_SELECTED: 'Timeline',
  })
}

async function writeWaybill(number: string) {
  await type('Waybill No.', number)
  await type('Delivery Company', 'Own launch')
  await press(/Est. Delivery Date/)
  await press('OK')
}

const screens = {
  Home: undefined,
  orderManagementDetails: OrderManagementDetailsScreen,
  attachmentManagement: AttachmentManagementScreen,
}

beforeAll(startSignOn)

beforeEach(async () => {
  clearTrouble()
  resetRecords()
  UserStore.resetData()
  await renderScreens(screens)
})

test('of an order that a link names by its request, a comment that was begun stays, and waits there', async () => {
  await signInAs('buyer')
  makeTrouble('rfq', { delay: 300 })
  await open('orderManagementDetails', {
    PARAMS_DATA: { role: 'SS', roleType: RoleType.Buyer, rfqId: order('SS000005').requestId },
    PARAMS_TAB_SELECTED: 'Timeline',
  })
  await type('Write a comment', 'Any news?')
  await screen.findByRole('tab', { name: 'Quotation' })
  await waitFor(() => expect(screen.getByLabelText('Write a comment').props.value).toBe('Any news?'))
  await press('Back')
  await waitFor(() => expect(route()).toBe('Home'))
  await waitFor(async () => expect(await keyValueStore.get('Comments')).toMatch('Any news?'))
  await openTimeline('SS000005', RoleType.Buyer)
  expect((await screen.findByLabelText('Write a comment')).props.value).toBe('Any news?')
})

test('over an expired session, a comment that was begun waits for its writer alone', async () => {
  await signInAs('buyer')
  await openTimeline('SS000005', RoleType.Buyer)
  await type('Write a comment', 'Any news?')
  await act(async () => TokenManager.expire(getToken()))
  await openTimeline('SS000005', RoleType.Buyer)
  const comment = () => screen.getByLabelText('Write a comment', { includeHiddenElements: true }).props.value
  expect(comment()).toBe('')
  await act(() => signInAs('buyer'))
  expect(comment()).toBe('Any news?')
})

test('a seller reports a delivery; a failure keeps what was typed, and two presses send once', async () => {
  await signInAs('supplier')
  await openTimeline('SS000005', RoleType.Seller)
  await type('Waybill No.', 'TA-1')
  await type('Delivery Company', 'Own launch')
  await press('Submit')
  // The row says it at once, and an alert a moment later.
  await waitFor(() => expect(alerts.open).toMatchObject([{ message: 'Please enter Date' }]))
  await press('OK')
  await press(/Est. Delivery Date/)
  await press('OK')

  makeTrouble(paths.putLogisticsBylogisticsId, { status: 500 })
  await press('Submit')
  await waitFor(() => expect(screen.getByText(/connection was lost/i)).toBeTruthy())
  expect(route()).toBe('orderManagementDetails')
  expect(screen.getByLabelText('Waybill No.').props.value).toBe('TA-1')

  clearTrouble()
  makeTrouble(paths.putLogisticsBylogisticsId, { delay: 50 })
  const submit = screen.getByRole('button', { name: 'Submit' })
  await fireEvent.press(submit)
  await fireEvent.press(submit)
  await waitFor(() => expect(route()).toBe('Home'))
  expect(order('SS000005')).toMatchObject({
    status: 'V',
    details: { delivery: { airwayBillNumber: 'TA-1' } },
  })
})

test('a report that was begun is found again by a notice, and the order has one page', async () => {
  await signInAs('supplier')
  const { requestId: rfqId } = order('SS000005')
  const PARAMS_DATA = { role: 'SS', roleType: RoleType.Seller, rfqId }
  await open('orderManagementDetails', { PARAMS_DATA })
  fireEvent.press(await screen.findByRole('tab', { name: 'Timeline' }))
  await type('Waybill No.', 'TA-1')
  await open('orderManagementDetails', { PARAMS_DATA, PARAMS_TAB_SELECTED: 'Quotation' })
  await screen.findByRole('tab', { selected: true, name: 'Quotation' })
  await openTimeline('SS000005', RoleType.Seller)
  await screen.findByRole('tab', { selected: true, name: 'Timeline' })
  expect(screen.getByLabelText('Waybill No.').props.value).toBe('TA-1')
})

test('over a restart, a report that was begun goes out as it was typed', async () => {
  await signInAs('supplier')
  await openTimeline('SS000005', RoleType.Seller)
  await writeWaybill('TA-1')
  await restart(screens)
  await openTimeline('SS000005', RoleType.Seller)
  await screen.findByDisplayValue('TA-1')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(order('SS000005').details).toMatchObject({
    delivery: { airwayBillNumber: 'TA-1', desc: 'Own launch', estDeliveryDate: expect.anything() },
  })
})

test('a comment sends nothing of the report above it', async () => {
  await signInAs('supplier')
  await openTimeline('SS000005', RoleType.Seller)
  await type('Waybill No.', 'TA-1')
  await type('Write a comment', 'At berth 8')
  await press('Send')
  await waitFor(() => expect(screen.getByLabelText('Write a comment').props.value).toBe(''))
  expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(true)
})

test('a report that a colleague was faster with keeps nobody on the page', async () => {
  await signInAs('supplier')
  await openTimeline('SS000005', RoleType.Seller)
  await writeWaybill('TA-1')
  take(userNamed('supplier'), order('SS000005'), 'deliver', { airwayBillNumber: 'TA-9' })
  await press('Submit')
  await screen.findByText('TA-9')
  expect(isUnsent(NavigationService.getCurrentRoute()?.key ?? '')).toBe(false)
})

const FAILED = /went wrong|error|unavailable/i

test('a comment stays in the bar until it is posted, shows once, and is deleted by its id', async () => {
  await signInAs('buyer')
  await openTimeline('SS000006', RoleType.Buyer)
  await screen.findByText('Order Confirmed')
  await type('Write a comment', 'At berth 8')
  // It arrives, and its answer does not.
  makeTrouble(paths.sendTimeline, { lost: true })
  await press('Send')
  await screen.findByText(FAILED)
  expect(screen.getByLabelText('Write a comment').props.value).toBe('At berth 8')
  clearTrouble()
  await press('Send')
  await waitFor(() => expect(screen.getByLabelText('Write a comment').props.value).toBe(''))
  await waitFor(() => expect(screen.getAllByText('At berth 8')).toHaveLength(1))

  const remove = async () => {
    await press('More')
    await press('Delete')
  }
  makeTrouble(paths.deleteTimeline, { status: 500, times: 1 })
  await remove()
  await screen.findByText(FAILED)
  expect(screen.getAllByText('At berth 8')).toHaveLength(1)
  await remove()
  await waitFor(() => expect(screen.queryByText('At berth 8')).toBeNull())
  expect(screen.getByText('Order Confirmed')).toBeTruthy()

  Toast.clear()
  await type('Write a comment', 'Moored')
  makeTrouble(paths.sendTimeline, { lost: true, times: 1 })
  await press('Send')
  await screen.findByText(FAILED)
  await type('Write a comment', '')
  await type('Write a comment', 'Moored')
  await press('Send')
  await waitFor(() => expect(screen.getAllByText('Moored')).toHaveLength(2))
})

const picked = (name: string) => {
  const file = new File(Paths.cache, name)
  // Nothing can be read of a file that has gone.
  if (!name.startsWith('gone')) file.write(`the text of ${name}`)
  return { uri: file.uri, name, type: 'application/pdf', size: 20 }
}

async function uploadsOf(names: string[], post: (attachments: AttachedFile[]) => Promise<boolean>) {
  const files = new DocumentsStore({ documentTypes: '*/*', maxImages: 9, sendsLater: true })
  await files.onPick(names.map(picked))
  return new TimelineUploads(files, post)
}

test.each<[string, string[], string[], string[] | undefined, boolean]>([
  ['all arrive', ['a.pdf', 'b.pdf'], [], ['a.pdf', 'b.pdf'], false],
  ['one fails', ['a.pdf', 'gone.pdf'], [], undefined, true],
  ['one is cancelled', ['a.pdf', 'b.pdf'], ['b.pdf'], ['a.pdf'], false],
  ['all are cancelled', ['a.pdf'], ['a.pdf'], undefined, false],
])(
  'the upload screen closes when %s, and posts a whole entry or none',
  async (_, names, cancelled, posted, waits) => {
    makeTrouble(paths.uploadImage, { delay: 500 })
    const posts: string[][] = []
    const uploads = await uploadsOf(names, async (attachments) => {
      posts.push(attachments.map(({ name }) => name))
      return true
    })
    await open('attachmentManagement', { uploads })
    for (const name of cancelled) await press(`Cancel ${name}`)
    await waitFor(() => expect(route()).toBe('Home'))
    expect(posts).toEqual(posted ? [posted] : [])
    expect(uploads.hasFailed).toBe(waits)
    expect(uploads.files.documentCount).toBe(waits ? names.length : 0)
  },
)

test('files whose answer was lost arrive once, also when a comment is posted before they are sent again', async () => {
  await signInAs('buyer')
  const { id: quotationId, requestId: rfqId = '' } = order('SS000006')
  const store = new TimelineStore({}, { side: RoleType.Buyer, rfqId, quotationId })
  jest.spyOn(uploadSection, 'pickInto').mockImplementation((files) => files.onPick([picked('a.pdf')]))
  const uploads = await store.pick()
  makeTrouble(paths.sendTimeline, { lost: true })
  await uploads?.send()
  expect(uploads?.hasFailed).toBe(true)
  clearTrouble()
  store.onChangeText('See attached')
  Toast.fail('No network connection')
  await store.sendTimeline()
  expect(Toast.text).toBe('')
  await uploads?.send()
  await store.entries.refresh()
  expect(store.entries.list.filter(({ attachments }) => attachments?.length)).toHaveLength(1)
})

test('a comment whose answer was lost is looked for in the timeline before it goes out again', async () => {
  await signInAs('buyer')
  memory.isThere = false
  const { id: quotationId, requestId: rfqId = '' } = order('SS000006')
  const store = new TimelineStore({}, { side: RoleType.Buyer, rfqId, quotationId })
  store.onChangeText('At berth 8')
  makeTrouble(paths.sendTimeline, { lost: true, times: 1 })
  for (const left of ['At berth 8', '']) {
    await store.sendTimeline()
    expect(store.text).toBe(left)
  }
  await store.entries.refresh()
  expect(store.entries.list.filter(({ content }) => content === 'At berth 8')).toHaveLength(1)
})

test.each([
  ['Berth 8 at noon, please', ', please'],
  ['Berth 9 at noon', 'Berth 9 at noon'],
])('what was typed while a comment went out stays: %s', async (typed, left) => {
  await signInAs('buyer')
  const { id: quotationId, requestId: rfqId = '' } = order('SS000006')
  const store = new TimelineStore({}, { side: RoleType.Buyer, rfqId, quotationId })
  store.onChangeText('Berth 8 at noon')
  const sending = store.sendTimeline()
  store.onChangeText(typed)
  await sending
  expect(store.text).toBe(left)
})

test('a waybill can be corrected after a lost answer, and later', async () => {
  await signInAs('supplier')
  await openTimeline('SS000005', RoleType.Seller)
  await writeWaybill('TA-5512')
  makeTrouble(paths.putLogisticsBylogisticsId, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/connection was lost/)
  await type('Waybill No.', 'TA-5513')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('Home'))
  const sent = () => order('SS000005').details
  const day = expect.stringMatching(/^\d{4}-\d\d-\d\dT10:30:00\.000Z$/)
  expect(sent()).toMatchObject({ delivery: { airwayBillNumber: 'TA-5513', estDeliveryDate: day } })

  await openTimeline('SS000005', RoleType.Seller)
  await press('Edit')
  await type('Waybill No.', 'TA-5514')
  await press('Submit')
  await waitFor(() => expect(sent()).toMatchObject({ delivery: { airwayBillNumber: 'TA-5514' } }))
})

test('a correction that waited until the buyer had the goods is given up', async () => {
  const supplies = order('SS000005')
  apply(supplies, 'deliver', exampleFor(supplies, 'deliver'))
  await signInAs('supplier')
  await openTimeline('SS000005', RoleType.Seller)
  await press('Edit')
  await type('Waybill No.', 'TA-10')
  await restart(screens)
  apply(supplies, 'confirm')
  await openTimeline('SS000005', RoleType.Seller)
  await screen.findByText('TA-20817')
  expect(screen.queryByLabelText('Waybill No.')).toBeNull()
})
