import { isMyself } from '@/account'
import { openDialog } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { formInFront } from '@/kit/sending/sent'
import { CompanyProductStore } from '../product/company/CompanyProductStore'

/** For lists of other areas, which know no more of a product than its id, and have no way to the cart. */
export async function addToCompanyCart(id: string) {
  const page = formInFront()
  const store = new CompanyProductStore(id)
  if (!(await store.product.load(id)))
    return Toast.fail(store.product.errorMessage || translate('lang_Request_error_please_retry'))
  // Nobody buys from himself.
  if (isMyself(store.product.data?.companyId)) return Toast.info(translate('SS_own_product'))
  if (!(await store.addToCart(''))) return
  if (!page.isInFront()) return Toast.success(translate('SS_add_to_cart_successfully'))
  openDialog({
    message: translate('SS_add_to_cart_successfully'),
    buttons: [
      { text: translate('SS_Continue_Shopping'), kind: 'cancel' },
      {
        text: translate('SS_cart_shoppingCart'),
        onPress: () => NavigationService.navigate('ShoppingCartScreen'),
      },
    ],
  })
}
