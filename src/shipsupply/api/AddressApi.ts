import { readAs, send, unseen, wholeList } from '@/core/api/calls'
import { paths } from '../endpoints'

/** Where supplies are brought ashore. */
export interface Address {
  addressId: string
  address: string
  postalCode?: string
  contactPerson?: string
  companyName?: string
  email?: string
  /** The dialling code, without "+". */
  contactNoCountry?: string
  contactNo?: string
  countryCode2d?: string
  /** 1: forms begin with it. */
  isDefault?: number
}

export type AddressForm = Omit<Address, 'addressId'> & Partial<Pick<Address, 'addressId'>>

/** Servers have one of two names for its id. */
type AddressAnswer = AddressForm & { id?: string }

const readAddress = ({ id = '', addressId = id, ...address }: AddressAnswer): Address => ({
  ...address,
  addressId,
})

/** The delivery addresses of the user. */
export const AddressApi = {
  getAddressList: () =>
    readAs(wholeList(send<AddressAnswer[]>(paths.getAddressList, unseen)), (list) => list.map(readAddress)),
  /** Without an id it is a new one. Answers it as it is kept. */
  saveAddress: (form: AddressForm) =>
    readAs(send<AddressAnswer>(paths.saveAddress, form, unseen), readAddress),
  deleteAddress: (addressId: string) => send(paths.deleteAddress, { addressId }, unseen),
}
