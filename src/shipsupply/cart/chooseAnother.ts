import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { formInFront } from '@/kit/sending/sent'
import { CatalogueApi } from '../api/CatalogueApi'
import type { CartLine } from '../records'
import { SupplyCart } from './SupplyCart'

/** Lets the user take another specification or unit of a product that is in the cart. */
export async function chooseAnother(line: CartLine) {
  const { id, storeId, priceId, qty } = line
  const page = formInFront()
  const answer = await CatalogueApi.getProductDetail(id, storeId)
  if (!isDone(answer)) return Toast.fail(answer.errorMessage)
  if (!answer.data) return Toast.info(translate('SS_cart_products_no_longer_available'))
  const { chooseSpec } = await import('../product/chooseSpec')
  if (!page.isInFront()) return
  const chosen = await chooseSpec(answer.data, { priceId, qty })
  if (chosen) await SupplyCart.setChoice(line, chosen.row, chosen.qty)
}
