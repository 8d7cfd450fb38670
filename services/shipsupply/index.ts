import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { catalogue } from './catalogue'
import { cart } from './catalogue/cart'
import { companyProducts } from './companyProducts'
import { hits, listsAtHome } from './home'
import { ordering } from './orders'
import { enquiries, orders } from './orders/steps'
import { notices, refusals } from './orders/words'
import { requests } from './requests'
import { samples } from './samples'

export const business: Business = {
  kinds: { 'shipsupply.enquiry': enquiries, 'shipsupply.order': orders },
  requests: { SS: requests },
  paths: [catalogue, cart, companyProducts, ordering, listsAtHome],
  finds: { [SearchTypes.supply]: hits },
  samples,
  notices,
  refusals,
}
