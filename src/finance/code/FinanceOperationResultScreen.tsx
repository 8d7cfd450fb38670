import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import type { RouteToOpen } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import { PAYMENT_TYPE } from '../accounts/menus'
import { ResultPage } from '../ResultPage'

export interface OperationResultParams {
  title: string
  /** How much went where. */
  text?: string
  /** Where the user goes on. */
  route: 'CreditSystemScreen' | 'FinanceOverviewScreen' | 'TransactionRFQDetailScreen'
  type?: 'withdrawal' | 'rfqPay' | 'orderPay'
}

const TARGETS: Record<string, RouteToOpen | undefined> = {
  // Only the cash account's money is moved by what leads to an account.
  CreditSystemScreen: { routeName: 'CreditSystemScreen', params: { type: PAYMENT_TYPE.cashAccount } },
  FinanceOverviewScreen: { routeName: 'FinanceOverviewScreen' },
}

/** Goes back to the screen where it is open; else it takes the place of the finished action. */
function leaveFor({ route }: OperationResultParams) {
  const target = TARGETS[route]
  if (NavigationService.isInRouteStack(route)) NavigationService.openByName(route, target?.params)
  else if (target) NavigationService.navigateSingle({ ...target, replacedRouteName: 'verifyOTPCodeScreen' })
  // A payment page cannot be opened without its record.
  else NavigationService.popToTop()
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
