/*
 * Gathers the port agency's calls, requests, lists, words and contract into the one object by
 * which the market knows this line of business.
 */
import { SearchTypes } from '@/kit/found/searchTypes'
import { paths } from '@/portagency/endpoints'
import type { Business } from '../market/business'
import { calling } from './calls'
import { callSamples } from './calls/samples'
import { accounts, calls } from './calls/steps'
import { notices, refusals } from './calls/words'
import * as contract from './contract'
import { hits, listsAtHome } from './home'
import { requests } from './requests'

/**
 * Everything that the contract module exports lands in `agreed`, so a new export there is passed
 * on without a change here.
 */
export const business: Business = {
  kinds: { 'portagency.call': calls, 'portagency.account': accounts },
  requests: { PA: requests },
  agreed: { paths, ...contract },
  paths: [calling, listsAtHome],
  finds: { [SearchTypes.portAgency]: hits },
  samples: callSamples,
  notices,
  refusals,
}
