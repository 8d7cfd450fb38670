/*
 * Joins the parts of the crewing business into the one `Business` object: its deal kinds,
 * requests, routes, search, dictionaries and samples. A new router here has to be added to `paths`
 * to be served.
 */
import { paths } from '@/crewing/endpoints'
import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import * as contract from './contract'
import { cvs } from './cvs'
import { dictionaries } from './dictionaries'
import { front } from './front'
import { filters, hits } from './home'
import { jobBoard } from './jobs'
import { manning } from './manning'
import { requests } from './requests'
import { requestSamples } from './requests/samples'
import { samples } from './samples'
import { enquiries, quotations } from './steps'

export const business: Business = {
  kinds: { 'crewing.enquiry': enquiries, 'crewing.quotation': quotations },
  requests: { CW: requests },
  agreed: { paths, ...contract },
  paths: [manning, cvs, jobBoard, front, filters],
  finds: { [SearchTypes.crewing]: hits },
  // Fills in the requests first, then the other samples.
  samples() {
    requestSamples()
    samples()
  },
  dictionaries,
}
