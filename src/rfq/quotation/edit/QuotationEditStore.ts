import { action, computed, makeObservable, observable } from 'mobx'
import { plainly } from '@/common/said'
import { holdsFiles } from '@/components/forms/attachedFiles'
import { Check } from '@/components/forms/Check'
import { FormStore } from '@/components/forms/FormStore'
import { createFields } from '@/components/forms/FormWidgets'
import { filesOf } from '@/components/forms/fields/documents'
import { fillField, keyOf } from '@/components/forms/Widget'
import type { QuotationDisplayStatus } from '@/core/api/rfq'
import type { Lasting } from '@/core/user/useWritten'
import { sumOfSaid } from '@/kit/sending/asRead'
import type { QuotationEditor } from '../../details/DetailsStore'
import { type DetailGroup, shownIn } from '../../details/readDetails'
import type { QuotationWriting, Trade } from '../../trade/Trade'
import { pricedLines } from '../groups/PricedLinesForm'
import { fieldsIn } from '../groups/records'
import type { QuotationForm, QuotationParams } from './assembly'
import { linesIn, moveTyped } from './lineFields'
import { withOwnFields } from './ownFields'

/**
 * The form in which a seller writes a quotation. The server says which fields it has; what they come to, and how they
 * are sent, is the matter of the line of business.
 */
export class QuotationEditStore extends FormStore implements QuotationForm, QuotationEditor, Lasting {
  paramsObj: QuotationParams = {}
  /** What is drawn. */
  groups: readonly DetailGroup[] = []
  termsAgree = false
  readonly writing: QuotationWriting
  /** What the server has described it with last. */
  private filled?: Parameters<QuotationEditor['setParameters']> = undefined
  private lines: ReturnType<typeof linesIn> = []
  /** The fields as the server filled them last. */
  private came = new FormStore()

  /** Of the whole form. */
  readonly faults = new Check(() => this.writing.sums.assembled.fault)

  constructor(
    readonly displayStatus: QuotationDisplayStatus,
    readonly line: string,
    private readonly trade: Trade,
  ) {
    super()
    this.writing = (trade.quotation?.write ?? pricedLines())(this)
    makeObservable<this, 'filled'>(this, {
      paramsObj: observable.ref,
      groups: observable.ref,
      filled: observable.ref,
      termsAgree: observable,
      read: computed,
      setParameters: action,
      takeBack: action,
      agreeTerms: action.bound,
    })
  }

  /**
   * All fields are made at once, also those on pages that the seller may never open. When the request or a colleague's
   * quotation has changed meanwhile, this comes again: what was typed stays, and all else follows.
   */
  setParameters(
    paramsObj: QuotationParams,
    details: readonly DetailGroup[],
    request?: readonly DetailGroup[],
  ) {
    this.filled = [paramsObj, details, request]
    this.paramsObj = paramsObj
    this.groups = withOwnFields(details, paramsObj, this.writing.groups)
    const lines = linesIn(this.groups)
    const fields = fieldsIn(this.groups)
    const now = new FormStore()
    createFields(now, fields)
    if (this.lines.length) for (const form of [this, this.came]) moveTyped(form, this.lines, lines)
    // Each form has files of its own, which follow one by one.
    createFields(this, fields)
    this.follow(this.came, now)
    for (const field of fields.filter(holdsFiles)) fillField(this, field, now.get(keyOf(field)))
    Object.assign(this, { lines, came: now })
    this.writing.sums.fill(paramsObj, this.groups, request ?? [])
  }

  /** Of the request that it answers. Without that, nobody knows yet which lines are priced. */
  get read() {
    const [params, details, request] = this.filled ?? []
    const own = params && details && request ? this.offeredIn(params, details) : []
    const said = { all: sumOfSaid(shownIn(request)), own: own.length ? sumOfSaid(own) : undefined }
    return { says: () => request && said }
  }

  /** What the server has filled in of the own quotation. */
  private offeredIn(params: QuotationParams, details: readonly DetailGroup[]) {
    const prices = this.writing.sums.offeredIn?.(params, details).map(shownIn)
    // Without a price, there is only what a new one begins with.
    if (prices && plainly(prices) === undefined) return []
    // Its end may count from the reading on, and is another each time.
    const fields = fieldsIn(this.groups).filter(({ component }) => component !== 'DatePickerItem')
    const filled = [...fields.map(({ defValue }) => shownIn(defValue)), ...(prices ?? [])]
    return filled.filter((part) => plainly(part) !== undefined)
  }

  private get files() {
    return fieldsIn(this.groups)
      .filter(holdsFiles)
      .map((field) => filesOf(this, field))
  }

  get written() {
    const { filled, held, writing } = this
    const files = this.files.map((store) => store?.written)
    return filled?.[2] && { filled, held, files, sums: writing.sums.written }
  }

  takeBack({ filled, held, files, sums }: NonNullable<QuotationEditStore['written']>) {
    const now = this.filled
    this.clear()
    Object.assign(this, { lines: [], came: new FormStore() })
    this.setParameters(...filled)
    for (const [key, value] of Object.entries(held)) this.set(key, value)
    for (const [index, store] of this.files.entries()) if (files[index]) store?.takeBack(files[index])
    this.writing.sums.takeBack?.(sums)
    if (now) this.setParameters(...now)
  }

  agreeTerms(agrees: boolean) {
    this.termsAgree = agrees
  }

  bodyOf(...filled: Parameters<QuotationEditor['setParameters']>) {
    const form = new QuotationEditStore(this.displayStatus, this.line, this.trade)
    form.setParameters(...filled)
    return form.writing.sums.assembled.body
  }

  /** What is sent, or nothing once the first fault has been told, and marked in its row. */
  submit() {
    return this.check(this.faults) ? this.writing.sums.assembled.body : undefined
  }
}
