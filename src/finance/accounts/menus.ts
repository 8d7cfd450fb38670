import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { RouteLink } from '@/core/navigation/AppRoutes'

/** The accounts of a company. */
export const PAYMENT_TYPE = { creditAccount: 0, cashAccount: 1, financeAccount: 2 } as const

/** What has changed a credit account, by the code that records have. */
export const CREDIT_TYPE = {
  CI: 'Credit Increase',
  CD: 'Credit Deduct',
  CA: 'Credit Approve',
  TL: 'Temp Limit',
  REP: 'Repayment',
  ORD: 'Order',
} as const

/** The same of a cash account. */
export const CASH_TYPE = {
  TP: 'Balance Topup',
  CC: 'Currency Conversion',
  TF: 'Transfer',
  WD: 'Withdrawal',
  CR: 'Credit Repayment',
  FR: 'Financing Repayment',
  CT: 'Credit Term',
  PM: 'Payment',
  RP: 'Release Payment',
  CP: 'Cancel Payment',
  PP: 'Platform Payment',
} as const

/** States of a financing, by their code; records have the words. */
export const FINANCE_TYPE = {
  SET: 'Settled',
  OST: 'Outstanding',
  OVD: 'Overdue',
  PAD: 'Paid',
} as const

/** States of an application for one, by the code that records have. */
export const FINANCE_APP_TYPE: Record<string, string | undefined> = {
  APD: 'Approved',
  PED: 'Pending',
  QFD: 'Qualified',
  RJT: 'Rejected',
}

export interface MenuRow {
  titleKey: string
  icon: PictureSource
  readonly link: RouteLink
}

interface HomeCell {
  title: string
  icon: PictureSource
  readonly link: RouteLink
}

const { payment } = images

const OVERVIEW = 'ME_mybusiness_account_CashAccountOverview_title'

/** `home` leads to the accounts, the others from page to page of one. */
export const paymentConfig = {
  home: [
    {
      title: 'Cash Account',
      icon: payment.accountOverviewCreditOverview,
      link: ['CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount, title: OVERVIEW }],
    },
    {
      title: 'Credit Account',
      icon: payment.bankDetails,
      link: [
        'CreditSystemScreen',
        { type: PAYMENT_TYPE.creditAccount, title: 'ME_mybusiness_account_CreditAccountOverview_title' },
      ],
    },
    { title: 'Finance Account', icon: payment.creditApplication, link: ['FinanceManagementScreen'] },
    { title: 'Logistics', icon: payment.repaymentCreditRepayment, link: ['FinanceApplicationScreen'] },
  ],
  cash: [
    {
      titleKey: OVERVIEW,
      icon: payment.accountOverviewCreditOverview,
      link: ['CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount, title: OVERVIEW }],
    },
    { titleKey: 'payment_common_topup', icon: payment.topUp, link: ['TopUpScreen'] },
    { titleKey: 'sidemenu_withdrawal', icon: payment.withdrawal, link: ['WithdrawalScreen'] },
    { titleKey: 'lang_sidemenu_transfer', icon: payment.transfer, link: ['TransferScreen'] },
    { titleKey: 'cash_account_exchange_breadcru', icon: payment.transfer, link: ['CashExchangeScreen'] },
    { titleKey: 'ME_mybusiness_bank_details', icon: payment.bankDetails, link: ['PaymentBankDetailScreen'] },
    { titleKey: 'sidemenu_security', icon: payment.transfer, link: ['securityScreen'] },
  ],
  credit: [
    {
      titleKey: 'CD_mybusiness_credit_overview',
      icon: payment.accountOverviewCreditOverview,
      link: ['CreditSystemScreen', { type: PAYMENT_TYPE.creditAccount, title: OVERVIEW }],
    },
    {
      titleKey: 'CD_mybusiness_credit_repayment',
      icon: payment.repaymentCreditRepayment,
      link: ['CreditRepaymentConfirmScreen', { type: PAYMENT_TYPE.creditAccount, title: OVERVIEW }],
    },
    {
      titleKey: 'CD_mybusiness_credit_application',
      icon: payment.creditApplication,
      link: ['CreditApplicationScreen'],
    },
    {
      titleKey: 'lang_temporarycredit',
      icon: payment.temporaryCreditIncrease,
      link: ['TemporaryCreditIncreaseScreen'],
    },
  ],
  finance: [
    {
      titleKey: 'lang_financingOverview',
      icon: payment.accountOverviewCreditOverview,
      link: ['FinanceOverviewScreen'],
    },
    { titleKey: 'lang_financingApplication', icon: payment.topUp, link: ['FinanceApplicationScreen'] },
    { titleKey: 'lang_financingRepayment', icon: payment.withdrawal, link: ['FinanceRepaymentScreen'] },
  ],
} satisfies Record<'cash' | 'credit' | 'finance', MenuRow[]> & { home: HomeCell[] }
