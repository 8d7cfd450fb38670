import { Role, SubCategory } from '@/core/roles/roles'
import type { PurchaseForm } from '@/shipsales/own/records'
import { addDeal, type Deal } from '../../market/deals'
import type { Posted } from '../market/records'
import { matchWaiting } from '../market/steps'
import { type Kept, listingFor, type Sale, type Wish } from './records'

const { SNP, SNPP } = SubCategory.SP

export const KINDS = { [SNP]: 'shipsales.sale', [SNPP]: 'shipsales.wish' } as const

export type WrittenSale = Omit<Sale, keyof Kept | 'listingId'>

/** Of a sample. */
interface Sample {
  status?: string
  isSample?: boolean
  place?: number
  time?: number
  history?: Deal['history']
}

function enter<Form extends object>(
  userId: string,
  subCategory: keyof typeof KINDS,
  form: Form,
  { time, ...sample }: Sample,
): Deal<Form & Kept> {
  const details = { ...form, category: Role.SaleNPurchase, subCategory }
  const entry = { kind: KINDS[subCategory], status: 'O', buyer: { userId }, details, ...sample }
  return addDeal<Form & Kept>(Role.SaleNPurchase, entry, time)
}

/** She is on sale at once. */
export function enterSale(userId: string, form: WrittenSale, sample: Sample = {}): Deal<Sale> {
  const sale: Deal<Sale> = enter(userId, SNP, form, sample)
  const listing = addDeal<Posted>(
    Role.SaleNPurchase,
    {
      kind: 'shipsales.posting',
      status: 'ZC'.includes(sale.status) ? sale.status : 'O',
      seller: { userId },
      details: listingFor(sale),
      isSample: sample.isSample,
      place: sample.place && sample.place + 500,
    },
    sample.time,
  )
  sale.details.listingId = listing.id
  if (!sample.isSample) matchWaiting(listing)
  return sale
}

export const enterWish = (userId: string, form: PurchaseForm, sample: Sample = {}): Deal<Wish> =>
  enter(userId, SNPP, form, sample)
