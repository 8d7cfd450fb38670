/*
 * Describes two requests as plain data, a vessel posted for sale and a purchase enquiry: a title
 * key, the form's fields and the function it belongs to. Only the first one fixes a part.
 */
import { FunctionName } from '@/core/roles/permissions'
import { SubCategory } from '@/core/roles/roles'
import type { Trade } from '@/rfq/trade'
import { PurchaseEnquiryForm, VesselForSaleForm } from './requestForm'

export const trade: Trade = {
  requests: {
    SP: {
      title: 'ME_mybusiness_post_vessel_for_sales',
      fields: VesselForSaleForm,
      action: FunctionName.ShipsForSaleCrewingPostVesselForSale,
      // Servers keep them there, whoever opens the form.
      part: SubCategory.SP.SNP,
    },
    SNPP: {
      title: 'ME_mybusiness_send_purchase_enquiry',
      fields: PurchaseEnquiryForm,
      action: FunctionName.ShipsForSaleSendPurchaseEnquiry,
    },
  },
}
