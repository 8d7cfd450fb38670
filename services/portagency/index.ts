import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { hits, listsAtHome } from './home'
import { requests } from './requests'

export const business: Business = {
  requests: { PA: requests },
  paths: [listsAtHome],
  finds: { [SearchTypes.portAgency]: hits },
}
