import { observer } from 'mobx-react-lite'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

/** Products of companies have been ordered. */
export default observer(function ShoppingCartSuccess({ navigation }: ScreenProps) {
  const params = {
    title: translate('SS_order_Order_Successfully_Placed'),
    subtitle: translate('SS_company_order_next'),
    buttonText: translate('lang_Done'),
    onButtonPress: navigation.goBack,
  }
  return <SendingEnquirySuccessScreen navigation={navigation} route={{ params }} />
})
