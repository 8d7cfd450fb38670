/** A bunker enquiry, and an offer for it. */
const bunkers = { item: { rfqId: '416685000000000046', quotationId: '516685000000000047' } }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  BunkerEnquiryDetailsScreen: bunkers,
  BunkeringOfferEditor: bunkers,
  BunkeringOrderDeliveryRecordScreen: { ...bunkers, pageType: 0 },
  BunkeringUpdateDeliveryOrderScreen: { ...bunkers, pageType: 0 },
  BunkerNegotiateScreen: { supplyId: '616685000000000047', quotationId: bunkers.item.quotationId },
  BunkerOrderReviewScreen: {
    params: { orderInfo: { id: '416685000000000066', rfqNo: 'BU000014', companyName: 'Tide and Anvil' } },
  },
  SupplierOffersScreen: { item: { id: '416685000000000046' } },
  SupplierOfferTermsScreen: {
    offerDetailsParams: { offerStatus: 'Confirm', offerDetails: { quotationId: '516685000000000047' } },
  },
}
