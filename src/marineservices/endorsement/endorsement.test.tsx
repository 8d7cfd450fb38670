import '../../../tests/measuredLists'
import type { Request, Wanted } from '@services/marineservices/orders/records'
import { bidsOf, dealsOf, idAs } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import * as selection from '@/components/select/openSelection'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { unsigned } from '../../../tests/unsigned'
import { paths } from '../endpoints'
import OrderScreen from '../orders/page/OrderScreen'
import '../routes'
import PanamaForm from './PanamaForm'
import { PanamaFormStore } from './PanamaFormStore'

jest.mock('expo-document-picker')
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const screens = {
  Home: undefined,
  MarineServiceNavigator: undefined,
  MSMyOrderScreen: undefined,
  PanamaForm,
  CEAOrderDetailScreen: OrderScreen,
  SendingEnquirySuccessScreen,
  BunkerPaymentSelectScreen: undefined,
}

const requests = () => dealsOf<Wanted>('marineservices.request') as Request[]
const said = (text: RegExp) => waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))
beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
  jest.spyOn(selection, 'openSelection').mockImplementation(async ({ rows = [] }) => {
    const names = rows as readonly { name?: string }[]
    return rows[names.findIndex(({ name }) => name === 'Steward')]
  })
})
beforeEach(async () => {
  resetRecords()
  await signInAs('buyer')
  await renderScreens(screens)
})

/** The phone offers another file each time. */
async function addPaper(place: number) {
  const file = new File(Paths.cache, `paper ${place}.pdf`)
  file.write('Scanned')
  const asset = { uri: file.uri, name: file.name, mimeType: 'application/pdf', size: 900, lastModified: 0 }
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] })
  await fireEvent.press(screen.getAllByRole('button', { name: 'Browse' })[place] as never)
  await press('Files')
  await waitFor(() => expect(screen.getAllByText(/Uploaded/)).toHaveLength(place + 1))
}

test('over a restart, an application goes out with all its papers, and is paid in Singapore dollars', async () => {
  await open('PanamaForm')
  await type('Company Name', '')
  await type('Mailing Address', 'Quay 1, Singapore')
  await type('Crew Name', 'Jomar Dizon')
  await press(/Crew Rank/)
  expect(await screen.findByRole('checkbox', { name: 'Security Duties' })).toBeChecked()
  expect(screen.getByRole('checkbox', { name: 'Officer (COC)' })).not.toBeChecked()
  expect(screen.getByRole('checkbox', { name: 'Tanker' })).toBeDisabled()
  for (const place of [0, 1]) await addPaper(place)
  await restart(screens)
  await open('PanamaForm')
  await press('Submit')
  await said(/Designated Security Duties or Security Awareness Course cannot be empty/)
  await addPaper(2)
  memory.isThere = false
  makeTrouble(paths.createPanamaOrder, { lost: true, times: 1 })
  await press('Submit')
  await said(/may have arrived/)
  await press('Submit')
  await press('View My Order')
  await waitFor(() => expect(route()).toBe('CEAOrderDetailScreen'))
  const [request, ...others] = requests().filter(({ isSample }) => !isSample) as [Request]
  expect(others).toEqual([])
  expect(request.details).toMatchObject({
    orderInfo: {
      crewName: 'Jomar Dizon',
      crewRankId: '18',
      endorsementTypeIds: ['7'],
      mailingAddress: 'Quay 1, Singapore',
    },
    contactInfo: { email: userNamed('buyer').email },
    endorsementRequirements: [{ requirementId: '1259659921544826881' }, {}, {}],
  })

  direct(bidsOf(request)[0] as Request, 'quote')
  await open('Home')
  await open('CEAOrderDetailScreen', { rfqId: request.id })
  for (const text of [/SGD 90.00/, /SGD 20.00/, /SGD 110.00/]) await said(text)
  await press('Confirm & Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    source: 'MS',
    feeAmount: 110,
    currency: 'SGD',
    isByHRB: 1,
  })
  // The acceptance asks for nothing, and says nothing.
  expect(request.details.contactInfo.companyName).toBe('')
})

test('what is unusual for a rank can be applied for, and nobody says what it comes to', async () => {
  const form = new PanamaFormStore()
  form.setCrewRank('18')
  const usual = form.estimatedCost
  form.selectEndorsementType('1')
  expect([usual, form.endorsementTypeIds, form.estimatedCost]).toEqual([110, ['1', '7'], 0])
  // No fee is known for a steward on a tanker: nothing more is ticked.
  form.setTanker(true)
  expect(form.endorsementTypeIds).toEqual(['1', '7'])
})

test('another ship needs other endorsements, and the papers that are still needed stay', async () => {
  const request = requests().find(({ no }) => no === 'MS000651') as Request
  const before = request.details.endorsementRequirements ?? []
  await open('CEAOrderDetailScreen', { rfqId: request.id })
  await press('Edit')
  expect(await screen.findByRole('checkbox', { name: 'Tanker' })).toBeChecked()
  await fireEvent.press((await screen.findAllByRole('radio', { name: 'No' }))[0] as never)
  expect(screen.getByRole('checkbox', { name: 'Tanker' })).toBeDisabled()
  await press('Submit')
  await press('View My Order')
  await waitFor(() => expect(route()).toBe('CEAOrderDetailScreen'))
  // As the answer to the change names it.
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ rfqId: idAs('realRfqId', request) })
  expect(request.details.orderInfo).toMatchObject({ vesselType: 0, endorsementTypeIds: ['1', '2', '4', '5'] })
  const tankerCourses = '1259661190581833730'
  expect(unsigned(request.details.endorsementRequirements)).toMatchObject(
    before.filter(({ requirementId }) => requirementId !== tankerCourses),
  )
  await act(async () => {})
})

test('a change has arrived though its answer got lost, also once it is quoted', async () => {
  memory.isThere = false
  const request = requests().find(({ no }) => no === 'MS000651') as Request
  await open('PanamaForm', { rfqId: request.id })
  await type('Crew Name', 'Jomar Dizon')
  await restart(screens)
  await open('PanamaForm', { rfqId: request.id })
  await screen.findByDisplayValue('Jomar Dizon')
  makeTrouble(paths.createPanamaOrder, { lost: true, times: 1 })
  await press('Submit')
  await said(/may have arrived/)
  direct(bidsOf(request)[0] as Request, 'quote')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
})
