import { saysTheSame } from '@/common/said'
import type { ChosenSupplier } from '@/components/forms/suppliers/MatchedButton'
import { Loaded } from '@/components/page/Loaded'
import { RFQEditType } from '@/core/settings/codes'
import type { Lasting } from '@/core/user/useWritten'
import { asRead } from '@/kit/sending/asRead'
import { getRFQ, shownIn } from '../details/readDetails'
import type { RequestKind, Trade } from '../trade/Trade'
import { RequestForm } from './RequestForm'
import { requestIn } from './requestKinds'
import { type SentRequest, valuesIn } from './sentValues'

export interface BuildRFQParams {
  /** The line of business. */
  Role: string
  /** A part of it, which may have a form of its own. */
  subRole?: string
  /** Given with `rfqId`, when a request is modified. */
  rfqEditType?: RFQEditType
  rfqId?: string
  orderStatus?: string
  /** The request that a charter offer answers. */
  selectedItem?: { id?: string; categoryCode?: string }
  /** Who is asked besides those that match. */
  suppliers?: ChosenSupplier[]
  /** After it was sent; an offer hands over its id. */
  callBack?(id?: string): void
}

/** New requests of a kind are one to their user, whichever suppliers are ticked by the time that it goes on. */
export const newLike = (trade: Trade, { Role: line, subRole, rfqId, selectedItem }: BuildRFQParams) =>
  rfqId || selectedItem ? undefined : `${line} ${requestIn(trade, line, subRole)?.title}`

const idsIn = (suppliers: readonly ChosenSupplier[]) => suppliers.map(({ id }) => id).sort()

const bodyOf = (form: RequestForm) => JSON.stringify(form.getRFQParams())

/** Writes a request or an offer, or changes a request that was sent. */
export class BuildRFQ implements Lasting {
  readonly subRole?: string
  readonly kind?: RequestKind
  readonly form: RequestForm
  /** The request that is changed, or that an offer answers. */
  private readonly stored = new Loaded(getRFQ, (rfq) => {
    if (this.form.isModify) this.take(rfq)
  })

  constructor(
    trade: Trade,
    private params: BuildRFQParams,
  ) {
    const { Role: line, subRole, rfqId, suppliers } = params
    this.kind = requestIn(trade, line, subRole)
    // Of a sent request, only the server knows the part that nobody names.
    this.subRole = subRole || (rfqId ? undefined : this.kind?.part)
    this.form = this.newForm()
    if (suppliers?.length) this.form.set('invitedSuppliers', suppliers)
  }

  get read() {
    const { form, stored } = this
    const said = ({ info, details }: SentRequest) => [shownIn(details), info?.closeTime]
    if (form.isModify)
      return asRead(stored, (rfq) => [...said(rfq), rfq.rfqEditType], {
        sent: () => bodyOf(form),
        tells: (rfq) => bodyOf(this.take(rfq, this.newForm())),
        // Once offers have come, nothing that was typed before may change it.
        own: (rfq) => this.isSettled(rfq),
      })
    return form.rfqid ? asRead(stored, said, { own: ({ quotationId }) => quotationId }) : undefined
  }

  get written() {
    return { form: this.form.kept, suppliers: this.params.suppliers }
  }

  takeBack({ form, suppliers: before = [] }: BuildRFQ['written']) {
    const { suppliers = [] } = this.params
    const { data } = this.stored
    this.form.takeBack(form)
    if (this.form.isModify && data) this.take(data)
    if (saysTheSame(idsIn(before), idsIn(suppliers))) return
    // It goes to nobody for whom it was not opened.
    this.form.set('invitedSuppliers', suppliers)
    this.form.set('matchedSuppliers', [])
  }

  /** A form that has outlasted its session has it already. */
  load = () => this.awaited?.load(this.form.rfqId ?? this.form.rfqid ?? '')

  /** What the form waits for. An offer can be written all the same where its request cannot be read. */
  get awaited() {
    const { form, stored } = this
    const waits = form.isModify ? !stored.data : form.rfqid && stored.isAwaited
    return waits ? stored : undefined
  }

  /** Offers have come. */
  get isOnlyValidity() {
    return this.form.isModify && Boolean(this.stored.data) && this.isSettled(this.stored.data)
  }

  send = () => {
    if (!this.form.testAllFeild()) return
    void this.form.onSubmit({ callback: this.params.callBack, answers: this.read })
  }

  /** The server knows best: an offer may have come since the page that led here was read. */
  private isSettled = (rfq?: SentRequest) =>
    (rfq?.rfqEditType ?? this.params.rfqEditType) === RFQEditType.edit_validity

  private newForm() {
    const { Role: line, selectedItem, rfqId } = this.params
    const form = new RequestForm(this.kind)
    form.init(line, this.subRole, this.kind?.fields, selectedItem, rfqId)
    return form
  }

  private take(rfq: SentRequest, form = this.form) {
    form.fill(valuesIn(rfq, form.configSource), this.isSettled(rfq))
    return form
  }
}
