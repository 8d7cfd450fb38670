import { makeAutoObservable } from 'mobx'
import { TermsStore } from '@/account'
import { once } from '@/common/once'
import { type Said, valuesOf } from '@/common/said'
import { Check } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { afterClaim, claimGuestRecords } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead, sendStep } from '@/rfq'
import { VesselPosition } from '../../forms/VesselPosition'
import { MarineServiceApi } from '../../MarineServiceApi'
import { ServiceCall } from '../../request/ServiceCall'
import { isNewOrder } from '../kinds'
import { orderMoved } from '../list/orderMoved'
import type { Acceptance, ServiceOrder } from '../records'
import { NewMSStatus, type OrderTab, tabOf } from '../statuses'
import { type OrderParts, partsOf } from './parts'

/** How the orders of one generation are read and accepted. */
export interface OrderCalls {
  read(rfqId: string, supplierId?: string): Promise<Result<ServiceOrder>>
  /** Answers the order that is to be paid, where it says so. */
  accept(acceptance: Acceptance): Promise<Result<{ realRfqId?: string }>>
}

const current: OrderCalls = {
  read: MarineServiceApi.getOrderDetailNew,
  accept: MarineServiceApi.acceptV3,
}

/** What an acceptance agrees to. */
const offered = ({ status, details }: ServiceOrder): Said => {
  const { serviceInfos, addedServices, paymentInfo, finalSupplierInfo: supplier } = details
  return [
    ...[status, supplier?.quotationId],
    valuesOf(paymentInfo, ['currency', 'subTotal', 'discount', 'serviceFee', 'totalAmount']),
    valuesOf(paymentInfo, ['estimatedCost', 'actualCost', 'payRemainingBalance']),
    valuesOf(serviceInfos, ['serviceId', 'totalPrice', 'actualCost']),
    serviceInfos.map(({ items }) => valuesOf(items, ['id', 'price'])),
    valuesOf(addedServices, ['actualCost']),
  ]
}

/** A request with the quotations for it, and the order that it becomes. */
export class CategoryOrderStore {
  /** With the acceptance the buyer says what the supplier has to know by then. */
  readonly call = new ServiceCall()
  readonly position = new VesselPosition()
  readonly check = new Check(() => this.call.fault)
  readonly order: Loaded<[rfqId: string], ServiceOrder>
  readonly review = new Loaded(MarineServiceApi.getOrderReview)
  private readonly agreement = new TermsStore(true)
  private isFilled = false
  private tab?: OrderTab = undefined

  constructor(
    public rfqId: string,
    /** Whose quotation it shows. Without one, it is the first. */
    private supplierId?: string,
    private readonly calls = current,
  ) {
    this.order = new Loaded((id) => calls.read(id, this.supplierId), this.take)
    makeAutoObservable<this, 'calls' | 'supplierId' | 'take'>(
      this,
      { calls: false, supplierId: false, take: false },
      { autoBind: true },
    )
    this.call.contact.fillFromUser()
  }

  async load() {
    return afterClaim(() => this.order.load(this.rfqId), 'marineServices')
  }

  choose(supplierId: string) {
    this.supplierId = supplierId
    void this.load()
  }

  /** A later answer leaves alone what has been typed since. */
  private take = (order: ServiceOrder) => {
    const { status, details } = order
    const tab = tabOf(status)
    if (tab && this.tab && tab !== this.tab) orderMoved(tab)
    this.tab = tab
    const { reviewId } = details.orderInfo
    if (reviewId) void this.review.load(reviewId)
    if (status !== NewMSStatus.Quoted) return
    // Another supplier may answer at any time: the quotation that its reader sees stays the same.
    this.supplierId = details.finalSupplierInfo?.supplierId
    if (this.isFilled) return
    this.isFilled = true
    this.call.requireForOrder(partsOf(order).asks)
    this.call.fill(details)
    // Whoever accepts one of the first generation is the one to ask for.
    if (!isNewOrder(order.type)) this.call.contact.fillFromUser()
    this.position.fill(details.orderInfo.debunkering)
  }

  /** After a step: who cannot see what came of it is told why. */
  private async renew() {
    const order = await this.load()
    if (this.order.status === 'failed') Toast.fail(this.order.errorMessage)
    return order
  }

  /** Where the acceptance agrees to them. */
  get terms() {
    const order = this.order.data
    return order?.status === NewMSStatus.Quoted && partsOf(order).hasTerms ? this.agreement : undefined
  }

  private thing(step: string) {
    return `${step} ${this.rfqId}`
  }

  /** With what a guest has told already, the registration is a matter of a password. */
  private get guest() {
    const { contactInfo, orderInfo } = this.order.data?.details ?? {}
    const { companyName, contactName, contactEmail, contactNo, contactNoCountry } = this.call.contact.record
    return {
      ...{ userId: orderInfo?.visitorCreatedBy, email: contactInfo?.email || contactEmail },
      ...{ companyName, contactName, contactNumber: contactNo, contactNoCountry },
    }
  }

  /** What the acceptance says. What the page does not ask for stays as it was sent. */
  private acceptanceOf({ details }: ServiceOrder, quotationId: string, parts: OrderParts): Acceptance {
    const { call } = this
    const { Papers, asks, isAnywhere } = parts
    if (Papers) return { quotationId, orderInfo: {}, contactInfo: details.contactInfo }
    const { portId, portName, eta, ...info } = call.orderInfo
    return {
      quotationId,
      orderInfo: {
        ...info,
        ...(isAnywhere && { portId, portName }),
        // Whoever names no hour may say where she lies.
        ...(asks.includes('eta') ? { eta } : { debunkering: this.position.record }),
      },
      ...{ contactInfo: call.contactInfo, country: call.contact.country },
    }
  }

  /** Some servers make another order of what is accepted. The page is that one's from then on. */
  private become(navigation: ScreenNavigation, rfqId: string) {
    this.rfqId = rfqId
    navigation.setParams({ rfqId })
  }

  /**
   * Answers the order as its buyer has read it, once it is accepted: reading it again runs beside what follows. Guests register
   * first, and find the page as they have left it.
   */
  accept = once(async (navigation: ScreenNavigation) => {
    const order = this.order.data
    const { quotationId } = order?.details.finalSupplierInfo ?? {}
    if (!order || !quotationId) {
      Toast.fail()
      return undefined
    }
    const parts = partsOf(order)
    if (!parts.Papers && !this.check.passes()) return undefined
    if (!currentUser.isLogin) {
      navigation.navigate('RegisterScreen', { registerInfo: this.guest })
      return undefined
    }
    if (!hasAgreed(this.terms)) return undefined
    const acceptance = this.acceptanceOf(order, quotationId, parts)
    await claimGuestRecords('marineServices')
    const answer = await sendStep(() => this.calls.accept(acceptance), {
      ...{ thing: this.thing('accept'), isOne: true, answers: asRead(this.order, offered) },
    })
    if (!answer) return undefined
    const { realRfqId } = answer.data ?? {}
    if (realRfqId) this.become(navigation, realRfqId)
    void this.load()
    return order
  })

  /** Says that the work is done. Answers whether that has arrived. */
  confirm = once(async () => {
    const isConfirmed = await sendStep(() => MarineServiceApi.confirmCompleted(this.rfqId), {
      ...{ thing: this.thing('confirm'), answers: asRead(this.order, offered) },
    })
    if (isConfirmed) orderMoved('Closed')
    return Boolean(isConfirmed)
  })

  cancel = once(async () => {
    await sendStep(() => MarineServiceApi.getMSCancalOrder(this.rfqId), { thing: this.thing('cancel') })
    await this.renew()
  })
}
