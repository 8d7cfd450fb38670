// Cargoes, open vessels, matching and charter offers.

import { get, named, post } from '@/core/settings/operations'

/**
 * Callers go by the keys, so an address can change here alone, while a new key name has to be
 * carried to its users. The first argument picks the API: 'chartering' throughout, except for the
 * chat cards, which go to 'base'. Names in braces are places for values, in the path or in the
 * query: with enquiryId 42, getMyCargoOffers means cargoes/mine/42/offers. They occur in get
 * entries only; the post entries have fixed paths. Several addresses differ by little, such as
 * offers/{offerId}, offer/details/{offerId} and deals/offer/{offerId}, so compare the whole path
 * before swapping one key for another.
 */
export const paths = named({
  // The market
  getCargoList: post('chartering', 'cargoes'),
  getCargoDetails: get('chartering', 'cargoes/details/{enquiryId}'),
  getRecommendCargolList: post('chartering', 'cargoes/recommended'),
  getOpenVesselList: post('chartering', 'vessels/open'),
  findOpenVesselList: post('chartering', 'vessels/on-map'),
  getVesselDetails: get('chartering', 'vessels/details/{id}'),
  getRecommendVesselList: post('chartering', 'vessels/recommended'),
  getNumbers: get('chartering', 'market/numbers'),
  yachtEnquiry: post('chartering', 'yachts/enquiry'),

  // A charterer posts a cargo, and asks owners for offers.
  cargoName: post('chartering', 'cargoes/names'),
  matchVesselNew: post('chartering', 'match/vessels'),
  inviteOfferV3: post('chartering', 'offers/invite'),
  findMyOpenCargo: post('chartering', 'cargoes/mine/open'),
  getFindMyOpenCargo: get('chartering', 'cargoes/mine/open/all'),
  matchByEnquiryId: get('chartering', 'match/enquiry?id={enquiryId}'),
  addToEnquiry: post('chartering', 'enquiries/invite'),
  updateCargoAnonymous: post('chartering', 'enquiries/anonymous'),

  // An owner looks for cargoes, and offers a vessel.
  addVesselToFleet: post('chartering', 'fleet/add'),
  editVesselAnonymous: post('chartering', 'vessels/anonymous'),
  matchByVesselId: get('chartering', 'match/vessel?id={vesselId}'),
  getOpenCargoList: post('chartering', 'cargoes/for-vessel'),
  getEnquiryList: post('chartering', 'enquiries/for-owner'),
  getOpenEnquiryList: post('chartering', 'enquiries/open'),
  checkOfferStatusOfEnquiry: get('chartering', 'enquiries/offer-status/{enquiryId}'),
  getEnquiryById: get('chartering', 'enquiries/{enquiryId}'),
  getOfferById: get('chartering', 'offers/{offerId}'),
  findLastCargoByWords: post('chartering', 'cargoes/last'),
  makeOrUpdateOffer: post('chartering', 'offers'),
  soWithdrawOffer: post('chartering', 'offers/withdraw'),

  // From the offers for a cargo to the fixed deal
  getMyCargoList: post('chartering', 'cargoes/mine'),
  getCandidatePortForMycargo: post('chartering', 'cargoes/mine/ports'),
  charteringGetMyOrderList: post('chartering', 'orders/mine'),
  getCandidatePortForMyOrder: post('chartering', 'orders/mine/ports'),
  charteringRedCount: post('chartering', 'cargoes/unread'),
  getMyCargoDetails: get('chartering', 'cargoes/mine/{enquiryId}'),
  getMyCargoOffers: get('chartering', 'cargoes/mine/{enquiryId}/offers'),
  getMyCargoOfferDetails: get('chartering', 'cargoes/mine/offers/{offerId}'),
  readNewOffer: post('chartering', 'offers/read'),
  charteringAcceptOffer: post('chartering', 'offers/accept'),
  closeCargoAction: post('chartering', 'cargoes/close'),
  offerRecapSendAction: post('chartering', 'offers/recap'),
  liftSubAction: post('chartering', 'offers/lift-subjects'),
  getOfferInfo: get('chartering', 'deals/offer/{offerId}'),
  getEnquiryInfo: get('chartering', 'deals/enquiry/{enquiryId}'),

  // The same by older names
  cargoList: post('chartering', 'cargo/list'),
  cargoListCount: get('chartering', 'cargo/count/{id}'),
  enquiryDetails: get('chartering', 'enquiry/details/{enquiryId}'),
  invitedVesselList: get('chartering', 'enquiry/invited/{enquiryId}'),
  charteringOfferList: get('chartering', 'enquiry/offers/{enquiryId}'),
  offerListByEnquiryId: get('chartering', 'offer/list/{enquiryId}'),
  charteringOfferDetail: get('chartering', 'offer/details/{offerId}'),
  offerDetailByOfferId: get('chartering', 'offer/by-id/{offerId}'),
  rejectOfferAction: post('chartering', 'offer/reject'),
  getFleetAppSample: get('chartering', 'fleet/all'),
  vesselTypeMap: get('chartering', 'vessels/types'),
  updateToVisitorOrders: post('chartering', 'orders/to-visitor'),

  // The offers that an owner has made
  queryOfferedList: post('chartering', 'quotations'),
  soCountOffered: post('chartering', 'quotations/count'),
  charteringQuotationDetail: get('chartering', 'quotations/{enquiryId}/{offerId}'),
  soDelivery: post('chartering', 'offers/delivery'),

  // The cards that chats show of a cargo, an offer and a vessel. The main API has them.
  charteringEnquiryTemplateMessage: get('base', 'chat/cards/chartering-enquiry'),
  charteringOfferTemplateMessage: get('base', 'chat/cards/chartering-offer'),
  charteringVesselTemplateMessage: get('base', 'chat/cards/chartering-vessel'),
})
