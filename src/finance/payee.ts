/** The operator's own bank account, to which companies remit money. Each deployment has its own. */
export const PAYEE = {
  companyName: 'Harborly Marketplace Pte. Ltd.',
  companyAddress: '1 Anchorage Square, Singapore',
  country: 'Singapore',
  bankName: 'Bank of the Eastern Anchorage',
  bankAddress: '1 Anchorage Square, Singapore',
  bankCode: '7923',
  branchCode: '003',
  swift: 'EANCSGSG',
  accountNumber: '003-914427-0',
  currency: 'USD',
  /** A PDF in the operator's store. */
  documentPath: '/hrb/finance/bank-details.pdf',
}
