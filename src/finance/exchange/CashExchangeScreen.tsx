import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, StyleSheet, Text } from 'react-native'
import { CountDownButton, type CountDownHandle } from '@/account'
import { once } from '@/common/once'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { isThere } from '@/core/settings/operations'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { AccountMenu } from '../accounts/AccountMenu'
import { AccountView } from '../accounts/AccountView'
import { ChoiceRow } from '../accounts/ChoiceRow'
import { paymentConfig } from '../accounts/menus'
import { NotOffered } from '../accounts/NotOffered'
import { paymentStore } from '../accounts/PaymentStore'
import { amountIn, MOST_DIGITS } from '../amountIn'
import { onPayment } from '../code/onPayment'
import { paths } from '../endpoints'
import { ExchangeStore } from './ExchangeStore'

/** Seconds after which a quoted rate is asked for again. */
const RATE_HOLDS = 60

interface ExchangeProps {
  store: ExchangeStore
  navigation: ScreenNavigation
}

/** Counts down how long the quoted rate still holds. */
const ExchangeButton = observer(function ExchangeButton({ store, navigation }: ExchangeProps) {
  const button = useRef<CountDownHandle>(null)
  useEffect(
    () =>
      reaction(
        () => store.quote.data,
        (quote) => quote && button.current?._shouldStartCountting(true),
      ),
    [store],
  )
  const [exchange] = useState(() => once(() => store.exchange(navigation)))
  return (
    <CountDownButton
      key={`${store.fromCurrency} ${store.toCurrency}`}
      ref={button}
      enable
      enableWhenCountdown
      timerTitle={translate('cash_account_exchange_button')}
      timerCount={RATE_HOLDS}
      timerEnd={() => navigation.isFocused() && store.loadRate()}
      style={styles.button}
      textStyle={styles.title}
      onClick={() => {
        Keyboard.dismiss()
        void exchange()
      }}
    />
  )
})

const Figures = observer(function Figures({ store }: Pick<ExchangeProps, 'store'>) {
  const converted = amountIn(store.toCurrency, store.convertAmount)
  const hasFailed = store.quote.status === 'failed'
  const { reference } = store
  return (
    <>
      <Section>
        <FieldRow
          label={translate('cash_account_exchange_rate')}
          value={store.price}
          placeholder="--"
          error={hasFailed ? translate('lang_Request_error_please_retry') : undefined}
          onPress={hasFailed ? store.loadRate : undefined}
        />
      </Section>
      <Section padded>
        <InfoRows
          rows={[
            { leftText: translate('cash_account_exchange_converted_amount'), rightText: converted },
            {
              leftText: translate('cash_account_exchange_converted_fee'),
              rightText: amountIn(store.toCurrency, 0),
            },
            { isLine: true },
            {
              leftText: translate('cash_account_exchange_converted_final'),
              rightText: converted,
              rightTextStyle: { fontWeight: '700' },
            },
          ]}
        />
      </Section>
      {reference && (
        <Text style={styles.reference}>
          {translate('finance_exchange_reference1')}
          <Text style={styles.price}>{reference.price}</Text>
          {translate('finance_exchange_reference2')}
          <Text style={styles.gain}>{reference.gain}</Text>
          {translate('finance_exchange_reference3')}
        </Text>
      )}
    </>
  )
})

/** Converts money between the currencies of the cash account. */
export default observer(function CashExchangeScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new ExchangeStore())
  const { cash, cashAccount, getCashAccountData } = paymentStore
  useRefresh(getCashAccountData, onOpen, onPayment)
  useRefresh(store.loadRate, onReturn(navigation))
  const title = translate('cash_account_exchange_breadcru')
  if (!isThere(paths.applyExchange) || !isThere(paths.getExchangeRate))
    return <NotOffered title={title} navigation={navigation} />
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.cash} currentScreen="CashExchangeScreen" />}
      store={cash}
      foot={<ExchangeButton store={store} navigation={navigation} />}
    >
      <AccountView type={1} data={cashAccount} action={() => navigation.navigate('AllCurrenciesScreen')} />
      <Section title={translate('cash_account_covert_cash_title')}>
        <Text style={styles.description}>{translate('finance_exchange_info')}</Text>
        <ChoiceRow
          label={translate('cash_account_exchange_fields1')}
          title={translate('payment_common_select_currency')}
          placeholder={translate('payment_common_select_currency')}
          value={store.fromCurrency}
          options={store.fromCurrencies}
          onChoose={store.chooseFrom}
        />
        <ChoiceRow
          label={translate('cash_account_exchange_fields2')}
          title={translate('payment_common_select_currency')}
          placeholder={translate('payment_common_select_currency')}
          value={store.toCurrency}
          options={store.toCurrencies}
          onChoose={store.chooseTo}
        />
        <FieldRow
          label={translate('cash_account_amount_to_covert')}
          required
          placeholder={translate('cash_account_amount_to_covert')}
          input={{
            decimals: 2,
            maxLength: MOST_DIGITS,
            value: store.amount,
            clear: true,
            onChangeText: store.setAmount,
          }}
        />
      </Section>
      <Figures store={store} />
      <Text style={textSmallGrey}>{translate('finance_exchange_rate_info')}</Text>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  description: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_4 },
  reference: { ...textSmallGrey, fontStyle: 'italic' },
  price: { color: AppColors.red },
  gain: { color: AppColors.baseColor },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: AppDimens.space_small,
    marginVertical: AppDimens.space_min,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.baseColor,
  },
  title: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
})
