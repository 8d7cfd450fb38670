import { mall, unseen } from '@/core/api/calls'
import * as paths from '../endpoints'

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

/** The delivery addresses of the user. */
export const AddressApi = {
  getAddressList: () => mall.get<Address[]>(paths.getAddressList, unseen),
  /** Without an id it is a new one. Answers it as it is kept. */
  saveAddress: (form: AddressForm) => mall.post<Address>(paths.saveAddress, form, unseen),
  deleteAddress: (addressId: string) => mall.post(paths.deleteAddress, { addressId }, unseen),
}
