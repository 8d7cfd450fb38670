import { observer } from 'mobx-react-lite'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { backToPayment } from '../backToPayment'
import { ResultPage } from '../ResultPage'

export interface LimitResultParams {
  title?: string
  /** Where the request was made. */
  route: 'CreditApplicationScreen' | 'TemporaryCreditIncreaseScreen'
}

const TEXTS = [
  'CD_payment_credit_msg_ok_con_one',
  'CD_payment_credit_msg_ok_con_two',
  'payment_creditApp_success_info1',
]

/** A higher credit limit has been asked for. */
export default observer(function CreditLimitResultScreen({
  navigation,
  route,
}: ScreenProps<LimitResultParams | undefined>) {
  const { title, route: form = 'CreditApplicationScreen' } = route.params ?? {}
  const goOn = () =>
    backToPayment(navigation) ||
    NavigationService.navigateSingle({
      routeName: 'CreditSystemScreen',
      replacedRouteName: 'verifyOTPCodeScreen',
    })
  return (
    <ResultPage
      header={title}
      onLeftPress={() => backToPayment(navigation) || navigation.navigate(form)}
      title={title}
      text={TEXTS.map(translate).join('\n')}
      button={translate('lang_OK')}
      onPress={goOn}
    />
  )
})
