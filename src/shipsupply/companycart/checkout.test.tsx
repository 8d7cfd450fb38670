import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import { act, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { CompanyProductApi } from '../api/CompanyProductApi'
import '../routes'
import { CompanyCart } from './CompanyCart'
import CompanyCartScreen from './CompanyCartScreen'

const COURSE = '1875000000000000001'

async function add(id = '') {
  const { data } = await CompanyProductApi.getDetail(id)
  if (data) await CompanyCart.add(data)
}

test('a guest who signs in orders what was ticked, and not what else the user has in the cart', async () => {
  startSignOn()
  await signInAs('buyer')
  await add(goods[0]?.id)
  await UserStore.logout()
  await add(COURSE)
  await renderScreens({
    ...{ Home: undefined, login: undefined, PaymentDelivery: undefined },
    ShoppingCartScreen: CompanyCartScreen,
  })
  await open('ShoppingCartScreen')
  await press('Checkout (1)')
  await act(() => signInAs('buyer'))
  await waitFor(() => expect(CompanyCart.count).toBe(2))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(route()).toBe('PaymentDelivery'))
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ productIds: [COURSE], hasGoods: false })
  resetRecords()
})
