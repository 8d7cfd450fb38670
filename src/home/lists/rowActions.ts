import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType } from '@/core/roles/roles'
import { mayRequest, openOrders } from '@/rfq'
import { pageOf } from '../pageOf'
import { kindOf } from './kinds'
import type { ListRow } from './ListRow'

/** `isCompany`: otherwise, where the list says nothing else, it is a product. */
export function openRow(list: number, row: ListRow, isCompany: boolean) {
  const page = isCompany ? pageOf.company : row.isByHRB === 1 ? () => pageOf.ownProduct(row) : pageOf.product
  NavigationService.open(kindOf(list).page?.(row) ?? page(row.id))
}

/** Writes a request. With companies, these are asked, besides those that match. */
export async function request(list: number, companies: readonly ListRow[] = [], onSent?: () => void) {
  const { line } = kindOf(list)
  if (!(await mayRequest(line))) return
  const suppliers = companies.map(({ id, name = '', logoUrl = '' }) => ({
    id,
    name,
    logoUrl,
    isChosen: 'Y' as const,
  }))
  NavigationService.navigate('BuildRFQScreen', { Role: line, suppliers, callBack: onSent })
}

/** What was asked for from a list; cargoes are offered for. */
export function ordersOf(list: number) {
  const { line, side = RoleType.Buyer } = kindOf(list)
  return openOrders(line, side)
}
