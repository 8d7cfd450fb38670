import { ListLayout } from '@/kit/lists/ListLayout'

/** Of all lists of products. */
export const productLayout = new ListLayout('ShipSupplyListColumnStatus', true)
