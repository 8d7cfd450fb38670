/*
 * Decides by the type of the user's business which coverage pages are listed. Manning agencies get
 * business coverage, suppliers their products and mostly their ports, and others nothing.
 */
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { BusinessType, HasRole, Role } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'

type Entry = readonly [title: string, page: RouteFor]

const PRODUCTS: Entry = ['minisite_own_products', 'ProductServiceManagementScreen']

const SUPPLIERS = [BusinessType.Supplier, BusinessType.AllSupplier, BusinessType.HRBSupplier].map(
  ({ code }) => code,
)

/** What only some companies say of themselves. */
export function coverageEntries(): Entry[] {
  const user = currentUser.userInformation
  if (user.bizType === BusinessType.ManningAgency.code)
    return [['ME_mybusiness_account_AccountConfig_BusinessCoverage_title', 'BusinessCoverageScreen']]
  // Ends the list for all other types, so the role below is asked of suppliers alone.
  if (!SUPPLIERS.includes(user.bizType ?? '')) return []
  // Bunker suppliers name their ports with their prices.
  return HasRole(user, Role.Bunkering)
    ? [PRODUCTS]
    : [PRODUCTS, ['ME_mybusiness_account_AccountConfig_PortCoverage_title', 'portCoverage']]
}
