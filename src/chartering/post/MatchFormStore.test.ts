/*
 * Tests `MatchFormStore` through its public methods, with the request and the navigation replaced
 * by spies. Two complete forms serve as a base, and each faulty case changes a single field of
 * one, so that its message can have only one cause. The helper `match` fills a fresh store for
 * each call.
 */
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CargoApi } from '../api/CargoApi'
import { MatchFormStore, type QuickForm } from './MatchFormStore'

const DAY = 86_400_000
/**
 * Late in the evening on purpose: an hour of 23 shows whether the query really goes back to
 * midnight.
 */
const start = new Date(2036, 0, 10, 23).getTime()

const voyage: Partial<QuickForm> = {
  cargoName: 'Wheat',
  volume: '30000',
  stowageFactor: '45',
  loadingPort: { id: '1' },
  dischargingPort: { id: '2' },
  laycanFrom: start,
  laycanTo: start + DAY,
}
/**
 * Equal volumes are allowed, and so is a decimal point. The unit of the duration is left out, as
 * the store presets it.
 */
const hire: Partial<QuickForm> = {
  volumeFrom: '3000',
  volumeTo: '3000',
  duration: '1.5',
  laycanFrom: start,
  laycanTo: start + DAY,
  deliveryPort: { id: '3' },
}

/**
 * Sector 4 is the container, whose form is `tcContainer`. The fields go in one by one through
 * `setFormData`, so its check of the ports runs as well.
 */
function match(form: Partial<QuickForm>, isHire = false) {
  const store = new MatchFormStore()
  store.changeTab(isHire ? 1 : 0)
  if (isHire) store.changeCurForm(4)
  for (const [field, value] of Object.entries(form))
    store.setFormData(isHire ? 'tcContainer' : 'drybulkForm', field as keyof QuickForm, value)
  return store.onMatch()
}

const matchVessel = jest.spyOn(CargoApi, 'matchVessel').mockResolvedValue({ errorCode: 0, data: {} })
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation()
// Clears the recorded calls but keeps the mocked answers, so `calls[0]` is the first call of each
// test.
beforeEach(() => jest.clearAllMocks())

// One millisecond less than a day is the closest miss of the laycan rule.
test.each([
  ['Cargo Name cannot be empty', { ...voyage, cargoName: '' }, false],
  [
    'Laycan To must be at least one day later than Laycan From',
    { ...voyage, laycanTo: start + DAY - 1 },
    false,
  ],
  ['Volume From cannot be more than Volume To', { ...hire, volumeFrom: '5000' }, true],
  ['Duration must be a number', { ...hire, duration: '1,5' }, true],
  ['Duration Unit cannot be empty', { ...hire, durationUnit: '' }, true],
])('%s', async (message, form, isHire) => {
  await match(form, isHire)
  expect(Toast.text).toBe(message)
  expect(matchVessel).not.toHaveBeenCalled()
})

test('a whole form is matched under the name of its sector, from the start of its days', async () => {
  await match(voyage)
  expect(matchVessel.mock.calls[0]?.[0]).toMatchObject({
    charteringType: 'VC',
    vesselType: 'DRY BULK',
    drybulkInfo: {
      cargoName: 'Wheat',
      stowageFactor: '45',
      loadingPortId: '1',
      laycanFrom: new Date(2036, 0, 10).getTime(),
    },
  })
  expect(navigate).toHaveBeenCalledWith('MatchedVesselsScreen', { vesselType: 'DRY BULK' })
  await match(hire, true)
  expect(matchVessel.mock.calls[1]?.[0]).toMatchObject({
    charteringType: 'TC',
    containerInfo: { volumeFrom: '3000', durationUnit: 'Years', deliveryPortId: '3' },
  })
})

test('a sector without voyages gives way to dry bulk, and both ends of a voyage differ', () => {
  const store = new MatchFormStore()
  store.changeTab(1)
  // Sector 5 lies beyond the four voyage forms, so going back to tab 0 has to change it.
  store.changeCurForm(5)
  store.changeTab(0)
  expect(store.curForm).toBe(0)
  store.setFormData('gasForm', 'loadingPort', { id: '1' })
  store.setFormData('gasForm', 'dischargingPort', { id: '1' })
  expect(store.gasForm.dischargingPort).toBeUndefined()
})
