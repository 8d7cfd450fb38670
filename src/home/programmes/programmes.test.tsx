import { services } from '@services/app'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { alerts } from '@/core/feedback/alerts'
import { AllianceJoinStore } from './alliance/AllianceJoinStore'
import { AspJoinStore } from './provider/AspJoinStore'

const FILLED = [
  'Tide and Anvil',
  'Teo',
  'Singapore',
  '81230001',
  'teo@tide.example',
  'Repairs',
  'Line 1\nLine 2',
]

function filledForm(changes: Record<number, string> = {}) {
  const store = new AspJoinStore()
  for (const [index, text] of FILLED.entries()) store.change(index, changes[index] ?? text)
  return store
}

beforeEach(() => jest.restoreAllMocks())

test('the form of a service provider reaches the news site whole, and is empty then', async () => {
  const sent = jest.spyOn(services, 'request')
  const store = filledForm()
  await store.submit()
  const [address, request] = sent.mock.lastCall ?? []
  expect(address).toMatch(/admin-ajax\.php$/)
  const names = [...String(request?.body).matchAll(/name="(.*)"/g)].map(([, name]) => name)
  expect(names).toEqual([
    ...['post_id', 'form_id', 'queried_id', 'form_fields[CompanyName]', 'form_fields[email]'],
    ...['form_fields[message]', 'form_fields[field_c557d16]', 'form_fields[field_befa199]'],
    ...['form_fields[field_f331f48]', 'form_fields[field_16bef8d]', 'action', 'referrer'],
  ])
  expect(store.inputs.join('')).toBe('')
  expect(store.tipOf(0)).toBeUndefined()
})

test('a field that is wrong says so after the first try, and nothing is sent', async () => {
  const sent = jest.spyOn(services, 'request')
  const store = filledForm({ 3: 'teo@tide.example', 4: '81230001' })
  expect(store.tipOf(3)).toBeUndefined()
  await store.submit()
  expect([3, 4].map(store.tipOf)).toEqual([expect.any(String), expect.any(String)])
  expect(sent).not.toHaveBeenCalled()
})

test('an application to the alliance that fails stays as it was typed', async () => {
  const store = new AllianceJoinStore()
  store.contact.fill({ companyName: 'Lantern', contactName: 'Mara', contactNo: '81230001' })
  expect(store.isGuestInfoValid).toBe(false)
  store.contact.onContactEmailChange('mara@lantern.example')
  makeTrouble('alliance', { status: 500, times: 1 })
  await store.onSubmit()
  expect(store.contact.companyName).toBe('Lantern')
  await store.onSubmit()
  expect(store.contact.companyName).toBe('')
})

test('our server does not say of the news site that nothing has come there', async () => {
  const store = filledForm()
  makeTrouble('admin-ajax', { lost: true, times: 1 })
  await store.submit()
  const again = store.submit()
  await waitFor(() => expect(alerts.open).toMatchObject([{ message: expect.stringMatching(/twice/) }]))
  alerts.closeAll()
  await again
  expect(store.inputs).toEqual(FILLED)
})
