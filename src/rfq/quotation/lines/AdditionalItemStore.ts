/*
 * Checks the form of an additional cost and turns it into an AdditionalCost. The inherited submit
 * runs findFault through a Check and reads line only when that check passes.
 */
import { MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { priceFault } from '@/kit/prices/limits'
import { LineStore } from './LineStore'

export const AdditionalItemKey = { label: 'label', value: 'value' } as const

export interface AdditionalCost {
  label: string
  value: number
}

/** A cost that a quotation has besides its products. */
export class AdditionalItemStore extends LineStore<AdditionalCost> {
  /**
   * Serves only for the defaults of the fields; line is built from what the form holds. It stays
   * undefined for a new cost.
   */
  private start?: AdditionalCost

  init(start: AdditionalCost) {
    this.start = start
  }

  get getLabel() {
    return this.start?.label
  }

  get getValue() {
    return this.start?.value
  }

  /**
   * The value is text in the form and becomes a number only here.
   */
  protected get line(): AdditionalCost {
    const { label, value } = AdditionalItemKey
    return { label: this.text(label), value: MyParseFloat(this.text(value)) }
  }

  /**
   * Tells one fault at a time: the value is not looked at until the label is filled in.
   */
  protected findFault(): Fault | undefined {
    const { label, value } = AdditionalItemKey
    // Trimming is for this test only: a label of mere blanks is a fault, while one with a leading
    // blank passes and keeps it.
    if (!this.text(label).trim())
      return { at: label, message: translate('lang_Delivery_Toast_message_lable') }
    const [between, and] = ['lang_Delivery_Toast_between_lable', 'lang_Delivery_Toast_and_lable'] as const
    const message = priceFault(this.text(value), between, and)
    return message ? { at: value, message } : undefined
  }
}
