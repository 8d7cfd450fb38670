import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { Entries } from '../accounts/Entries'
import { paymentConfig } from '../accounts/menus'
import { onPayment } from '../code/onPayment'
import { LedraApi } from '../LedraApi'

/** The company's US dollars, with which it repays its credit. */
export const DebitAccountTab = observer(function DebitAccountTab({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  const [cash] = useState(() => new Loaded(LedraApi.getCashCurrenciesV2))
  useRefresh(() => cash.load(), onOpen, onReturn(navigation), onPayment)
  return (
    <RecordBody navigation={navigation} onRefresh={cash.reload}>
      <LoadState store={cash}>
        {({ availableBalance, frozenAmount }) => (
          <Section title={translate('CD_debit_account_balanc')} padded>
            <InfoRows
              rows={[
                { leftText: translate('lang_Available_Balance'), rightText: money(availableBalance) },
                { leftText: translate('CD_held_for_repayments'), rightText: money(frozenAmount) },
              ]}
            />
          </Section>
        )}
      </LoadState>
      <Entries rows={paymentConfig.cash} />
    </RecordBody>
  )
})
