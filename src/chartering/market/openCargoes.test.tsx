/*
 * Checks how the store of open cargoes and its filter screen work together. The first test filters
 * by a port taken from the unfiltered answer; the second follows a choice from the screen into the
 * store and on to the request.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import type { CargoEnquiry } from '../records'
import OpenCargoFilterScreen from './OpenCargoFilterScreen'
import { OpenCargoListStore } from './OpenCargoListStore'

test('open cargoes come by what they are filtered', async () => {
  startSignOn()
  await signInAs('both')
  const store = new OpenCargoListStore()
  const all = (await store.requestOpenCargoList(0)) as CargoEnquiry[]
  const loadingPortName = all.find(({ loadingPort }) => loadingPort)?.loadingPort?.portName
  store.setFilterData({ loadingPortName })
  const found = (await store.requestOpenCargoList(0)) as CargoEnquiry[]
  // Comparing sets also fails on an empty answer, which would give a set without the port.
  expect(new Set(found.map(({ loadingPort }) => loadingPort?.portName))).toEqual(new Set([loadingPortName]))
})

test('the list hears of its filter once that is done', async () => {
  // Answered here, so that the arguments of the request can be examined.
  const request = jest.spyOn(REVIZERodirad, 'getOpenCargoList').mockResolvedValue({ errorCode: 0, data: [] })
  const store = new OpenCargoListStore()
  await renderScreens({ Home: undefined, OpenCargoFilterScreen })
  await open('OpenCargoFilterScreen', { Store: store })
  await press(/Cargo Type/)
  fireEvent.press(await screen.findByText('Dry Bulk - Bulk Carrier'))
  await type('Quantity', '5000')
  // What is chosen stays on the screen until Done is pressed.
  expect(store.filterData).toEqual({})
  await press('Done')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(store.filterToRefresh).toBe(true)
  await store.requestOpenCargoList(10)
  // The one cargo type that was pressed reaches the request as two fields, the sector and the ship
  // type.
  const chosen = { sector: 'DRY BULK', shipTypeSector: 'Bulk Carrier', quantity: '5000' }
  expect(request).toHaveBeenLastCalledWith(10, chosen)

  await open('OpenCargoFilterScreen', { Store: store })
  await press('Clear All')
  // Clear All empties the store at once, without Done.
  expect(store.filterData).toEqual({})
  expect(await screen.findByLabelText('Quantity')).toHaveDisplayValue('')
})
