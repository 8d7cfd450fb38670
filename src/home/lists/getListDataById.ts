/*
 * Fetches one page of a home list by its number. A table leads from the number to a method of the
 * store, and that method posts the request to its own endpoint. News stand apart: they are asked
 * for without a selection, keyword or page.
 */
import { business, silent } from '@/core/api/calls'

import * as paths from '../endpoints'
import type { FilterSelection } from './HomeListSelectionStore'
import { type ListPage, listTypeConfig } from './listTypes'

/** How many rows a page holds; the last one holds fewer. */
export const PAGE_SIZE = 10

/**
 * What is posted as the body. The id goes along because some lists share an endpoint.
 */
interface ListRequest {
  /** As the filter holds it. */
  selection: FilterSelection
  keyword: string
  pageNo: number
  pageSize: number
  id: number
  categoryId?: string
  categoryCode?: string
}

/** Answers nothing when no page came. */
const list = (path: string) => async (request?: ListRequest) => {
  // Called without a request, as for news, it posts an empty object.
  const { data } = await business.post<ListPage>(path, request ?? {}, silent)
  return data
}

/** One page of each list. */
export const homeListObsNew = {
  getShipSupplyProduct: list(paths.getShipSupplyProduct),
  getShipSupplySupplier: list(paths.getShipSupplySupplier),
  getServiceMore: list(paths.getServiceMore),
  getServiceProvider: list(paths.getServiceProvider),
  getBunkeringSelling: list(paths.getBunkeringSelling),
  getBunkeringSupplier: list(paths.getBunkeringSupplier),
  getCharteringCargo: list(paths.getCharteringCargo),
  getCharteringVessel: list(paths.getCharteringVessel),
  getSupplierLocal: list(paths.getSupplierLocal),
  getSupplierSelling: list(paths.getSupplierSelling),
  getCrewCV: list(paths.getCrewCV),
  getCrewCourse: list(paths.getCrewCourse),
  getCrewManning: list(paths.getCrewManning),
  getCrewCenter: list(paths.getCrewCenter),
  getShips: list(paths.getShips),
  getNews: list(paths.getNews),
}

/**
 * Whatever is passed as the store of getListDataById() must have all of these methods.
 */
export type ListStore = typeof homeListObsNew

const { id } = listTypeConfig

/**
 * Two numbers may share an operation: 2 and 16 both lead to getServiceMore, and the id in the
 * request tells them apart. Products have no entry because they are the fallback.
 */
const operations: Record<number, keyof ListStore | undefined> = {
  [id.SHIP_SUPPLY_SUPPLIER]: 'getShipSupplySupplier',
  [id.SERVICE_MORE]: 'getServiceMore',
  [id.MARINE_IN_SERVICE]: 'getServiceMore',
  [id.SERVICE_PROVIDER]: 'getServiceProvider',
  [id.MARINE_IN_SERVICE_PROVIDER]: 'getServiceProvider',
  [id.BUNKERING_SELLING]: 'getBunkeringSelling',
  [id.BUNKERING_SUPPLIER]: 'getBunkeringSupplier',
  [id.CHARTERING_CARGO]: 'getCharteringCargo',
  [id.CHARTERING_VESSEL]: 'getCharteringVessel',
  [id.SUPPLIER_LOCAL]: 'getSupplierLocal',
  [id.SUPPLIER_SELLING]: 'getSupplierSelling',
  [id.CREW_CV]: 'getCrewCV',
  [id.CREW_COURSE]: 'getCrewCourse',
  [id.CREW_MANNING]: 'getCrewManning',
  [id.CREW_CENTER]: 'getCrewCenter',
  [id.SHIP]: 'getShips',
}

/** One page of the list with this number; one that is not known shows products. */
export function getListDataById(
  selection: FilterSelection,
  keyword: string,
  pageNo = 1,
  store: ListStore = homeListObsNew,
  list: number = id.SHIP_SUPPLY_PRODUCT,
  categoryId?: string,
  categoryCode?: string,
) {
  // This has to come before the table is read: news are not in it and would end up as products.
  if (list === id.NEWS) return store.getNews()
  const request = { selection, keyword, pageNo, pageSize: PAGE_SIZE, id: list, categoryId, categoryCode }
  // List 20, for example, has no entry, so getShipSupplyProduct is called, though the request
  // still says 20.
  return store[operations[list] ?? 'getShipSupplyProduct'](request)
}
