import { signedIn } from '@/account'
import { functionAccess } from '@/common/access'
import { OrderStatus } from '@/core/api/rfqCodes'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { Role, RoleType, SubCategory } from '@/core/roles/roles'
import { cvPage } from '@/crewing'
import { translate } from '@/i18n/translate'
import { mayRequest, openOrders } from '@/rfq'
import type { NewsRecord } from '../HomeApi'
import { pageOf } from '../pageOf'
import type { ListRow } from './ListRow'
import { listTypeConfig } from './listTypes'

const { id: lists } = listTypeConfig

/** The lines of business, in the order in which the lists are numbered. */
const LINES = [
  Role.ShipSupply,
  Role.ShipSupply,
  Role.MarlineService,
  Role.MarlineService,
  Role.Bunkering,
  Role.Bunkering,
  Role.Chartering,
  Role.Chartering,
  Role.PortAgency,
  Role.PortAgency,
  Role.Crewing,
  Role.Crewing,
  Role.Crewing,
  Role.Crewing,
  Role.SaleNPurchase,
]

const lineOfList = (list: number) => LINES[list] ?? Role.MarlineService

const companyPage = ({ id }: ListRow) => pageOf.company(id)
const productPage = (row: ListRow) => (row.isByHRB === 1 ? pageOf.ownProduct(row) : pageOf.product(row.id))

const pages: Record<number, ((row: ListRow) => RouteLink) | undefined> = {
  [lists.SHIP_SUPPLY_SUPPLIER]: companyPage,
  [lists.SERVICE_PROVIDER]: companyPage,
  [lists.MARINE_IN_SERVICE_PROVIDER]: companyPage,
  [lists.BUNKERING_SUPPLIER]: companyPage,
  [lists.SUPPLIER_LOCAL]: companyPage,
  [lists.CREW_MANNING]: companyPage,
  [lists.CREW_CENTER]: companyPage,
  [lists.CHARTERING_CARGO]: ({ id }) => pageOf.cargo(id),
  [lists.CHARTERING_VESSEL]: ({ id }) => pageOf.openVessel(id),
  [lists.CREW_CV]: (row) => cvPage(row),
  [lists.SHIP]: ({ id }) => pageOf.shipForSale(id),
  [lists.NEWS]: (row) => ['newsDetail', { data: row as NewsRecord, title: translate('lang_News') }],
}

export const openRow = (list: number, row: ListRow) =>
  NavigationService.open((pages[list] ?? productPage)(row))

/** Writes a request. With companies, these are asked, besides those that match. */
export function request(list: number, companies: readonly ListRow[] = [], onSent?: () => void) {
  const line = lineOfList(list)
  if (!mayRequest(line)) return
  const suppliers = companies.map(({ id, name = '', logoUrl = '' }) => ({
    id,
    name,
    logoUrl,
    isChosen: 'Y' as const,
  }))
  NavigationService.navigate('BuildRFQScreen', { Role: line, suppliers, callBack: onSent })
}

/** What was asked for from a list; cargoes are offered for. */
export const ordersOf = (list: number) =>
  openOrders(lineOfList(list), list === lists.CHARTERING_CARGO ? RoleType.Seller : RoleType.Buyer)

const mayCharter = async (action: FunctionName) => (await signedIn()) && functionAccess(action, true)

/** Offers a vessel for an open cargo. */
export async function offerFor({ id, rfqNo = '', quotationId }: ListRow) {
  if (!(await mayCharter(FunctionName.CharteringAddOffer))) return
  NavigationService.navigate('orderManagementDetails', {
    PARAMS_DATA: {
      role: Role.Chartering,
      subCategory: SubCategory.CH.CHCVC,
      roleType: RoleType.Seller,
      rfqNo,
      rfqId: id,
      quotationId,
      orderStatus: OrderStatus.Open.status,
    },
  })
}

/** Asks the owner of an open vessel for an offer. */
export async function invite(vessel: ListRow, onSent: () => void) {
  if (!(await mayCharter(FunctionName.CharteringInviteOffer))) return
  NavigationService.navigate('SendInviteScreen', {
    Role: Role.Chartering,
    subRole: SubCategory.CH.CHCVC,
    selectedItem: { ...vessel },
    callBack: onSent,
  })
}
