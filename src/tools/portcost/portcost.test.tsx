/*
 * Checks the way from field descriptions to a port cost request, and the stores and screens around
 * it. Most form tests need no screen: formWith builds a form from parsed fields, values are set by
 * name, and the test reads either the request or the fault that the last check told. The later
 * tests render screens and work on PortCostCurrencyStore and PDAEstimationStore, which are single
 * objects shared by the tests here.
 */
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { alerts } from '@/core/feedback/alerts'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route, type } from '../../../tests/steps'
import PDAEstimationScreen from './PDAEstimationScreen'
import { getPDAToolsPurposeArray, PDAEstimationStore } from './PDAEstimationStore'
import PortCostCalculatorScreen from './PortCostCalculatorScreen'
import { PortCostCalculatorStore } from './PortCostCalculatorStore'
import { PortCostCurrencyStore } from './PortCostCurrencyStore'
import { isMoment, PortCostForm } from './PortCostForm'
import portEstimationScreen from './PortEstimationScreen'
import { type PortCostField, parseFields } from './portCostFields'

// An alert left open by one test would otherwise still stand there in the next.
afterEach(alerts.closeAll)

/**
 * A field that is a number from 1 to 100 unless told otherwise: `more` is spread last, so it can
 * replace even the type. Without a length the field takes a whole row of the vessel card.
 */
const number = (paramName: string, more: Partial<PortCostField> = {}): PortCostField => ({
  fieldName: paramName,
  fieldType: 'number',
  validation: '1_100',
  paramName,
  ...more,
})

/**
 * The link sits on the field that decides: parseFields hands these selections to cargoType as
 * options keyed by the vessel type.
 */
const vesselTypes: PortCostField = {
  ...number('typeOfVessel', { fieldType: 'list', validation: 'Bulk Carrier,Tanker', required: true }),
  linked: [
    {
      paramName: 'cargoType',
      selections: [
        { value: 'Bulk Carrier', options: ['Coal', 'Grain'] },
        { value: 'Tanker', options: ['Crude Oil'] },
      ],
    },
  ],
}
/**
 * Its options come from the link in vesselTypes, which takes the place of its own list.
 */
const cargoType = number('cargoType', { fieldType: 'list', validation: '', required: true })

// In the second case grt waits for a partner, the vessel type goes out alone in spite of its
// length of 0.5, dwt has no length and goes out alone too, and nrt completes the pair. So grt, the
// first field, ends up in the last row.
test.each<[string, PortCostField[], string[][]]>([
  [
    'narrow fields stand two by two',
    ['grt', 'nrt', 'loa'].map((name) => number(name, { length: 0.5 })),
    [['grt', 'nrt'], ['loa']],
  ],
  [
    'wide ones and the vessel type have a row of their own, before the pair that they came into',
    [
      number('grt', { length: 0.5 }),
      { ...vesselTypes, length: 0.5 },
      number('dwt'),
      number('nrt', { length: 0.5 }),
    ],
    [['typeOfVessel'], ['dwt'], ['grt', 'nrt']],
  ],
])('the vessel card: %s', (_, fields, rows) => {
  expect(parseFields(fields).fixedData.map((row) => row.map(({ name }) => name))).toEqual(rows)
})

/**
 * A form for a chosen country and port, put straight into the store without asking a server.
 */
function formWith(fields: PortCostField[]) {
  const store = new PortCostCalculatorStore()
  runInAction(() => {
    Object.assign(store, {
      selectedCountry: { name: 'Singapore', code: 'SG' },
      selectedPort: { name: 'Jurong' },
      fields: parseFields(fields),
    })
  })
  return new PortCostForm(store)
}

test('the cargoes follow the type of the vessel', () => {
  const form = formWith([vesselTypes, cargoType])
  // The vessel type is not set here, yet the request is expected to carry the first of its
  // options.
  form.set('cargoType', 'Grain')
  expect(form.request).toMatchObject({ typeOfVessel: 'Bulk Carrier', cargoType: 'Grain', country: 'SG' })
  form.set('typeOfVessel', 'Tanker')
  // Grain is no cargo of a tanker, so it drops out, and Crude Oil is not filled in for the user
  // although it is the only option left.
  expect(form.request).not.toHaveProperty('cargoType')
})

