import '../../../tests/measuredLists'
import { dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import type { accounts } from '@services/records/users'
import type { Posted } from '@services/shipsales/market/records'
import { photoLabels, ships } from '@services/shipsales/market/ships'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { transfers } from '@/common/files/transfers'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import SelectionList from '@/components/select/SelectionList'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { media } from '@/platform/media'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths as shipsalesPaths } from '../endpoints'
import { VesselsForSale } from '../market/VesselsForSale'
import { SNPApi } from '../SNPApi'
import EditVesselSaleForm from './EditVesselSaleForm'
import NewBuildingScreen from './NewBuildingScreen'
import { sendPosting } from './postingForm'
import { formOf } from './postingStep'
import { readPosting } from './readPosting'
import { SectionImageDocumentListStore } from './SectionImageDocumentListStore'
import SellShipsScreen from './SellShipsScreen'
import { VesselChoice } from './VesselChoice'
import VesselSaleForm from './VesselSaleForm'
import { VesselSaleStore } from './VesselSaleStore'
import '../routes'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  await startSignOn()
  await loadDeviceId()
})
afterEach(clearTrouble)

const screens = {
  Home: undefined,
  SellShips: SellShipsScreen as ComponentType<never>,
  VesselOnSale: undefined,
  VesselSaleForm: VesselSaleForm as ComponentType<never>,
  NewBuilding: NewBuildingScreen as ComponentType<never>,
  EditVesselSaleForm: EditVesselSaleForm as ComponentType<never>,
  SendingEnquirySuccessScreen: SendingEnquirySuccessScreen as ComponentType<never>,
  SelectionList: SelectionList as ComponentType<never>,
}

async function start(account?: keyof typeof accounts) {
  resetRecords()
  UserStore.resetData()
  if (account) await signInAs(account)
  await renderScreens(screens)
}

function photo(name: string) {
  const file = new File(Paths.cache, name)
  file.write(`a picture of ${name}`)
  return { uri: file.uri, name, type: 'image/jpeg', size: file.size, width: 4, height: 3 }
}

/** A row that opens a choice, and one of its options. */
async function choose(row: RegExp, option: string) {
  fireEvent.press((await screen.findAllByText(row))[0] as never)
  fireEvent.press(await screen.findByText(option))
}

const postings = () => dealsOf<Posted>('shipsales.posting')

test('an owner sells a ship of the fleet, and the register knows the number that the fleet lacks', async () => {
  await start('buyer')
  const { data } = await SNPApi.getMyFleet({ page: { pageNo: 1, pageSize: 10 } })
  const ship = data?.fleet?.find(({ imo }) => imo)
  if (!ship) throw new Error('no fleet')
  const fleet = [{ ...ship, imo: undefined }]
  const read = jest.spyOn(SNPApi, 'getMyFleet').mockResolvedValue({ errorCode: 0, data: { fleet } })
  await open('SellShips')
  await press('Post Ship for Sale')
  await fireEvent.press(await screen.findByText(ship.vesselName))
  await waitFor(() => expect(route()).toBe('VesselSaleForm'))
  expect(await screen.findByDisplayValue(ship.imo ?? '')).toBeTruthy()
  expect(screen.getByText(ship.vesselName)).toBeTruthy()
  read.mockRestore()
})

test('whoever leaves before the fleet has come is not led to a form', async () => {
  await start('buyer')
  const { data } = await SNPApi.getMyFleet({ page: { pageNo: 1, pageSize: 10 } })
  let answer = () => {}
  const read = jest.spyOn(SNPApi, 'getMyFleet').mockReturnValue(
    new Promise((resolve) => {
      answer = () => resolve({ errorCode: 0, data: { ...data, fleet: [] } })
    }),
  )
  await open('SellShips')
  await press('Post Ship for Sale')
  await open('VesselOnSale')
  await act(async () => answer())
  expect(route()).toBe('VesselOnSale')
  read.mockRestore()
})

test('a vessel that is found by her name brings her IMO number', async () => {
  await start('buyer')
  await open('VesselSaleForm')
  await press('Select Vessel')
  await type('Enter vessel name or IMO', 'jade heron')
  fireEvent.press(await screen.findByText('JADE HERON'))
  await waitFor(() => expect(screen.getByLabelText('IMO').props.value).toMatch(/^\d{7}$/))
})

test('a vessel of the fleet that has no number there is looked up by her name', async () => {
  const choice = new VesselChoice()
  expect(await choice.take({ name: 'Jade Heron' })).toMatchObject({ imo: expect.stringMatching(/^\d{7}$/) })
  expect(await choice.take({ name: 'Nobody knows her' })).toBeUndefined()
})

