/*
 * Builds what the success screen needs after a ship has been posted for sale, and reports the page
 * and its two buttons to analytics. Either handler counts its click first and then moves on.
 * Building the params does not count the page itself; that takes a separate call of countSent.
 */
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { logCustomEvent } from '@/core/analytics/analytics'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { SNPTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'

const PAGE = 'SnpPostShipForSaleSuccessPage'

export const countSent = () =>
  void logCustomEvent({ name: PAGE, params: { screen_class: 'SendingEnquirySuccessScreen' } })
const countClick = (click: 'backHome' | 'viewDetails') =>
  void logCustomEvent({ name: `${PAGE}_Click`, params: { click } })

/** The platform looks at a new posting before buyers see it. */
export const sentPage = (posting?: { id: string }): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('SP_ship_submitted_successfully'),
  showHint: true,
  hintText: translate('SP_revert_back_to_you_within_48_hours'),
  showBuType: Role.SaleNPurchase,
  buttonText: translate('SP_ViewDetails_label'),
  onButtonPress(navigation) {
    countClick('viewDetails')
    // Replacing drops the success page from the stack, so going back does not lead to it again.
    if (posting) navigation.replace('EditVesselSaleForm', { id: posting.id })
    else navigation.replace('SellShips')
  },
  lineText: translate('SP_back_home'),
  onLinePress() {
    countClick('backHome')
    // The home tab is the fallback for when backToOrders reports that it did not go anywhere.
    if (!backToOrders()) NavigationService.navigate('SNPNavigator', { page: SNPTabArray.homeTabSNP })
  },
})
