import { makeAutoObservable } from 'mobx'
import type { TermsStore } from '@/account'
import type { DocumentOptions, DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { ServiceDocumentsStore } from '@/common/files/ServiceDocumentsStore'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import type { Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { askForLast, tellLast, thingInFront } from '@/core/user/sends'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { fileFault } from '@/kit/files/files'
import { follower } from '@/kit/form/follower'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { Suppliers } from '@/kit/form/Suppliers'
import { asRead, type Read } from '@/kit/sending/asRead'
import { sendForm, sendWritten } from '@/kit/sending/sent'
import { MarineServiceApi } from '../MarineServiceApi'
import type { SentCall, ServiceOrder, ServiceRequest } from '../orders/records'
import { isOpen } from '../orders/statuses'
import type { ServiceLine } from '../records'
import { type Asked, askedIn, saidIn } from './askedIn'
import { lostChange, lostOrder, lostRequest } from './lost'
import { type CallField, ServiceCall } from './ServiceCall'
import { sentPage } from './sentPage'
import { filesFrom, filesIn } from './storedFiles'

/** What servers answer to a request that they have taken. */
interface SentOrder {
  realRfqId?: string
  rfqId?: string
  id?: string
}

const idOf = ({ realRfqId, rfqId, id }: SentOrder = {}) => realRfqId || rfqId || id || ''

/** In what the forms differ. */
interface RequestRules {
  /** Besides a way to reach the sender, which they all need. */
  required?: readonly CallField[]
  /** She may be alongside already, or have left. */
  mayHaveCome?: boolean
  /** Whom to call is asked each time, and need not be the user. */
  isForOthers?: boolean
  /** Of a form that takes others than usual: photos alone, or more of them. */
  files?: DocumentsStore
  /** What is asked for. Without it, a change keeps what was asked for at first. */
  services?(): ServiceRequest['details']['serviceInfos']
  /** In the rows that only this form has, which stand above the others. */
  fault?(): Fault | undefined
  /** What only this form says about the call: a position, a flight. */
  call?(): Partial<SentCall>
  /** Of what is ordered at known prices. */
  payment?(): ServiceRequest['details']['paymentInfo']
  /** Whoever orders at prices that have changed sees those of now. */
  onRefused?(): Promise<unknown>
  /** What only this form says besides. */
  more?(): Partial<ServiceRequest['details']>
  /** Sends it where it has a server call of its own. That may answer another id, also after a change. */
  post?(): Promise<Result<SentOrder>>
  /** What that sends. */
  written?(): Asked
  /** Reads what a change says besides, and nothing on the page waits for. */
  complete?(): Promise<unknown>
  /** What shows when it has arrived. */
  sent?(rfqId: string): SuccessParams
  /** After a lost answer, whatever bears the same name asks for it first. Without one, only the same screen does. */
  thing?: string
  /** Reads the request that is changed, where that is not as usual. */
  read?(rfqId: string): Promise<Result<ServiceOrder>>
  /** Takes what only this form has from the request that is changed, and again when that has come anew. */
  fill?(order: ServiceOrder): void
}

const MOST_FILES = 5

export const anyFiles = (limits?: DocumentOptions) =>
  new ServiceDocumentsStore({
    documentTypes: Object.values(MIME_TYPES),
    multipleDocuments: true,
    maxImages: MOST_FILES,
    maxAllImages: MOST_FILES,
    limitText: 'MS_accept_maximum_5_documents',
    ...limits,
  })

/** Extras by the piece stand in place of the number of a service. Without any, it has one. */
function numberOf({ quantity, specs = [] }: ServiceLine) {
  const hasPieces = specs.some(({ fields }) => fields.some((field) => field.quantity > 0))
  return quantity ?? (hasPieces ? undefined : 1)
}

/** Ids alone: the server knows names, pictures and prices. */
export const idsOf = (line: ServiceLine) => {
  const { serviceId, serviceCode, serviceSign, priceMode } = line
  const specs = line.specs?.map(({ specId, quantity, includeAdditional, isMandatory, isRetail, fields }) => ({
    specId,
    quantity,
    includeAdditional,
    isMandatory,
    isRetail,
    fields: fields.map((field) => ({ fieldId: field.fieldId, quantity: field.quantity })),
  }))
  return { serviceId, serviceCode, serviceSign, priceMode, quantity: numberOf(line), specs }
}

/** For what the platform does itself, also after a change: it asks nobody, and names the price. */
export const forPlatform = (rfqId?: string): Partial<ServiceRequest['details']> =>
  rfqId ? { supplierInfos: [], paymentInfo: undefined } : { supplierInfos: [] }

/**
 * What all requests for services say: who asks, for which vessel, where and when, with which files. A form has one, draws it
 * with `RequestFields` and adds what it asks besides. With `rfqId` it changes what was sent.
 */
export class RequestBase implements Lasting {
  remarks = ''
  readonly call: ServiceCall
  readonly files: DocumentsStore
  /** Without a `SupplierPickSection` in the form, the platform finds them. */
  readonly suppliers = new Suppliers(
    (portId: string) => REVIZERodirad.getSupRFQ({ category: 'MS', portId }),
    { areAllTicked: true },
  )
  readonly check = new Check(() => this.fault)
  readonly order: Loaded<[rfqId: string], ServiceOrder>
  /** The request that is changed. */
  readonly read?: Read
  private follow = follower<RequestBase>(this)

  constructor(
    private readonly rules: RequestRules,
    readonly rfqId?: string,
  ) {
    this.call = new ServiceCall(rules.required, rules.mayHaveCome)
    this.order = new Loaded(
      (id) => (rules.read ?? MarineServiceApi.getOrderDetailNew)(id),
      (order) => this.fill(order),
    )
    // Whether a change has arrived, its status does not say.
    this.read = rfqId ? asRead(this.order, askedIn, { tells: ({ details }) => saidIn(details) }) : undefined
    if (!rfqId && !rules.isForOthers) this.call.contact.fillFromUser()
    this.files = rules.files ?? anyFiles()
    makeAutoObservable<this, 'rules'>(this, { rules: false, rfqId: false, files: false }, { autoBind: true })
  }

  /** The request that is changed. */
  load() {
    return this.rfqId ? this.order.load(this.rfqId) : undefined
  }

  setRemarks(text: string) {
    this.remarks = text
  }

  /** It comes again when it was changed on another phone. */
  private fill(order: ServiceOrder) {
    const { orderInfo, attachments } = order.details
    this.call.fill(order.details)
    this.follow({ remarks: orderInfo.remarks ?? '' })
    this.files.follow(filesFrom(attachments))
    this.rules.fill?.(order)
  }

  get written() {
    const { order, call, files, remarks, suppliers } = this
    const own = { call: call.written, files: files.written, remarks, suppliers: suppliers.written }
    return { order: order.data, ...own }
  }

  /** `takeOwn` takes what only its form has. What was not typed follows the request that is changed. */
  takeBack({ order, call, files, remarks, suppliers }: RequestBase['written'], takeOwn?: () => void) {
    if (order) this.fill(order)
    takeOwn?.()
    this.call.takeBack(call)
    this.files.takeBack(files)
    this.suppliers.takeBack(suppliers)
    this.remarks = remarks
    if (this.order.data) this.fill(this.order.data)
  }

  private get fault(): Fault | undefined {
    return (
      this.rules.fault?.() ??
      this.call.fault ??
      fileFault('documents', this.files) ??
      this.suppliers.awaited ??
      (this.suppliers.asksNobody
        ? { at: 'suppliers', message: translate('BU_select_at_least_one_supplier') }
        : undefined)
    )
  }

  private get orderType() {
    if (!currentUser.isLogin) return 1
    return this.rules.payment ? 3 : 2
  }

  get body(): ServiceRequest {
    const { rules, call, rfqId, remarks } = this
    const sent = this.order.data?.details
    // A change goes to whom the request went.
    const suppliers =
      sent?.supplierInfos ??
      this.suppliers.checkedSuppliers.map(({ id, name, logoUrl }) => ({
        supplierId: id,
        supplierName: name,
        supplierLogoUrl: logoUrl,
      }))
    return {
      orderType: this.orderType,
      deviceId: getUniqueID(),
      platform: 'MOBILE',
      channel: 'HRB',
      rfqId,
      details: {
        attachments: filesIn(this.files),
        supplierInfos: suppliers.map(({ supplierId, supplierName, supplierLogoUrl }) => ({
          supplierId,
          supplierName,
          supplierLogoUrl,
        })),
        serviceInfos: rules.services?.() ?? sent?.serviceInfos.map(idsOf) ?? [],
        orderInfo: { ...call.orderInfo, remarks, ...rules.call?.() },
        paymentInfo: rules.payment?.() ?? {},
        contactInfo: call.contactInfo,
        ...rules.more?.(),
      },
    }
  }

  private create() {
    return MarineServiceApi.creacteRfq(this.body)
  }

  private update() {
    return after(
      () => this.rules.complete?.(),
      () => MarineServiceApi.updateRfq(this.body),
    )
  }

  /** Somebody has answered the request that is changed. */
  get isSettled() {
    const { status } = this.order.data ?? {}
    return Boolean(status && !isOpen(status))
  }

  /** Whether it may go out now. The user has been told why not. */
  private async mayGo(terms?: TermsStore) {
    if (this.isSettled) {
      await this.tellSettled()
      return false
    }
    // Whoever changes a request has agreed before.
    return this.check.passes() && (Boolean(this.rfqId) || hasAgreed(terms))
  }

  /** What has been quoted takes no more changes. The last one, whose answer got lost, may have come before that. */
  private async tellSettled() {
    const { thing = thingInFront() } = this.rules
    const { options } = this.lost
    const last = await askForLast({ ...options, thing }, false)
    // What was changed after that has not gone out: only then does the order say something else.
    if (last?.became === 'arrived' && options.record === undefined)
      tellLast({ ...last, title: translate('lang_sent_successfully') })
    else Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
  }

  /** What is ordered at known prices agrees to them. Whether they still hold, only the server knows. */
  private get prices(): Read | undefined {
    const { payment, onRefused: renew } = this.rules
    return payment && renew && { objection: async () => undefined, renew }
  }

  /** Where the answer gets lost, its order tells whether it has arrived: a second one would be carried out, too. */
  private get lost() {
    const { payment, written = () => this.body.details } = this.rules
    if (this.rfqId) return lostChange(this.order, written())
    return payment
      ? lostOrder({ ...payment(), vesselName: this.call.vessel?.vesselName })
      : lostRequest(written())
  }

  /** Orders it at its price, and answers the id of the order: an empty one where the server does not say it. */
  place = once(async (terms?: TermsStore) => {
    if (!(await this.mayGo(terms))) return undefined
    const { lost } = this
    const answer = await sendWritten(this.create, {
      ...lost.options,
      thing: this.rules.thing,
      answers: this.prices,
      adds: true,
    })
    return answer && (idOf(answer.data) || lost.found.rfqId)
  })

  /** Answers whether it has arrived. Then the page that says so has taken the place of the form. */
  send = once(async (terms?: TermsStore) => {
    if (!(await this.mayGo(terms))) return false
    const { rfqId, rules, lost } = this
    const { post = rfqId ? this.update : this.create, sent = sentPage, thing } = rules
    const idAfter = (order?: SentOrder) =>
      (rules.post && idOf(order)) || rfqId || idOf(order) || lost.found.rfqId
    const answer = await sendForm<SentOrder>(post, (order) => sent(idAfter(order)), {
      answers: this.read ?? this.prices,
      ...lost.options,
      thing,
      adds: !rfqId,
    })
    return answer !== undefined
  })
}