test('a posting can be changed, where the server has made numbers of its digits', () => {
  const sale = new VesselSaleStore('1')
  sale.fill(readPosting({ id: '1', createdDate: 0, publish: 0, imo: 9074729, cpMobileNumber: 91234567 }))
  expect(sale.check.passes()).toBe(false)
  expect(sale.check.told?.at).toBe('builtCountry')
  const flags = { newBuildingFlag: '1', negotiationFlag: '1' } as unknown as object
  expect(readPosting({ id: '1', createdDate: 0, publish: 0, ...flags })).toMatchObject({ negotiationFlag: 1 })
  // New buildings have no number yet, and one end of a price may be open.
  const ships = readPosting({ id: '1', createdDate: 0, publish: 0, newBuildingNum: 2, imo: 0, maxPrice: 0 })
  expect([formOf(ships), ships.maxPrice]).toEqual(['NewBuilding', undefined])
})

/** A vessel of the buyer that the platform has not checked yet. */
const pending = () =>
  postings().find(
    ({ status, seller, details }) =>
      status === 'P' && details.imo && seller?.userId === userNamed('buyer').id,
  )

test('each photo goes out under its own label, in whatever order labels come and uploads fail', async () => {
  const photos = new SectionImageDocumentListStore()
  // Those of a posting may be there before the labels.
  photos.fill([{ fileName: 'old', fileType: 'image/jpeg', filePath: 'https://old', labelKey: 'DECK' }])
  await photos.labels.load()
  const add = (labelKey: string, ...names: string[]) =>
    photos.sections
      .find((one) => one.labelKey === labelKey)
      ?.documentObservable.onPick(names.map(photo), {
        kind: 'photos',
      })
  makeTrouble(paths.uploadImage, { cut: true, times: 2 })
  await Promise.all([add('PROFILE', 'bow', 'stern'), add('DECK', 'hatch')])
  expect(photos.faultAt('photos')?.message).toMatch('upload failed')

  photoLabels.reverse()
  await photos.labels.load()
  photoLabels.reverse()
  await photos.retry()
  expect(photos.faultAt('photos')).toBeUndefined()
  expect(photos.all.map(({ labelKey, fileName }) => `${labelKey} ${fileName}`)).toEqual([
    'DECK old',
    'DECK hatch',
    'PROFILE bow',
    'PROFILE stern',
  ])
})

test('a guest posts a vessel with a photo, and finds her under the own ones after the sign-in', async () => {
  await start()
  await open('SellShips')
  await screen.findByText('Harborly Perks')
  await press('Post Ship for Sale')
  await screen.findByText('Ship for Sale')
  for (const [imo, fault] of [
    ['', 'Please enter IMO'],
    ['9074728', 'The IMO number is invalid'],
    ['9074729', 'Please select Country of Build'],
  ] as const) {
    await type('IMO', imo)
    await press('Submit')
    expect((await screen.findAllByText(fault)).length).toBeGreaterThan(0)
  }
  await choose(/Country of Build$/, 'Japan')
  await type('Expected Selling Price, From', '28500000')
  await press('Submit')
  await screen.findAllByText('Please upload at least one photo')

  jest.spyOn(media, 'choosePhotos').mockResolvedValue([photo('bow.jpg')])
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 4, height: 3 }))
  await choose(/Upload Photos$/, 'Add Picture')
  await screen.findByText('Ship from outside (1/20)')
  await press('OK')
  await type('Email', 'owner@ship.example')
  // Before the photo has arrived, a press says to wait for it.
  await waitFor(async () => {
    await press('Submit')
    expect(screen.getByText(/agree to the/i)).toBeTruthy()
  })
  fireEvent.press(screen.getByRole('checkbox', { name: /terms/i }))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const [sent] = postings()
  expect(sent).toMatchObject({
    status: 'P',
    seller: { deviceId: getUniqueID() },
    details: {
      imo: '9074729',
      builtCountry: 'JP',
      minPrice: '28500000',
      maxPrice: '',
      deliveryEndTime: '',
      vesselImages: [{ labelKey: 'PROFILE', fileName: 'bow.jpg' }],
    },
  })
  await press('View Details')
  await screen.findByText('USD 28.50M')

  await signInAs('supplier')
  await open('SellShips')
  await screen.findByText('USD 28.50M')
  expect(sent?.seller).toEqual({ userId: userNamed('supplier').id, wasGuest: true })
})

