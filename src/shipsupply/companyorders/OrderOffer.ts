import { makeAutoObservable, observable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { valuesOf } from '@/common/said'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { type Country, countryOfCode } from '@/components/select/countries'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'
import { inCents, product, sum } from '@/kit/prices/money'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { showMoved } from '@/rfq'
import { CompanyOrderApi } from '../api/CompanyOrderApi'
import { Packages } from './Packages'
import { isPriced } from './prices'
import type { CompanyOrder, FreightQuote, Sender } from './records'

const HIGHEST_PRICE = 999_999

export interface OfferedLine {
  id: string
  name: string
  imageUrl?: string
  uom?: string
  qty: number
  /** As it is typed. */
  price: string
}

export interface AddedCost {
  costType: string
  amount: string
}

const numbered = <Line extends object>(lines: readonly Line[], first: number) =>
  lines.map((line, index) => ({ ...line, key: first + index }))

const RETURNED = [
  ...['status', 'companyId', 'companyName', 'logoUrl', 'avatar', 'name', 'quoterName', 'userId', 'createdBy'],
  ...['updatedBy', 'isProduct', 'paymentMethod', 'deliveryList'],
]

/** What the server has said of the order, and wants to hear again with its prices. */
const returned = (order: CompanyOrder) =>
  Object.fromEntries(Object.entries(order).filter(([name]) => RETURNED.includes(name)))

const linesOf = ({ transactionItems }: CompanyOrder): OfferedLine[] =>
  transactionItems.map(({ id, name, imageUrl, uom, qty, price }) => ({
    id,
    name,
    imageUrl,
    uom,
    qty,
    price: isPriced(price) ? String(MyParseFloat(price)) : '',
  }))

const askedIn = ({ status, transactionItems }: CompanyOrder) => [
  status,
  valuesOf(transactionItems, ['id', 'qty']),
]

/** What a seller asks for an order, and how it gets there, while it is typed. */
export class OrderOffer implements Lasting {
  readonly order = new Loaded(CompanyOrderApi.getTransactionOrderDetail, (order) => this.fill(order))
  lines: OfferedLine[] = []
  /** The same as the order has them. */
  private asked: readonly OfferedLine[] = []
  /** The lines for which something was typed that is no quantity. */
  private wrongQty = observable.set<string>()
  isByPlatform = false
  readonly sender = new Contact()
  readonly address = { address: '', address2: '', address3: '', city: '', state: '', postCode: '' }
  country?: Country = undefined
  readonly packages = new Packages()
  /** The freight, and for what it was asked. */
  private quote?: FreightQuote & { request: string } = undefined
  costs: AddedCost[] = []
  remark = ''
  isAgreed = false
  readonly check = new Check(() => this.findFault())
  readonly read = asRead(this.order, askedIn, {
    // A colleague may have asked for something else meanwhile.
    isSent: ({ status, amount, transactionItems }) =>
      status === 'PD' &&
      MyParseFloat(amount) === this.total &&
      transactionItems.every(({ id, qty, price }) =>
        this.lines.some(
          (line) => line.id === id && line.qty === qty && MyParseFloat(line.price) === MyParseFloat(price),
        ),
      ),
  })
  private isFilled = false

  /** `isBrought`: somebody has to deliver it. */
  constructor(private isBrought = true) {
    makeAutoObservable<this, 'isBrought'>(
      this,
      { country: observable.ref, isBrought: false },
      { autoBind: true },
    )
  }

  /** What was typed stays when the order comes again. */
  fill(order: CompanyOrder) {
    const { typed } = this
    this.asked = linesOf(order)
    this.type(typed)
    if (this.isFilled) return
    this.isFilled = true
    this.isByPlatform = this.isBrought && Boolean(order.deliveryList?.includes('HRB'))
    this.sender.fillFromUser()
    const {
      address = '',
      city = '',
      state = '',
      postcode = '',
      countryCode,
    } = currentUser.userInformation.companyInfo
    Object.assign(this.address, { address, city, state, postCode: postcode })
    this.country = countryOfCode(countryCode)
  }

  /** In which lines the offer differs from the order, and how. */
  private get typed(): (Partial<OfferedLine> & { id: string })[] {
    return this.lines.map(({ id, qty, price }) => {
      const asked = this.asked.find((line) => line.id === id)
      return { id, ...(qty !== asked?.qty && { qty }), ...(price !== asked?.price && { price }) }
    })
  }

  private type(typed: OrderOffer['typed']) {
    this.lines = this.asked.map((line) => ({ ...line, ...typed.find(({ id }) => id === line.id) }))
  }

  /** The freight is asked for anew. */
  get written() {
    const { typed: lines, isByPlatform, sender, address, country, packages, costs, remark } = this
    const own = {
      address: { ...address },
      country: country?.iso ?? '',
      costs: costs.map((cost) => ({ ...cost })),
    }
    const entries = packages.entries.map((entry) => ({ ...entry }))
    return { lines, isByPlatform, sender: sender.written, ...own, entries, remark }
  }

  takeBack({ lines, sender, address, country, entries, ...written }: OrderOffer['written']) {
    this.type(lines)
    this.sender.takeBack(sender)
    Object.assign(this.address, address)
    this.setCountry(country)
    this.packages.entries = entries
    Object.assign(this, written)
  }

  noteWrongQty({ id }: OfferedLine) {
    this.wrongQty.add(id)
  }

  setLine(line: OfferedLine, change: Partial<OfferedLine>) {
    Object.assign(line, change)
    if (change.qty) this.wrongQty.delete(line.id)
    if (Number(line.price) > HIGHEST_PRICE) line.price = String(HIGHEST_PRICE)
  }

  setByPlatform(isByPlatform: boolean) {
    this.isByPlatform = isByPlatform
  }

  setAddress(change: Partial<OrderOffer['address']>) {
    Object.assign(this.address, change)
  }

  setCountry(code: string) {
    this.country = countryOfCode(code)
  }

  addCost() {
    this.costs.push({ costType: '', amount: '' })
  }

  setCost(cost: AddedCost, change: Partial<AddedCost>) {
    Object.assign(cost, change)
  }

  removeCost(cost: AddedCost) {
    this.costs = this.costs.filter((other) => other !== cost)
  }

  setRemark(remark: string) {
    this.remark = remark
  }

  agree() {
    this.isAgreed = !this.isAgreed
  }

  /** A line that was added and left empty is none. */
  private get filledCosts() {
    return this.costs
      .filter(({ costType, amount }) => costType.trim() || amount)
      .map(({ costType, amount }) => ({ costType, amount: Number(amount) }))
  }

  get productTotal() {
    return inCents(sum(this.lines.map(({ qty, price }) => product(qty, price))))
  }

  /** Nothing until it is known, or after what was asked has changed. */
  get freight() {
    if (!this.isByPlatform) return 0
    return this.quote?.request === JSON.stringify(this.shipment) ? this.quote?.freight : undefined
  }

  get total() {
    return inCents(sum([this.productTotal, this.freight, ...this.filledCosts.map(({ amount }) => amount)]))
  }

  private get shipment() {
    const { contactName, contactEmail, contactNo, contactNoCountry } = this.sender.record
    const { address, address2, address3, city, state, postCode } = this.address
    const sender: Sender = {
      senderContactName: contactName,
      senderEmailAddress: contactEmail,
      senderPhoneCountryCode: Number(contactNoCountry),
      senderPhoneNumber: Number(contactNo),
      senderCountryName: this.country?.name ?? '',
      senderCountryCode: this.country?.iso ?? '',
      senderCity: city,
      senderState: state,
      senderPostCode: postCode,
      senderAddress: address,
      senderAddress2: address2,
      senderAddress3: address3,
    }
    return { ...sender, map: numbered(this.packages.sent, 156775221840), packingCompany: 'HRB' }
  }

  /** Asks the platform what it takes for bringing the packages. */
  async askFreight() {
    const { order, check, shipment } = this
    if (!order.data || !check.passes()) return
    const answer = await CompanyOrderApi.getFreight({ ...shipment, orderId: order.data.id })
    if (isDone(answer) && answer.data) this.setQuote({ ...answer.data, request: JSON.stringify(shipment) })
  }

  private setQuote(quote: OrderOffer['quote']) {
    this.quote = quote
  }

  /** Answers whether the buyer has it now. */
  async submit() {
    const { order, check, read, isByPlatform, quote } = this
    if (!order.data || !check.passes()) return false
    const { transactionItems, deliveryList } = order.data
    // Only whoever may deliver himself does so.
    const isHrbDelivery = isByPlatform || !deliveryList?.includes('MYSELF') ? 1 : 0
    // The freight alone was asked with the third line.
    const { senderAddress3: _, ...shipment } = this.shipment
    const prices = new Map(this.lines.map((line) => [line.id, line]))
    const terms = {
      ...returned(order.data),
      id: order.data.ownId,
      edited: true,
      transactionItems: transactionItems.map(({ id, name, imageUrl, uom, ...item }) => {
        const { qty, price } = prices.get(id) ?? item
        return { id, name, imageUrl, uom, qty, price: Number(price), subtotal: product(qty, price) }
      }),
      productTotal: this.productTotal,
      freight: String(this.freight ?? 0),
      amount: this.total,
      additionals: numbered(this.filledCosts, 1562407732227),
      remark: this.remark,
      isHrbDelivery,
      ...(isByPlatform && { ...shipment, logisticsId: quote?.logisticsId }),
    }
    const isSent = await sendWritten(() => CompanyOrderApi.editTransactionInfo(terms), { answers: read })
    if (isSent) showMoved('PD')
    return Boolean(isSent)
  }

  private findFault(): Fault | undefined {
    const wrong = this.lines.find(({ id }) => this.wrongQty.has(id))
    if (wrong) return { at: wrong.id, message: translate('SS_cart_shoppingCart_checkout_quantity_msg') }
    const free = this.lines.find(({ qty, price }) => !isPriced(product(qty, price)))
    if (free) return { at: free.id, message: translate('lang_price_not_allowed_zero') }
    const shipping = this.isByPlatform ? (this.senderFault() ?? this.packages.fault()) : undefined
    if (shipping) return shipping
    // The freight is asked for first; the rest may wait until then.
    if (this.freight === undefined) return undefined
    if (this.filledCosts.some(({ costType }) => !costType.trim()))
      return { at: 'costs', message: translate('lang_Delivery_Toast_message_lable') }
    if (!this.isAgreed) return { at: 'agreement', message: translate('Agreement_has_not_been_selected') }
  }

  private senderFault(): Fault | undefined {
    const { sender, address, country } = this
    const needed = [
      ['contactName', sender.contactName, 'lang_delivery_form_name_required'],
      ['contactNo', sender.contactNo, 'lang_delivery_form_phone_no_required'],
      ['contactEmail', sender.contactEmail, 'lang_delivery_form_email_required'],
      ['address', address.address, 'SS_co_address_required'],
      ['city', address.city, 'lang_delivery_form_city_required'],
      ['postCode', address.postCode, 'lang_delivery_form_shipping_code_required'],
      ['country', country, 'lang_delivery_form_country_required'],
    ] as const
    const missing = needed.find(([, value]) => !value)
    if (missing) return { at: missing[0], message: translate(missing[2]) }
    return sender.numberFault() ?? sender.emailFault('lang_delivery_form_email_required')
  }
}
