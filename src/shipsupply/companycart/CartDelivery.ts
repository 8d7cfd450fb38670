import { makeAutoObservable } from 'mobx'
import { momentOfDay, newDate } from '@/common/dates'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields } from '@/components/forms/FormWidgets'
import { PaymentMethods } from '@/components/forms/paymentMethods'
import { sendWritten } from '@/rfq'
import { CompanyProductApi } from '../api/CompanyProductApi'
import { CompanyCart } from './CompanyCart'
import { fieldsFor } from './deliveryFields'

interface Written {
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

const timeOf = (text?: string) => (text ? momentOfDay(newDate(text)).getTime() : undefined)

/** How the ticked products of companies are paid and, with goods among them, where they are brought. */
export class CartDelivery {
  readonly form = new FormStore()
  readonly productIds = CompanyCart.chosen.map(({ productId }) => productId)
  readonly fields = fieldsFor(CompanyCart.hasGoods)

  constructor() {
    makeAutoObservable(this, { productIds: false, fields: false }, { autoBind: true })
  }

  /** Answers whether it was ordered. */
  async send() {
    const { form, fields, productIds } = this
    if (!checkFields(form, fields)) return false
    const { paymentMethod, paymentMethodDesc, creditLineDays, notify, ...written } = collectFields<Written>(
      form,
      fields,
    )
    const { optPortName: portName, countryCode, contactNo, eta, etd, ...delivery } = written
    const order = {
      ...delivery,
      ...{ productIds, portName, eta: timeOf(eta), etd: timeOf(etd) },
      ...{ consigneePhoneCountryCode: countryCode?.replace('+', ''), consigneePhoneNumber: contactNo },
      paymentMethod: PaymentMethods.find(({ code }) => code === paymentMethod)?.code2 ?? 'CASH',
      paymentDescription: creditLineDays ? String(creditLineDays) : paymentMethodDesc,
    }
    return Boolean(await sendWritten(() => CompanyProductApi.newPayment(order)))
  }
}