test('photos that are under way when the form is left are not sent any more', async () => {
  await start()
  await open('VesselSaleForm')
  jest.spyOn(media, 'choosePhotos').mockResolvedValue([photo('bow.jpg'), photo('stern.jpg')])
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 4, height: 3 }))
  makeTrouble(paths.uploadImage, { delay: 60_000 })
  await choose(/Upload Photos$/, 'Add Picture')
  await screen.findByText('Ship from outside (2/20)')
  await press('OK')
  await waitFor(() => expect(transfers.running).toHaveLength(1))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('Home'))
  await waitFor(() => expect(transfers.running).toHaveLength(0))
  expect(alerts.open).toEqual([])
})

test('a posting changes until it is on sale, and is then taken back and put up again', async () => {
  await start('buyer')
  const own = () => postings().find(({ id }) => id === posting?.id)
  const posting = pending()
  await open('EditVesselSaleForm', { id: posting?.id })
  await press('Edit')
  await type('Preferred Delivery Area', 'Singapore')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('EditVesselSaleForm'))
  await screen.findByText('Singapore')
  expect(await screen.findByLabelText('Ship from outside 1')).toBeTruthy()
  expect(own()?.details.vesselImages?.length).toBeGreaterThan(0)

  await press('Edit')
  await type('Preferred Delivery Area', 'Busan')
  if (posting) apply(posting, 'publish')
  await press('Submit')
  // It is too late: the way on leads to what buyers read.
  await press('View Details')
  await press('Withdraw')
  await press('Confirm')
  await press('Repost')
  expect(own()).toMatchObject({ status: 'C', details: { deliveryArea: 'Singapore' } })
  await press('Confirm')
  await waitFor(() => expect(own()?.status).toBe('O'))
})

test('a vessel is put up again though the answer to her withdrawal was lost', async () => {
  await start('buyer')
  memory.isThere = false
  const posting = postings().find(
    ({ status, seller, details }) =>
      status === 'O' && !details.saleId && seller?.userId === userNamed('buyer').id,
  )
  await open('EditVesselSaleForm', { id: posting?.id })
  makeTrouble(shipsalesPaths.withdrawSellForm, { lost: true, times: 1 })
  await press('Withdraw')
  await press('Confirm')
  await press('Repost')
  await press('Confirm')
  await waitFor(() => expect(posting?.history.at(-1)?.step).toBe('repost'))
  expect(alerts.open).toEqual([])
})

test('a vessel that is put up again can be withdrawn again, whatever became of the first time', async () => {
  await start('buyer')
  const posting = postings().find(
    ({ status, seller, details }) =>
      status === 'O' && !details.saleId && seller?.userId === userNamed('buyer').id,
  )
  await open('EditVesselSaleForm', { id: posting?.id })
  await screen.findByText('Withdraw')
  makeTrouble(shipsalesPaths.withdrawSellForm, { lost: true, times: 1 })
  makeTrouble(paths.whatBecameOf, { cut: true, times: 1 })
  makeTrouble(shipsalesPaths.vesselDetailNew, { cut: true, times: 1 })
  for (const step of ['Withdraw', 'Repost', 'Withdraw']) {
    await press(step)
    await press('Confirm')
    await waitFor(() => expect(posting?.history.at(-1)?.step).toBe(step.toLowerCase()))
  }
  expect(posting?.history.filter(({ step }) => step === 'withdraw')).toHaveLength(2)
})

test('what its seller has changed on another phone meanwhile is not undone', async () => {
  await start('buyer')
  const posting = pending()
  const { data: before } = await SNPApi.vesselDetailNew(posting?.id ?? '')
  await open('VesselSaleForm', { id: posting?.id })
  await type('Preferred Delivery Area', 'Busan')
  const vesselImages = before?.vesselImages?.slice(1) ?? []
  const changed = { remarks: 'Docked in May', deliveryArea: 'Kobe', vesselImages }
  if (posting) apply(posting, 'edit', { ...posting.details, ...changed })
  await press('Submit')
  await waitFor(() => expect(Toast.text).toMatch(/has changed/))
  expect(screen.getByDisplayValue('Docked in May')).toBeTruthy()
  expect(posting?.details.deliveryArea).toBe('Kobe')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('EditVesselSaleForm'))
  expect(posting?.details).toMatchObject({ remarks: 'Docked in May', deliveryArea: 'Busan' })
  expect(posting?.details.vesselImages).toHaveLength(vesselImages.length)
})

