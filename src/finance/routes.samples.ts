/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  AccountOverviewScreen: {
    data: [{ titleKey: 'CD_repayment_row2_totaluse', currency: 'USD', Balances: '48,120.00' }],
  },
  BunkerPaymentSelectScreen: {
    source: 'BU',
    quotationId: '416685000000000012',
    feeAmount: 384_630,
    orderNo: 'BU000003',
  },
  CreditLimitResultScreen: { title: 'Credit Application', route: 'CreditApplicationScreen' },
  FinanceApplicationDetailsScreen: { id: '419000000000000008' },
  FinanceOperationResultScreen: {
    title: 'Successful Withdrawal',
    text: 'USD 1,200.00',
    route: 'CreditSystemScreen',
  },
  SendingEmailSuccessScreen: { email: 'buyer@harborly.example' },
  TransactionRFQDetailScreen: { id: '416685000000000012', type: 0 },
}
