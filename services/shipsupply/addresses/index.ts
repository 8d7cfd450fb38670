import { Hono } from 'hono'
import type { Address, AddressForm } from '@/shipsupply/api/AddressApi'
import { paths } from '@/shipsupply/endpoints'
import { userNamed } from '../../market/parties'
import { newId, sampleId, sampleList } from '../../records/lists'
import { companyOf } from '../../records/users'
import { done, refused, route } from '../../reply'
import { userOf } from '../../session'

interface Kept extends Address {
  userId: string
}

const PLACES = [
  { address: '18 Jalan Samulun, Warehouse 3', postalCode: '629126', isDefault: 1 },
  { address: '51 Pandan Loop, #02-07', postalCode: '128263', isDefault: 0 },
]

const addresses = sampleList<Kept>(() =>
  (['buyer', 'both', 'cargoOwner'] as const).flatMap((account, index) => {
    const user = userNamed(account)
    const { id: userId, name: contactPerson, email } = user
    const companyName = companyOf(user)?.name
    return PLACES.map((place, second) => ({
      userId,
      contactPerson,
      email,
      companyName,
      ...place,
      addressId: sampleId('1879000000000000001', index * PLACES.length + second),
      contactNoCountry: '65',
      contactNo: '62651180',
      countryCode2d: 'SG',
    }))
  }),
)

export const addressBook = new Hono()

const ownOf = (userId: string) => addresses.filter((address) => address.userId === userId)
/** Its id has another name than the one by which it is sent. */
const shown = ({ userId, addressId: id, ...address }: Kept) => ({ ...address, id })

const UNKNOWN = 'There is no such address'

addressBook.on(...route(paths.getAddressList), (c) => done(c, ownOf(userOf(c).id).map(shown)))

addressBook.on(...route(paths.saveAddress), async (c) => {
  const { id: userId } = userOf(c)
  const { addressId, ...form } = await c.req.json<AddressForm>()
  const own = ownOf(userId)
  const known = own.find((address) => address.addressId === addressId)
  if (addressId && !known) return refused(c, UNKNOWN)
  // The only one there is, is the first that forms take.
  const isDefault = form.isDefault || own.every((address) => address === known) ? 1 : 0
  if (isDefault) for (const address of own) address.isDefault = 0
  const kept = Object.assign(known ?? { userId, addressId: newId() }, form, { isDefault })
  if (!known) addresses.push(kept)
  return done(c, shown(kept))
})

addressBook.on(...route(paths.deleteAddress), async (c) => {
  const { addressId } = await c.req.json<{ addressId: string }>()
  const known = ownOf(userOf(c).id).find((address) => address.addressId === addressId)
  if (known) addresses.splice(addresses.indexOf(known), 1)
  return done(c)
})
