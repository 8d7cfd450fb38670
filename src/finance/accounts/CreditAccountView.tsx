import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { NavigationService } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import type { CreditAccount } from '../FinanceApi'
import { AccountView } from './AccountView'
import { Entries } from './Entries'
import { type MenuRow, paymentConfig } from './menus'
import { creditFigures } from './PaymentStore'

/** What the company may spend, and what is overdue. */
const Available = observer(function Available({ amount, overdue }: { amount?: number; overdue?: number }) {
  return (
    <Section padded>
      <Text style={textNormalGrey}>{translate('cash_account_withdrawal_field3')}</Text>
      <Text style={styles.amount}>{money(amount)}</Text>
      {MyParseFloat(overdue) > 0 ? (
        <View style={styles.overdue}>
          <Text style={styles.warning}>
            {labelled(translate('CD_overview_overduecredit2'), money(overdue))}
          </Text>
        </View>
      ) : null}
    </Section>
  )
})

const { payment } = images

export const creditEntries: MenuRow[] = [
  ...paymentConfig.credit.slice(1),
  {
    titleKey: 'CD_unpaid_bills',
    icon: payment.repaymentCreditRepayment,
    link: ['RepaymentListScreen'],
  },
  { titleKey: 'CD_transactions', icon: payment.transaction_history, link: ['TransactionsScreen'] },
]

interface CreditAccountViewProps {
  account: Partial<CreditAccount>
  entries?: readonly MenuRow[]
}

/** The figures of a credit account, and what can be done with it. */
export const CreditAccountView = observer(function CreditAccountView({
  account,
  entries = creditEntries,
}: CreditAccountViewProps) {
  const figures = creditFigures(account)
  return (
    <>
      <Available amount={account.availableBalance} overdue={account.overDueCredit} />
      <AccountView
        type={0}
        data={figures}
        action={() => NavigationService.navigate('AccountOverviewScreen', { data: figures })}
      />
      <Entries rows={entries} />
    </>
  )
})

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
