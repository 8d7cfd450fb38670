/*
 * Draws the page on which one financing is picked by radio button and repaid. One
 * `FinanceRepayment` is shared by the whole page: `Choice` writes the picked id into it, `Amounts`
 * reads the balances and the amount due from it, and the button at the foot calls its `confirm`.
 * The credit limit comes from the shared `paymentStore`, which `FinanceRepayment.load` fills as
 * well. The parts are observers, so they redraw as answers arrive, in whatever order.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { AccountMenu } from '../accounts/AccountMenu'
import { paymentConfig } from '../accounts/menus'
import { paymentStore } from '../accounts/PaymentStore'
import { onPayment } from '../code/onPayment'
import type { FinancingDue } from '../FinanceApi'
import { FinanceRepayment } from './FinanceRepayment'
import { termRows } from './termRows'

/**
 * The whole `repayment` is handed down instead of a checked flag, as a row both reads the choice
 * and changes it.
 */
interface ChoiceProps {
  financing: FinancingDue
  repayment: FinanceRepayment
}

/**
 * There is no state in the row: it is checked when its id equals `repayment.financeId`, so picking
 * another one unchecks it without further work.
 */
const Choice = observer(function Choice({ financing, repayment }: ChoiceProps) {
  // Company and amount are joined after the missing ones are dropped. With 'Dogger' and '500' the
  // line is 'Dogger · 500', without a company it is just '500', with no dot left over.
  const { financeId, charterCompanyName, amount } = financing
  return (
    <CheckBox
      kind="radio"
      atEnd
      accessibilityLabel={financeId}
      checked={financeId === repayment.financeId}
      style={styles.choice}
      onPress={() => repayment.choose(financeId)}
    >
      <View style={styles.texts}>
        <Text style={styles.name}>{financeId}</Text>
        <Text style={textSmallGrey}>{[charterCompanyName, amount].filter(Boolean).join(' · ')}</Text>
      </View>
    </CheckBox>
  )
})

/**
 * An observer of its own, so that a late balance does not need the list above to be drawn again.
 * If the amount due could not be read, a line of text appears that asks for it once more when
 * pressed.
 */
const Amounts = observer(function Amounts({ repayment }: Pick<ChoiceProps, 'repayment'>) {
  // These are the stores, not their values. `.data` is read further down, during the render, which
  // is how MobX knows what to redraw for.
  const { cash, due } = repayment
  // Credit is only shown here. `confirm` compares the amount with the cash balance, not with this
  // limit.
  const { credit } = paymentStore
  return (
    <Section padded>
      <InfoRows
        empty="N/A"
        rows={[
          {
            leftText: translate('payment_creditApp_limit'),
            rightText: credit.data && money(credit.data.creditLimit),
          },
          {
            leftText: translate('CD_repayment_row1_available'),
            rightText: cash.data && money(cash.data.balance),
          },
          { isLine: true },
          {
            leftText: translate('CD_repayment_amount'),
            rightText: money(due.data?.amount),
            rightTextStyle: { fontWeight: '700' },
          },
        ]}
      />
      {due.isError && (
        <Text role="button" style={styles.error} onPress={() => void due.reload()}>
          {translate('lang_Request_error_please_retry')}
        </Text>
      )}
    </Section>
  )
})

/** Repays a financing from the cash account. */
export default observer(function FinanceRepaymentScreen({ navigation }: ScreenProps) {
  // One object for as long as the screen is mounted; made anew in each render, it would forget the
  // choice and all that was loaded.
  const [repayment] = useState(() => new FinanceRepayment())
  // `load` can be passed without a wrapper because `FinanceRepayment` binds its methods. The same
  // function serves `onRefresh`, so pulling down renews the balances too and not just the list.
  useRefresh(repayment.load, onOpen, onReturn(navigation), onPayment)
  // Undefined until a listed financing is picked, and again once it has left the list; the section
  // with its terms is then left out. The button stays, as `confirm` answers a missing choice with
  // a message.
  const { chosen } = repayment
  return (
    <RecordPage
      title={translate('finance_repayment_title')}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.finance} currentScreen="FinanceRepaymentScreen" />}
      store={repayment.financings}
      onRefresh={repayment.load}
      foot={<BottomButton title={translate('lang_Confirm')} onPress={() => repayment.confirm(navigation)} />}
    >
      {(list) => (
        <>
          <Text style={textSmallGrey}>{translate('finance_repayment_note1_details')}</Text>
          <Section title={translate('finance_repayment_field1')}>
            {list.map((financing) => (
              <Choice key={financing.financeId} financing={financing} repayment={repayment} />
            ))}
          </Section>
          <Amounts repayment={repayment} />
          {chosen && (
            <Section title={translate('lang_details')} padded>
              <InfoRows empty="N/A" rows={termRows(chosen)} />
            </Section>
          )}
          <Text style={textSmallGrey}>{translate('finance_repayment_note2_details')}</Text>
          <Text style={textSmallGrey}>
            {phrase(translate('finance_repayment_insuf_banance'), '')}
            <Text role="link" style={styles.link} onPress={() => navigation.navigate('TopUpScreen')}>
              {translate('ME_mybusiness_top_up')}
            </Text>
          </Text>
        </>
      )}
    </RecordPage>
  )
})

/**
 * `texts` takes the width that the radio button leaves, so that long names wrap instead of pushing
 * it out.
 */
const styles = StyleSheet.create({
  choice: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
  texts: { flex: 1, gap: AppDimens.space_4 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  link: { color: AppColors.baseColor },
  error: { fontSize: AppDimens.font_size_small, color: AppColors.errorText },
})
