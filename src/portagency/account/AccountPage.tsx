import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { CallStatusTag } from '../CallCard'
import { CallFacts } from '../CallFacts'
import { CostTables } from '../costs/CostTables'
import { isOwnCall } from '../isOwnCall'
import { OwnerCard } from '../jobs/OwnerCard'
import type { AccountRecord } from '../records'
import type { AccountParams } from '../routes'
import { isUnpaid, waitsFor } from '../waitsFor'
import { OwnerFoot, toPay } from './AccountFoot'
import { AgencyCard } from './AgencyCard'
import { AgencyFoot } from './AgencyFoot'
import { FinalFacts } from './FinalFacts'
import { OwnerAccount } from './OwnerAccount'
import { AcceptanceForm, CompletionForm } from './OwnerForm'

const hasFinal = ({ status }: AccountRecord) => status === 'V' || status === 'Z'

const Payments = observer(function Payments({ account }: { account: AccountRecord }) {
  const { actualPaidAmount = 0 } = account
  return (
    <Section padded>
      <InfoRows
        rows={[
          { leftText: translate('PA_Amount_paid'), rightText: money(actualPaidAmount) },
          (hasFinal(account) || isUnpaid(account)) && {
            leftText: translate('PA_balance_due'),
            rightText: money(toPay(account)),
          },
        ]}
      />
    </Section>
  )
})

/** One agency's account for a port call, for both sides: its estimate, and in the end what it has really cost. */
export default observer(function AccountPage({ navigation, route }: ScreenProps<AccountParams>) {
  const { rfqId, quotationId } = route.params
  const store = useWritten(() => new OwnerAccount())
  const { page } = store
  useRefresh(() => page.load(quotationId, rfqId), onOpen, onReturn(navigation))
  const { account, call } = page.data ?? {}
  useDeadline(account?.status === 'O' ? call?.details.eta : undefined, page.reload)
  return (
    <RecordPage
      title={translate(account && hasFinal(account) ? 'FDA' : 'PA_PDA_Details')}
      navigation={navigation}
      store={page}
      check={store.check}
      onRefresh={page.reload}
      foot={({ call, account }) =>
        isOwnCall(call) ? (
          <OwnerFoot store={store} account={account} navigation={navigation} />
        ) : (
          <AgencyFoot account={account} onChange={page.reload} />
        )
      }
    >
      {({ call, account }) => {
        const { status, details } = account
        const isOwner = isOwnCall(call)
        const isFinal = hasFinal(account)
        return (
          <>
            <CallFacts call={call} end={<CallStatusTag status={status} waits={waitsFor(account)} />} />
            {isOwner ? <AgencyCard account={account} isFinal={isFinal} /> : <OwnerCard call={call} />}
            <CostTables details={details} isFinal={isFinal} />
            {(isFinal || status === 'A') && <Payments account={account} />}
            {isFinal && <FinalFacts call={call} account={account} />}
            {isOwner && status === 'O' && <AcceptanceForm store={store} />}
            {isOwner && status === 'V' && <CompletionForm store={store} />}
          </>
        )
      }}
    </RecordPage>
  )
})
