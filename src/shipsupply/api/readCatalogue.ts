import { sellerOf } from '../common/openProduct'
import type { PriceRow, Product, ProductSummary, Promotion, Store } from '../records'

type Written<Record, Lists extends keyof Record> = Omit<Record, Lists> & Partial<Pick<Record, Lists>>

/** A product as servers tell it: what it has none of may be missing. */
export interface ProductAnswer
  extends Written<Omit<Product, 'priceList'>, 'title' | 'imageList' | 'promotions' | 'specs'> {
  name?: string
  priceList?: Written<PriceRow, 'specs' | 'uom'>[]
}

export function readProduct({ name = '', title = name, priceList = [], ...product }: ProductAnswer): Product {
  const { imageList = [], promotions = [], specs = [] } = product
  return {
    ...product,
    title,
    imageList,
    promotions,
    specs,
    priceList: priceList.map(({ specs: choices = [], uom = '', ...row }) => ({
      ...row,
      uom,
      specs: choices,
    })),
  }
}

/** A product of a list: some name it, its picture, its promotion and its store in other words. */
export interface SummaryAnswer extends Omit<ProductSummary, 'title'> {
  title?: string
  name?: string
  url?: string
  promote?: Promotion
  fixedTag?: string | string[]
  supplierName?: string
  /** All that sell it. */
  storeIdList?: string[]
}

/** `listedBy`: the store in whose own list it stands. */
export const readSummary = (
  { name = '', url, promote, fixedTag = [], supplierName, storeIdList, ...row }: SummaryAnswer,
  listedBy?: string,
): ProductSummary => ({
  ...row,
  title: row.title ?? name,
  defaultImage: url ?? row.defaultImage,
  promotion: row.promotion ?? promote,
  storeId: sellerOf({ ...row, storeIdList }, listedBy),
  storeName: row.storeName || supplierName,
  fixedTags: row.fixedTags ?? [fixedTag].flat().filter(Boolean),
})

export interface StoreAnswer extends Written<Omit<Store, 'storeId'>, 'storeName'> {
  mallStoreId?: string
}

/** `asked`: the id by which it was asked for. */
export const readStore = ({ mallStoreId, storeName = '', ...store }: StoreAnswer, asked: string): Store => ({
  ...store,
  storeName,
  storeId: mallStoreId || asked,
})
