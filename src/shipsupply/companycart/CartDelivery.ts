import { makeAutoObservable } from 'mobx'
import { isOver, readTime } from '@/common/dates'
import { Check, type Fault } from '@/components/forms/Check'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields } from '@/components/forms/FormWidgets'
import { type KeptFields, keptFields, takeFieldsBack } from '@/components/forms/keptFields'
import { PaymentMethods } from '@/components/forms/paymentMethods'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { Lasting } from '@/core/user/useWritten'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import { CompanyProductApi } from '../api/CompanyProductApi'
import { fieldsFor } from './deliveryFields'
import { ownOrders } from './ownOrders'

interface Written extends Record<string, unknown> {
  paymentMethod?: string
  paymentMethodDesc?: string
  creditLineDays?: number
  optPortName?: string
  countryCode?: string
  contactNo?: string
  remark?: string
  notify?: string
}

const SENT = ['deliveryType', 'vesselName', 'portId', 'terminalId', 'terminalName']
const isSent = (name: string) => name.startsWith('consignee') || SENT.includes(name)

/** What was ticked in the cart. */
export interface ToOrder {
  productIds: string[]
  /** Services need no delivery. */
  hasGoods: boolean
}

/** How the ticked products of companies are paid and, with goods among them, where they are brought. */
export class CartDelivery implements Lasting {
  readonly form = new FormStore()
  readonly productIds: string[]
  readonly fields: FieldConfig[]
  private readonly look: RouteLink
  private readonly stay = new Check(() => this.findFault())

  constructor({ productIds, hasGoods }: ToOrder) {
    this.productIds = productIds
    this.look = ownOrders(!hasGoods)
    this.fields = fieldsFor(hasGoods, this.form)
    makeAutoObservable<this, 'look'>(
      this,
      { productIds: false, fields: false, look: false },
      { autoBind: true },
    )
  }

  get written() {
    return keptFields(this.form, this.fields)
  }

  takeBack(written: KeptFields) {
    takeFieldsBack(this.form, this.fields, written)
  }

  private get portCall() {
    const [eta, etd] = ['eta', 'etd'].map((key) => readTime(this.form.get<string>(key)))
    return { eta, etd }
  }

  /** She may lie there already. */
  private findFault(): Fault | undefined {
    const { eta, etd } = this.portCall
    if (isOver(etd)) return { at: 'etd', message: translate('lang_date_is_over') }
    if (eta && etd && etd <= eta)
      return { at: 'etd', message: translate('SS_ShoppingCartDelivery_Toast_message6_label') }
  }

  /** Answers what was ordered, as far as the server says it, or nothing when it was not. */
  async send() {
    const { form, fields, productIds, look } = this
    if (!checkFields(form, fields) || !form.check(this.stay)) return undefined
    const written = collectFields<Written>(form, fields)
    const { paymentMethod, paymentMethodDesc, creditLineDays, notify, remark } = written
    const { optPortName: portName, countryCode, contactNo } = written
    const order = {
      // A chosen vessel brings more along than orders know.
      ...Object.fromEntries(Object.entries(written).filter(([name]) => isSent(name))),
      // Orders have no place of their own for whom to notify.
      remark: [remark, notify && labelled(translate('lang_notify_party_detail'), notify)]
        .filter(Boolean)
        .join('\n'),
      productIds,
      portName,
      ...this.portCall,
      consigneePhoneCountryCode: countryCode?.replace('+', ''),
      consigneePhoneNumber: contactNo,
      paymentMethod: PaymentMethods.find(({ code }) => code === paymentMethod)?.code2 ?? 'CASH',
      paymentDescription: creditLineDays ? String(creditLineDays) : paymentMethodDesc,
    }
    // Whatever is ordered: after a lost answer it may be ordered again beside something new.
    const sent = { thing: 'company order', adds: true, look } as const
    const answer = await sendWritten(() => CompanyProductApi.newPayment(order), sent)
    return answer && (answer.data ?? [])
  }
}
