/*
 * Keeps one product line while it is typed, works out its total and checks it. The total in the
 * form is there to be shown: `line` computes it again from quantity and unit price, so the result
 * does not depend on a handler having run before.
 */
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { priceFault } from '@/kit/prices/limits'
import { product } from '@/kit/prices/money'
import { GetProductTypeList, GetUomList, LineStore } from '@/rfq/trade'

export const ProductItemKey = {
  productName: 'productName',
  quantity: 'quantity',
  uom: 'uom',
  remarks: 'remarks',
  unitPrice: 'unitPrice',
  totalPrice: 'totalPrice',
} as const

export interface ProductLine {
  productName: string
  quantity: number
  uom: string
  remarks: string
  unitPrice: number
  totalPrice: number
}

/**
 * Inside the class these names stand for form keys and not for values; a value is read with
 * `this.text(quantity)`.
 */
const { productName, quantity, uom, remarks, unitPrice, totalPrice } = ProductItemKey

/** A product that a seller offers. */
export class ProductItemStore extends LineStore<ProductLine> {
  readonly productList = GetProductTypeList()
  readonly uomList = GetUomList()

  /** Of what is typed so far, or of the numbers given. */
  calculateTotalPrice = (given: { quantity?: number; unitPrice?: number } = {}) => {
    // A given number that is missing or 0 falls back to the typed text.
    const total = product(given.quantity || this.text(quantity), given.unitPrice || this.text(unitPrice))
    // The number and its formatted text lie under two keys, 'totalPrice' and 'totalPrice_display',
    // and have to change together.
    this.set(totalPrice, total)
    this.set(`${totalPrice}_display`, formatCurrency(total))
  }

  protected get line(): ProductLine {
    return {
      productName: this.text(productName),
      quantity: MyParseFloat(this.text(quantity)),
      uom: this.text(uom),
      remarks: this.text(remarks),
      unitPrice: MyParseFloat(this.text(unitPrice)),
      totalPrice: product(this.text(quantity), this.text(unitPrice)),
    }
  }

  protected findFault(): Fault | undefined {
    // A name made of blanks alone counts as missing.
    if (!this.text(productName).trim())
      return { at: productName, message: translate('SS_Toast_message1_label') }
    // Written as a negation so that NaN is refused too; `<= 0` would let it pass.
    if (!(MyParseFloat(this.text(quantity)) > 0))
      return { at: quantity, message: translate('SS_Toast_message2_label') }
    if (!this.text(uom)) return { at: uom, message: translate('SS_Toast_message3_label') }
    const message = priceFault(this.text(unitPrice), 'SS_Toast_between_label', 'SS_Toast_and_label')
    return message ? { at: unitPrice, message } : undefined
  }
}
