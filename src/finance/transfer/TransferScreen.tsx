import { observer } from 'mobx-react-lite'
import { Keyboard } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isThere } from '@/core/settings/operations'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { AccountMenu } from '../accounts/AccountMenu'
import { ChoiceRow } from '../accounts/ChoiceRow'
import { paymentConfig } from '../accounts/menus'
import { NotOffered } from '../accounts/NotOffered'
import { amountIn, MOST_DIGITS } from '../amountIn'
import { paths } from '../endpoints'
import { TransferStore } from './TransferStore'

/** Sends money of the cash account to another company. */
export default observer(function TransferScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new TransferStore())
  useRefresh(() => store.cash.load(), onOpen, onReturn(navigation))
  const confirm = () => {
    Keyboard.dismiss()
    return store.confirm(navigation)
  }
  const title = translate('lang_sidemenu_transfer')
  if (!isThere(paths.applyTransfer)) return <NotOffered title={title} navigation={navigation} />
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.cash} currentScreen="TransferScreen" />}
      store={store.cash}
      foot={<BottomButton title={translate('lang_Confirm')} onPress={confirm} />}
    >
      <Section>
        <ChoiceRow
          label={translate('cash_account_withdrawal_field1')}
          title={translate('payment_common_select_currency')}
          value={store.currency}
          options={store.currencies}
          onChoose={store.chooseCurrency}
        />
        <FieldRow
          label={translate('cash_account_withdrawal_field3')}
          frame="line"
          value={amountIn(store.currency, store.balance)}
        />
        <FieldRow
          label={translate('lang_Beneficiary')}
          required
          frame="line"
          placeholder={translate('lang_CompanyName')}
          input={{ value: store.companyName, clear: true, onChangeText: store.setCompanyName }}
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
          }}
        />
      </Section>
    </RecordPage>
  )
})
