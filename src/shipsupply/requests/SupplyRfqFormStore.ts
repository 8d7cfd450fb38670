import { makeAutoObservable, observable } from 'mobx'
import { needsCompany, signedInToSend, type TermsStore } from '@/account'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { getCurrency } from '@/core/currency/currency'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_REFRESH_RFQ_LIST_MESSAGE } from '@/core/events/names'
import { Role } from '@/core/roles/roles'
import { getUniqueID } from '@/core/settings/deviceId'
import { shopPort } from '@/core/shop/deliveryPort'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { formInFront, sendForm } from '@/kit/sending/sent'
import { RequestApi } from '../api/RequestApi'
import { forgetLines, type OrderedGroup, type OrderedLine } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { CompanyCart } from '../companycart/CompanyCart'
import { openShop } from '../order/afterOrder'
import { DeliveryPlan } from '../order/DeliveryPlan'
import { copyOf, linesToAskFor } from '../order/linesToSend'
import type { GuestInfo, RequestForm } from './records'
import { sentDocuments } from './sentDocuments'

const { PDF, XLS, XLSX } = MIME_TYPES

const NOT_PRICED = { priceType: 'QUOTE', price: undefined, priceMax: undefined }

const sentPage = (): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('SS_your_RFQ_sent_successfully'),
  buttonText: translate('SS_view_RFQ'),
  showBuType: Role.ShipSupply,
  biType: 'supplyEnquiry',
  onButtonPress: () => openShop(ShipSupplyTabArray.RFQTabSupply),
})

/** Asks for the prices of products or, without any, of whatever a list names that the ship has sent. */
export class SupplyRfqFormStore implements Lasting {
  remarks = ''
  readonly groups: OrderedGroup[]
  readonly plan = new DeliveryPlan(() => this.followPort())
  readonly documentObservable: DocumentsStore
  readonly check = new Check(() => this.fault)
  /** The prices of the lines for which something was typed that is no quantity. */
  private wrongQty = observable.set<string>()
  private readonly isOfGuest = !currentUser.isLogin

  constructor(private readonly chosen: readonly OrderedGroup[]) {
    this.groups = copyOf(chosen)
    this.documentObservable = new DocumentsStore({
      multipleDocuments: false,
      maxImages: 3,
      documentTypes: chosen.length ? [PDF, XLS, XLSX] : undefined,
    })
    makeAutoObservable<this, 'chosen'>(this, { documentObservable: false, chosen: false }, { autoBind: true })
  }

  get written() {
    const { groups, remarks, plan, documentObservable: files } = this
    const quantities = groups.map(({ data }) => data.map(({ qty }) => qty))
    return { quantities, remarks, port: plan.port, plan: plan.written, files: files.written }
  }

  /** The form of the same lines: with others, it would be another one. */
  takeBack({ quantities, remarks, port, plan, files }: SupplyRfqFormStore['written']) {
    for (const [place, { data }] of this.groups.entries())
      for (const [index, line] of data.entries()) line.qty = quantities[place]?.[index] ?? line.qty
    this.remarks = remarks
    this.plan.port = shopPort(port)
    this.plan.takeBack(plan)
    this.documentObservable.takeBack(files)
  }

  get hasLines() {
    return this.groups.length > 0
  }

  /** The prices of another port say nothing about this one. Back at their own, they hold again. */
  private followPort() {
    const { portId } = this.plan.port
    const chosen = this.chosen.flatMap(({ data }) => data)
    for (const [index, line] of this.groups.flatMap(({ data }) => data).entries()) {
      const { priceType, price, priceMax } = (line.portId === portId && chosen[index]) || NOT_PRICED
      Object.assign(line, { priceType, price, priceMax })
    }
  }

  updateQty(line: OrderedLine, qty: number) {
    this.wrongQty.delete(line.priceId)
    line.qty = qty
  }

  noteWrongQty({ priceId }: OrderedLine) {
    this.wrongQty.add(priceId)
  }

  setRemarks(remarks: string) {
    this.remarks = remarks
  }

  private get fault(): Fault | undefined {
    const { documentObservable: files, plan } = this
    if (!this.hasLines && !files.hasDocuments)
      return { at: 'documents', message: translate('SS_please_upload_your_enquiry_list') }
    if (this.wrongQty.size)
      return { at: 'quantity', message: translate('SS_cart_shoppingCart_checkout_quantity_msg') }
    return fileFault('documents', files) ?? plan.fault
  }

  private get guestInfo(): GuestInfo | undefined {
    if (currentUser.isLogin) return undefined
    const { contactEmail, contactNo, contactName, country } = this.plan.contact
    return {
      guestEmail: contactEmail || undefined,
      guestPhone: contactNo || undefined,
      guestContactNoCountry: country.phonecode,
      guestContactCountryCode3d: country.iso3,
      guestContactCountryCode2d: country.iso,
      guestName: contactName,
      guestCountryId: country.id,
      deviceId: getUniqueID(),
    }
  }

  private get form(): RequestForm {
    const { groups, remarks, plan, guestInfo, documentObservable } = this
    return {
      guestInfo,
      documents: sentDocuments(documentObservable),
      productList: linesToAskFor(groups),
      ...plan.record,
      remarks,
      channel: this.hasLines ? 'MALL' : 'MATCH',
      currency: getCurrency(),
    }
  }

  onSubmit = once(async (terms?: TermsStore) => {
    if (!this.check.passes() || !hasAgreed(terms)) return
    const form = formInFront()
    if (await needsCompany()) return
    if (!currentUser.isLogin) await this.plan.contact.completeCountry()
    // Whatever is asked for: after a lost answer it is still in the cart, beside what is new there.
    const sent = { thing: 'supply request', adds: true, look: ['ShipSupplyRFQScreen'], form } as const
    if (!(await sendForm(() => RequestApi.send(this.form), sentPage, sent))) return
    EventBus.publish(EVENT_REFRESH_RFQ_LIST_MESSAGE)
    forgetLines('request')
    const isJoined = this.isOfGuest && currentUser.isLogin
    const groups = isJoined ? await SupplyCart.joined(this.chosen) : this.chosen
    const lines = groups.flatMap(({ data }) => data)
    await SupplyCart.takeOut(lines)
    await CompanyCart.takeOut(lines.filter(({ isOfCompanyCart }) => isOfCompanyCart))
  })

  /** For a guest who has an account: what was typed here goes out under the user's name, once it is complete. */
  signIn = once(async () => {
    if (!(await signedInToSend({ showTouristEntry: false }))) return
    this.plan.contact.completeFromUser()
    if (!this.fault) await this.onSubmit()
  })
}
