import { makeAutoObservable } from 'mobx'
import { TermsStore } from '@/account'
import { once } from '@/common/once'
import { saysTheSame } from '@/common/said'
import { Check } from '@/components/forms/Check'
import { openDialog } from '@/components/overlay/Dialog'
import { Loaded } from '@/components/page/Loaded'
import { afterClaim, claimGuestRecords } from '@/core/api/guestRecords'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { sumOf } from '@/core/request/sendKey'
import { currentUser } from '@/core/user/currentUser'
import { askForLast } from '@/core/user/sends'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead, type Read } from '@/kit/sending/asRead'
import { formInFront, sendStep, tellFailure } from '@/kit/sending/sent'
import { VesselPosition } from '../../forms/VesselPosition'
import { MarineServiceApi } from '../../MarineServiceApi'
import { ServiceCall } from '../../request/ServiceCall'
import { FirstRemark } from '../first/FirstRemark'
import { isNewOrder } from '../kinds'
import { orderMoved } from '../list/orderMoved'
import type { Acceptance, ServiceOrder } from '../records'
import { NewMSStatus, type OrderTab, tabOf } from '../statuses'
import { isAccepted, isConfirmed, offered, offeredByAll } from './agreed'
import { callsFor } from './callsFor'
import { type OrderParts, partsOf } from './parts'

interface Ordered {
  /** The order that is to be paid, where that is another one. */
  realRfqId?: string
}

/** What was changed after an answer got lost has not gone out. */
const tellTakenBefore = () =>
  new Promise<void>((resolve) => {
    openDialog({
      title: translate('MS_quotation_accepted'),
      message: translate('MS_accepted_as_first_sent'),
      buttons: [{ text: translate('lang_OK') }],
      onClose: resolve,
    })
  })

/** How an order is read and accepted. */
export interface OrderCalls {
  read(rfqId: string, supplierId?: string): Promise<Result<ServiceOrder>>
  /** `order` is as its buyer has read it. */
  accept(acceptance: Acceptance, order: ServiceOrder): Promise<Result<Ordered>>
}

/** A request with the quotations for it, and the order that it becomes. */
export class CategoryOrderStore implements Lasting {
  /** With the acceptance the buyer says what the supplier has to know by then. */
  readonly call = new ServiceCall()
  readonly position = new VesselPosition()
  readonly check = new Check(() => this.call.fault)
  readonly order: Loaded<[rfqId: string], ServiceOrder>
  readonly read: Read
  readonly review = new Loaded(MarineServiceApi.getOrderReview)
  /** Only orders of the first generation are reviewed on their page. */
  readonly remark = new FirstRemark()
  private readonly agreement = new TermsStore(true)
  private isFilled = false
  private tab?: OrderTab = undefined
  /** The sum of what the last acceptance said. */
  private said?: number

  constructor(
    public rfqId: string,
    /** Whose quotation it shows, where the page was opened for one, or its buyer has chosen. Without one, the server does. */
    private supplierId?: string,
    private readonly calls: OrderCalls = callsFor(),
  ) {
    this.order = new Loaded((id) => afterClaim(() => this.find(id), 'marineServices'), this.take)
    this.read = asRead(this.order, offeredByAll)
    makeAutoObservable<this, 'calls' | 'take'>(this, { calls: false, take: false }, { autoBind: true })
  }

  /**
   * Another supplier may quote at any time. Where its buyer can choose between several, the quotation that is read stays. What
   * is accepted is read without naming anybody: the chosen one may have lost.
   */
  private async find(rfqId: string) {
    const carryOn = carryingOn()
    const answer = await this.calls.read(rfqId, this.supplierId)
    const { status, details } = answer.data ?? {}
    if (this.supplierId && status && status !== NewMSStatus.Quoted)
      return carryOn(() => this.calls.read(rfqId))
    const shown = this.order.data?.details.finalSupplierInfo?.supplierId
    const isStill = this.supplierId || details?.finalSupplierInfo?.supplierId === shown
    if (isStill || status !== NewMSStatus.Quoted) return answer
    const isOffered = details?.supplierInfos?.some((one) => one.supplierId === shown && one.quotationId)
    const same = isOffered ? await carryOn(() => this.calls.read(rfqId, shown)) : answer
    return same.data ? same : answer
  }

  load() {
    return this.order.load(this.rfqId)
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
    if (status !== NewMSStatus.Quoted || this.isFilled) return
    this.isFilled = true
    this.call.requireForOrder(partsOf(order).asks)
    this.call.fill(details)
    // Whoever accepts one of the first generation is the one to ask for. Others have said whom, who need not be the user.
    if (!isNewOrder(order.type)) this.call.contact.fillFromUser()
    this.position.fill(details.orderInfo.debunkering)
  }

  get written() {
    const { call, position, remark, supplierId } = this
    return { call: call.written, position: position.written, remark: { ...remark }, supplierId }
  }

