import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import { NoResultView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { RecordBody } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { onPayment } from '../code/onPayment'
import { AccountView } from './AccountView'
import { CreditAccountView, creditEntries } from './CreditAccountView'
import { Entries } from './Entries'
import { type MenuRow, PAYMENT_TYPE, paymentConfig } from './menus'
import { paymentStore } from './PaymentStore'

interface Props {
  type: number
  navigation: ScreenNavigation
}

const { payment } = images

const lineEntry: MenuRow = {
  titleKey: 'CD_my_ledra',
  icon: payment.accountOverviewCreditOverview,
  link: ['MyLedraScreen'],
}
/** Lead a company without a credit line to one, and then show how far it has come. */
const firstEntries: MenuRow[] = [
  { titleKey: 'CD_instant_credit_limit_enquiry', icon: payment.quick_approval, link: ['LedraScreen'] },
  {
    titleKey: 'CD_basic_information',
    icon: payment.creditApplication,
    link: ['CreditBasicInfoScreen'],
  },
  lineEntry,
]
const allEntries = [...creditEntries, lineEntry]
const cashEntries: MenuRow[] = [
  ...paymentConfig.cash.slice(1),
  {
    titleKey: 'ME_mybusiness_account_FinanceAccount_title',
    icon: payment.creditApplication,
    link: ['FinanceOverviewScreen'],
  },
  {
    titleKey: 'ME_mybusiness_account_AccountConfig_MySettlement_title',
    icon: payment.transaction_history,
    link: ['SettlementListScreen'],
  },
]

const CreditAccountPage = observer(function CreditAccountPage({ navigation }: Omit<Props, 'type'>) {
  const { credit, getCreditData } = paymentStore
  useRefresh(getCreditData, onOpen, onReturn(navigation), onPayment)
  return (
    <RecordBody navigation={navigation} store={credit} onRefresh={getCreditData}>
      {(account) => (
        <CreditAccountView
          account={account}
          entries={account.status === 'NotOpen' ? firstEntries : allEntries}
        />
      )}
    </RecordBody>
  )
})

const CashAccountPage = observer(function CashAccountPage({ navigation }: Omit<Props, 'type'>) {
  const { cash, cashAccount, getCashAccountData } = paymentStore
  useRefresh(getCashAccountData, onOpen, onReturn(navigation), onPayment)
  return (
    <RecordBody navigation={navigation} onRefresh={getCashAccountData}>
      <LoadState store={cash}>
        {() =>
          cashAccount.length > 0 ? (
            <AccountView
              type={1}
              data={cashAccount}
              action={() => navigation.navigate('AllCurrenciesScreen')}
            />
          ) : (
            <NoResultView />
          )
        }
      </LoadState>
      <Entries rows={cashEntries} />
    </RecordBody>
  )
})

/** One account of the company: its figures, and what can be done with it. */
export const AccountPage = ({ type, navigation }: Props) =>
  type === PAYMENT_TYPE.cashAccount ? (
    <CashAccountPage navigation={navigation} />
  ) : (
    <CreditAccountPage navigation={navigation} />
  )
