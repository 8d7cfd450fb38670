/** Of the account that walks through: what it has asked for, and what it offers to others. */
const cargo = (number: number) => `416772${String(number).padStart(12, '0')}`
const offerFor = (number: number) => ({ enquiryId: cargo(number), offerId: cargo(number + 1) })

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  FindVesselDetail: { id: '1871000000000000003' },
  FindCargoDetail: { enquiryId: cargo(20) },
  MakeOfferScreen: offerFor(138),
  EditSendOfferScreen: { rfqId: cargo(138), quotationId: cargo(139) },
  CharteringShipownerOffersScreen: { enquiryId: cargo(196) },
  CharteringShipownerOfferTermsScreen: offerFor(196),
  CharteringUploadRecapScreen: offerFor(133),
  CharteringOnSubScreen: offerFor(130),
  LiftSubScreen: offerFor(190),
  MyOrderFixedScreen: { ...offerFor(127), isOrder: true },
  NegotiateAndChatScreen: { ...offerFor(118), isOrder: true },
  QuotationDetailsScreen: offerFor(136),
}
