/*
 * Shows a form for each of the company's payout accounts and saves them one at a time.
 * `BankAccounts` owns the accounts: the forms write into them through `change`, and each form's
 * button gives its own account to `save`. Loading replaces the accounts in the store but keeps the
 * fields that the user has written. The screen reads the store on opening, and the store itself
 * reads again after a save.
 */
import { observer } from 'mobx-react-lite'
import { Keyboard, Text } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { AccountMenu } from '../accounts/AccountMenu'
import { ChoiceRow } from '../accounts/ChoiceRow'
import { paymentConfig } from '../accounts/menus'
import type { PayoutAccount } from '../FinanceApi'
import { BankAccounts, FIELDS, NEEDED } from './BankAccounts'

/**
 * `account` must be an object out of `store.accounts`: `change` writes into it directly, and the
 * form is drawn anew because it is observable.
 */
interface AccountFormProps {
  store: BankAccounts
  account: PayoutAccount
  title: string
  navigation: ScreenNavigation
}

/**
 * An observer of its own, so that typing in one form need not draw the other one again.
 */
const AccountForm = observer(function AccountForm({ store, account, title, navigation }: AccountFormProps) {
  // Checks nothing here. The store names the first needed field that is blank, in the order of
  // `FIELDS`, and sends nothing then.
  const save = () => {
    Keyboard.dismiss()
    return store.save(navigation, account)
  }
  // Rows are keyed by field and not by label, since `swift` and `interSwift` share a label.
  // Currency is chosen from a list, which is loaded again through `onMissing` if it did not come.
  return (
    <Section title={title}>
      {FIELDS.map(([field, labelKey]) =>
        field === 'currency' ? (
          <ChoiceRow
            key={field}
            label={translate(labelKey)}
            value={account.currency}
            options={store.currencies.data}
            onMissing={store.loadCurrencies}
            onChoose={(currency) => store.change(account, field, currency)}
          />
        ) : (
          <FieldRow
            key={field}
            label={translate(labelKey)}
            required={NEEDED.includes(field)}
            frame="line"
            placeholder={translate(labelKey)}
            input={{
              value: account[field],
              clear: true,
              // Blanks stay while typing; the store trims them when it saves.
              onChangeText: (text) => store.change(account, field, text),
            }}
          />
        ),
      )}
      <ActionBar actions={[{ title: translate('lang_Confirm'), onPress: save }]} />
    </Section>
  )
})

/** The bank accounts that withdrawals go to. */
export default observer(function PaymentBankDetailScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new BankAccounts())
  // Not on return, unlike the limit page: `save` loads the accounts itself once its money action
  // has ended and this screen is in front.
  useRefresh(store.load, onOpen)
  // With fewer than two saved accounts the store adds one blank form. So at most one account has
  // the empty id, and `account.id` can serve as the key. For example, one saved account gives two
  // forms, and none gives a single blank one titled as the first.
  return (
    <RecordPage
      title={translate('ME_mybusiness_bank_details')}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.cash} currentScreen="PaymentBankDetailScreen" />}
      store={store.loaded}
      onRefresh={store.load}
    >
      <Text style={textSmallGrey}>{translate('payment_cash_bank_tip')}</Text>
      <Text style={textSmallGrey}>{translate('payment_cash_bank_tip1')}</Text>
      {store.accounts.map((account, index) => (
        <AccountForm
          key={account.id}
          store={store}
          account={account}
          title={translate(index === 0 ? 'payment_cash_bank_Account1' : 'payment_cash_bank_Account2')}
          navigation={navigation}
        />
      ))}
    </RecordPage>
  )
})