test('a port stay follows from the cargo and the rate of its handling', () => {
  const form = formWith([number('cargoQuantity'), number('handlingRate'), number('portStay')])
  // As long as cargo and rate are empty, the stay that was typed holds.
  form.set('portStay', '3')
  expect(form.request).toMatchObject({ portStay: '3' })
  // Far above the 100 that the field allows: the request is put together without asking the check.
  form.set('cargoQuantity', '50000')
  form.set('handlingRate', '12000')
  // 4.17 days: what has begun counts.
  expect(form.request).toMatchObject({ portStay: '4.2' })
})

test('nothing of the vessel or the country before is sent', () => {
  const form = formWith([number('loa'), number('breadth'), number('portStay')])
  form.set('portStay', '2')
  form.takeVessel({ name: 'CALM LION', imo: '1', loa: 90, breadth: 20 })
  // The second vessel has no breadth, so the 20 of the first must go. The stay belongs to the call
  // and not to the vessel, and remains.
  form.takeVessel({ name: 'SILVER PLOVER', imo: '2', loa: 80, breadth: undefined })
  runInAction(() => {
    // The shared store now holds another country than the form, whose request must still say SG.
    PortCostCurrencyStore.countryCurrency = {
      countryCode: 'NL',
      countryName: 'Netherlands',
      defaultCurrency: 'EUR',
      rate: 0.92,
    }
  })
  // An exact comparison, since toMatchObject would let a leftover breadth through.
  expect(form.request).toEqual({ country: 'SG', port: 'Jurong', loa: '80', portStay: '2' })
})

test('a port that asks for arrival and departure gets both, with the stay between them', () => {
  const moment = (name: string, fieldType: 'date' | 'time') =>
    number(name, { fieldType, validation: undefined, required: true })
  const form = formWith([
    moment('arrival', 'date'),
    moment('arrivalTime', 'time'),
    moment('departure', 'date'),
    moment('departureTime', 'time'),
    number('portStay', { validation: '0_60' }),
  ])
  // Enters a date or a time as a picker would. The guard narrows the widget to what setMoment
  // takes; a name that is not in the form is passed over.
  const enter = (name: string, date: Date) => {
    const widget = form.widgets.find((one) => one.name === name)
    if (widget && isMoment(widget)) form.setMoment(widget, date)
  }
  // Months count from 0, so this is 5 January.
  enter('arrival', new Date(2027, 0, 5))
  enter('arrivalTime', new Date(2027, 0, 5, 14, 30))
  enter('departure', new Date(2027, 0, 5))
  // Only the time of this value counts: the departure date moves below, and the stay follows it
  // although this one still says 5 January.
  enter('departureTime', new Date(2027, 0, 5, 8, 30))
  expect(form.check.passes()).toBe(false)
  // From 14:30 back to 8:30 on the same day is minus 6 hours, which is told in hours; two days
  // earlier the fault is told in days.
  expect(form.check.told?.message).toBe('The port stay cannot be less than 0 hours')
  enter('departure', new Date(2027, 0, 3))
  form.check.passes()
  expect(form.check.told?.message).toBe('The port stay cannot be less than 0 days')
  enter('departure', new Date(2027, 0, 7))
  expect(form.check.passes()).toBe(true)
  // From 5 January 14:30 to 7 January 8:30 is 42 hours, or 1.75 days. Dates are sent as day, month
  // and year, times as hours and minutes, without separators.
  expect(form.request).toMatchObject({ arrival: '05012027', arrivalTime: '1430', portStay: '1.75' })
})

test('a time is the one that was chosen, also when it is opened again', () => {
  const form = formWith([number('arrivalTime', { fieldType: 'time', validation: undefined })])
  const [widget] = form.widgets
  // Narrows the type for the calls below and fails the test if the field is not a moment.
  if (!widget || !isMoment(widget)) throw new Error()
  form.setMoment(widget, new Date(2027, 6, 5, 23, 1))
  const again = form.momentOf(widget) as Date
  expect([again.getHours(), again.getMinutes()]).toEqual([23, 1])
  // Confirming the picker unchanged must not shift the time.
  form.setMoment(widget, again)
  expect(form.request).toMatchObject({ arrivalTime: '2301' })
})

