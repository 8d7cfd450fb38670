import { SupplyCart } from '../cart/SupplyCart'
import { CompanyCart } from './CompanyCart'

/** Lines in the cart of the shop. */
export const supplyNumber = () => SupplyCart.count
/** Pieces in that of companies' own products. */
export const otherNumber = () => CompanyCart.count
export const totalNumber = () => supplyNumber() + otherNumber()
