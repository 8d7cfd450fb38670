import '../../../tests/measuredLists'
import { findDeal } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { screen, waitFor } from '@testing-library/react-native'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { paths } from '../endpoints'
import CompanyOrderScreen from './CompanyOrderScreen'

beforeAll(startSignOn)
beforeEach(resetRecords)
afterEach(clearTrouble)

test('a buyer confirms a pending order that only the order summary knows', async () => {
  const id = '741000000002'
  makeTrouble(paths.orderDetailBuyer, { status: 404 })
  await signInAs('buyer')
  await renderScreens({ Home: undefined, MyOrderDetails: CompanyOrderScreen })
  await open('MyOrderDetails', { id, roleType: '0' })
  await screen.findByText(`Order ID ${id}`)
  // Nobody says how far it has come.
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull()
  await open('Home')
  await open('MyOrderDetails', { id, roleType: '0', tabLabel: 'PD' })
  await press('Confirm')
  await waitFor(() => expect(findDeal(id)?.status).toBe('CMD'))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull())
})

test('a buyer confirms an order, whatever ids its record has', async () => {
  const id = '741000000002'
  await signInAs('buyer')
  await renderScreens({ Home: undefined, MyOrderDetails: CompanyOrderScreen })
  await open('MyOrderDetails', { id, roleType: '0' })
  await screen.findByText(`Order ID ${id}`)
  await press('Confirm')
  await waitFor(() => expect(findDeal(id)?.status).toBe('CMD'))
})
