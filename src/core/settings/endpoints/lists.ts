// The category lists of the home screen and the lines of business, with their filters.

import { get, movesWith, named, post } from '@/core/settings/operations'

export const lists = named({
  getHomeList: get('general', 'home/list'),
  productHomepageSearch: post('general', 'home/products'),

  getShipSupplySellingFilter: get('general', 'filter_new/ship-supply/selling'),
  getShipSupplyProviderFilter: get('general', 'filter_new/ship-supply/provider'),
  getBunkeringSellingFilter: get('general', 'filter_new/bunkering/selling'),
  getBunkeringProviderFilter: get('general', 'filter_new/bunkering/provider'),
  getCharteringCargoFilter: get('general', 'filter_new/chartering/cargo'),
  getCharteringVesselFilter: get('general', 'filter_new/chartering/vessel'),
  getPortAgencytSellingFilter: get('general', 'filter_new/port-agency/selling'),
  getPortAgencyLocalProviderFilter: get('general', 'filter_new/port-agency/provider'),
  getShipForSaleFilter: get('general', 'filter_new/ship-sales/vessel'),
  getServiceSellingFilter: get('general', 'filter_new/service/selling'),
  getServiceProviderFilter: get('general', 'filter_new/service/provider'),
  getInsuranceServiceSellingFilter: get('general', 'filter_new/service/Insurance/selling'),
  getInsuranceServiceProviderFilter: get('general', 'filter_new/service/Insurance/provider'),
  getCrewCVFilter: get('general', 'filter_new/crewing/cv'),
  getCrewCourseFilter: get('general', 'filter_new/crewing/course'),
  getCrewManningFilter: get('general', 'filter_new/crewing/manning'),
  getCrewCenterFilter: get('general', 'filter_new/crewing/center'),
  getFilterSubCategories: get('general', 'filter_new/ship-supply/sub-categories'),
  getFilterSpecifications: get('general', 'filter_new/ship-supply/specifications'),

  /** Which pages guide the user further. */
  guideList: post('base', 'home/guides'),
  guideListNew: post('base', 'home/guides/v2'),

  /** Supplies that are recommended beside another one: at the shop, and at the general server. */
  getRecommendations: get('mall', 'shop/recommendations/{productId}'),
  generalRecommendations: movesWith('getRecommendations', get('general', 'shop/recommendations/{productId}')),
  /** The supplies that the operator recommends. */
  mallProductCustomRecommend: post('mall', 'home/ship-supply/recommended'),

  banners: get('base', 'banners'),
  bannersCarousel: get('base', 'banners/carousel'),
})
