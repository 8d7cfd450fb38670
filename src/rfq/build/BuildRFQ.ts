import { saysTheSame } from '@/common/said'
import type { FormStore } from '@/components/forms/FormStore'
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

  /** It adds a record. */
  readonly sent = []

  /** A change of what was sent begins with that again. An offer has amounts, and nothing here tells whether another was made since. */
  private get isNew() {
    return !this.form.isModify && !this.form.rfqid
  }

  /** Other suppliers may be ticked by the time that it goes on. */
  get alike() {
    return this.isNew ? `${this.params.Role} ${this.subRole}` : undefined
  }

  get written() {
    return this.isNew ? { held: this.form.held, suppliers: this.params.suppliers } : undefined
  }

  takeBack({ held, suppliers: before = [] }: { held: FormStore['held']; suppliers?: ChosenSupplier[] }) {
    const { suppliers = [] } = this.params
    this.form.hold(held)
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
    const answers = this.form.isModify
      ? asRead(
          this.stored,
          ({ info, details, rfqEditType }) => [shownIn(details), info?.closeTime, rfqEditType],
          { sent: () => bodyOf(this.form), tells: (rfq) => bodyOf(this.take(rfq, this.newForm())) },
        )
      : undefined
    void this.form.onSubmit({ callback: this.params.callBack, answers })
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
