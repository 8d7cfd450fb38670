/** A call that waits for agencies, of the account that walks through. */
const open = { rfqId: '418065000000003111' }

/** One that is estimated, and one whose final account waits for its owner. */
const estimated = { rfqId: '418065000000003121', quotationId: '518065000000003122' }
const final = { rfqId: '418065000000003151', quotationId: '518065000000003152' }

/** The same account is an agency too: one asks for an estimate, and one for what it has cost. */
const asked = { rfqId: '418065000000003221' }
const arrived = { rfqId: '418065000000003251', quotationId: '518065000000003252' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  PDARequestScreen: open,
  SOOfferListScreen: { rfqId: estimated.rfqId },
  PDADetailsScreen: estimated,
  SendingPAEnquirySuccessScreen: { showHint: true, feeAmount: 1004.07, otherButtonText: 'PDA' },
  PANegotiateScreen: { supplyId: '618065000000003152', quotationId: final.quotationId },
  PDASubmissionScreen: asked,
  FDASubmissionScreen: arrived,
}
