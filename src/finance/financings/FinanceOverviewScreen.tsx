import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { DealPage, onOpen, onReturn, useRefresh } from '@/rfq'
import { AccountMenu } from '../accounts/AccountMenu'
import { paymentConfig } from '../accounts/menus'
import { onPayment } from '../code/onPayment'
import { FinanceApi } from '../FinanceApi'
import { FinancingRow } from './FinancingRow'

const APPROVED = 'APD'

async function approved() {
  const answer = await FinanceApi.getFinanceApplicationList({})
  const list = answer.data?.appDetails.filter(({ applicationStatus }) => applicationStatus === APPROVED)
  // A page without any says so.
  return { ...answer, data: list?.length ? list : undefined }
}

/** The money that was lent to the company. */
export default observer(function FinanceOverviewScreen({ navigation }: ScreenProps) {
  const [financings] = useState(() => new Loaded(approved))
  useRefresh(() => financings.load(), onOpen, onReturn(navigation), onPayment)
  return (
    <DealPage
      title={translate('ME_mybusiness_account_FinanceAccount_title')}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.finance} currentScreen="FinanceOverviewScreen" />}
      store={financings}
    >
      {(list) => list.map((financing) => <FinancingRow key={financing.id} financing={financing} />)}
    </DealPage>
  )
})
