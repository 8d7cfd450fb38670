/*
 * Edits the part of a repayment that tells of the bank transfer. The values live in the
 * `RemittanceForm` of the repayment, not in these components, so they outlast the page. Each
 * change goes straight to a setter there, and the observers redraw from it. The amount is compared
 * here merely to show a hint; whether it is enough to submit is decided by `formIsValid` of the
 * repayment.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_DATE_V4 } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { serverTime } from '@/core/session/serverTime'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { Section } from '@/kit/page/Section'
import { MOST_DIGITS } from '../amountIn'
import type { Repayment } from './Repayment'

/**
 * An observer of its own: the form below does not read the amount, so typing one need not redraw
 * the other fields.
 */
const Amount = observer(function Amount({ repayment }: { repayment: Repayment }) {
  // `bankRemittanceAmount` is text: what was typed, or else the needed amount with two decimals. A
  // field that was emptied stays empty, since '' counts as typed.
  const { bankRemittanceAmount, remittanceAmount, remittance } = repayment
  // If 600 is needed, "500" gives -100 and the error with the least amount, "700" gives 100 and
  // the note that it is more than needed, and "600.00" gives 0 and neither. An emptied field
  // counts as 0, so it shows the error as long as anything is needed. More than needed is
  // accepted, less is not.
  const difference = Number(bankRemittanceAmount) - remittanceAmount
  const least = labelled(translate('CD_minimum_amount'), formatCurrency(remittanceAmount))
  return (
    <>
      <FieldRow
        label={`${translate('CD_remittance_amount')} ${translate('lang_USD2')}`}
        required
        frame="line"
        placeholder={translate('CD_remittance_amount')}
        input={{
          decimals: 2,
          maxLength: MOST_DIGITS,
          value: bankRemittanceAmount,
          returnKeyType: 'done',
          style: styles.amount,
          onChangeText: remittance.setAmount,
        }}
        error={difference < 0 ? least : undefined}
      />
      {difference > 0 && (
        <Text style={styles.more}>{translate('CD_transfer_amount_higher_then_remittance_amount')}</Text>
      )}
    </>
  )
})

/** What the bank has been told to transfer, with the proof. */
export const RemittanceDetailsForm = observer(function RemittanceDetailsForm({
  repayment,
}: {
  repayment: Repayment
}) {
  // The setters are passed on without their object. That works because the form binds them with
  // `autoBind`.
  const { remittance: form } = repayment
  // The latest remittance date is taken from the server's time, not from the clock of the device,
  // and is worked out anew each time the form is drawn. `bankSlips` is handed over as a whole
  // store, so the upload section changes it directly and no setter is involved.
  return (
    <Section title={translate('CD_your_remittance_details')}>
      <Amount repayment={repayment} />
      <FieldRow
        label={translate('CD_bank_institution_name')}
        required
        frame="line"
        placeholder={translate('CD_please_provide_bank_institution_name')}
        input={{ value: form.sourceBank, returnKeyType: 'done', onChangeText: form.setSourceBank }}
      />
      <DateRow
        label={translate('CD_remittance_date')}
        required
        placeholder={DISPLAY_DATE_V4}
        date={form.remittanceDate}
        max={new Date(serverTime())}
        onDate={form.setRemittanceDate}
      />
      <FieldRow
        label={translate('CD_transaction_reference_id')}
        required
        frame="line"
        placeholder={translate('CD_please_provide_the_reference_number')}
        input={{
          value: form.transactionReference,
          returnKeyType: 'done',
          onChangeText: form.setTransactionReference,
        }}
      />
      <DocumentUploadSection
        documentObservable={form.bankSlips}
        headerTitleText={translate('CD_bank_slip')}
        required
        hint={translate('CD_bank_slip_limit')}
        uploadBtnText={translate('CD_bank_slip')}
      />
      <RemarksBox
        placeholder={translate('CD_repayment_remarks_placeholder')}
        value={form.remarks}
        style={styles.remarks}
        onChangeText={form.setRemarks}
      />
    </Section>
  )
})

const styles = StyleSheet.create({
  amount: { fontSize: AppDimens.font_size_huge, fontWeight: AppDimens.weight_600 },
  remarks: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space },
  more: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.darkYellow,
  },
})
