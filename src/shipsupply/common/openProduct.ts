import { NavigationService } from '@/core/navigation/NavigationService'

/** A product as some list has it. */
export interface ListedProduct {
  id: string
  storeId?: string
  /** All that sell it. */
  storeIdList?: string[]
  /** The choice to begin with. */
  priceId?: string
  title?: string
  name?: string
}

type ProductPage = 'ShipSupplyProductDetailScreen' | 'ShipSupplyProductDetailScreenNew'

/** The page of a product. What no store sells is sold by its company itself. */
export function pageOfProduct(
  { id, storeIdList, priceId, title, ...product }: ListedProduct,
  page: ProductPage = 'ShipSupplyProductDetailScreen',
) {
  const storeId = product.storeId || storeIdList?.[0]
  const name = product.name || title
  return storeId
    ? ([page, { id, storeId, priceId, name }] as const)
    : (['productDetailNew', { product_id: id }] as const)
}

export const openProduct = (product: ListedProduct) => NavigationService.open(pageOfProduct(product))
