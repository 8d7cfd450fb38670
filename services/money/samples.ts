/*
 * Fills the money lists with sample data when the module loads and again on each reset. The
 * helpers move money through the same books as real calls, so debts and balances follow from the
 * transfers and not from the records beside them. fillBuyer gives one company bills and financings
 * in many states, and fillOthers gives smaller sets to three more. Literals such as 1_850_00 are
 * cents, grouped so that the last two digits are the part after the point.
 */
import { userNamed } from '../market/parties'
import { DAY } from '../market/times'
import type { Company } from '../records/companies'
import { newId, onReset, sampleId } from '../records/lists'
import { type accounts, companyOf } from '../records/users'
import type { Currency } from './amounts'
import { type Bill, bills, owedOn } from './bills'
import { BANK, book, cashOf, creditOf, financeOf } from './books'
import { askDesk } from './desk'
import { type Financing, financings } from './financings'
import { type Line, lineOf } from './line'
import { receipts, supplierCredits } from './paying'
import { payoutAccounts } from './payouts'
import { complete, METHOD, type Repayment, remit, repayments, STATUS, waitingFor } from './repayments'

/**
 * Counted from the moment of filling, so a reset gives fresh dates.
 */
const daysAgo = (days: number) => Date.now() - days * DAY

function owner(account: keyof typeof accounts) {
  const company = companyOf(userNamed(account))
  if (!company) throw new Error(`${account} has no company`)
  return company
}

const topUp = ({ id: companyId }: { id: string }, cents: number, currency?: Currency) =>
  book({ from: BANK, to: cashOf(companyId), cents, currency })

const openFor = ({ id }: Company, limit: number) =>
  Object.assign(lineOf(id), { applicationId: newId(), state: 'AC20', limit } satisfies Partial<Line>)

/** Something bought by credit from the sample supplier. */
function buy({ id: companyId, name: payer }: Company, no: string, cents: number, days: number) {
  const payee = owner('supplier').id
  const bill: Bill = { id: newId(), companyId, name: no, time: daysAgo(days) }
  bills.push(bill)
  // The bill has no amount of its own: this transfer creates the debt that owedOn reads, so it
  // must come before anything that asks for it.
  book({ from: creditOf(bill.id), to: cashOf(payee), cents })
  receipts.unshift({ no, payer, payee, cents, time: bill.time })
  return bill
}

const recordOf = (bill: Bill, days: number, method: number, status: number, remitted: number): Repayment => ({
  id: newId(),
  companyId: bill.companyId,
  bills: [bill],
  method,
  status,
  time: daysAgo(days),
  held: owedOn(bill) - remitted,
  remitted,
})

function repaid(bill: Bill, days: number, method: number, remitted: number) {
  // Recorded before the booking, since recordOf needs what is still owed. For 30,000.00 with
  // 18,000.00 remitted, `held` is 12,000.00; then 18,000.00 comes into cash and 30,000.00 goes out
  // to the bill.
  repayments.push(recordOf(bill, days, method, STATUS.completed, remitted))
  if (remitted) topUp({ id: bill.companyId }, remitted)
  book({ from: cashOf(bill.companyId), to: creditOf(bill.id), cents: owedOn(bill) })
}

/**
 * The whole sum counts as remitted, so nothing is held. Nothing is booked either, and the bill
 * stays owed.
 */
const failed = (bill: Bill, days: number) =>
  repayments.push({
    ...recordOf(bill, days, METHOD.remittance, STATUS.failed, owedOn(bill)),
    remark: 'The bank has not received this transfer.',
  })

/** Waits until somebody plays the desk. */
function underCheck(bill: Bill) {
  // remit takes dollars, and it needs the full sum because without fromCash it refuses a
  // shortfall.
  const repayment = remit(bill.companyId, [bill.id], owedOn(bill) / 100)
  askDesk(waitingFor(repayment), () => complete(repayment), Number.POSITIVE_INFINITY)
}

