import { PortAgencyApi } from '../PortAgencyApi'
import type { HusbandryService } from '../records'
import { HusbandryChoice } from './HusbandryChoice'
import { HusbandryStore } from './HusbandryStore'

const field = (fieldId: string, fieldType: string) => ({ fieldId, fieldName: fieldId, fieldType })
const service = (fields: HusbandryService['fields']) => ({ serviceId: '7', serviceName: 'Surveyor', fields })

test.each([
  ['without a field', service([]), 'CHECKBOX', true],
  ['that is ticked', service([field('1', 'checkbox')]), 'CHECKBOX', true],
  ['with one input', service([field('1', 'number')]), 'TEXT_INPUT', false],
  ['with several', service([field('1', 'number'), field('2', 'number')]), 'MULTI_FIELDS', false],
  [
    'with an amount in a currency',
    service([field('1', 'number'), field('2', 'SELECT')]),
    'TEXT_INPUT_WITH_SELECT',
    false,
  ],
])('a service %s says how it is entered, where the server has not', (_, chosen, serviceType, isValid) => {
  const store = new HusbandryStore()
  store.setServices([chosen])
  expect(!store.findMissing()).toBe(isValid)
  expect(store.job?.services).toMatchObject([{ serviceType, isCustom: false }])
})

test.each([
  ['a currency alone', 'USD', '', 'USD,SGD', false],
  ['nobody to change', undefined, '0', '', false],
  ['an amount alone', '', '500', 'USD,SGD', false],
  ['a currency and an amount', 'USD', '500', 'USD,SGD', true],
  ['an amount, and no currency to choose from', '', '500', '', true],
])('%s: %p, %p', (_, choice, amount, fieldValue, isValid) => {
  const store = new HusbandryStore()
  const choices =
    choice === undefined ? [] : [{ ...field('1', 'SELECT'), fieldValue, fieldInputValue: choice }]
  store.setServices([service([...choices, { ...field('2', 'number'), fieldInputValue: amount }])])
  expect(!store.findMissing()).toBe(isValid)
})

test('a chosen service that is not offered any more is listed, to be taken out', async () => {
  const laundry = { serviceId: '8', serviceName: 'Laundry', fields: [] }
  jest.spyOn(PortAgencyApi, 'getHusbandryServices').mockResolvedValue({ errorCode: 0, data: [laundry] })
  const choice = new HusbandryChoice([service([]), laundry])
  await choice.offered.reload()
  expect(choice.all.map(({ serviceName }) => serviceName)).toEqual(['Surveyor', 'Laundry'])
})
