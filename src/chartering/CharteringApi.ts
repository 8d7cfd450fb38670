import { business, pathOf, silent } from '@/core/api/calls'
import * as paths from './endpoints'

interface OpenCargoFilters {
  sector?: string
  shipTypeSector?: string
  quantity?: string
  laycanFrom?: string
  loadingPortName?: string
}

export const CharteringApi = {
  /** "UNKNOWN" when no offer was made yet, "INVITE" when one was asked for. */
  checkOfferStatusOfEnquiry: (enquiryId: string) =>
    business.get<string>(pathOf(paths.checkOfferStatusOfEnquiry, enquiryId), silent),
  getOpenCargoList: <Data = unknown>(offset: number, filters: OpenCargoFilters = {}) => {
    const { sector = '', shipTypeSector = '', quantity = '', laycanFrom = '', loadingPortName = '' } = filters
    const parameters = { offset, sector, shipTypeSector, quantity, laycanFrom, loadingPortName }
    return business.get<Data>(paths.cargoOpenList, { parameters, loading: false })
  },
}
