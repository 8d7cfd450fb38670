import '../../../tests/measuredLists'
import { memory } from '@services/onlyOnce'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { AddressApi } from '../api/AddressApi'
import { paths } from '../endpoints'
import '../routes'
import AddressEditor from './AddressEditor'
import { AddressForm } from './AddressForm'
import AddressListScreen from './AddressListScreen'
import { chooseAddress, defaultAddress } from './chooseAddress'

beforeAll(startSignOn)

test('who has no address yet can add one', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, AddressEditor, AddressListScreen })
  makeTrouble(paths.getAddressList, { bare: true, times: 1 })
  await open('AddressListScreen')
  await press('Add Address')
  expect(route()).toBe('AddressEditor')
})

test('whoever opens the list to choose gets the address that is pressed', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, AddressEditor, AddressListScreen })
  const onAddressSelect = jest.fn()
  await open('AddressListScreen', { onAddressSelect })
  await press(/Jalan Samulun/)
  expect(route()).toBe('Home')
  expect(onAddressSelect).toHaveBeenCalledWith(
    expect.objectContaining({ address: expect.stringContaining('Jalan Samulun') }),
  )
})

test('who adds an address while choosing has chosen it, and forms begin with the default', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, AddressEditor, AddressListScreen })
  let chosen: ReturnType<typeof chooseAddress> | undefined
  await act(async () => {
    chosen = chooseAddress()
  })
  await screen.findByText(/Jalan Samulun/)
  await press('Add Address')
  await press('Save')
  await screen.findAllByText('Please enter the delivery address')
  await type('Delivery Address', '7 Penjuru Lane')
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Use as the default address' }))
  await press('Save')
  expect(await chosen).toMatchObject({ address: '7 Penjuru Lane', contactPerson: 'Mara Lindqvist' })
  expect(await defaultAddress()).toMatchObject({ address: '7 Penjuru Lane' })

  await open('AddressListScreen')
  await press(/Penjuru/)
  await type('Delivery Address', '9 Penjuru Lane')
  // Only the list can tell that this has arrived.
  memory.isThere = false
  makeTrouble(paths.saveAddress, { lost: true, times: 1 })
  await press('Save')
  await screen.findByText(/may have arrived already/)
  await press('Save')
  await press(/9 Penjuru/)
  await press('Delete')
  await press('Delete')
  await screen.findByText(/Jalan Samulun/)
  expect(screen.queryByText(/Penjuru/)).toBeNull()
})

test('what was changed of an address comes back, and the rest follows what was kept since', async () => {
  await signInAs('buyer')
  const [saved] = (await AddressApi.getAddressList()).data ?? []
  const [before, after] = [new AddressForm(saved?.addressId), new AddressForm(saved?.addressId)]
  await before.load()
  before.setPostalCode('609431')
  await AddressApi.saveAddress({ ...saved, address: '7 Penjuru Lane', contactPerson: 'Ines Duarte' })
  await after.load()
  after.takeBack(before.written)
  const { address, postalCode, contact } = after
  expect([address, postalCode, contact.contactName]).toEqual(['7 Penjuru Lane', '609431', 'Ines Duarte'])
})
