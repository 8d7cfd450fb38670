/*
 * Shows one account to whichever side opens it, and lets that side act on it. The OwnerAccount
 * store holds the page, which loads the call and the account together; what is drawn follows from
 * whether the call is the user's own, whether the account is final, and its status and stage. The
 * owner gets notes, forms and the paying foot, the agency its own foot. A page opened only for
 * reading shows no forms and at most the owner's payment of a final account.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TermsStore } from '@/account'
import { MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { getPayMethod } from '@/finance'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { OrderStatusNote } from '@/rfq'
import { CallStatusTag } from '../CallCard'
import { CallFacts } from '../CallFacts'
import { hasFinal, ownersStep, stageOf, waitsFor } from '../callStage'
import { left } from '../costs'
import { CostTables } from '../costs/CostTables'
import { isOwnCall } from '../isOwnCall'
import { OwnerCard } from '../jobs/OwnerCard'
import type { CallAccount } from '../loadAccount'
import type { AccountParams } from '../routes'
import { OwnerFoot, toPay } from './AccountFoot'
import { AgencyCard } from './AgencyCard'
import { AgencyFoot } from './AgencyFoot'
import { FinalFacts } from './FinalFacts'
import { OwnerAccount } from './OwnerAccount'
import { AcceptanceForm, CompletionForm } from './OwnerForm'
import { openAsDocument } from './openAsDocument'

/**
 * Lists what has been paid and how, and for a final account what remains or was paid too much.
 */
const Payments = observer(function Payments({ call, account }: CallAccount) {
  const { actualPaidAmount, finalActualAmount = 0, paymentMethod = '' } = account
  // Compares with undefined and not for truth, so that a paid amount of 0 still has its row.
  const isKnown = actualPaidAmount !== undefined
  // With neither an amount nor a method the section would be an empty box.
  if (!isKnown && !paymentMethod) return null
  // Both sides settle that between them.
  const excess = left(actualPaidAmount ?? 0, finalActualAmount)
  // How the owner pays is not for the agency.
  const methods = isOwnCall(call) ? paymentMethod.split(',') : []
  // The place in the comma-separated text tells what a method paid for: the first is the PDA,
  // later ones the FDA. An empty part is skipped but keeps its place, so ",x" gives one row, for
  // the FDA. The last row shows either the excess or the balance, and a fully paid account shows a
  // balance of 0. toPay has an amount there, as both of its conditions have been checked.
  return (
    <Section padded>
      <InfoRows
        rows={[
          isKnown && { leftText: translate('PA_Amount_paid'), rightText: money(actualPaidAmount) },
          ...methods.map(
            (method, place) =>
              method !== '' && {
                leftText: `${translate(place ? 'FDA' : 'PDA')} ${translate('lang_Payment_Method')}`,
                rightText: getPayMethod(method),
              },
          ),
          isKnown &&
            hasFinal(account) &&
            (excess > 0
              ? { leftText: translate('PA_paid_in_excess'), rightText: money(excess) }
              : { leftText: translate('PA_balance_due'), rightText: money(toPay(account)) }),
        ]}
      />
    </Section>
  )
})

/**
 * Shared by the two unpaid stages below. The keys of NOTES are the word "account" and the result
 * of stageOf, so renaming a stage means renaming its key.
 */
const toPayFirst = ['PA_so_inProgress_note']
/** What its owner does next. */
const NOTES = {
  'account unpaid': toPayFirst,
  'account unpaidUnderWay': toPayFirst,
  'account final': ['PA_so_delivered_note'],
}