function finance(
  { id: companyId }: Company,
  rfqNo: string,
  cents: number,
  approved: number,
  more: Partial<Financing> = {},
) {
  const id = sampleId('419000000000000001', financings.length)
  const financing = { id, companyId, rfqNo, partner: 'Saltgrass Commodities Ltd.', cents, days: 60 }
  // `more` comes last so that it can replace the default application.
  financings.push({ ...financing, approved: daysAgo(approved), application: 'APD', ...more })
  // Only hands the transfer back. Where the caller does not book it, the financing is listed but
  // no money has moved for it.
  return { from: financeOf(financing.id), to: BANK, cents }
}

const payoutAccount = (
  { id: companyId }: Company,
  currency: Currency,
  bankName: string,
  accountNumber: string,
) =>
  payoutAccounts.push({
    id: newId(),
    companyId,
    currency,
    localCurrency: currency !== 'USD',
    accountName: 'Operating account',
    bankName,
    swift: 'LANTSGSG',
    accountNumber,
    bankAddress1: '7 Mole Street',
    bankAddress2: 'Singapore',
    bankAddress3: '',
    interBankName: '',
    interSwift: '',
  })

function fillBuyer() {
  const buyer = owner('buyer')
  openFor(buyer, 2_000_000_00)
  topUp(buyer, 250_000_00)
  topUp(buyer, 40_000_00, 'SGD')
  topUp(buyer, 300_000_00, 'CNY')
  payoutAccount(buyer, 'USD', 'Lantern Bank', '5520017781')
  payoutAccount(buyer, 'SGD', 'Lantern Bank', '5520019034')
  // Eleven bills, from SS0003010 at 1,850.00 one day ago to SS0003020 at 26,023.50 twenty-one days
  // ago.
  for (let index = 0; index < 11; index++)
    buy(buyer, `SS00030${index + 10}`, 1_850_00 + index * 2_417_35, index * 2 + 1)
  repaid(buy(buyer, 'SS0002971', 12_400_00, 75), 50, METHOD.cash, 0)
  repaid(buy(buyer, 'SS0002984', 30_000_00, 68), 45, METHOD.both, 18_000_00)
  underCheck(buy(buyer, 'SS0003002', 7_315_20, 24))
  failed(buy(buyer, 'SS0002999', 4_200_00, 34), 6)
  book(finance(buyer, 'CH0000088', 120_000_00, 20), finance(buyer, 'CH0000071', 64_500_00, 70))
  finance(buyer, 'CH0000052', 48_000_00, 120)
  finance(buyer, 'CH0000047', 15_000_00, 150, { isSettled: true })
  // Three financings share one number and differ in their application; a remark that is not given
  // stays undefined.
  for (const [application, remark] of [
    ['PED'],
    ['QFD'],
    ['RJT', 'The charterer has not been trading for two years yet.'],
  ])
    finance(buyer, 'CH0000093', 90_000_00, 3, { application, remark })
}

function fillOthers() {
  const [supplier, both, cargo] = [owner('supplier'), owner('both'), owner('cargoOwner')]
  // This line gets an indicative limit only, whereas openFor sets the limit itself.
  Object.assign(lineOf(supplier.id), { applicationId: newId(), state: 'B1', indicativeLimit: 20_000_00 })
  payoutAccount(supplier, 'USD', 'Chandlers Trust', '8810442290')
  topUp(both, 3_000_00)
  book(finance(both, 'CH0000079', 52_000_00, 31))
  openFor(cargo, 6_000_00)
  topUp(cargo, 350_00)
  failed(buy(cargo, 'SS0004001', 4_900_00, 41), 9)
  supplierCredits.push(
    { buyer: owner('buyer').id, seller: supplier.id, cents: 450_000_00 },
    { buyer: cargo.id, seller: supplier.id, cents: 500_00 },
  )
}

function fill() {
  fillBuyer()
  fillOthers()
}

fill()
// After all the lists above have emptied themselves.
onReset(fill)
