import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { hasFinal, isOwed, isToRevise, isUnpaid } from '../callStage'
import { left, prefundOf } from '../costs'
import type { AccountRecord } from '../records'
import type { OwnerAccount } from './OwnerAccount'

/** What the owner pays next, in US dollars. In the end, only servers that say what is paid tell it before the payment. */
export function toPay(account: AccountRecord) {
  const { quotation, details, finalActualAmount = 0, actualPaidAmount } = account
  if (!hasFinal(account)) return prefundOf(quotation, details.prefund)
  return actualPaidAmount === undefined ? undefined : left(finalActualAmount, actualPaidAmount)
}

interface OwnerFootProps {
  store: OwnerAccount
  account: AccountRecord
  navigation: ScreenNavigation
}

/** What the owner can do with an account. */
export const OwnerFoot = observer(function OwnerFoot({ store, account, navigation }: OwnerFootProps) {
  const pays = (amountName: string, title: string, press: (navigation: ScreenNavigation) => unknown) => {
    const amount = toPay(account)
    const onPress = () => press(navigation)
    if (amount === undefined) return <ActionBar actions={[{ title: translate(title), onPress }]} />
    return (
      <PriceFooterBar
        amountName={translate(amountName)}
        amountValue={amount}
        titles={[translate(title)]}
        footerButtonClick={onPress}
      />
    )
  }
  if (account.status === 'O') return pays('PA_Pre_funding', 'lang_Confirm_Pay_Now', store.accept)
  if (isUnpaid(account)) return pays('PA_Pre_funding', 'PA_Pay_Now', store.pay)
  if (isOwed(account)) return pays('PA_balance_due', 'PA_Pay_Now', store.pay)
  if (account.status !== 'V') return null
  return (
    <ActionBar
      actions={[
        !isToRevise(account) && {
          title: translate('PA_Ask_Agency'),
          onPress: () => store.askRevise(navigation),
        },
        { title: translate('PA_confirm_FDA'), onPress: store.confirm },
      ]}
    />
  )
})
