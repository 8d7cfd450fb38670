/*
 * Shows the general success page for a match that has just been sent, with a button to the buyer's
 * matches and a line that starts another one.
 */
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { openShop } from '../order/afterOrder'
import { openMatches } from './openMatches'
import { type SentMatchParams, sentMatch } from './sentMatch'

const openNewMatch = () => {
  // The shop is opened first and the form last, so that the form is where the buyer ends up.
  openShop()
  NavigationService.navigate('PremiumMatchScreen')
}

/** The platform has a match to find now. */
export default function MatchSuccessScreen({ route, ...props }: ScreenProps<SentMatchParams>) {
  const params = {
    ...sentMatch(route.params),
    buttonText: translate('SS_my_marine_match'),
    onButtonPress: () => openMatches(),
    lineText: translate('SS_mobile_new_match'),
    onLinePress: openNewMatch,
  }
  return <SendingEnquirySuccessScreen {...props} route={{ ...route, params }} />
}
