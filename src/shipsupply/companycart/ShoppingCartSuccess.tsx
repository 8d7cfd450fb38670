import { observer } from 'mobx-react-lite'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'

export interface OrderedParams {
  /** The line of business that lists the order. */
  role?: string
}

/** Products of companies have been ordered. */
export default observer(function ShoppingCartSuccess({
  navigation,
  route,
}: ScreenProps<OrderedParams | undefined>) {
  const { role = Role.ShipSupply } = route.params ?? {}
  const params = {
    title: translate('SS_order_Order_Successfully_Placed'),
    subtitle: translate('SS_company_order_next'),
    buttonText: translate('lang_Done'),
    onButtonPress: navigation.goBack,
    lineText: translate('lang_View_Order'),
    onLinePress: () => navigation.replace('MyOrderTabsListPage', { Role: role }),
  }
  return <SendingEnquirySuccessScreen navigation={navigation} route={{ params }} />
})
