import { SearchTypes } from '@/kit/found/searchTypes'
import type { Business } from '../market/business'
import { cvs } from './cvs'
import { dictionaries } from './dictionaries'
import { front } from './front'
import { hits, listsAtHome } from './home'
import { jobBoard } from './jobs'
import { manning } from './manning'
import { requests } from './requests'
import { requestSamples } from './requests/samples'
import { samples } from './samples'
import { enquiries, quotations } from './steps'

export const business: Business = {
  kinds: { 'crewing.enquiry': enquiries, 'crewing.quotation': quotations },
  requests: { CW: requests },
  paths: [manning, cvs, jobBoard, front, listsAtHome],
  finds: { [SearchTypes.crewing]: hits },
  samples() {
    requestSamples()
    samples()
  },
  dictionaries,
}
