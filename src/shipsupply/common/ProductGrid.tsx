/*
 * Lays products out two to a row as cards with hasCart set, and hands a press on a card to onOpen.
 */
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import type { ProductSummary } from '../records'
import { openProduct } from './openProduct'
import { ProductCard } from './ProductCard'

/** A few products, two in a row, on a page that scrolls. */
export const ProductGrid = ({
  products,
  onOpen = openProduct,
}: {
  products: readonly ProductSummary[]
  /**
   * Gets the product of the pressed card; without it, the product's page opens.
   */
  onOpen?(product: ProductSummary): void
}) => (
  <GridLayout
    flat={false}
    square={false}
    numColumns={2}
    spacing={AppDimens.space_small}
    data={products}
    renderItem={({ item }) => <ProductCard product={item} hasCart onPress={() => onOpen(item)} />}
  />
)
