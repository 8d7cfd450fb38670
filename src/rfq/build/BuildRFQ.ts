import { saysTheSame } from '@/common/said'
import type { KeptFields } from '@/components/forms/keptFields'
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
  private readonly stored = new Loaded(getRFQ, (rfq) => this.take(rfq))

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

  /** The request that is changed. */
  get read() {
    return this.form.isModify
      ? asRead(
          this.stored,
          ({ info, details, rfqEditType }) => [shownIn(details), info?.closeTime, rfqEditType],
          { sent: () => bodyOf(this.form), tells: (rfq) => bodyOf(this.take(rfq, this.newForm())) },
        )
      : undefined
  }

  /** An offer has amounts, and nothing here tells whether another was made since. */
  get written() {
    return this.form.rfqid ? undefined : { form: this.form.kept, suppliers: this.params.suppliers }
  }

  takeBack({ form, suppliers: before = [] }: { form: KeptFields; suppliers?: ChosenSupplier[] }) {
    const { suppliers = [] } = this.params
    this.form.takeBack(form)
    if (this.stored.data) this.take(this.stored.data)
    if (saysTheSame(idsIn(before), idsIn(suppliers))) return
    // It goes to nobody for whom it was not opened.
    this.form.set('invitedSuppliers', suppliers)
    this.form.set('matchedSuppliers', [])
  }

  /** Of a request that is modified, what was sent. A form that has outlasted its session is filled already. */
  load = () => this.awaited?.load(this.form.rfqId ?? '')

  /** What the form waits for. */
  get awaited() {
    return this.form.isModify && !this.stored.data ? this.stored : undefined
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