// parseFields turns an open end into NaN, which must not count as a limit. Where only the lowest
// is open, the message names 0 in its place.
test.each([
  ['0_', '150', undefined],
  ['_', '150', undefined],
  ['5_', '3', 'GRT must be from 5'],
  ['_5', '8', 'GRT must be from 0 to 5'],
])('a range with an open end, %s, and the value %s', (validation, value, fault) => {
  const form = formWith([number('grt', { validation })])
  form.set('grt', value)
  form.check.passes()
  expect(form.check.told?.message).toBe(fault)
})

test('what is missing is told before what is out of its range', () => {
  const form = formWith([number('grt'), number('dwt', { required: true })])
  form.set('grt', '150')
  form.check.passes()
  // dwt comes after grt in the form but is told first, because it is empty while grt is merely too
  // high.
  expect(form.check.told).toEqual({ at: 'dwt', message: 'Please fill in dwt' })
  form.set('dwt', '100.5')
  form.check.passes()
  // Both are too high now, and the first field of the form is told.
  expect(form.check.told).toEqual({ at: 'grt', message: 'GRT must be from 1 to 100' })
  // The limits themselves are allowed, and so are fractions between them.
  form.set('grt', '100')
  form.set('dwt', '99.5')
  expect(form.check.passes()).toBe(true)
})

test('a port that was chosen earlier does not answer for the one that is chosen now', async () => {
  const store = new PortCostCalculatorStore()
  // Holds back the Dutch ports so that their answer comes after the one for Singapore, though they
  // were asked for first.
  makeTrouble('/ports/NL', { delay: 50 })
  await Promise.all([
    store.selectCountry({ name: 'Netherlands', code: 'NL' }),
    store.selectCountry({ name: 'Singapore', code: 'SG' }),
  ])
  expect(store.portList.map(({ name }) => name)).toContain('Singapore')
  // The currency may arrive later than the ports, hence the wait.
  await waitFor(() => expect(PortCostCurrencyStore.selectedCurrency).toEqual({ currency: 'SGD', rate: 1.35 }))
})

test('every missing field is marked; a total shows in the chosen currency', async () => {
  // The keys are the route names, so the small first letter of portEstimationScreen matters to the
  // call of open below.
  await renderScreens({ Home: undefined, PortCostCalculatorScreen, portEstimationScreen })
  await open('PortCostCalculatorScreen')
  await press('Calculate')
  // The alert has to go first; the marks on the fields are what counts here.
  await press('OK')
  expect(await screen.findByText('GRT is required')).toBeTruthy()
  expect(screen.getByText('DWT is required')).toBeTruthy()
  await open('portEstimationScreen', { total: 1000, result: [] })
  await act(async () => PortCostCurrencyStore.selectCurrency({ currency: 'SGD', rate: 1.35 }))
  expect(await screen.findByText('1,350.00')).toBeTruthy()
})

const vessel = {
  vesselId: '7',
  vesselName: 'SILVER PLOVER',
  vesselType: 'Bulk Carrier',
  shipType: 'Bulk Carrier',
  volume: 58000,
}

test('an estimate holds for what stands in the form, and for nothing else', async () => {
  await renderScreens({ Home: undefined, PDAEstimationScreen })
  await open('PDAEstimationScreen')
  // Taken off the store and called alone, so these methods must work without `this`.
  const { onPortSelect, setSelectedVessel, setPurpose } = PDAEstimationStore
  await act(async () => {
    // The id is a string because a number of this size would lose its last digits.
    onPortSelect({ id: '1093300000000000001', display: 'Fujairah' } as never)
    setSelectedVessel(vessel)
    setPurpose('Loading+Bunkering')
  })
  // The dwt was not typed: it is the volume of the vessel, as text.
  expect(PDAEstimationStore).toMatchObject({ dwt: '58000', disabledSelected: true, isValid: true })
  await press('Submit')
  expect(await screen.findByText('Est. PDA Details')).toBeTruthy()
  // Agencies are asked about the same call.
  expect(PDAEstimationStore.call).toMatchObject({
    vessel: { vesselId: '7', vesselName: 'SILVER PLOVER' },
    operations: ['LOADING'],
    purposes: ['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS'],
  })
  // Changing a single value has to take the old estimate away, without leaving the screen.
  await type('DWT', '60000')
  expect(screen.queryByText('Est. PDA Details')).toBeNull()
  expect(route()).toBe('PDAEstimationScreen')
})

test('a combined purpose is named by its parts', () => {
  expect(getPDAToolsPurposeArray()).toContainEqual({
    value: 'Loading+Bunkering',
    label: 'Loading+Bunkering',
  })
})
