import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import SendingEnquirySuccessScreen, {
  type SuccessParams,
} from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { backToOrders } from '@/kit/sending/sent'
import { onBackKey } from '@/platform/backKey'

export interface PASuccessParams
  extends Pick<SuccessParams, 'title' | 'subtitle' | 'showHint' | 'showBuType' | 'biType'> {
  /** Where the answers go, if not to the user's own address. */
  email?: string
  /** In US dollars. */
  feeAmount?: number
  buttonText?: string
  onButtonPress?(navigation: ScreenNavigation): void
  otherButtonText?: string
  otherButtonPress?(): void
}

function goOn(navigation: ScreenNavigation) {
  if (!backToOrders(navigation)) navigation.navigate('BunkerNavigator')
}

/** Agencies have been asked, and answer by e-mail too. */
export default observer(function SendingPAEnquirySuccessScreen({
  navigation,
  route,
}: ScreenProps<PASuccessParams | undefined>) {
  const { title, subtitle, showHint, feeAmount, ...params } = route.params ?? {}
  const { email = currentUser.userInformation.userEmail } = params
  // The form before it has been sent.
  useEffect(() => onBackKey(() => navigation.isFocused()), [navigation])
  const page: SuccessParams = {
    ...params,
    header: title ?? translate('lang_sent_successfully'),
    title: subtitle ?? translate('lang_sent_successfully'),
    showHint: showHint === true && Boolean(email),
    hintText: [
      translate('BU_email_notification_will_be_sent_to'),
      email,
      translate('BU_once_we_receive_quotations_from_suppliers'),
    ].join(' '),
    amount: feeAmount === undefined ? undefined : money(feeAmount),
    buttonText: params.buttonText ?? translate('lang_OK'),
    onButtonPress: params.onButtonPress ?? goOn,
    lineText: params.otherButtonText,
    onLinePress: params.otherButtonPress,
  }
  return <SendingEnquirySuccessScreen navigation={navigation} route={{ ...route, params: page }} />
})
