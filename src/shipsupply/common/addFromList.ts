import { isMyself } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { formInFront } from '@/kit/sending/sent'
import { CatalogueApi } from '../api/CatalogueApi'
import { SupplyCart } from '../cart/SupplyCart'
import { ShipSupplyProductSpecStore } from '../product/ShipSupplyProductSpecStore'
import type { ProductSummary } from '../records'

/**
 * Puts one piece into the cart, in the way in which the product's page would begin. Where there is a choice of size, colour
 * or the like, the user makes it first. Answers whether it is in there.
 */
export async function addFromList({ id: productId, storeId: soldBy, priceId }: ProductSummary) {
  const refuse = (message?: string) => {
    Toast.fail(message)
    return false
  }
  if (!soldBy) return refuse(translate('SS_sold_out'))
  const page = formInFront()
  const [answer, seller] = await Promise.all([
    CatalogueApi.getProductDetail(productId, soldBy),
    CatalogueApi.getStoreInfo(soldBy),
  ])
  const { data: product } = answer
  const failed = [answer, seller].find((one) => !isDone(one))
  if (failed) return refuse(failed.errorMessage)
  const first = new ShipSupplyProductSpecStore(() => product, { priceId })
  const { selectPriceObj: row } = first
  if (!product) return refuse(translate('SS_product_details_withdrawn_product_title'))
  if (!row || !seller.data) return refuse(translate('SS_sold_out'))
  // Nobody buys from himself.
  if (isMyself(product.companyId)) {
    Toast.info(translate('SS_own_product'))
    return false
  }
  const { chooseSpec } = await import('../product/chooseSpec')
  if (first.hasChoice && !page.isInFront()) return false
  const chosen = first.hasChoice
    ? await chooseSpec(product, { priceId: row.id, qty: 1, action: translate('lang_addToCart') })
    : { row, qty: 1 }
  const { storeId } = seller.data
  if (!chosen) return false
  return SupplyCart.add({ productId, storeId, priceId: chosen.row.id, qty: chosen.qty })
}
