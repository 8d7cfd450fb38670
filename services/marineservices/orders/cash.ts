import type { Remittance } from '@/marineservices/orders/records'
import { deployment } from '../../../settings/local'
import type { Terms } from './records'

const { payee } = deployment

const choice = (cashAmount: number, flatFee: number) => ({ cashAmount, flatFee, currency: 'USD' })
/** How much can be ordered, and what its delivery costs. */
export const amounts = [choice(10_000, 120), choice(20_000, 180), choice(30_000, 240), choice(50_000, 350)]

export const cashService = { serviceId: 'CTM', serviceCategory: 'CTM', serviceName: 'Cash to Master' }

/** It is ordered at the price that the form shows. */
export const cashTerms = ({ cashAmount, flatFee, currency } = choice(20_000, 180)): Terms => ({
  subTotal: cashAmount,
  serviceFee: flatFee,
  totalAmount: cashAmount + flatFee,
  currency,
})

/** To which account the cash is remitted. */
export const remittanceInfo: Remittance = {
  bankName: payee.bankName,
  beneficiary: payee.companyName,
  accountNumber: payee.accountNumber,
  branchAddress: payee.bankAddress,
  bankCode: payee.bankCode,
  swiftCode: payee.swift,
}
