import type { DisplayItem } from '../FinanceApi'

export interface SampleFinancing {
  company: string
  /** A `FINANCE_TYPE`. */
  state: string
  amount: string
  remaining: string
  children: DisplayItem[]
}

const sampleFinancing = (
  company: string,
  state: string,
  amount: string,
  remaining: string,
): SampleFinancing => ({
  company,
  state,
  amount,
  remaining,
  children: [
    { title: 'Finance ID', content: 'FN0000031' },
    { title: 'Duration', content: '60 days' },
    { title: 'Approval Date', content: '2026-03-18' },
    { title: 'Remarks', content: '' },
  ],
})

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
  financeListTabs: ['All', 'Outstanding', 'Overdue', 'Paid'],
  financeTestData: [
    sampleFinancing('Saltgrass Commodities Ltd.', 'Outstanding', '500,500.00', '42 days remaining'),
    sampleFinancing('Pale Harbour Shipping', 'Overdue', '300,000.00', '0 days remaining'),
    sampleFinancing('Amber Quay Trading', 'Paid', '1,000,500.00', '0 days remaining'),
  ],
}
