// Cargoes, open vessels, matching and charter offers.

import { get, named, post } from '@/core/settings/operations'

export const paths = named({
  cargoList: post('chartering', 'cargoes'),
  getMyCargoList: post('chartering', 'cargoes/mine'),
  findMyOpenCargo: post('chartering', 'cargoes/mine/open'),
  getOpenCargoList: post('chartering', 'cargoes/for-vessel'),
  getCandidatePortForMycargo: post('chartering', 'cargoes/mine/ports'),
  cargoName: post('chartering', 'cargoes/names'),
  closeCargoAction: post('chartering', 'cargoes/close'),
  charteringRedCount: post('chartering', 'cargoes/unread'),
  enquiryDetails: get('chartering', 'enquiries/{id}'),
  getEnquiryList: post('chartering', 'enquiries/for-owner'),
  getOpenEnquiryList: post('chartering', 'enquiries/open'),
  checkOfferStatusOfEnquiry: get('chartering', 'enquiries/offer-status/{enquiryId}'),
  updateCargoAnonymous: post('chartering', 'enquiries/anonymous'),

  // Matching and invitations
  matchVesselNew: post('chartering', 'match/vessels'),
  matchByEnquiryId: get('chartering', 'match/enquiry/{id}'),
  matchByVesselId: get('chartering', 'match/vessel/{id}'),
  inviteOfferV3: post('chartering', 'offers/invite'),
  addToEnquiry: post('chartering', 'enquiries/invite'),
  getNumbers: get('chartering', 'market/numbers'),

  // Open vessels and fleets
  findOpenVesselList: post('chartering', 'vessels/on-map'),
  getOpenVesselList: post('chartering', 'vessels/open'),
  vesselDetails: post('chartering', 'vessels/details/{id}'),
  editVesselAnonymous: post('chartering', 'vessels/anonymous'),
  addVesselToFleet: post('chartering', 'fleet/add'),
  updateVessel: post('chartering', 'fleet/update'),
  getFleetList: post('chartering', 'fleet/list'),
  yachtEnquiry: post('chartering', 'yachts/enquiry'),

  // Offers, and the deals that come of them
  makeOrUpdateOffer: post('chartering', 'offers'),
  charteringOfferDetail: get('chartering', 'offers/detail/{id}'),
  offerListByEnquiryId: get('chartering', 'offers/enquiry/{id}'),
  charteringAcceptOffer: post('chartering', 'offers/accept'),
  rejectOfferAction: post('chartering', 'offers/reject'),
  soWithdrawOffer: post('chartering', 'offers/withdraw'),
  readNewOffer: post('chartering', 'offers/read'),
  offerRecapSendAction: post('chartering', 'offers/recap'),
  liftSubAction: post('chartering', 'offers/lift-subjects'),
  soDelivery: post('chartering', 'offers/delivery'),
  charteringGetMyOrderList: post('chartering', 'orders/mine'),
  getCandidatePortForMyOrder: post('chartering', 'orders/mine/ports'),
  queryOfferedList: post('chartering', 'quotations'),
  soCountOffered: post('chartering', 'quotations/count'),

  // The cards that chats show of a cargo, an offer and a vessel. The main API has them.
  charteringEnquiryTemplateMessage: get('base', 'chat/cards/chartering-enquiry'),
  charteringOfferTemplateMessage: get('base', 'chat/cards/chartering-offer'),
  charteringVesselTemplateMessage: get('base', 'chat/cards/chartering-vessel'),
})
