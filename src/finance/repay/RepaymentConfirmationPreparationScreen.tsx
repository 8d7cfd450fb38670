/*
 * Lets the user choose how the bills in the shared repayment are paid: from the cash account, by
 * bank transfer, or both. Opening the page loads the balance, and the repayment then suggests
 * methods that suit it. The boxes toggle flags on the repayment, from which the amount and the
 * state of the button at the foot are derived. The next page is given no parameters, because it
 * reads the same repayment from the store.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { payee } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { AmountBottomBar } from './AmountBottomBar'
import { LedraRepaymentStore } from './LedraRepaymentStore'
import type { Repayment } from './Repayment'
import { WireTransferDetails } from './WireTransferDetails'

/**
 * Keys, not texts: they are translated when drawn. They also serve as React keys, so none may
 * occur twice.
 */
const INSTRUCTIONS = [
  'CD_remittance_instructions_above_information',
  'CD_remittance_instructions_payable_to_hrb',
  'CD_remittance_instructions_fees_borne_by_payer',
  'CD_remittance_instructions_interest_charge',
]

/**
 * Shows the whole sum of the bills, whichever methods are ticked. The foot of the page shows just
 * the part left for the transfer.
 */
const RepaymentAmountHeader = observer(function RepaymentAmountHeader({ amount }: { amount: number }) {
  return (
    <Section padded>
      <Text style={textNormalGrey}>{translate('CD_repayment_amount')}</Text>
      <Text style={styles.amount}>{money(amount)}</Text>
    </Section>
  )
})

/**
 * The two boxes depend on each other. With bills of 1,000 and a balance of 400, ticking the debit
 * leaves 600 to remit, and the transfer can still be chosen. With a balance of 1,500 the debit
 * covers everything, so ticking it clears and disables the transfer. Without a `payee` the
 * transfer is disabled altogether, and topping up the cash account is offered instead.
 */
const RepaymentMethodSection = observer(function RepaymentMethodSection({
  repayment,
  onTopUp,
}: {
  repayment: Repayment
  onTopUp: () => void
}) {
  // Used twice: this box draws its own children in place of a `label`, so the name has to be given
  // for accessibility as well.
  const debit = translate('CD_debit_account_balanc')
  return (
    <Section title={translate('CD_repayment_method')} padded>
      <CheckBox
        checked={repayment.debitAccountIsChecked}
        disabled={!repayment.allowCheckingDebitAccount}
        accessibilityLabel={debit}
        style={styles.method}
        onPress={repayment.toggleDebitAccountIsChecked}
      >
        <Text style={[textNormalBlack, styles.name]}>{debit}</Text>
        <Text style={textNormalGrey}>{money(repayment.cashAccountBalance)}</Text>
      </CheckBox>
      <CheckBox
        checked={repayment.bankRemittanceIsChecked}
        disabled={!repayment.allowCheckingBankRemittance}
        label={translate('CD_bank_remittance')}
        style={styles.method}
        onPress={repayment.toggleBankRemittanceIsChecked}
      />
      {!payee && (
        <>
          <Text style={textNormalGrey}>{translate('CD_no_bank_remittance')}</Text>
          <TextButton
            buttonText={translate('ME_mybusiness_top_up')}
            color={AppColors.baseColor}
            style={styles.topUp}
            onPress={onTopUp}
          />
        </>
      )}
    </Section>
  )
})

/**
 * Numbered 2 because it follows the remittance information, which the page numbers 1. Both appear
 * together, when the transfer is ticked.
 */
const RemittanceInstructions = observer(function RemittanceInstructions() {
  return (
    <Section title={`2. ${translate('CD_remittance_instructions')}`} padded>
      {INSTRUCTIONS.map((key) => (
        <Text key={key} style={styles.instruction}>
          {`• ${translate(key)}`}
        </Text>
      ))}
    </Section>
  )
})

/** How the chosen bills are to be repaid. */
export default observer(function RepaymentConfirmationPreparationScreen({ navigation }: ScreenProps) {
  // Read from the store while drawing, so the page follows when the store puts another repayment
  // in place. After a successful one that is an empty repayment: it has no account number, so it
  // is never ready and the button stays disabled.
  const { repayment } = LedraRepaymentStore
  const { repayAmount, bankRemittanceIsChecked, remittanceAmount } = repayment
  // Loaded again on return, as the balance may have changed meanwhile, for instance by a top-up.
  // The same balance leaves the ticks alone. Another one replaces them only if they are no longer
  // possible or no longer pay the whole sum.
  useRefresh(() => repayment.cash.load(), onOpen, onReturn(navigation))
  // The amount at the foot is the least that must be transferred, not what is typed on the next
  // page. It is hidden while the transfer is not ticked, though `remittanceAmount` has a value
  // even then.
  return (
    <RecordPage
      title={translate('CD_mybusiness_credit_repayment')}
      navigation={navigation}
      store={repayment.cash}
      blank={{}}
      foot={
        <AmountBottomBar
          label={translate('CD_remittance_amount')}
          amount={remittanceAmount}
          hideLabelAmount={!bankRemittanceIsChecked}
          style={styles.bar}
          title={translate('lang_Next')}
          disabled={!repayment.repaymentMethodIsReady}
          onPress={() => navigation.navigate('RepaymentDetailsScreen')}
        />
      }
    >
      <RepaymentAmountHeader amount={repayAmount} />
      <RepaymentMethodSection repayment={repayment} onTopUp={() => navigation.navigate('TopUpScreen')} />
      {bankRemittanceIsChecked && (
        <>
          <Section title={`1. ${translate('CD_remittance_information')}`} padded>
            <WireTransferDetails />
          </Section>
          <RemittanceInstructions />
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  amount: {
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_700,
    color: AppColors.textBlack,
  },
  // The page draws a line there itself.
  bar: { borderTopWidth: 0 },
  method: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line },
  name: { flex: 1 },
  topUp: { alignSelf: 'flex-start' },
  instruction: { ...textNormalBlack, paddingVertical: AppDimens.space_2 },
})
