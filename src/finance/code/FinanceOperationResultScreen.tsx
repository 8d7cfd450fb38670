import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import { ResultPage } from '../ResultPage'

export interface OperationResultParams {
  title: string
  /** How much went where. */
  text?: string
  /** Where the user goes on. */
  route: 'CreditSystemScreen' | 'FinanceOverviewScreen' | 'TransactionRFQDetailScreen'
  type?: 'withdrawal' | 'rfqPay' | 'orderPay'
}

/** Goes back to the screen where it is open; else it takes the place of the finished action. */
function leaveFor({ route }: OperationResultParams) {
  if (NavigationService.isInRouteStack(route)) NavigationService.openByName(route)
  else if (route === 'TransactionRFQDetailScreen') NavigationService.popToTop()
  else NavigationService.navigateSingle({ routeName: route, replacedRouteName: 'verifyOTPCodeScreen' })
}

/** A money action has been carried out. */
export default observer(function FinanceOperationResultScreen({
  navigation,
  route,
}: ScreenProps<OperationResultParams>) {
  const { params } = route
  useEffect(
    () =>
      onBackKey(() => {
        const isShown = navigation.isFocused()
        if (isShown) leaveFor(params)
        return isShown
      }),
    [navigation, params],
  )
  const leave = () => leaveFor(params)
  return (
    <ResultPage
      title={params.title}
      text={params.text}
      onLeftPress={leave}
      button={translate('lang_OK')}
      onPress={leave}
    />
  )
})
