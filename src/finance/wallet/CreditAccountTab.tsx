import { observer } from 'mobx-react-lite'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { CreditAccountView } from '../accounts/CreditAccountView'
import { onPayment } from '../code/onPayment'
import { viewOfState } from '../line/applicationStates'
import { IndicativeCredit } from '../line/IndicativeCredit'
import { LedraStore } from '../line/LedraStore'
import { CreditPendingApprovalView } from './CreditPendingApprovalView'
import { LedraIntroCard } from './LedraIntroCard'

const Account = observer(function Account({ navigation }: { navigation: ScreenNavigation }) {
  const { creditData, hasCreditAccount, companyApplyCreditQueryId, state } = LedraStore
  if (hasCreditAccount) return <CreditAccountView account={creditData} />
  switch (viewOfState(state, Boolean(companyApplyCreditQueryId))) {
    case 'introduction':
      return <LedraIntroCard navigation={navigation} />
    case 'limit':
      return <IndicativeCredit showReAccessButton />
    case 'pending':
      return <CreditPendingApprovalView />
  }
})

/** The company's credit account, or how far it is on the way to one. */
export const CreditAccountTab = observer(function CreditAccountTab({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  const load = () => {
    // The next steps of an application go out with it.
    LedraStore.form.autofillCompanyInfo()
    return LedraStore.getCreditData()
  }
  useRefresh(load, onOpen, onReturn(navigation), onPayment)
  return <LoadState store={LedraStore.page}>{() => <Account navigation={navigation} />}</LoadState>
})
