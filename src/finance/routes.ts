import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { Payment } from '@/rfq'
import type { AccountPaymentParams } from './accountpayment/TransactionRFQDetailScreen'
import type { AccountParams } from './accounts/CreditSystemScreen'
import type { RepaymentParams } from './cashrepay/CreditRepaymentConfirmScreen'
import type { OperationResultParams } from './code/FinanceOperationResultScreen'
import type { CodeParams } from './code/moneyAction'
import type { LimitResultParams } from './credit/CreditLimitResultScreen'
import type { SelectCurrencyParams } from './exchange/SelectCurrencyScreen'
import type { OverviewParams } from './funds/AccountOverviewScreen'
import type { FundParams } from './funds/Ledras'
import type { EmailSentParams } from './line/SendingEmailSuccessScreen'

interface FinanceRoutes {
  AccountOverviewScreen: OverviewParams | undefined
  AllCurrenciesScreen: undefined
  ApplyTemporaryIncrement: undefined
  AvailableCurrenciesScreen: undefined
  /** Opened by what `paymentFor` answers. */
  BunkerPaymentSelectScreen: Payment
  BunkerUploadDocuments: undefined
  CashExchangeScreen: undefined
  CreditActiveContactScreen: undefined
  CreditAdditionalInfoScreen: undefined
  CreditApplicationScreen: undefined
  CreditBasicInfoScreen: undefined
  CreditLimitResultScreen: LimitResultParams
  CreditRepaymentConfirmScreen: RepaymentParams | undefined
  CreditRepaymentInfoScreen: undefined
  CreditSubmissionSuccessScreen: undefined
  CreditSystemScreen: AccountParams | undefined
  CreditTransactionHistoryScreen: undefined
  CreditUploadAttachmentsScreen: undefined
  FinanceApplicationDetailsScreen: { id: string }
  FinanceApplicationScreen: undefined
  FinanceManagementScreen: { type?: number } | undefined
  FinanceOperationResultScreen: OperationResultParams
  FinanceOverviewScreen: undefined
  FinanceRepaymentScreen: undefined
  Ledras: FundParams | undefined
  LedraScreen: undefined
  MyLedraScreen: undefined
  MyWalletScreen: undefined
  PaymentBankDetailScreen: undefined
  PaymentDetailsScreen: undefined
  PaymentSupportingScreen: undefined
  RepaymentConfirmationPreparationScreen: undefined
  RepaymentDetailsScreen: undefined
  RepaymentListScreen: undefined
  securityScreen: undefined
  SelectCurrencyScreen: SelectCurrencyParams | undefined
  SendingEmailSuccessScreen: EmailSentParams
  SettlementListScreen: undefined
  TemporaryCreditIncreaseScreen: undefined
  TopUpScreen: undefined
  TransactionDetailScreen: undefined
  TransactionRFQDetailScreen: AccountPaymentParams
  TransactionsScreen: undefined
  TransferScreen: undefined
  /** `startMoneyAction` opens it. */
  verifyOTPCodeScreen: CodeParams
  WithdrawalScreen: undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<FinanceRoutes> {}
}

