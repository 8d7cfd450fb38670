/*
 * Tests the two line editors at two levels. The rules for fuel and crew are run on FuelRankStore
 * alone, and the screens are then driven from a real list field, so that adding, changing and
 * removing pass through navigation, the callback and the form store. The results are read from
 * that store, not from the screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { FormFields } from '@/components/forms/FormWidgets'
import SelectionList from '@/components/select/SelectionList'
import { alerts } from '@/core/feedback/alerts'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../../tests/renderScreens'
import { open, press, type } from '../../../../tests/steps'
import CargoOperationScreen from './CargoOperationScreen'
import FuelRankAlterScreen from './FuelRankAlterScreen'
import { FuelRankStore } from './FuelRankStore'

const MGO = 'MGO - DMA ISO8217:2010'

// Where a text is expected, the line must be refused with an alert that contains it; where an
// object is expected, the line must pass and equal it. A maximum below the minimum passes, as 500
// and 100 do, because each quantity is only held against 10.
test.each([
  ['a fuel without a quantity', true, { grade: MGO }, 'required fields'],
  ['too little fuel', true, { grade: MGO, min: '9' }, 'less than 10'],
  ['a maximum that is too little', true, { grade: MGO, min: '10', max: '9' }, 'less than 10'],
  ['one quantity of fuel', true, { grade: MGO, min: '10' }, { grade: MGO, min: 10, max: 10 }],
  ['less than the minimum', true, { grade: MGO, min: '500', max: '100' }, { grade: MGO, min: 500, max: 100 }],
  ['a rank without a contract', false, { grade: 'Oiler', min: '2' }, 'required fields'],
  ['a contract of 13 months', false, { grade: 'Oiler', min: '2', max: '13' }, '1 and 12 months'],
  ['a contract of no time', false, { grade: 'Oiler', min: '2', max: '0' }, '1 and 12 months'],
  ['no vacancy', false, { grade: 'Oiler', min: '0', max: '12' }, { grade: 'Oiler', min: 0, max: 12 }],
])('%s is judged', async (_, isFuel, typed, expected) => {
  const store = new FuelRankStore(isFuel)
  for (const [key, text] of Object.entries(typed)) store.set(key as 'grade', text)
  if (store.check.passes()) return expect(store.line).toEqual(expected)
  // The alert may open a moment after the check has failed, so it is awaited.
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const [alert] = alerts.open
  expect(alert?.message).toContain(expected)
  // Alerts are shared between the cases, and one left open would spoil the count of the next.
  if (alert?.buttons?.[0]) alerts.press(alert, alert.buttons[0])
})

// Equal quantities are loaded as a single one with max left empty, so the new min of 500 fills
// both. Had max kept its 10, the line would read 500 to 10.
test('one quantity of fuel stays one when it is changed', () => {
  const changed = new FuelRankStore(true, { grade: MGO, min: 10, max: 10 })
  changed.set('min', '500')
  expect(changed.line).toEqual({ grade: MGO, min: 500, max: 500 })
})

/**
 * The rows are kept under lines, and for crew the total of the vacancies under sum.
 */
const lines = { component: 'ComplexList', btnTitle: 'Add', destKey: 'lines', extraKey: 'sum' } as const
const cargo: FieldConfig[] = [{ ...lines, label: 'Cargo', btnRoute: 'CargoOperation', rowKind: 'cargo' }]
const crew: FieldConfig[] = [{ ...lines, label: 'Crew', btnRoute: 'FuelRankAlter', rowKind: 'crew' }]

/**
 * Lives outside the forms so that a test can read it, and is therefore cleared before each one.
 */
const store = new FormStore()
const Cargo = ({ navigation }: ScreenProps) => <FormFields fields={cargo} store={store} navi={navigation} />
const Crew = ({ navigation }: ScreenProps) => <FormFields fields={crew} store={store} navi={navigation} />

beforeEach(() => store.clear())

/**
 * FuelRankAlter and CargoOperation must be spelled as in the btnRoute of the fields, which is how
 * Add finds its screen.
 */
const openForm = (Form: typeof Crew) =>
  renderScreens({
    Form,
    SelectionList,
    FuelRankAlter: FuelRankAlterScreen,
    CargoOperation: CargoOperationScreen,
  })

// The typed 1234,5 is taken as a decimal and handed on as the shown text 1,234.5. The unit is
// never touched, so it comes from the default, the first in the list.
test('a cargo keeps its decimals and its unit through a change', async () => {
  await openForm(Cargo)
  await press('Add')
  await type('Cargo Type', 'Grain')
  await type('Quantity', '1234,5')
  await press('Confirm')
  const grain = { cargoType: 'Grain', quantity: '1,234.5', unit: 'M/Tons', unitIdx: '0' }
  expect(store.get('lines')).toMatchObject([grain])

  // A saved request has no position of the unit.
  await open('CargoOperation', {
    preValue: { cargoType: 'Oil', quantity: '5', unit: 'BBLs' },
    naviCbfun: (line: object) => store.set('changed', line),
  })
  await type('Terminal', 'East')
  await press('Confirm')
  // The position is found from the title: BBLs is second, hence '1'. Remarks that were not filled
  // in come as an empty text, not as a missing key.
  expect(store.get('changed')).toEqual({
    cargoType: 'Oil',
    quantity: '5',
    unit: 'BBLs',
    unitIdx: '1',
    terminal: 'East',
    remarks: '',
  })
})

test('ranks are added, changed and removed, and their vacancies counted', async () => {
  await openForm(Crew)
  const write = async (rank: string, persons: string) => {
    await press(/Rank/)
    // The ranks open on a screen of their own, so the wanted one is awaited before it is pressed.
    await fireEvent.press(await screen.findByText(rank))
    await type('No. of Persons', persons)
    await type('Length of Contract (Months)', '6')
    await press('Confirm')
  }
  for (const [rank, persons] of [
    ['Master', '1'],
    ['Oiler', '3'],
  ] as const) {
    await press('Add')
    await write(rank, persons)
  }
  // Changing must replace the row in its place: 1 and 3 persons become 2 and 3, so the sum is 5
  // and the order stays.
  await press(/^Master/)
  await write('Chief Officer', '2')
  expect([store.get('lines'), store.get('sum')]).toMatchObject([
    [{ grade: 'Chief Officer', min: 2 }, { grade: 'Oiler' }],
    5,
  ])
  // An editor left with nothing typed closes without a question and adds no row. Removing the 2
  // persons then leaves 3.
  await press('Add')
  await press('Back')
  await press(/Delete Chief/)
  expect([store.get('lines'), store.get('sum')]).toMatchObject([[{ grade: 'Oiler' }], 3])
})
