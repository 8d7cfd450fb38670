/*
 * Joins the parts of chartering into one Business object, through which its deal kinds, request
 * forms, routes, search, samples and notices are reached. It holds almost no logic of its own: the
 * form is chosen here, and the samples are set up in order.
 */
import { paths } from '@/chartering/endpoints'
import { TimeCharterRfqForm, VoyageCargoRfqForm } from '@/chartering/requestForm'
import { SubCategory } from '@/core/roles/roles'
import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import * as contract from './contract'
import { cards } from './deals/cards'
import { lists } from './deals/lists'
import { notices } from './deals/notices'
import { dealSamples } from './deals/samples'
import { hits, listsAtHome } from './home'
import { kinds } from './kinds'
import { market } from './market'
import { marketSamples } from './marketSamples'
import { offers } from './offers'
import { quotation } from './offers/quotation'
import { sharedForm } from './offers/sharedPaths'
import { posting } from './posting'
import { refusals } from './refusals'
import { openVessels } from './vessels'
import { yachts } from './yachts'

export const business: Business = {
  kinds,
  requests: {
    CH: {
      // Any part other than CHCTC gets the voyage form, an unknown one included.
      form: (part) => (part === SubCategory.CH.CHCTC ? TimeCharterRfqForm : VoyageCargoRfqForm),
      seller: 'shipowner',
      quotation,
    },
  },
  agreed: { paths, ...contract },
  paths: [market, posting, openVessels, offers, lists, cards, sharedForm, yachts, listsAtHome],
  finds: { [SearchTypes.chartering]: hits },
  // dealSamples runs second, so the deals it plays are posted after whatever marketSamples has set
  // up.
  samples() {
    marketSamples()
    dealSamples()
  },
  notices,
  refusals,
}
