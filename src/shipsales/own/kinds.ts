import { fileAt } from '@/common/files/fileAt'
import { getFileNameFromPath } from '@/common/files/kinds'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { FormStore } from '@/components/forms/FormStore'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { Result } from '@/core/request/ErrorCode'
import { contacts } from '../requestForm'
import { SNPApi } from '../SNPApi'
import { EVENT_SNP_PURCHASE_RELOAD, EVENT_SNP_SELL_RELOAD } from './events'
import { purchaseFields, saleFields } from './forms'
import type { PurchaseRecord, SaleForm, SaleRecord, SaleVesselType } from './records'

type Values = Record<string, unknown>

/** What there is to write: a vessel to sell, or one to buy. */
export interface OwnKind<Written extends object> {
  /** The event after one was sent. */
  posted: string
  /** Where its user sees whether it has arrived, after a lost answer. */
  look: RouteLink
  fields(types: SaleVesselType[], form: FormStore): FieldConfig[]
  read(id: string): Promise<Result<Written>>
  /** With an `id` it changes the record. */
  save(values: Values): Promise<Result<unknown>>
  /** What a new form begins with, and which fields take it. */
  start?: { read(): Promise<Result<object>>; fields: FieldConfig[] }
  /** A record as its form takes it, and what the form has collected as it travels. */
  toForm(record: Partial<Written>): Values
  fromForm?(values: Values): Values
}

/** Servers write 0 for a price that was left open. */
const pricesIn = ({ minPrice, maxPrice }: Pick<Partial<SaleForm>, 'minPrice' | 'maxPrice'>) => ({
  minPrice: Number(minPrice) === 0 ? undefined : minPrice,
  maxPrice: Number(maxPrice) === 0 ? undefined : maxPrice,
})

export const sale: OwnKind<SaleRecord> = {
  posted: EVENT_SNP_SELL_RELOAD,
  look: ['SNPScreen'],
  fields: saleFields,
  read: SNPApi.getSNPSellDetail,
  save: SNPApi.addSale,
  toForm: ({ vesselImages = [], vesselAttachment = [], ...record }) => ({
    ...record,
    ...pricesIn(record),
    vesselImages: vesselImages.map((image) => ({
      fileName: getFileNameFromPath(fileAt(image.imagePath)),
      ...image,
      // What we have sent with it before may be an old address.
      url: image.imagePath ?? image.url,
    })),
    vesselAttachment: vesselAttachment.map((file) => ({ ...file, fileName: file.name })),
  }),
}

export const purchase: OwnKind<PurchaseRecord> = {
  posted: EVENT_SNP_PURCHASE_RELOAD,
  look: ['SNPScreen', { purchases: true }],
  fields: purchaseFields,
  read: SNPApi.getSNPPurchaseDetail,
  save: SNPApi.addPurchase,
  start: { read: SNPApi.snpContactPerson, fields: contacts },
  toForm({ cpPhoneCode = '', ...record }: Partial<PurchaseRecord>) {
    const [cpPhoneCode2D, dialling] = cpPhoneCode.split('_')
    return { ...record, ...pricesIn(record), cpPhoneCode2D, cpPhoneCode: dialling }
  },
  fromForm: ({ cpPhoneCode2D, cpPhoneCode, cpAgree, ...values }) => ({
    ...values,
    cpPhoneCode: `${cpPhoneCode2D ?? ''}${String(cpPhoneCode).replace('+', '_')}`,
  }),
}
