import type { RouteLink } from '@/core/navigation/AppRoutes'

/** The pages of what the home lists and the search find, in the lines of business. */
export const pageOf = {
  company: (companyId: string): RouteLink => ['CompanyDetailsNew', { companyId }],
  /** Of any supplier; the platform's own store has a page for each of its products. */
  product: (product_id: string): RouteLink => ['productDetailNew', { product_id }],
  ownProduct: ({ id, storeId }: { id: string; storeId?: string }): RouteLink => [
    'ShipSupplyProductDetailScreen',
    { id, storeId },
  ],
}
