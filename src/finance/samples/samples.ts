import type { DisplayItem } from '../FinanceApi'

/** Demonstration data, for pages that show nothing of the server's. */
export const PaymentConfigData = {
  cash_testData: [
    {
      group: 'TP0000012',
      children: [
        { title: 'Transaction', content: 'Balance Topup' },
        { title: 'Date', content: '2026-03-18' },
        { title: 'Currency', content: 'USD' },
        { title: 'Amount', content: '12,500.00' },
        { title: 'Reference', content: 'TP0000012' },
      ] satisfies DisplayItem[],
    },
  ],
}
