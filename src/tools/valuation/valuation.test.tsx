import { vessels } from '@services/records/vessels'
import * as valuationForms from '@services/tools/valuation'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/feedback/Toast'
import { readValuation } from '@/vessels'
import '../../../tests/measuredLists'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route, type } from '../../../tests/steps'
import { ValuationApi } from './ValuationApi'
import ValuationContactScreen from './ValuationContactScreen'
import VesselValuationResultScreen from './VesselValuationResultScreen'
import VesselValuation from './VesselValuationScreen'
import { VVStore, valuation } from './VVStore'
import { valueRange } from './valueRange'

const vessel = {
  vessel_id: '1',
  name_of_ship: 'SILVER PLOVER',
  imo: '9510008',
  deadweight: 180_000,
  standard_subtype: 'Bulk Carrier',
  year: '2012',
  country_of_build: 'China',
}

test.each([
  [
    'as the register has it',
    { ice_capable: 'Y', gearless: 'Y', ldt: 900 },
    { iceClass: 1, geared: 0, ldt: 900 },
  ],
  ['where the register says nothing', undefined, { iceClass: 0, geared: 1, ldt: undefined }],
])('what a vessel is valued by, %s', (_, other_info, expected) => {
  expect(valuation({ ...vessel, other_info })?.valued).toMatchObject({ vessel: expected })
})

test.each([
  [
    'a list',
    {
      data: [
        { fieldName: 'Max Value', value: '12,500,000.00' },
        { fieldName: 'Min Value', value: 7 },
      ],
    },
    7,
    12_500_000,
  ],
  ['a record', { minValue: 7, maxValue: 9 }, 7, 9],
  ['a record of a type', { data: { lowestValue: '7', highestValue: 9 } }, 7, 9],
  ['one end', [{ fieldName: 'Max Value', value: 9 }], undefined, 9],
  ['nothing', undefined, undefined, undefined],
])('a value comes as %s', (_, reply, minValue, maxValue) => {
  expect(readValuation(reply)).toEqual({ minValue, maxValue })
})

test.each([
  ['in its own record', { data: { lowestValue: 7, highestValue: 9 } }],
  ['in the reply', { lowestValue: 7, highestValue: 9 }],
])('a value by type counts wherever it lies: %s', async (_, data) => {
  jest.spyOn(ValuationApi, 'valuationWithMSI').mockResolvedValueOnce({ errorCode: 0, data })
  expect(await valueRange({ type: 'Tanker', fields: {} })).toMatchObject({ data: { min: 7, max: 9 } })
})

test('fields that do not say how they are drawn are typed into, and a year stays one', async () => {
  const validation = { from: 1980, to: 2030 }
  const year = { label: 'lang_Year_Built', destKey: 'yearBuild', extra: { type: 'number', validation } }
  jest.spyOn(valuationForms, 'formOf').mockReturnValue([year] as never)
  const { fields, form, chooseType, valuationWithMSI } = new VVStore()
  chooseType('Tanker')
  await waitFor(() =>
    expect(fields.data).toMatchObject([{ component: 'TextInputItem', keyboard: 'numeric' }]),
  )
  form.set('yearBuild', '2015')
  expect(valuationWithMSI()?.valued).toEqual({ type: 'Tanker', fields: { yearBuild: '2015' } })
})

test('a vessel without a sub-type has no value', () => {
  expect(valuation({ ...vessel, standard_subtype: '' })).toBeUndefined()
})

test('from a name to a range; a value that does not come is none of 0 dollars', async () => {
  const other = vessels.find(({ name_of_ship }) => !/plover/i.test(name_of_ship))
  Object.assign(other ?? {}, { name_of_ship: 'GREY PLOVER', imo: null, year: null })
  await renderScreens({ Home: undefined, VesselValuation, VesselValuationResultScreen })
  await open('VesselValuation')
  await fireEvent.changeText(screen.getByPlaceholderText(/Search Vessel/), 'plover')
  // The register does not know all of it.
  await screen.findByText('GREY PLOVER')
  expect(screen.queryByText(/^IMO (null|undefined)/)).toBeNull()
  makeTrouble('/valuation/value', { status: 500 })
  await press(/SILVER PLOVER/)
  expect(route()).toBe('VesselValuationResultScreen')
  expect(await screen.findByText(/Server Error/)).toBeTruthy()
  clearTrouble()
  await press('Refresh')
  expect(await screen.findByText('Valuation Range')).toBeTruthy()
  expect(screen.queryByText('$0.00')).toBeNull()
})

test('a request without an answer keeps its form; once it was taken, the form closes', async () => {
  await renderScreens({ Home: undefined, ValuationContactScreen })
  await open('ValuationContactScreen')
  await press('Send')
  expect(await screen.findByText('Contact Person cannot be empty')).toBeTruthy()
  await type('Contact Person', 'Mara Lindqvist')
  await type('Company Name', 'Northern Lantern')
  await type('Email', 'mara@quay.example')
  await type('Contact Number', '81234567')
  await type('Your Request', 'What is she worth?')
  makeTrouble('/valuation/enquiry', { status: 500 })
  await press('Send')
  await waitFor(() => expect(Toast.text).toMatch(/may have arrived/))
  expect(route()).toBe('ValuationContactScreen')
  clearTrouble()
  await press('Send')
  await waitFor(() => expect(route()).toBe('Home'))
})
