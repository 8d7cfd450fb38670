import { accounts, findUser } from '@services/records/users'
import { issueToken } from '@services/session'
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import * as ImagePicker from 'expo-image-picker'
import { View } from 'react-native'
import { ImageUploadUtils, type UploadReport } from '@/common/files/ImageUploadUtils'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormFields, loadFields } from '@/components/forms/FormWidgets'
import { bunkering, portAgency, vesselForSale } from '@/components/forms/sampleForms'
import { OverlayHost } from '@/components/overlay/overlays'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { configSessionStorage, loginInformation } from '@/core/session/loginInformation'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { RequestForm } from './RequestForm'

jest.mock('expo-image-picker')

const uploads: ((report: UploadReport) => void)[] = []
jest.spyOn(ImageUploadUtils, 'asyncUpload').mockImplementation(({ onCallback }) => {
  if (onCallback) uploads.push(onCallback)
})

interface Opened {
  naviCbfun?(record: object): void
  onItemSelected?(record: object): void
  naviCbFun?(suppliers: object[]): void
}
const navigate = jest.fn<void, [string, Opened]>()
const navi = { navigate } as never

function openForm(role: string, subRole: string, fields: FieldConfig[], modifiedId?: string) {
  const form = new RequestForm()
  form.init(role, subRole, fields, null, modifiedId)
  return form
}

const draw = (form: RequestForm) =>
  render(
    <OverlayHost>
      <FormFields fields={form.configSource} store={form} navi={navi} role={form.bizType} />
    </OverlayHost>,
  )

/** Required fields have a mark before their label. */
const press = (label: string) =>
  fireEvent.press(screen.getByText(new RegExp(`^(\\* )?${label.replace(/[()]/g, '\\$&')}$`)))
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)

/** Presses a row, and answers on the screen that it opens. */
async function choose(label: string, answer: object) {
  navigate.mockClear()
  await press(label)
  await waitFor(() => expect(navigate).toHaveBeenCalled())
  const opened = navigate.mock.lastCall?.[1]
  await act(async () => {
    if (Array.isArray(answer)) opened?.naviCbFun?.(answer)
    else (opened?.naviCbfun ?? opened?.onItemSelected)?.(answer)
  })
}

/** Takes what the wheels begin with. */
async function turn(label: string) {
  await press(label)
  await press('OK')
}

async function pick(button: string, fileName: string) {
  const assets = [{ uri: `file:///${fileName}`, fileName, mimeType: 'image/jpeg' }]
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never)
  await press(button)
  await press('Choose from Library')
}
const stored = (upload: number, url: string | null) =>
  act(async () => uploads[upload]?.({ index: 0, url, isFinal: true }))

/** Closes the alert that the form shows, and says what it said. */
async function alerted() {
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const alert = alerts.open[0]
  const button = alert?.buttons[0]
  if (alert && button) await act(async () => alerts.press(alert, button))
  return alert?.message
}

async function check(form: RequestForm) {
  let isComplete = false
  await act(async () => {
    isComplete = form.testAllFeild()
  })
  return isComplete
}

const singapore = { id: '7', name: 'Singapore', portName: 'Singapore, Singapore' }
const supplier = { id: '5', name: 'Tide and Anvil', logoUrl: '', rating: 4, status: 'A', isCheck: true }

const agree = () => fireEvent.press(screen.getByLabelText(/agree to/))

async function close() {
  await choose('Select payment method', {
    code: 'cl',
    label: 'Apply credit line from supplier',
    lineDays: 60,
  })
  expect(screen.getByText('Apply credit line from supplier for 60 days.')).toBeTruthy()
  await turn('Validity Date and Time')
  await choose('Review Matched Suppliers', [supplier])
  await agree()
}

const closed = {
  paymentMethod: 'cl',
  creditLineDays: 60,
  matchedSuppliers: [{ id: '5', name: 'Tide and Anvil', logoUrl: '', isChosen: 'Y', isDisable: 'A' }],
  sendToInvited: true,
  agree: true,
}

