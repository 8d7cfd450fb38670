import { makeAutoObservable } from 'mobx'
import { readTime } from '@/common/dates'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields } from '@/components/forms/FormWidgets'
import { type KeptFields, keptFields, takeFieldsBack } from '@/components/forms/keptFields'
import { PaymentMethods } from '@/components/forms/paymentMethods'
import { Toast } from '@/core/feedback/Toast'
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
  eta?: string
  etd?: string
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

  /** Answers what was ordered, as far as the server says it, or nothing when it was not. */
  async send() {
    const { form, fields, productIds, look } = this
    if (!checkFields(form, fields)) return undefined
    const written = collectFields<Written>(form, fields)
    const { paymentMethod, paymentMethodDesc, creditLineDays, notify, remark } = written
    const { optPortName: portName, countryCode, contactNo } = written
    const [eta, etd] = [readTime(written.eta), readTime(written.etd)]
    if (eta && etd && etd <= eta) {
      Toast.info(translate('SS_ShoppingCartDelivery_Toast_message6_label'))
      return undefined
    }
    const order = {
      // A chosen vessel brings more along than orders know.
      ...Object.fromEntries(Object.entries(written).filter(([name]) => isSent(name))),
      // Orders have no place of their own for whom to notify.
      remark: [remark, notify && labelled(translate('lang_notify_party_detail'), notify)]
        .filter(Boolean)
        .join('\n'),
      productIds,
      portName,
      eta,
      etd,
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
