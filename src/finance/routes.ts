import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { Payment } from '@/rfq'
import type { AccountParams } from './accounts/CreditSystemScreen'
import type { OperationResultParams } from './code/FinanceOperationResultScreen'
import type { CodeParams } from './code/moneyAction'
import type { AccountPaymentParams } from './paying/TransactionRFQDetailScreen'

interface FinanceRoutes {
  ApplyTemporaryIncrement: undefined
  /** Opened by what `paymentFor` answers. */
  BunkerPaymentSelectScreen: Payment
  BunkerUploadDocuments: undefined
  CreditSystemScreen: AccountParams | undefined
  FinanceOperationResultScreen: OperationResultParams
  FinanceOverviewScreen: undefined
  PaymentBankDetailScreen: undefined
  PaymentDetailsScreen: undefined
  PaymentSupportingScreen: undefined
  securityScreen: undefined
  TopUpScreen: undefined
  TransactionDetailScreen: undefined
  TransactionRFQDetailScreen: AccountPaymentParams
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
    ApplyTemporaryIncrement: () => import('./credit/ApplyTemporaryIncrement'),
    BunkerPaymentSelectScreen: () => import('./payment/BunkerPaymentSelectScreen'),
    BunkerUploadDocuments: () => import('./credit/BunkerUploadDocuments'),
    CreditSystemScreen: () => import('./accounts/CreditSystemScreen'),
    FinanceOperationResultScreen: () => import('./code/FinanceOperationResultScreen'),
    FinanceOverviewScreen: () => import('./financings/FinanceOverviewScreen'),
    PaymentBankDetailScreen: () => import('./bankaccounts/PaymentBankDetailScreen'),
    PaymentDetailsScreen: () => import('./samples/PaymentDetailsScreen'),
    PaymentSupportingScreen: () => import('./accounts/PaymentSupportingScreen'),
    securityScreen: () => import('./accounts/securityScreen'),
    TopUpScreen: () => import('./topup/TopUpScreen'),
    TransactionDetailScreen: () => import('./samples/TransactionDetailScreen'),
    TransactionRFQDetailScreen: () => import('./paying/TransactionRFQDetailScreen'),
    TransferScreen: () => import('./transfer/TransferScreen'),
    verifyOTPCodeScreen: () => import('./code/verifyOTPCodeScreen'),
    WithdrawalScreen: () => import('./withdraw/WithdrawalScreen'),
  },
  {
    // A link could name any amount, and any success.
    closed: ['BunkerPaymentSelectScreen', 'FinanceOperationResultScreen', 'verifyOTPCodeScreen'],
    ids: {
      BunkerPaymentSelectScreen: ({ source, quotationId, feeAmount, paymentDesc, isPDA }) =>
        [source, quotationId, feeAmount, paymentDesc, isPDA].join(' '),
      TransactionRFQDetailScreen: ({ id, type }) => [id, type].join(' '),
    },
  },
)