const forms: [string, string, string, FieldConfig[], (form: RequestForm) => Promise<void>, object][] = [
  [
    'bunkering',
    'BU',
    'BUBUS',
    bunkering,
    async () => {
      await choose('Vessel Name', { nameOfShip: 'Bright Tern', vesselId: '12', imo: '9', mmsi: '5' })
      await choose('Port of Delivery', singapore)
      await turn('ETA')
      await turn('ETD')
      await choose('Add Bunker Grade', { grade: 'MGO', min: 10, max: 1500 })
      expect(screen.queryByText('Add Bunker Grade')).toBeNull()
      await type('Remarks', 'By barge')
      await close()
    },
    {
      ...closed,
      category: 'BU',
      vesselId: '12',
      vesselName: 'Bright Tern',
      optPort: '7',
      optPortName: 'Singapore',
      productList: [{ grade: 'MGO', minQty: 10, maxQty: 1500 }],
      remarks: 'By barge',
    },
  ],
  [
    'port agency',
    'PA',
    'PAPAS',
    portAgency,
    async () => {
      await press('Vessel to be advised')
      await choose('Vessel Type', { ship_type: 'VLCC' })
      for (const label of ['Arrival Draft (m)', 'LOA (m)', 'DWT', 'GRT', 'NRT', 'Breadth (m)'])
        await type(label, '1234.567')
      await choose('Port of Call', singapore)
      await turn('ETA')
      await turn('ETD')
      await press('Discharging')
      await choose('Add Cargo Operation', { cargoType: 'Coal', quantity: '5,000', unit: 'CBM' })
      await close()
    },
    {
      ...closed,
      tbaCheck: true,
      vesselName: '',
      vesselType: 'VLCC',
      breadth: 1234.56,
      cargoOperation: 'Discharging',
      productList: [{ cargoType: 'Coal', quantity: '5,000', unit: 'CBM', terminal: null, remarks: null }],
    },
  ],
  [
    'vessel for sale',
    'SP',
    'SNP',
    vesselForSale,
    async (form) => {
      await type('Vessel Name', 'Silver Plover')
      await type('DWT', '180000')
      await turn('Year Built')
      await choose('Country of Build', { name: 'Norway', code3D: 'NOR' })
      await type('Expected Price (USD) From', '900')
      await type('To (USD)', '1000')
      await press('Vessel for Demolition')
      await type('LDT', '24000')
      await pick('Upload Pictures', 'deck.jpg')
      expect(await check(form)).toBe(false)
      expect(await alerted()).toContain('Please wait')
      await stored(0, 'https://files/deck.jpg')
      await pick('Upload Files', 'class.jpg')
      await fireEvent.press(screen.getByLabelText('Cancel class.jpg'))
      await agree()
    },
    {
      dwt: 180000,
      builtYear: new Date().getFullYear(),
      builtCountry: 'NOR',
      demolition: true,
      ldt: 24000,
      vesselImages: [
        { fileName: 'deck.jpg', name: 'deck.jpg', type: 'image/jpeg', url: 'https://files/deck.jpg' },
      ],
      vesselAttachment: [],
      tc: true,
    },
  ],
]

beforeAll(async () => {
  configSessionStorage()
  loginInformation.setItem('token', await issueToken(findUser(accounts.buyer)))
  currentUser.signIn({ userId: '1' })
})

describe.each(forms)('the form %s', (_, role, subRole, fields, fill, expected) => {
  test('is filled, checked, sent, loaded again and sent unchanged', async () => {
    const send = async (form: RequestForm) => {
      await act(() => form.onSubmit({ navi }))
      const [route, params] = navigate.mock.lastCall ?? []
      expect(route).toBe('AfterCreation')
      const { id } = (params as { rfqData: { id: string } }).rfqData
      const { data } = await REVIZERodirad.getRFQ(id)
      return { id, request: (data as unknown as { request: Record<string, unknown> }).request }
    }
    const form = openForm(role, subRole, fields)
    const { unmount } = await draw(form)
    expect(await check(form)).toBe(false)
    await alerted()
    await fill(form)
    expect([await check(form), alerts.open]).toEqual([true, []])
    const first = await send(form)
    expect(first.request).toMatchObject(expected)
    await unmount()

    const changed = openForm(role, subRole, fields, first.id)
    await draw(changed)
    await act(async () => loadFields(changed, fields, first.request))
    expect([await check(changed), alerts.open]).toEqual([true, []])
    expect((await send(changed)).request).toEqual({ ...first.request, id: first.id })
  })
})