test('a vessel that the end of the application has cut short goes out as she was written, with her photos', async () => {
  await start('buyer')
  const posting = pending()
  const namesIn = (record?: { vesselImages?: { fileName?: string }[] }) =>
    record?.vesselImages?.map(({ fileName }) => fileName) ?? []
  const [bow, ...others] = namesIn((await SNPApi.vesselDetailNew(posting?.id ?? '')).data)
  await open('VesselSaleForm', { id: posting?.id })
  await choose(/Country of Build$/, 'Japan')
  await type('Expected Selling Price, From', '28500000')
  await type('Expected Selling Price, To', '')
  jest.spyOn(media, 'choosePhotos').mockResolvedValue([photo('bow.jpg')])
  jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 4, height: 3 }))
  fireEvent.press(await screen.findByText(/Ship from outside \(/))
  await press('Add Picture')
  await screen.findByText('Ship from outside (2/20)')
  await press('OK')
  if (posting) apply(posting, 'edit', { ...posting.details, remarks: 'Docked in May' })
  await restart(screens)
  await open('VesselSaleForm', { id: posting?.id })
  await screen.findByText(/Ship from outside \(2\)/)
  await press('Submit')
  await waitFor(() => expect(route()).toBe('EditVesselSaleForm'))
  const typed = { builtCountry: 'JP', minPrice: '28500000', maxPrice: '' }
  expect(posting?.details).toMatchObject({ ...typed, remarks: 'Docked in May' })
  expect(namesIn(posting?.details)).toEqual([bow, 'bow.jpg', ...others])
})

test('a posting that was changed is known by what it says, though the answer got lost', async () => {
  await start('buyer')
  memory.isThere = false
  const posting = pending()
  await open('VesselSaleForm', { id: posting?.id })
  await type('Preferred Delivery Area', 'Busan')
  makeTrouble(shipsalesPaths.addVessel, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/may have arrived already/)
  await press('Submit')
  await waitFor(() => expect(route()).toBe('EditVesselSaleForm'))
  expect(posting?.history.filter(({ step }) => step === 'edit')).toHaveLength(1)
})

test('what is changed after a lost answer goes out, too', async () => {
  await start('buyer')
  memory.isThere = false
  const posting = pending()
  const sale = new VesselSaleStore(posting?.id)
  await sale.photos.labels.load()
  await sale.record.load(posting?.id ?? '')
  sale.offer.setRemarks('Docked in May')
  makeTrouble(shipsalesPaths.addVessel, { lost: true, times: 1 })
  await sendPosting(sale)
  sale.setNewBuildingFlag('1')
  await sendPosting(sale)
  expect(posting?.details).toMatchObject({ remarks: 'Docked in May', newBuildingFlag: 1 })
})

test('whoever leaves the form while it is sent stays where he has gone', async () => {
  await start('buyer')
  const posting = pending()
  await open('VesselSaleForm', { id: posting?.id })
  await type('Preferred Delivery Area', 'Busan')
  makeTrouble(shipsalesPaths.addVessel, { delay: 1000, times: 1 })
  await press('Submit')
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(Toast.text).toBe('Updated successfully'), { timeout: 5000 })
  expect(route()).toBe('Home')
})

test('vessels that are still to be built have no number, and a price or none', async () => {
  await start('buyer')
  const posting = postings().find(
    ({ details, seller }) => details.newBuildingNum && seller?.userId === userNamed('buyer').id,
  )
  const picture = { fileName: 'yard', fileType: 'image/jpeg', filePath: 'https://yard', labelKey: 'PROFILE' }
  if (posting) posting.details.vesselImages = [picture]
  await open('EditVesselSaleForm', { id: posting?.id })
  await press('Edit')
  await waitFor(() => expect(route()).toBe('NewBuilding'))
  fireEvent.press(await screen.findByRole('checkbox', { name: /terms/i }))
  await type('Expected Selling Price, From', '')
  await press('Submit')
  await screen.findByText('Expected Selling Price cannot be empty')
  fireEvent.press(screen.getByRole('checkbox', { name: 'Negotiable' }))
  // Tankers are measured by their deadweight alone.
  await choose(/Vessel Type$/, 'Tanker')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('EditVesselSaleForm'))
  expect(postings().find(({ id }) => id === posting?.id)?.details).toMatchObject({
    vesselType: 'TANKER',
    newBuildingNum: 2,
    negotiationFlag: 1,
    minPrice: '',
    builtCountry: 'KR,CN',
    vesselImages: [picture],
  })
  await screen.findByText('Negotiable')
})

