// Cargoes, open vessels, matching and charter offers. Ids follow after a "/".

// Cargoes
export const cargoList = 'cargoes'
export const getMyCargoList = 'cargoes/mine'
export const findMyOpenCargo = 'cargoes/mine/open'
export const getOpenCargoList = 'cargoes/for-vessel'
export const getCandidatePortForMycargo = 'cargoes/mine/ports'
export const cargoName = 'cargoes/names'
export const closeCargoAction = 'cargoes/close'
export const charteringRedCount = 'cargoes/unread'
export const enquiryDetails = 'enquiries'
export const getEnquiryList = 'enquiries/for-owner'
export const getOpenEnquiryList = 'enquiries/open'
export const checkOfferStatusOfEnquiry = 'enquiries/offer-status'
export const updateCargoAnonymous = 'enquiries/anonymous'

// Matching and invitations
export const matchVesselNew = 'match/vessels'
export const matchByEnquiryId = 'match/enquiry'
export const matchByVesselId = 'match/vessel'
export const inviteOfferV3 = 'offers/invite'
export const addToEnquiry = 'enquiries/invite'
export const getNumbers = 'market/numbers'

// Open vessels and fleets
export const findOpenVesselList = 'vessels/on-map'
export const getVesselList = 'vessels/open'
export const vesselDetails = 'vessels/details'
export const editVesselAnonymous = 'vessels/anonymous'
export const addVesselToFleet = 'fleet/add'
export const updateVessel = 'fleet/update'
export const yachtEnquiry = 'yachts/enquiry'

// Offers, and the deals that come of them
export const makeOrUpdateOffer = 'offers'
export const charteringOfferDetail = 'offers/detail'
export const offerListByEnquiryId = 'offers/enquiry'
export const charteringAcceptOffer = 'offers/accept'
export const rejectOfferAction = 'offers/reject'
export const soWithdrawOffer = 'offers/withdraw'
export const readNewOffer = 'offers/read'
export const offerRecapSendAction = 'offers/recap'
export const liftSubAction = 'offers/lift-subjects'
export const soDelivery = 'offers/delivery'
export const charteringGetMyOrderList = 'orders/mine'
export const getCandidatePortForMyOrder = 'orders/mine/ports'
export const queryOfferedList = 'quotations'
export const soCountOffered = 'quotations/count'

// The cards that chats show of a cargo, an offer and a vessel. The business service has them.
export const charteringEnquiryTemplateMessage = 'chat/cards/chartering-enquiry'
export const charteringOfferTemplateMessage = 'chat/cards/chartering-offer'
export const charteringVesselTemplateMessage = 'chat/cards/chartering-vessel'
