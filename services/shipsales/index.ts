/*
 * Joins the parts of the ship business into the one object that it exports: the contract, the
 * kinds of deals with their steps, the forms for requests, the routes, the samples and the search.
 */
import { BizType } from '@/chat/ChatConstants'
import { SubCategory } from '@/core/roles/roles'
import { SearchTypes } from '@/kit/found/searchTypes'
import { paths } from '@/shipsales/endpoints'
import { PurchaseEnquiryForm, VesselForSaleForm } from '@/shipsales/requestForm'
import type { Business } from '../market/business'
import * as contract from './contract'
import { hits, listsAtHome } from './home'
import { buying } from './market/buying'
import { enquiries } from './market/enquiries'
import { vesselPage } from './market/page'
import { vesselPhotos } from './market/photos'
import { refusals } from './market/refusals'
import { marketSamples } from './market/samples'
import { selling } from './market/selling'
import { sold } from './market/sold'
import { postings, shipEnquiries } from './market/steps'
import { ownRecords } from './own/calls'
import { ownSamples } from './own/samples'
import { sales, wishes } from './own/steps'

/**
 * `agreed` takes in whatever contract.ts exports, so a new export there appears here too, and one
 * called `paths` would replace the endpoints.
 */
export const business: Business = {
  agreed: { paths, ...contract },
  kinds: {
    'shipsales.posting': postings,
    'shipsales.enquiry': shipEnquiries,
    'shipsales.sale': sales,
    'shipsales.wish': wishes,
  },
  requests: {
    SP: {
      // Only `SNPP` gets the form for buying; any other part falls to the form for selling.
      form: (part) => (part === SubCategory.SP.SNPP ? PurchaseEnquiryForm : VesselForSaleForm),
      chat: { bizType: BizType.SNP, withDesk: true },
    },
  },
  paths: [vesselPhotos, buying, sold, vesselPage, enquiries, selling, ownRecords, listsAtHome],
  samples() {
    marketSamples()
    ownSamples()
  },
  finds: { [SearchTypes.shipSales]: hits },
  refusals,
}
