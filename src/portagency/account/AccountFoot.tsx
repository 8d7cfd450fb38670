/*
 * Works out what the owner has to pay next and offers the matching buttons under an account. The
 * steps come from ownersStep and the amount from toPay, and the first case that fits decides:
 * accepting, then paying, then asking for a revision or confirming. The buttons hand over to the
 * OwnerAccount store, which carries the step out.
 */
import { observer } from 'mobx-react-lite'
import type { TermsStore } from '@/account'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { hasFinal, ownersStep } from '../callStage'
import { left, prefundOf } from '../costs'
import type { AccountRecord } from '../records'
import type { OwnerAccount } from './OwnerAccount'

/** What the owner pays next, in US dollars. In the end, only servers that say what is paid tell it before the payment. */
export function toPay(account: AccountRecord) {
  // A missing final amount counts as 0, but a missing paid amount stays undefined, because unknown
  // is not the same as nothing paid.
  const { quotation, details, finalActualAmount = 0, actualPaidAmount } = account
  if (!hasFinal(account)) return prefundOf(quotation, details.prefund)
  return actualPaidAmount === undefined ? undefined : left(finalActualAmount, actualPaidAmount)
}

interface OwnerFootProps {
  store: OwnerAccount
  account: AccountRecord
  navigation: ScreenNavigation
  terms: TermsStore
  isToRead?: boolean
}

/** What the owner can do with an account. */
export const OwnerFoot = observer(function OwnerFoot({
  store,
  account,
  navigation,
  terms,
  isToRead,
}: OwnerFootProps) {
  const { acts } = ownersStep(account)
  // Builds the foot for a step that can cost money. Without a known amount it is a plain button;
  // an amount of 0 still gets the bar with the price.
  const pays = (title: string, press: (navigation: ScreenNavigation) => unknown) => {
    const amount = toPay(account)
    const onPress = () => press(navigation)
    if (amount === undefined) return <ActionBar actions={[{ title: translate(title), onPress }]} />
    return (
      <PriceFooterBar
        amountName={translate(hasFinal(account) ? 'PA_balance_due' : 'PA_Pre_funding')}
        amountValue={amount}
        titles={[translate(title)]}
        footerButtonClick={onPress}
      />
    )
  }
  // A page opened for reading keeps one thing only: the payment of a final account.
  if (isToRead && !(hasFinal(account) && acts.includes('pay'))) return null
  // Holds for a prefunding of exactly 0, not for an unknown amount. Accepting is then labelled as
  // a plain confirmation, and a pay step is passed over in favour of the buttons at the end.
  const isFree = !hasFinal(account) && toPay(account) === 0
  if (acts.includes('accept')) return pays(isFree ? 'lang_Confirm' : 'lang_Confirm_Pay_Now', store.accept)
  if (acts.includes('pay') && !isFree) return pays('PA_Pay_Now', store.pay)
  return (
    <ActionBar
      actions={[
        acts.includes('askRevise') && {
          title: translate('PA_Ask_Agency'),
          onPress: () => store.askRevise(navigation),
        },
        acts.includes('confirm') && {
          title: translate('PA_confirm_FDA'),
          onPress: () => store.confirm(terms),
        },
      ]}
    />
  )
})
