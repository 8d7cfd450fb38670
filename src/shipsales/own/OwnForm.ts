import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { isEmpty } from '@/common/emptiness'
import { once } from '@/common/once'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields, loadFields } from '@/components/forms/FormWidgets'
import { type KeptFields, keptFields, takeFieldsBack } from '@/components/forms/keptFields'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import type { Lasting } from '@/core/user/useWritten'
import { formSaid } from '@/kit/form/formSaid'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { SNPApi } from '../SNPApi'
import type { OwnKind } from './kinds'
import type { OwnRecord, SaleVesselType } from './records'

interface Page<Written> {
  types: SaleVesselType[]
  record?: Partial<Written>
}

/** What a form has to say. Fields that nobody has filled in are left out. */
const given = (form: FormStore, fields: readonly FieldConfig[]) =>
  Object.fromEntries(Object.entries(collectFields(form, fields, true)).filter(([, value]) => !isEmpty(value)))

/** Writes down a vessel that the user sells or looks for. With an id, it changes what was written. */
export class OwnForm<Written extends OwnRecord> implements Lasting {
  readonly form = new FormStore()
  fields: FieldConfig[] = []
  readonly page = new Loaded(
    () => this.load(),
    (page) => this.fill(page),
  )
  readonly read = asRead(this.page, ({ record }) => this.said(record), {
    sent: ({ record }) => this.said(Object.assign({}, record, this.record)),
  })

  constructor(
    private readonly kind: OwnKind<Written>,
    private readonly id?: string,
  ) {
    makeAutoObservable<this, 'kind'>(this, { kind: false }, { autoBind: true })
  }

  /** Answers whether the server has taken it. */
  send = once(async () => {
    const { form, fields, kind, id } = this
    if (!checkFields(form, fields) || !(await signedIn())) return false
    const { record } = this
    const answer = await sendWritten(() => kind.save(record), {
      adds: !id,
      answers: id ? this.read : undefined,
      look: kind.look,
    })
    return Boolean(answer)
  })

  private get record() {
    const { form, fields, kind, id } = this
    const { minPrice, maxPrice, ...values } = { ...this.emptied, ...given(form, fields) }
    return {
      ...(kind.fromForm?.(values) ?? values),
      id,
      sourceType: 0,
      minPrice: minPrice || '',
      maxPrice: maxPrice || '',
    }
  }

  private said(record: Partial<Written> = {}) {
    return [record.orderStatus, formSaid(this.fields, this.kind.toForm(record))]
  }

  get written() {
    return keptFields(this.form, this.fields)
  }

  /** Files have come with new addresses. */
  takeBack(written: KeptFields) {
    takeFieldsBack(this.form, this.fields, written)
    if (this.page.data) this.fill(this.page.data)
  }

  /** Servers keep what they hear nothing of: what the record had before goes out empty, unless the form has it. */
  private get emptied() {
    const { types = [], record } = this.page.data ?? {}
    if (!this.id || !record) return {}
    const before = new FormStore()
    // Fields change others of the form for which they were made.
    const fields = this.kind.fields(types, before)
    loadFields(before, fields, this.kind.toForm(record))
    const names = Object.entries(given(before, fields))
    return Object.fromEntries(names.map(([name, value]) => [name, Array.isArray(value) ? [] : '']))
  }

  private async load() {
    const { id, kind } = this
    const start = currentUser.isLogin ? kind.start : undefined
    const known = id ? kind.read(id) : start?.read()
    const [types, record] = await Promise.all([SNPApi.vesselTypeList(), known])
    const failed = [types, record].find((answer) => answer && !isDone(answer))
    if (failed) return { ...failed, data: undefined }
    const page: Page<Written> = { types: types.data ?? [], record: record?.data }
    return { errorCode: 0, data: page }
  }

  private fill({ types, record }: Page<Written>) {
    const { form, kind, id } = this
    if (!this.fields.length) this.fields = kind.fields(types, form)
    const filled = id ? this.fields : (kind.start?.fields ?? [])
    if (record) loadFields(form, filled, kind.toForm(record))
  }
}
