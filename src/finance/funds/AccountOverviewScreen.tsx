/*
 * Lists the figures handed over by the screen that opened it, and asks no server itself. Later
 * changes to an account therefore show only where the caller passes them on.
 */
import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import type { Figure } from '../accounts/PaymentStore'

/**
 * Optional, as the page can be opened without figures.
 */
export interface OverviewParams {
  data?: readonly Figure[]
}

/** All figures of an account, as the screen before has them. */
export default observer(function AccountOverviewScreen({
  navigation,
  route,
}: ScreenProps<OverviewParams | undefined>) {
  // Missing params and missing `data` both end in an empty list, so the page opens without rows.
  // In the label, `trim` removes the space left by a missing title or currency.
  const { data = [] } = route.params ?? {}
  return (
    <RecordPage title={translate('CD_Account_Overview')} navigation={navigation}>
      <Section padded>
        <InfoRows
          layout="above"
          rows={data.map(({ titleKey, currency, Balances }) => ({
            leftText: `${titleKey ? translate(titleKey) : ''} ${currency}`.trim(),
            rightText: Balances,
            rightTextStyle: { fontWeight: '700' },
          }))}
        />
      </Section>
    </RecordPage>
  )
})
