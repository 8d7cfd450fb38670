import { resetRecords } from '@services/records/lists'
import { goods } from '@services/shipsupply/catalogue/goods'
import { UserStore } from '@/account'
import { loadDeviceId } from '@/core/settings/deviceId'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { RequestApi } from '../api/RequestApi'
import { SupplyCartApi } from '../api/SupplyCartApi'
import { SupplyRfqFormStore } from '../requests/SupplyRfqFormStore'
import { SupplyCart } from './SupplyCart'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const { portId } = deliveryPort.port
const good = goods.find(({ prices: [row] }) => row?.activeStatus === '1' && row.portId === portId)
const priceId = good?.prices[0]?.id ?? ''
const pieces = () => SupplyCart.groups.flatMap(({ data }) => data.map(({ qty }) => qty))

/** The user has two pieces, and the guest on this phone takes three more. */
beforeEach(async () => {
  resetRecords()
  startSignOn()
  await loadDeviceId()
  const line = { productId: good?.id ?? '', storeId: good?.store.id ?? '', priceId }
  await signInAs('supplier')
  await SupplyCart.add({ ...line, qty: 2 })
  await UserStore.logout()
  await SupplyCart.add({ ...line, qty: 3 })
  expect(pieces()).toEqual([3])
})
afterEach(() => UserStore.logout())

test('what a guest asks for after the sign-in leaves the cart, and what the user had of it stays', async () => {
  const form = new SupplyRfqFormStore(SupplyCart.chosenGroups)
  const [line] = form.groups.flatMap(({ data }) => data)
  // Another number in the form is no other line of the cart.
  if (line) form.updateQty(line, 4)
  form.plan.setDeliverTo('Onshore_Address')
  form.plan.setAddress('18 Jalan Samulun')
  await signInAs('supplier')
  const send = jest.spyOn(RequestApi, 'send')
  await form.onSubmit()
  expect(send).toHaveBeenCalledTimes(1)
  expect(pieces()).toEqual([2])
})

test('a guest who signs in on the form is reached by the number of the account, under the name that was typed', async () => {
  const form = new SupplyRfqFormStore(SupplyCart.chosenGroups)
  const { plan } = form
  plan.setVessel({ vesselId: '', vesselName: 'CALM MERIDIAN' })
  plan.setEta(new Date())
  plan.setEtd(new Date())
  plan.contact.onContactNameChange('Night desk')
  await signInAs('supplier')
  const send = jest.spyOn(RequestApi, 'send')
  await form.signIn()
  const { phoneNumber: contactNo } = UserStore.userInformation
  expect(contactNo).toBeTruthy()
  expect(send.mock.lastCall?.[0]).toMatchObject({ boardShip: { contactPerson: 'Night desk', contactNo } })
})

test.each([
  ['joins the carts', [2], undefined],
  ['keeps them apart', [], 0],
  ['keeps them apart, and the user had the same', [2], 2],
])('a guest orders what was ticked where the server %s', async (_, left, own) => {
  const { chosenGroups: ticked, storeGroups: there } = SupplyCart
  await signInAs('supplier')
  if (own !== undefined) {
    const data = there.map((group) => ({
      ...group,
      data: group.data.map((line) => ({ ...line, qty: own })),
    }))
    jest.spyOn(SupplyCartApi, 'getCartList').mockResolvedValue({ errorCode: 0, data: own ? data : [] })
  }
  const [group] = await SupplyCart.joined(ticked)
  expect(group?.data).toMatchObject([{ priceId, qty: 3 }])
  const removing = jest.spyOn(SupplyCartApi, 'deleteBatchToCart')
  await SupplyCart.takeOut(group?.data ?? [])
  expect(pieces()).toEqual(left)
  expect(removing).not.toHaveBeenCalled()
  jest.restoreAllMocks()
})