  takeBack({ call, position, remark, supplierId }: CategoryOrderStore['written']) {
    this.call.takeBack(call)
    Object.assign(this.position, position)
    this.remark.change(remark)
    // Whoever comes for another quotation finds that.
    if (supplierId && !this.supplierId) this.choose(supplierId)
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

  /** As its record says it: an old notice may have led here by another one. */
  get orderId() {
    return this.order.data?.details.orderInfo.rfqId || this.rfqId
  }

  private thing(step: string) {
    return `${step} ${this.rfqId}`
  }

  /** The order as it is now, where it `still` is what the press stands on. Otherwise the page shows it, and says so. */
  private async readNow(still: (now: ServiceOrder) => boolean) {
    const now = await this.renew()
    if (now && still(now)) return now
    if (now) Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
    return undefined
  }

  /**
   * Takes a step on the order as its buyer has read it, and answers under which id it goes on. `isSure`: the server has
   * answered this very call. All else only says that the order has moved on, be it by another step: its record tells which.
   * A lost answer is asked for first: what is accepted already must not be corrected once more.
   */
  private async carryOut(
    step: string,
    order: ServiceOrder,
    call: () => Promise<Result<Ordered>>,
    form = formInFront(),
  ) {
    let isSure = false
    const { peek, reload } = this.order
    const sent = {
      thing: this.thing(step),
      find: async () => {
        const { data: now } = (await peek()) ?? {}
        return now && now.status !== order.status
      },
    }
    const last = await askForLast<Ordered>(sent)
    if (last?.became === 'unknown') {
      tellFailure(last.answer)
      return undefined
    }
    const callOnce = async () => {
      const answer = await call()
      isSure = !last && isDone(answer)
      return answer
    }
    const answer =
      last?.became === 'arrived'
        ? last.answer
        : await sendStep(callOnce, {
            ...sent,
            isOne: true,
            form,
            answers: asRead({ data: order, peek, reload }, offered),
          })
    const wasTaken = last?.became === 'arrived'
    return answer && { rfqId: answer.data?.realRfqId || this.orderId, isSure, wasTaken }
  }

  /** With what a guest has told already, the registration is a matter of a password. */
  private get guest() {
    const { contactInfo, orderInfo } = this.order.data?.details ?? {}
    const { companyName, contactName, contactEmail, contactNo, contactNoCountry } = this.call.contact.record
    return {
      userId: orderInfo?.visitorCreatedBy,
      email: contactEmail || contactInfo?.email,
      companyName,
      contactName,
      contactNumber: contactNo,
      contactNoCountry,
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
      contactInfo: call.contactInfo,
      country: call.contact.country,
    }
  }

  /** The page is for this id from now on: some servers make another order of what is accepted. */
  become(navigation: Pick<ScreenNavigation, 'setParams'>, rfqId: string) {
    if (rfqId === this.rfqId) return
    this.rfqId = rfqId
    navigation.setParams({ rfqId })
  }

  /**
   * Answers the order as its buyer has read it, once it is accepted: reading it again runs beside what follows. After a lost
   * answer it is read first. Guests register before, and find the page as they have left it.
   */
  accept = once(async (navigation: ScreenNavigation) => {
    const order = this.order.read()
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
    const form = formInFront()
    await claimGuestRecords('marineServices')
    const said = sumOf(acceptance)
    const accept = () => {
      this.said = said
      return this.calls.accept(acceptance, order)
    }
    const taken = await this.carryOut('accept', order, accept, form)
    if (!taken) return undefined
    this.become(navigation, taken.rfqId)
    if (taken.isSure) {
      void this.load()
      return order
    }
    const accepted = await this.readNow((now) => isAccepted(order, now))
    this.become(navigation, this.orderId)
    if (accepted && taken.wasTaken && this.said !== said) await tellTakenBefore()
    return accepted
  })

  /** The order, while there is still to be paid what its buyer has read. */
  readToPay = once(async () => {
    const order = this.order.read()
    return order && this.readNow((now) => saysTheSame(offered(order), offered(now)))
  })

  /** Says that the work is done. Answers whether that has arrived. */
  confirm = once(async () => {
    const order = this.order.read()
    const taken =
      order && (await this.carryOut('confirm', order, () => MarineServiceApi.confirmCompleted(this.orderId)))
    if (!taken || !(taken.isSure || (await this.readNow(isConfirmed)))) return false
    orderMoved('Closed')
    return true
  })

  /** What was accepted meanwhile stays. */
  cancel = once(async () => {
    await sendStep(() => MarineServiceApi.getMSCancalOrder(this.rfqId), {
      thing: this.thing('cancel'),
      answers: asRead(this.order, ({ status }) => [status], { sent: () => [NewMSStatus.Cancelled] }),
    })
    await this.renew()
  })
}
