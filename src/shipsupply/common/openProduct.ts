import { NavigationService } from '@/core/navigation/NavigationService'
import type { ProductSummary } from '../records'

/** The page of a product in a list. */
export const openProduct = ({ id, storeId, priceId, title: name }: ProductSummary) =>
  NavigationService.navigate('ShipSupplyProductDetailScreen', { id, storeId, priceId, name })
