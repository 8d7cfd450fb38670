/** A call that waits for agencies, of the account that walks through. */
const open = { rfqId: '418065000000003001' }

/** One that is estimated, and one whose final account waits for its owner. */
const estimated = { rfqId: '418065000000003011', quotationId: '418065000000003012' }
const final = { rfqId: '418065000000003041', quotationId: '418065000000003042' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  PDARequestScreen: open,
  SOOfferListScreen: { rfqId: estimated.rfqId },
  PDADetailsScreen: estimated,
  SOConfirmFDAScreen: final,
  FDADetailsScreen: final,
  PANegotiateScreen: { supplyId: final.quotationId },
}