/** One agency's account for a port call, for both sides: its estimate, and in the end what it has really cost. */
export default observer(function AccountPage({ navigation, route }: ScreenProps<AccountParams>) {
  // Without noBotton in the route the page is open for action.
  const { rfqId, quotationId, noBotton: isToRead = false } = route.params
  const store = useWritten(() => new OwnerAccount())
  // Made once in the initializer, so the state of the terms outlasts each new drawing. The page
  // and the owner's foot must share this one object, since the foot passes it to confirm.
  const [terms] = useState(() => new TermsStore(true))
  const { page } = store
  // Loads on opening and again on each return, because the account may have changed while another
  // screen was in front.
  useRefresh(() => page.load(quotationId, rfqId), onOpen, onReturn(navigation))
  // Both are undefined until the first load has answered, so what is derived below checks for
  // that. The terms go to the page only when the owner can confirm here: for the agency, or on a
  // page for reading, they are left out.
  const { account, call } = page.data ?? {}
  const isToConfirm =
    account !== undefined &&
    call !== undefined &&
    isOwnCall(call) &&
    ownersStep(account).acts.includes('confirm') &&
    !isToRead
  // Stays false while nothing is loaded, so the title starts as that of the estimate and changes
  // once a final account arrives.
  const isFinal = account !== undefined && hasFinal(account)
  // True only for a loaded account that calls for neither form: isOffered goes with the acceptance
  // form and status V with the completion form. The check for undefined keeps an account that is
  // still loading from counting as one with nothing to fill in.
  useNothingLeft(account !== undefined && !store.isOffered && account.status !== 'V')
  // The validity of the enquiry matters only while the account has status O; in other statuses no
  // deadline is passed. The reload fetches the state that holds after it.
  useDeadline(account?.status === 'O' ? call?.rfqValidityDttm : undefined, page.reload)
  // The download icon waits for the account, as the document is asked for by its id. The owner's
  // foot is drawn even on a page for reading and decides for itself what remains, while the
  // agency's is left out altogether.
  return (
    <RecordPage
      title={translate(isFinal ? 'FDA' : 'PA_PDA_Details')}
      rightIcon={account && images.bunkering.download_white}
      rightLabel={translate(isFinal ? 'PA_Download_FDA_details' : 'PA_Download_PDA_details')}
      onRightPress={() => account && void openAsDocument(account.id, isFinal)}
      navigation={navigation}
      store={page}
      check={store.check}
      terms={isToConfirm ? terms : undefined}
      onRefresh={page.reload}
      foot={({ call, account }) =>
        isOwnCall(call) ? (
          <OwnerFoot
            store={store}
            account={account}
            navigation={navigation}
            terms={terms}
            isToRead={isToRead}
          />
        ) : (
          !isToRead && <AgencyFoot account={account} onChange={page.reload} />
        )
      }
    >
      {({ call, account }) => {
        const { status, details } = account
        // Each side sees a card of the other: the owner that of the agency, the agency that of the
        // owner. The payments appear for a final account and already for an estimate that is under
        // way. The two forms need the owner, a page open for action and the fitting state, in line
        // with the condition for useNothingLeft above.
        const isOwner = isOwnCall(call)
        return (
          <>
            {isOwner && (
              <View style={styles.note}>
                <OrderStatusNote notes={NOTES} tab={`account ${stageOf(account)}`} />
              </View>
            )}
            <CallFacts
              call={call}
              end={<CallStatusTag status={status} waits={waitsFor(account)} />}
              // The owner reads it beside the agency's name.
              rows={[
                !isOwner && details.remarks
                  ? { leftText: translate('PA_agency_remarks'), rightText: details.remarks }
                  : false,
              ]}
            />
            {isOwner ? <AgencyCard account={account} /> : <OwnerCard call={call} />}
            <CostTables
              details={details}
              bunkers={call.details.bunkeringOperationsJobInfo?.bunkers}
              isFinal={isFinal}
            />
            {(isFinal || stageOf(account) === 'underWay') && <Payments call={call} account={account} />}
            {isFinal && <FinalFacts call={call} account={account} />}
            {isOwner && !isToRead && store.isOffered && <AcceptanceForm store={store} />}
            {isOwner && !isToRead && status === 'V' && <CompletionForm store={store} />}
          </>
        )
      }}
    </RecordPage>
  )
})

// It has margins of its own.
const styles = StyleSheet.create({ note: { marginHorizontal: -MySize(10), marginBottom: -MySize(10) } })
