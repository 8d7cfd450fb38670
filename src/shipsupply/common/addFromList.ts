import { isMyself } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { CatalogueApi } from '../api/CatalogueApi'
import { SupplyCart } from '../cart/SupplyCart'
import type { ProductSummary } from '../records'

/** Puts one piece into the cart. Where there is a choice of size, colour or the like, the user makes it first. */
export async function addFromList({ id: productId, storeId, priceId }: ProductSummary) {
  const answer = await CatalogueApi.getProductDetail(productId, storeId)
  const product = answer.data
  if (!isDone(answer)) return Toast.fail(answer.errorMessage)
  const shown = product?.priceList.find((row) => row.id === priceId)
  if (!product || !shown) return Toast.fail(translate('SS_product_details_withdrawn_product_title'))
  // Nobody buys from himself.
  if (isMyself(product.companyId)) return Toast.info(translate('SS_own_product'))
  const choice = product.priceList.filter(({ portId }) => portId === shown.portId)
  const { chooseSpec } = await import('../product/chooseSpec')
  const chosen =
    choice.length > 1
      ? await chooseSpec(product, { priceId: shown.id, qty: 1, action: translate('lang_addToCart') })
      : { row: shown, qty: 1 }
  if (chosen) await SupplyCart.add({ productId, storeId, priceId: chosen.row.id, qty: chosen.qty })
}