export const FinanceRouters = defineRoutes<FinanceRoutes>(
  {
    AccountOverviewScreen: () => import('./funds/AccountOverviewScreen'),
    AllCurrenciesScreen: () => import('./exchange/AllCurrenciesScreen'),
    ApplyTemporaryIncrement: () => import('./application/ApplyTemporaryIncrement'),
    AvailableCurrenciesScreen: () => import('./exchange/AvailableCurrenciesScreen'),
    BunkerPaymentSelectScreen: () => import('./payment/BunkerPaymentSelectScreen'),
    BunkerUploadDocuments: () => import('./credit/BunkerUploadDocuments'),
    CashExchangeScreen: () => import('./exchange/CashExchangeScreen'),
    CreditActiveContactScreen: () => import('./line/CreditActiveContactScreen'),
    CreditAdditionalInfoScreen: () => import('./line/CreditAdditionalInfoScreen'),
    CreditApplicationScreen: () => import('./application/CreditApplicationScreen'),
    CreditBasicInfoScreen: () => import('./line/CreditBasicInfoScreen'),
    CreditLimitResultScreen: () => import('./credit/CreditLimitResultScreen'),
    CreditRepaymentConfirmScreen: () => import('./cashrepay/CreditRepaymentConfirmScreen'),
    CreditRepaymentInfoScreen: () => import('./cashrepay/CreditRepaymentInfoScreen'),
    CreditSubmissionSuccessScreen: () => import('./line/CreditSubmissionSuccessScreen'),
    CreditSystemScreen: () => import('./accounts/CreditSystemScreen'),
    CreditTransactionHistoryScreen: () => import('./transactions/CreditTransactionHistoryScreen'),
    CreditUploadAttachmentsScreen: () => import('./line/CreditUploadAttachmentsScreen'),
    FinanceApplicationDetailsScreen: () => import('./financings/FinanceApplicationDetailsScreen'),
    FinanceApplicationScreen: () => import('./financings/FinanceApplicationScreen'),
    FinanceManagementScreen: () => import('./samples/FinanceManagementScreen'),
    FinanceOperationResultScreen: () => import('./code/FinanceOperationResultScreen'),
    FinanceOverviewScreen: () => import('./financings/FinanceOverviewScreen'),
    FinanceRepaymentScreen: () => import('./financings/FinanceRepaymentScreen'),
    Ledras: () => import('./funds/Ledras'),
    LedraScreen: () => import('./line/LedraScreen'),
    MyLedraScreen: () => import('./wallet/MyLedraScreen'),
    MyWalletScreen: () => import('./wallet/MyWalletScreen'),
    PaymentBankDetailScreen: () => import('./bankaccounts/PaymentBankDetailScreen'),
    PaymentDetailsScreen: () => import('./samples/PaymentDetailsScreen'),
    PaymentSupportingScreen: () => import('./accounts/PaymentSupportingScreen'),
    RepaymentConfirmationPreparationScreen: () => import('./repay/RepaymentConfirmationPreparationScreen'),
    RepaymentDetailsScreen: () => import('./repay/RepaymentDetailsScreen'),
    RepaymentListScreen: () => import('./repay/RepaymentListScreen'),
    securityScreen: () => import('./accounts/securityScreen'),
    SelectCurrencyScreen: () => import('./exchange/SelectCurrencyScreen'),
    SendingEmailSuccessScreen: () => import('./line/SendingEmailSuccessScreen'),
    SettlementListScreen: () => import('./financings/SettlementListScreen'),
    TemporaryCreditIncreaseScreen: () => import('./application/TemporaryCreditIncreaseScreen'),
    TopUpScreen: () => import('./topup/TopUpScreen'),
    TransactionDetailScreen: () => import('./samples/TransactionDetailScreen'),
    TransactionRFQDetailScreen: () => import('./accountpayment/TransactionRFQDetailScreen'),
    TransactionsScreen: () => import('./transactions/TransactionsScreen'),
    TransferScreen: () => import('./transfer/TransferScreen'),
    verifyOTPCodeScreen: () => import('./code/verifyOTPCodeScreen'),
    WithdrawalScreen: () => import('./withdraw/WithdrawalScreen'),
  },
  {
    links: {
      AccountOverviewScreen: 'own',
      BunkerPaymentSelectScreen: 'closed',
      CreditLimitResultScreen: 'closed',
      CreditRepaymentConfirmScreen: ['type'],
      CreditSystemScreen: ['type'],
      FinanceApplicationDetailsScreen: ['id'],
      FinanceManagementScreen: 'own',
      FinanceOperationResultScreen: 'closed',
      Ledras: [],
      PaymentDetailsScreen: 'own',
      PaymentSupportingScreen: 'own',
      RepaymentConfirmationPreparationScreen: 'closed',
      RepaymentDetailsScreen: 'closed',
      SelectCurrencyScreen: ['currencyType', 'selectedItem.id'],
      SendingEmailSuccessScreen: 'closed',
      TransactionDetailScreen: 'own',
      TransactionRFQDetailScreen: ['id', 'type'],
      verifyOTPCodeScreen: 'closed',
    },
    ids: {
      BunkerPaymentSelectScreen: ({ source, quotationId, feeAmount, paymentDesc, isPDA }) =>
        [source, quotationId, feeAmount, paymentDesc, isPDA].join(' '),
      FinanceApplicationDetailsScreen: ({ id }) => id,
      TransactionRFQDetailScreen: ({ id, type }) => [id, type].join(' '),
    },
  },
)
