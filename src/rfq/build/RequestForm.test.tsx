import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import * as ImagePicker from 'expo-image-picker'
import { View } from 'react-native'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormFields, loadFields } from '@/components/forms/FormWidgets'
import { OverlayHost } from '@/components/overlay/overlays'
import { uploadsApi } from '@/core/api/uploads'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { media } from '@/platform/media'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { loadTrade } from '../trade/trades'
import { RequestForm } from './RequestForm'
import { GetMockParams } from './samples'

jest.mock('expo-image-picker')

const uploads: ((url: string) => void)[] = []
jest
  .spyOn(uploadsApi, 'postImage')
  .mockImplementation(() => new Promise((resolve) => uploads.push((data) => resolve({ errorCode: 0, data }))))
jest.spyOn(media, 'toJpeg').mockImplementation(async (uri) => ({ uri, width: 0, height: 0 }))

let VesselForSaleForm: readonly FieldConfig[] = []

beforeAll(async () => {
  connectLines()
  VesselForSaleForm = (await loadTrade('SP')).requests?.SP?.fields ?? []
})

const navi = { navigate: jest.fn() } as never

function openForm() {
  const form = new RequestForm()
  form.init('SP', 'SNP', VesselForSaleForm)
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

async function pick(button: string, fileName: string) {
  const assets = [{ uri: `file:///${fileName}`, fileName, mimeType: 'image/jpeg' }]
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never)
  await press(button)
  const before = uploads.length
  await press('Choose from Library')
  await waitFor(() => expect(uploads.length).toBeGreaterThan(before))
}
/** Ends the newest upload. */
const stored = (url: string) => act(async () => uploads.at(-1)?.(url))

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

test('an upload reaches its form while the field is not drawn, but not once the form was emptied', async () => {
  const file = { url: 'https://files/deck.jpg' }
  const form = openForm()
  loadFields(form, form.configSource, { ...GetMockParams('SP'), vesselImages: [] })
  const { unmount } = await draw(form)
  await pick('Upload Pictures', 'deck.jpg')
  expect([await check(form), await alerted()]).toEqual([false, expect.stringContaining('Please wait')])
  await unmount()
  await stored(file.url)
  await draw(form)
  expect(screen.getByText('Uploaded', { exact: false })).toBeTruthy()
  expect([await check(form), form.get('vesselImages')]).toMatchObject([true, [file]])

  await pick('Upload Pictures', 'bridge.jpg')
  await act(async () => form.init('SP', 'SNP', VesselForSaleForm))
  await stored(file.url)
  expect(form.get('vesselImages')).toEqual([])
})

test('two forms, one above the other, keep their values, faults and uploads apart', async () => {
  const [lower, upper] = [openForm(), openForm()]
  const screenOf = (form: RequestForm, testID: string) => () => (
    <View testID={testID}>
      <FormFields fields={VesselForSaleForm} store={form} navi={navi} role="SP" />
    </View>
  )
  const on = (testID: string) => within(screen.getByTestId(testID))
  const size = (testID: string) => on(testID).getByLabelText('GRT / NRT')
  await renderScreens({ Home: undefined, Lower: screenOf(lower, 'lower'), Upper: screenOf(upper, 'upper') })

  await act(async () => NavigationService.openByName('Lower'))
  await fireEvent.changeText(size('lower'), '93,000/60,000')
  await pick('Upload Pictures', 'deck.jpg')
  await check(lower)
  await alerted()

  await act(async () => NavigationService.openByName('Upper'))
  expect(on('upper').queryByText(/cannot be empty/)).toBeNull()
  await fireEvent.changeText(size('upper'), '29,000/13,000')
  await stored('https://files/deck.jpg')
  expect(upper.get('vesselImages')).toEqual([])

  await act(async () => NavigationService.goBack())
  expect(size('lower').props.value).toBe('93,000/60,000')
  expect(on('lower').getByText(/cannot be empty/)).toBeTruthy()
  expect(on('lower').getByText('Uploaded', { exact: false })).toBeTruthy()
})
