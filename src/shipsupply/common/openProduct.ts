import { NavigationService } from '@/core/navigation/NavigationService'

interface Sold {
  storeId?: string
  /** All that sell it. */
  storeIdList?: string[]
}

/** Whose product a row of a list is. `listedBy`: the store in whose own list it stands. */
export const sellerOf = ({ storeId, storeIdList }: Sold, listedBy?: string) =>
  listedBy || storeId || storeIdList?.[0]

/** A product as some list has it. */
export interface ListedProduct extends Sold {
  id: string
  /** The choice to begin with. */
  priceId?: string
  title?: string
  name?: string
}

type ProductPage = 'ShipSupplyProductDetailScreen' | 'ShipSupplyProductDetailScreenNew'

/** The page of a product. What no store sells is sold by its company itself. */
export function pageOfProduct(
  { id, priceId, title, ...product }: ListedProduct,
  page: ProductPage = 'ShipSupplyProductDetailScreen',
) {
  const storeId = sellerOf(product)
  const name = product.name || title
  return storeId
    ? ([page, { id, storeId, priceId, name }] as const)
    : (['productDetailNew', { product_id: id }] as const)
}

export const openProduct = (product: ListedProduct) => NavigationService.open(pageOfProduct(product))
