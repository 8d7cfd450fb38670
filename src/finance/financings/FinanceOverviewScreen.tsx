/*
 * Lists what has been lent to the company as rows that open for details, followed by the entries
 * of the finance menu after its first. `approved` asks for the applications and keeps those with a
 * `status` or with 'APD' as `applicationStatus`; a row with neither field passes too, through the
 * default. `orNothing` turns an empty list into missing data, and `RecordPage` draws whatever the
 * `Loaded` store holds.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { AccountMenu } from '../accounts/AccountMenu'
import { Entries } from '../accounts/Entries'
import { paymentConfig } from '../accounts/menus'
import { onPayment } from '../code/onPayment'
import { FinanceApi } from '../FinanceApi'
import { FinancingRow } from './FinancingRow'
import { orNothing } from './orNothing'

/** Money is lent from the approval on. Not every server says how far an application is. */
const approved = () =>
  orNothing(FinanceApi.getFinanceApplicationList({}), ({ appDetails = [] }) =>
    appDetails.filter(({ status, applicationStatus = 'APD' }) => status || applicationStatus === 'APD'),
  )

/** The money that was lent to the company. */
export default observer(function FinanceOverviewScreen({ navigation }: ScreenProps) {
  // The initializer runs for the first render only. A `new Loaded` in the body would be another
  // store at each render, and the list would be lost.
  const [financings] = useState(() => new Loaded(approved))
  useRefresh(() => financings.load(), onOpen, onReturn(navigation), onPayment)
  return (
    <RecordPage
      title={translate('ME_mybusiness_account_FinanceAccount_title')}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.finance} currentScreen="FinanceOverviewScreen" />}
      store={financings}
    >
      {(list) => (
        <>
          {list.map((financing) => (
            <FinancingRow key={financing.id} financing={financing} />
          ))}
          <Entries rows={paymentConfig.finance.slice(1)} />
        </>
      )}
    </RecordPage>
  )
})
