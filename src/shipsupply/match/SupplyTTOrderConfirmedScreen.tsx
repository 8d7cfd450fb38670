/*
 * Shows the bank details for paying a match by transfer, with a paper to go with them. The match,
 * the bank details and the paper are loaded side by side when the page opens. The rows wait for
 * the first two, while the paper appears on its own, so a failure there does not hold back the
 * details.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { copyValue } from '@/kit/record/copyValue'
import { InfoRows } from '@/kit/record/InfoRows'
import { MatchApi } from '../api/MatchApi'
import { ConfirmedPage } from './ConfirmedPage'
import type { BankDetails } from './records'
import type { MatchParams } from './SupplyDetailsOfferScreen'

/**
 * The rows appear in this order. Typing the field as a key of BankDetails makes the compiler
 * refuse a name that does not exist there.
 */
const ROWS: [label: string, field: keyof BankDetails][] = [
  ['SS_ctm_text_beneficiary', 'accountName'],
  ['SS_cash_account_topup_field2', 'bankName'],
  ['SS_account_no', 'accountNumber'],
  ['SS_supplierhomecontactus_address', 'bankAddress'],
  ['SS_Swift_Code', 'swift'],
]

/** For the buyer's own bank. */
const toCopy = (label: string, value?: string) => ({
  leftText: translate(label),
  rightText: value,
  onPress: value ? () => void copyValue(value) : undefined,
})

/** The bank has a paper for companies with an account alone. */
async function loadPaper(): Promise<Result<string>> {
  // Both requests start at once, so the paper does not have to wait for the balance.
  const [balance, paper] = await Promise.all([MatchApi.paymentBalance(), MatchApi.paymentDownload()])
  // What counts is that the balance could be read, not how high it is. If that failed, its error
  // code becomes the result and the paper's own answer is dropped.
  return isDone(balance) ? paper : { errorCode: balance.errorCode }
}

/** Where the buyer of a match remits its price. */
export default observer(function SupplyTTOrderConfirmedScreen(props: ScreenProps<MatchParams>) {
  const { id } = props.route.params
  const [{ match, bank, paper }] = useState(() => ({
    match: new Loaded(MatchApi.readMatch),
    bank: new Loaded(MatchApi.paymentDetails),
    paper: new Loaded(loadPaper),
  }))
  useRefresh(() => Promise.all([match.load(id), bank.load(), paper.load()]), onOpen)
  // This is built even before the paper has an address, but it is shown only once paper.data is
  // there.
  const document = { name: translate('SS_Bank_Information'), ossUrl: paper.data, type: 'PDF' }
  // A row without a value gets no press handler, so there is never an empty text to copy. The
  // match's number is added as the last row, after the fields of the bank.
  return (
    <ConfirmedPage {...props} text={translate('SS_payment_other_remit_invoice')}>
      <Section padded>
        {/* Nobody remits without the number by which the money is known. */}
        <LoadState store={match}>
          {({ enquiryId }) => (
            <LoadState store={bank}>
              {(details) => (
                <InfoRows
                  hiddenColon
                  rows={[
                    ...ROWS.map(([label, field]) => toCopy(label, details[field])),
                    toCopy('SS_invoice_no', enquiryId),
                  ]}
                />
              )}
            </LoadState>
          )}
        </LoadState>
        {paper.data && <DocumentListView store={{ documents: [document] }} preview />}
      </Section>
    </ConfirmedPage>
  )
})
