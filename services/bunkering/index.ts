import { paths } from '@/bunkering/endpoints'
import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import * as contract from './contract'
import { deliveries } from './delivery'
import { enquiries } from './enquiries'
import { hits, listsAtHome } from './home'
import { lists } from './lists'
import { offers } from './offers'
import { prices } from './prices'
import { requests } from './requests'
import { samples } from './samples'
import * as steps from './steps'

export const business: Business = {
  kinds: { 'bunkering.enquiry': steps.enquiries, 'bunkering.offer': steps.offers },
  requests: { BU: requests },
  agreed: { paths, ...contract },
  paths: [enquiries, lists, offers, deliveries, prices, listsAtHome],
  finds: { [SearchTypes.bunkering]: hits },
  samples,
}
