/*
 * Collects what the chosen methods still need and submits the shared repayment. A debit asks for a
 * one-time code, a transfer for its details, and both parts write into the repayment, whose
 * `formIsValid` enables the button. If the outcome of sending is unclear, the inputs give way to a
 * note and the button checks instead of submitting.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { Note } from '../Note'
import { LedraRepaymentStore } from './LedraRepaymentStore'
import { OtpCodeInput } from './OtpCodeInput'
import { RemittanceDetailsForm } from './RemittanceDetailsForm'
import type { Repayment } from './Repayment'

/**
 * Mounted while the debit is ticked and the outcome is not unclear. Code and reference live in the
 * repayment, but last no longer than this section.
 */
const Verification = observer(function Verification({ repayment }: { repayment: Repayment }) {
  const { otpInfo, otpCode, needsNewCode, onOtpCodeChange, sendOTP, resetOtpInfo } = repayment
  // How much of it is taken beside a transfer, the server alone knows.
  const [name, amount] = repayment.bankRemittanceIsChecked
    ? ['CD_debit_account_balanc', repayment.cashAccountBalance]
    : ['CD_debit_account', repayment.repayAmount]
  // Effects of children run first, so a code that is wanted at once has already been requested by
  // `OtpCodeInput` here. Its answer comes later and is therefore not wiped by this reset.
  useEffect(() => {
    // One that was still on its way when the user left.
    resetOtpInfo()
    // On leaving, the typed code goes together with its reference, so that neither is found on the
    // next visit. The function is bound to its repayment, so a replaced repayment is reset too.
    return resetOtpInfo
  }, [resetOtpInfo])
  return (
    <Section title={translate('CD_verification_for_debit')}>
      <View style={styles.verification}>
        <InfoRows rows={[{ leftText: translate(name), rightText: money(amount) }]} />
        <OtpCodeInput code={otpCode} isWanted={needsNewCode} onChange={onOtpCodeChange} onSend={sendOTP} />
        {otpInfo?.email ? (
          <Text style={textSmallGrey}>
            {translate('CD_verification_sent')}
            <Text style={styles.email}>{otpInfo.email}</Text>
          </Text>
        ) : null}
      </View>
    </Section>
  )
})

/** Confirms the debit of the cash account, and tells of the bank transfer. */
export default observer(function RepaymentDetailsScreen({ navigation }: ScreenProps) {
  const { repayment } = LedraRepaymentStore
  const { sending } = repayment
  // Runs when the page closes, and also when the store puts in another repayment, since each has
  // its own `sending`.
  useEffect(() => sending.leave, [sending])
  const submit = () => {
    Keyboard.dismiss()
    return repayment.submit()
  }
  // Once the outcome is unclear, the inputs are unmounted and the code is cleared with them. A
  // repeated sending does not miss it: the repayment copied code and reference into the call
  // before the first try. The empty view is for a repayment without bills, as the store leaves
  // behind after a success, when neither method is ticked.
  return (
    <RecordPage
      title={translate('CD_repayment_details')}
      navigation={navigation}
      foot={
        sending.isUnclear ? (
          <BottomButtonBar title={translate('finance_check')} onPress={sending.check} />
        ) : (
          <BottomButtonBar
            title={translate('lang_submit')}
            disabled={!repayment.formIsValid}
            onPress={submit}
          />
        )
      }
    >
      {sending.isUnclear ? (
        <Note text={translate('finance_unclear')} />
      ) : (
        <>
          {repayment.debitAccountIsChecked && <Verification repayment={repayment} />}
          {repayment.bankRemittanceIsChecked && <RemittanceDetailsForm repayment={repayment} />}
          {repayment.repayAmount === 0 && <EmptyView title={translate('CD_payment_credit_temp_check_pay')} />}
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  verification: {
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    paddingBottom: AppDimens.space,
  },
  email: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
})
