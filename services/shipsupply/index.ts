import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { hits, listsAtHome } from './home'
import { requests } from './requests'
import { samples } from './samples'

export const business: Business = {
  requests: { SS: requests },
  paths: [listsAtHome],
  finds: { [SearchTypes.supply]: hits },
  samples,
}