test('an upload reaches its form while the field is not drawn, but not once the form was emptied', async () => {
  const file = { url: 'https://files/deck.jpg' }
  const end = () => act(async () => uploads.at(-1)?.({ index: 0, isFinal: true, ...file }))
  const form = openForm('SP', 'SNP', vesselForSale)
  const { unmount } = await draw(form)
  await pick('Upload Pictures', 'deck.jpg')
  await unmount()
  await end()
  await draw(form)
  expect(screen.getByText('Uploaded', { exact: false })).toBeTruthy()
  expect(form.get('vesselImages')).toMatchObject([file])

  await pick('Upload Pictures', 'bridge.jpg')
  await act(async () => form.init('SP', 'SNP', vesselForSale))
  await end()
  expect(form.get('vesselImages')).toEqual([])
})

test('two forms, one above the other, keep their values, faults and uploads apart', async () => {
  const [lower, upper] = [openForm('SP', 'SNP', vesselForSale), openForm('SP', 'SNP', vesselForSale)]
  const screenOf = (form: RequestForm, testID: string) => () => (
    <View testID={testID}>
      <FormFields fields={vesselForSale} store={form} navi={navi} role="SP" />
    </View>
  )
  const on = (testID: string) => within(screen.getByTestId(testID))
  const name = (testID: string) => on(testID).getByLabelText('Vessel Name')
  await renderScreens({ Home: undefined, Lower: screenOf(lower, 'lower'), Upper: screenOf(upper, 'upper') })

  await act(async () => NavigationService.openByName('Lower'))
  await fireEvent.changeText(name('lower'), 'Silver Plover')
  await pick('Upload Pictures', 'deck.jpg')
  await check(lower)
  await alerted()

  await act(async () => NavigationService.openByName('Upper'))
  expect(on('upper').queryByText(/valid value for DWT/)).toBeNull()
  await fireEvent.changeText(name('upper'), 'Bright Tern')
  await stored(uploads.length - 1, 'https://files/deck.jpg')
  expect(upper.get('vesselImages')).toEqual([])

  await act(async () => NavigationService.goBack())
  expect(name('lower').props.value).toBe('Silver Plover')
  expect(on('lower').getByText(/valid value for DWT/)).toBeTruthy()
  expect(on('lower').getByText('Uploaded', { exact: false })).toBeTruthy()
})

test.each([
  ['is sent once its user has signed in again', '1', 'By barge'],
  ['is emptied for another user, and not sent', '2', ''],
])('a form that outlasts its session %s', async (_, userId, remarks) => {
  const form = openForm('BU', 'BUBUS', bunkering)
  const draw = () => <FormFields fields={bunkering} store={form} navi={navi} />
  await renderScreens({ Home: undefined, Form: draw, login: undefined })
  await act(async () => NavigationService.openByName('Form'))
  await type('Remarks', 'By barge')
  navigate.mockClear()

  await act(async () => currentUser.signOut())
  let sending: Promise<void> | undefined
  await act(async () => {
    sending = form.onSubmit({ navi })
  })
  expect(NavigationService.getCurrentRouteName()).toBe('login')
  await act(async () => {
    currentUser.signIn({ userId })
    NavigationService.goBack()
  })
  expect(screen.getByLabelText('Remarks').props.value).toBe(remarks)
  await act(() => sending)
  expect(navigate).toHaveBeenCalledTimes(remarks ? 1 : 0)
})
