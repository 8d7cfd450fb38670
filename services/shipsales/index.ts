import { BizType } from '@/chat/ChatConstants'
import { SubCategory } from '@/core/roles/roles'
import { SearchTypes } from '@/kit/found/searchTypes'
import { PurchaseEnquiryForm, VesselForSaleForm } from '@/shipsales/requestForm'
import type { Business } from '../market/business'
import { hits, listsAtHome } from './home'
import { listings } from './listings'

export const business: Business = {
  requests: {
    SP: {
      form: (part) => (part === SubCategory.SP.SNPP ? PurchaseEnquiryForm : VesselForSaleForm),
      chat: { bizType: BizType.SNP, withDesk: true },
    },
  },
  paths: [listings, listsAtHome],
  finds: { [SearchTypes.shipSales]: hits },
}
