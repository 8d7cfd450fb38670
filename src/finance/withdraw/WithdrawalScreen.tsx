import { observer } from 'mobx-react-lite'
import { Keyboard, Text } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { EmptyView } from '@/components/page/EmptyView'
import { notThere } from '@/components/page/notThere'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { AccountMenu } from '../accounts/AccountMenu'
import { ChoiceRow } from '../accounts/ChoiceRow'
import { paymentConfig } from '../accounts/menus'
import { amountIn, MOST_DIGITS } from '../amountIn'
import { WithdrawStore } from './WithdrawStore'

/** What has not come is not 0. */
const figure = (answer: Parameters<typeof notThere>[0], text: string) =>
  notThere(answer) ? EMPTY_PLACEHOLDER : text

const Figures = observer(function Figures({ store }: { store: WithdrawStore }) {
  const { currency, amount, fee, final, charge } = store
  return (
    <Section padded>
      <InfoRows
        rows={[
          { leftText: translate('cash_account_withdrawal_field5'), rightText: figure(charge, fee) },
          {
            leftText: translate('cash_account_withdrawal_field7'),
            rightText: amountIn(currency, amount),
          },
          { isLine: true },
          {
            leftText: translate('cash_account_withdrawal_field8'),
            rightText: figure(charge, amountIn(currency, final)),
            rightTextStyle: { fontWeight: '700' },
          },
        ]}
      />
    </Section>
  )
})

const Fields = observer(function Fields({
  store,
  onAddAccount,
  onLeaveAmount,
}: {
  store: WithdrawStore
  onAddAccount: () => void
  onLeaveAmount: () => void
}) {
  return (
    <Section>
      <ChoiceRow
        label={translate('cash_account_withdrawal_field1')}
        title={translate('payment_common_select_currency')}
        value={store.currency}
        options={store.currencies.data}
        onChoose={store.chooseCurrency}
      />
      {store.needsAccount ? (
        <FieldRow
          label={translate('cash_account_withdrawal_field2')}
          required
          frame="line"
          placeholder={translate('finance_no_account')}
          end="next"
          onPress={onAddAccount}
        />
      ) : (
        <ChoiceRow
          label={translate('cash_account_withdrawal_field2')}
          value={store.accountName}
          options={store.accounts.data}
          onChoose={store.chooseAccount}
        />
      )}
      <FieldRow
        label={translate('cash_account_withdrawal_field3')}
        frame="line"
        value={figure(store.cash, amountIn(store.currency, store.balance))}
        error={store.isUnknown ? translate('lang_Request_error_please_retry') : undefined}
        onPress={store.isUnknown ? () => void store.loadFigures() : undefined}
      />
      <FieldRow
        label={translate('cash_account_withdrawal_field4')}
        required
        placeholder={translate('payment_common_please_input') + translate('cash_account_withdrawal_field4')}
        input={{
          decimals: 2,
          maxLength: MOST_DIGITS,
          value: store.amount,
          clear: true,
          onChangeText: store.setAmount,
          onBlur: onLeaveAmount,
        }}
      />
    </Section>
  )
})

/** Pays money of the cash account out to a bank account. */
export default observer(function WithdrawalScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new WithdrawStore())
  useRefresh(store.load, onOpen, onReturn(navigation))
  const confirm = () => {
    Keyboard.dismiss()
    return store.confirm(navigation)
  }
  const toBankDetails = () => navigation.navigate('PaymentBankDetailScreen')
  const page = {
    title: translate('sidemenu_withdrawal'),
    navigation,
    renderRight: () => <AccountMenu data={paymentConfig.cash} currentScreen="WithdrawalScreen" />,
    store: store.currencies,
    onRefresh: store.load,
  }
  if (store.hasNoAccount)
    return (
      <RecordPage {...page}>
        <EmptyView
          text={translate('payment_cash_bank_tip')}
          action={translate('ME_mybusiness_bank_details')}
          onAction={toBankDetails}
        />
      </RecordPage>
    )
  return (
    <RecordPage {...page} foot={<BottomButton title={translate('lang_Confirm')} onPress={confirm} />}>
      <Text style={textSmallGrey}>{translate('cash_account_withdrawal_instru')}</Text>
      <Fields
        store={store}
        onAddAccount={toBankDetails}
        onLeaveAmount={() => void store.leaveAmount(navigation)}
      />
      <Figures store={store} />
    </RecordPage>
  )
})
