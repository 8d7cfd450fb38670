import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { catalogue } from './catalogue'
import { cart } from './catalogue/cart'
import { hits, listsAtHome } from './home'
import { requests } from './requests'
import { samples } from './samples'

export const business: Business = {
  requests: { SS: requests },
  paths: [catalogue, cart, listsAtHome],
  finds: { [SearchTypes.supply]: hits },
  samples,
}
