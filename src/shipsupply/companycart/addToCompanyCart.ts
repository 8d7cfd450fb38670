import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { CompanyProductStore } from '../product/company/CompanyProductStore'

/** For lists of other areas, which know no more of a product than its id. */
export async function addToCompanyCart(id: string) {
  const store = new CompanyProductStore(id)
  if (await store.product.load(id)) await store.addToCart()
  else Toast.fail(store.product.errorMessage || translate('lang_Request_error_please_retry'))
}
