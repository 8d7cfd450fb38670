/*
 * Shows the general success page after a match was sent, with both ways out leading to the shop:
 * the button to its RFQ tab, the line without naming a tab.
 */
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { openShop } from '../order/afterOrder'
import { type SentMatchParams, sentMatch } from './sentMatch'

/** The same for whoever came from the shop, and goes on there. */
export default function PremiumMatchSuccessScreen({ route, ...props }: ScreenProps<SentMatchParams>) {
  const params = {
    ...sentMatch(route.params),
    buttonText: translate('SS_my_marine_match'),
    onButtonPress: () => openShop(ShipSupplyTabArray.RFQTabSupply),
    lineText: translate('SS_marine_Shop_More'),
    // The wrapper matters, as a value passed on by the press would otherwise arrive as the tab.
    onLinePress: () => openShop(),
  }
  return <SendingEnquirySuccessScreen {...props} route={{ ...route, params }} />
}
