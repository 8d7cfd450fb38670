import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { calling } from './calls'
import { callSamples } from './calls/samples'
import { accounts, calls } from './calls/steps'
import { notices, refusals } from './calls/words'
import { hits, listsAtHome } from './home'
import { requests } from './requests'

export const business: Business = {
  kinds: { 'portagency.call': calls, 'portagency.account': accounts },
  requests: { PA: requests },
  paths: [calling, listsAtHome],
  finds: { [SearchTypes.portAgency]: hits },
  samples: callSamples,
  notices,
  refusals,
}
