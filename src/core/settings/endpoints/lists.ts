// The category lists of the home screen and the lines of business, with their filters.

export const getHomeList = 'home/list'

export const getShipSupplySellingFilter = 'filter_new/ship-supply/selling'
export const getShipSupplyProviderFilter = 'filter_new/ship-supply/provider'
export const getBunkeringSellingFilter = 'filter_new/bunkering/selling'
export const getBunkeringProviderFilter = 'filter_new/bunkering/provider'
export const getCharteringCargoFilter = 'filter_new/chartering/cargo'
export const getCharteringVesselFilter = 'filter_new/chartering/vessel'
export const getPortAgencytSellingFilter = 'filter_new/port-agency/selling'
export const getPortAgencyLocalProviderFilter = 'filter_new/port-agency/provider'
export const getShipForSaleFilter = 'filter_new/ship-sales/vessel'
export const getServiceSellingFilter = 'filter_new/service/selling'
export const getServiceProviderFilter = 'filter_new/service/provider'
export const getInsuranceServiceSellingFilter = 'filter_new/service/Insurance/selling'
export const getInsuranceServiceProviderFilter = 'filter_new/service/Insurance/provider'
export const getCrewCVFilter = 'filter_new/crewing/cv'
export const getCrewCourseFilter = 'filter_new/crewing/course'
export const getCrewManningFilter = 'filter_new/crewing/manning'
export const getCrewCenterFilter = 'filter_new/crewing/center'

export const banners = 'banners'
export const bannersCarousel = 'banners/carousel'
