import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { transLanguageFromKeywork } from '@/i18n/translate'
import { AccountMenu } from './AccountMenu'
import { AccountPage } from './AccountPage'
import { PAYMENT_TYPE, paymentConfig } from './menus'

export interface AccountParams {
  /** A `PAYMENT_TYPE`; the credit account without one. */
  type?: number
  /** A text, or its key. */
  title?: string
}

/** The company's credit or cash account. */
export default observer(function CreditSystemScreen({
  navigation,
  route,
}: ScreenProps<AccountParams | undefined>) {
  const { title } = route.params ?? {}
  // Links bring it as a text.
  const type = Number(route.params?.type ?? PAYMENT_TYPE.creditAccount)
  const isCash = type === PAYMENT_TYPE.cashAccount
  const name = isCash ? 'lang_cash_account' : 'lang_credit_account'
  return (
    <>
      <HeaderBar
        title={transLanguageFromKeywork(title ?? name)}
        navigation={navigation}
        renderRight={() => (
          <AccountMenu
            data={isCash ? paymentConfig.cash : paymentConfig.credit}
            currentScreen="CreditSystemScreen"
          />
        )}
      />
      <AccountPage key={type} type={type} navigation={navigation} />
    </>
  )
})
