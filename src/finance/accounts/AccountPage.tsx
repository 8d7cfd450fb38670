import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { DealBody, money, onOpen, onReturn, Section, useRefresh } from '@/rfq'
import { onPayment } from '../code/onPayment'
import type { CreditAccount } from '../FinanceApi'
import { AccountView } from './AccountView'
import { type MenuRow, PAYMENT_TYPE, paymentConfig } from './menus'
import { paymentStore } from './PaymentStore'

interface Props {
  type: number
  navigation: ScreenNavigation
}

/** Where the user goes on from here. */
const Entries = observer(function Entries({ rows }: { rows: readonly MenuRow[] }) {
  return (
    <Section>
      {rows.map(({ titleKey, icon, link }) => (
        <FieldRow
          key={titleKey}
          frame="line"
          icon={icon}
          value={translate(titleKey)}
          onPress={() => NavigationService.open(link)}
        />
      ))}
    </Section>
  )
})

/** What the company may spend, and what is overdue. */
const Available = observer(function Available({ amount, overdue }: { amount: number; overdue?: number }) {
  return (
    <Section padded>
      <Text style={textNormalGrey}>{translate('cash_account_withdrawal_field3')}</Text>
      <Text style={styles.amount}>{money(amount)}</Text>
      {overdue ? (
        <View style={styles.overdue}>
          <Text style={styles.warning}>
            {`${translate('CD_overview_overduecredit2')}: ${translate('lang_USD')} ${formatCurrency(overdue)}`}
          </Text>
        </View>
      ) : null}
    </Section>
  )
})

const { payment } = images

const creditEntries: MenuRow[] = [
  ...paymentConfig.credit.slice(1),
  {
    titleKey: 'CD_unpaid_bills',
    icon: payment.repaymentCreditRepayment,
    link: ['RepaymentListScreen'],
  },
  { titleKey: 'CD_transactions', icon: payment.transaction_history, link: ['TransactionsScreen'] },
  { titleKey: 'CD_my_ledra', icon: payment.accountOverviewCreditOverview, link: ['MyLedraScreen'] },
]
/** Leads a company without a credit line to one. */
const firstEntries: MenuRow[] = [
  { titleKey: 'CD_instant_credit_limit_enquiry', icon: payment.quick_approval, link: ['LedraScreen'] },
  {
    titleKey: 'CD_basic_information',
    icon: payment.creditApplication,
    link: ['CreditBasicInfoScreen'],
  },
]
const cashEntries = paymentConfig.cash.slice(1)

const CreditAccountPage = observer(function CreditAccountPage({ navigation }: Omit<Props, 'type'>) {
  const { credit, creditData, getCreditData } = paymentStore
  useRefresh(getCreditData, onOpen, onReturn(navigation), onPayment)
  const showAll = () => navigation.navigate('AccountOverviewScreen', { data: creditData })
  return (
    <DealBody navigation={navigation} store={credit} onRefresh={getCreditData}>
      {({ status, availableBalance, overDueCredit }: CreditAccount) => (
        <>
          <Available amount={availableBalance} overdue={overDueCredit} />
          <AccountView type={0} data={creditData} action={showAll} />
          <Entries rows={status === 'NotOpen' ? firstEntries : creditEntries} />
        </>
      )}
    </DealBody>
  )
})

const CashAccountPage = observer(function CashAccountPage({ navigation }: Omit<Props, 'type'>) {
  const { cash, cashAccount, getCashAccountData } = paymentStore
  useRefresh(getCashAccountData, onOpen, onReturn(navigation), onPayment)
  return (
    <DealBody navigation={navigation} store={cash} onRefresh={getCashAccountData}>
      <AccountView type={1} data={cashAccount} action={() => navigation.navigate('AllCurrenciesScreen')} />
      <Entries rows={cashEntries} />
    </DealBody>
  )
})

/** One account of the company: its figures, and what can be done with it. */
export const AccountPage = ({ type, navigation }: Props) =>
  type === PAYMENT_TYPE.cashAccount ? (
    <CashAccountPage navigation={navigation} />
  ) : (
    <CreditAccountPage navigation={navigation} />
  )

const styles = StyleSheet.create({
  amount: {
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_700,
    color: AppColors.textBlack,
  },
  overdue: {
    alignSelf: 'flex-start',
    marginTop: AppDimens.space_min,
    padding: AppDimens.space_min,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.lightRed,
  },
  warning: { fontSize: AppDimens.font_size_small, color: AppColors.red },
})