test('a new building is changed in its own form, also by whoever could not read first what it is', async () => {
  await start('buyer')
  const posting = postings().find(
    ({ status, details, seller }) =>
      status === 'P' && !details.imo && seller?.userId === userNamed('buyer').id,
  )
  makeTrouble(shipsalesPaths.vesselDetailNew, { status: 500, times: 1 })
  await open('EditVesselSaleForm', { id: posting?.id })
  await press('Edit')
  await waitFor(() => expect(route()).toBe('NewBuilding'))
  expect(await screen.findByDisplayValue(posting?.details.name ?? '')).toBeTruthy()
})

const form = {
  newBuildingFlag: 0,
  imo: '9074729',
  builtCountry: 'JP',
  minPrice: '',
  maxPrice: '',
  remarks: '',
  cpName: '',
  cpPhoneCode: '65',
  cpMobileNumber: '81230001',
  cpEmail: '',
  cpCompanyName: '',
  exepectedCurrency: 'USD',
  deliveryStartTime: '',
  deliveryEndTime: '',
  deliveryArea: '',
  vesselImages: [],
} as const satisfies Parameters<typeof SNPApi.addVessel>[0]

test.each([
  [{ minPrice: '5000000' }, 'USD 5.00M'],
  [{ maxPrice: '5000000', exepectedCurrency: 'CNY' }, 'CNY 5.00M'],
  [{ minPrice: '90000000', maxPrice: '99000000' }, 'USD 90.00M - 99.00M'],
  [{ negotiationFlag: 1 as const }, 'Negotiable'],
])('buyers read what her seller says, also of a vessel that was for sale before: %o', async (price, read) => {
  await start('supplier')
  const before = ships.find(({ linePrice }) => linePrice)
  const said = { remarks: 'Fresh from dock' }
  const { data } = await SNPApi.addVessel({ ...form, ...price, ...said, imo: before?.imo ?? '' })
  const listing = await SNPApi.getVesselDetail(data?.id ?? '')
  expect(listing.data).toMatchObject({ platformPriceDisplay: read, builtCountry: 'JP', ...said })
  expect(listing.data?.discountProportion).toBeUndefined()
})

test.each([
  ['a guest', undefined],
  ['a user whose application has ended meanwhile', 'buyer'],
] as const)('%s offers new buildings too', async (_, account) => {
  await start(account)
  await open('NewBuilding')
  await type('Vessel Name', 'Hull 7')
  await choose(/Vessel Type$/, 'Tanker')
  await choose(/Capacity \(DWT\)$/, '< 10,000')
  await type('Engine Model', 'G80ME')
  await type('No. of New Buildings', '2')
  fireEvent.press(screen.getByRole('checkbox', { name: 'Negotiable' }))
  await press(/^\* From/)
  await press('OK')
  await press(/^\* To/)
  await press('OK')
  await type('Email', 'yard@ship.example')
  if (account) {
    await restart(screens)
    await open('NewBuilding')
  }
  await press('Submit')
  expect(await screen.findByText(/agree to the/i)).toBeTruthy()
  fireEvent.press(await screen.findByRole('checkbox', { name: /terms/i }))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(postings()[0]).toMatchObject({
    seller: account ? { userId: userNamed(account).id } : { deviceId: getUniqueID() },
    details: { name: 'Hull 7', vesselType: 'TANKER', newBuildingNum: 2, negotiationFlag: 1 },
  })
})

test('buyers find a new building that is sold on as such', async () => {
  await start('supplier')
  const { data } = await SNPApi.addVessel({ ...form, newBuildingFlag: 1 })
  const posting = postings().find(({ id }) => id === data?.id)
  if (posting) apply(posting, 'publish')
  await open('EditVesselSaleForm', { id: data?.id })
  await screen.findByText('New Building Resale')
  const vessels = new VesselsForSale()
  vessels.filter.choose({ vesselLabels: ['resale'] })
  await vessels.pages.refresh()
  expect(vessels.pages.list.map(({ id }) => id)).toContain(data?.id)
})

test("a guest's posting is for no other phone", async () => {
  await start()
  const { data } = await SNPApi.addVessel(form)
  const [posting] = postings()
  if (!data || !posting) throw new Error('It was not posted')
  expect((await SNPApi.vesselDetailNew(data.id)).data?.cpMobileNumber).toBe('81230001')
  posting.seller = { deviceId: 'another phone' }
  expect((await SNPApi.vesselDetailNew(data.id)).data).toBeUndefined()
  await SNPApi.addVessel({ ...form, id: data.id, remarks: 'Mine' })
  apply(posting, 'publish')
  await SNPApi.withdrawSellForm(data.id)
  expect(posting).toMatchObject({ status: 'O', details: { remarks: '' } })
})
