import { comparer, computed, observable, runInAction } from 'mobx'
import { companyMay, signedIn } from '@/account'
import { MyParseInt } from '@/common/numbers'
import { once } from '@/common/once'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import {
  checkFields,
  collectFields,
  createFields,
  isChanged,
  isMissing,
  loadValues,
} from '@/components/forms/FormWidgets'
import { type KeptFields, keptFields, takeFieldsBack } from '@/components/forms/keptFields'
import type { Row } from '@/components/forms/rows'
import { isValidity } from '@/components/forms/validity'
import { enableKey, isEnabled, isHidden, keyOf, say, withExtras } from '@/components/forms/Widget'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts, ShowMessage } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, isSessionOver } from '@/core/request/ErrorCode'
import { RoleType, SubCategory } from '@/core/roles/roles'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'
import { formInFront, sendOwn } from '@/kit/sending/sent'
import type { RequestKind } from '../trade/Trade'
import type { CreatedRequest } from './AfterCreation'
import { titleOf } from './requestKinds'

interface Submission {
  /** After an offer it gets the offer's id. */
  callback?(id?: string): void
  /** Of a request that is modified: what was sent, as its user has read it. */
  answers?: Read
}

const isTick = ({ component }: FieldConfig) => component === 'CheckItem'
const isAgreement = ({ component }: FieldConfig) => component === 'AgreementItem'

/** The page that says so takes the place of the form. Whoever has left that meanwhile is told all the same. */
function showSent(form: string, sent: CreatedRequest) {
  if (NavigationService.getRouteKeys().includes(form))
    NavigationService.replaceRoute(form, 'AfterCreation', sent)
  else Toast.success(translate('rfq_common_submit_succ2'))
}

/**
 * A request that is described by a field list, or an offer for one: what the form asks for, and how it is sent.
 * Each screen makes its own: `const [form] = useState(() => new RequestForm())`.
 */
export class RequestForm extends FormStore {
  configSource: readonly FieldConfig[] = []
  bizType?: string
  subRole?: string
  /** The request that an offer answers. */
  rfqid?: string
  /** The request that is being modified. */
  rfqId?: string
  isModify = false
  /** Offers have come: from then on only the validity can change. */
  private isSettled = false
  /** Of a request that is modified, the keys of the fields that its page tells. */
  private readonly told = observable.box<readonly string[]>(undefined, { deep: false })

  constructor(private kind?: RequestKind) {
    super()
  }

  init = (
    bizType?: string,
    subRole?: string,
    configSource: readonly FieldConfig[] = [],
    answered?: { id?: string } | null,
    modifiedId?: string,
  ) =>
    runInAction(() => {
      this.clear()
      const [rfqid, rfqId] = answered ? [answered.id, undefined] : [undefined, modifiedId || undefined]
      // Who was asked for an offer stays asked: a change need not name them again.
      const forChange = (field: FieldConfig) =>
        field.component === 'MatchedButton' ? { ...field, must: false } : field
      Object.assign(this, {
        configSource: rfqId ? configSource.map(forChange) : configSource,
        bizType,
        subRole,
        rfqid,
        rfqId,
        isModify: Boolean(rfqId),
        isSettled: false,
      })
      this.told.set(undefined)
      this.set('modalVisible', false)
      createFields(this, configSource)
    })

  /**
   * Fills the form with a request that was sent, of which `valueFor` knows what its page tells. When it comes again, what was
   * typed stays, unless it is settled by now.
   */
  fill = (valueFor: (field: FieldConfig) => unknown, isOnlyValidity: boolean) =>
    runInAction(() => {
      if (isOnlyValidity && !this.isSettled) this.loaded = undefined
      loadValues(this, this.configSource, valueFor)
      const all = withExtras(this.configSource)
      this.told.set(all.filter((field) => valueFor(field) !== undefined).map(keyOf))
      this.isSettled = isOnlyValidity
      if (!isOnlyValidity) return
      for (const field of all) if (!isValidity(field)) this.set(enableKey(field), false)
    })

  get kept() {
    return keptFields(this, this.configSource)
  }

  takeBack(kept: KeptFields) {
    takeFieldsBack(this, this.configSource, kept)
  }

  /** What the page does not tell of what was sent: it has to be written again, but for ticks. Rows follow this alone. */
  private readonly untold = computed(
    () => {
      const told = this.told.get()
      const isOpen = (field: FieldConfig) => isEnabled(this, field) && !isHidden(this, field)
      const isLost = (field: FieldConfig) =>
        isTick(field) ? !isChanged(this, field) : field.must && isMissing(this, field)
      return withExtras(told ? this.configSource : [])
        .filter((field) => !told?.includes(keyOf(field)) && isOpen(field) && isLost(field))
        .map((field) => ({ key: keyOf(field), isTick: isTick(field) }))
    },
    { equals: comparer.structural },
  )

  /** The keys of what could not be found again. */
  get lost() {
    return this.untold.get().map(({ key }) => key)
  }

  override faultOf(key: string) {
    const fault = super.faultOf(key)
    const lost = fault ? undefined : this.untold.get().find((field) => field.key === key)
    return lost ? translate(lost.isTick ? 'createrfq_tick_stays' : 'createrfq_write_again') : fault
  }

  /** What goes out: of a modified request, nothing that is not known. The server keeps the rest. */
  private get known() {
    const told = this.told.get()
    if (!told) return this.configSource
    return withExtras(this.configSource)
      .filter((field) => told.includes(keyOf(field)) || isAgreement(field) || isChanged(this, field))
      .map((field) => ({ ...field, extra: undefined }))
  }

  testAllFeild = () => checkFields(this, this.configSource)

  getRFQParams = (): Row => {
    const values = collectFields(this, this.known)
    if (values.paymentMethod === 'oth') values.paymentMethodLabel = values.paymentMethodDesc
    if (values.mmsi === 'N/A') values.mmsi = ''
    if (this.subRole === SubCategory.CH.OFFER)
      return {
        createQuotationOnlyQuotationTerm: ['quotationTerm'],
        rfqId: this.rfqid,
        priceIndication: 0,
        totalQuotationAmount: 0,
        priceIndicationFreeText: '',
        ...values,
      }
    return {
      createRfq: ['rfqTerm'],
      category: this.bizType,
      subCategory: this.subRole,
      // Whoever has hidden the name would show it.
      hideOwner: this.isModify && this.has('hideOwner') ? undefined : false,
      ...(this.isModify && { id: this.rfqId }),
      ...values,
    }
  }

  getParameters = (fields: readonly FieldConfig[]) => collectFields(this, fields, true)

  /** The limits that a server gave its own fields. */
  validateForm = (fields: readonly FieldConfig[], record: Row) => {
    const wrong = fields.find(({ extra, destKey }) => {
      if (!extra || 'component' in extra || extra.type !== 'number' || !extra.validation || !destKey)
        return false
      const value = MyParseInt(record[String(destKey)] as string)
      return value < MyParseInt(extra.validation.from) || value > MyParseInt(extra.validation.to)
    })
    if (!wrong?.extra || 'component' in wrong.extra) return true
    const { from, to } = wrong.extra.validation ?? {}
    const [mustBe, until] = ['createrfq_common_must_be', 'HM_tool_valuator_result_text_to'].map(translate)
    const message = `${phrase(say(wrong.label), mustBe ?? '')} ${from} ${until} ${to}`
    alerts.show({ title: translate('alert'), message, buttons: [{ text: translate('lang_OK') }] })
    return false
  }

  /** A guest signs in on the way, and so does who finds the session over. Whatever fails, the form stays filled. */
  onSubmit = once(async ({ callback, answers }: Submission = {}) => {
    const { subRole, bizType, kind } = this
    const guest = { showTouristEntry: true }
    if (!(await signedIn({ ...guest, functionName: kind?.action }))) return
    const form = formInFront()
    // Who has sent a request may change it.
    if (kind && !this.isModify && !(await companyMay(kind.action))) return
    const answer = await sendOwn(
      () => REVIZERodirad.createRFQ(this.getRFQParams(), subRole, this.rfqId),
      {
        form,
        // It goes out in hours, which count from the sending.
        entered: this.get<string>('ovDateWithTz'),
        answers,
        adds: !this.isModify,
        title: translate('rfq_common_submit_succ2'),
        text: titleOf(kind),
        look: ['orderManagement', { Role: bizType, RoleType: RoleType.Buyer }],
      },
      guest,
    )
    const { errorCode } = answer
    // What has changed meanwhile has been told.
    if (isSessionOver(answer) || errorCode === ErrorCode.REPEATED || errorCode === ErrorCode.OUTDATED) return
    if (isLost(answer)) return ShowMessage(translate('lang_maybe_sent'))
    if (!isDone(answer)) return ShowMessage(answer.errorMessage || translate('createrfq_common_unknow_error'))
    showSent(form.key, { bizType, subCategory: subRole, rfqData: answer.data })
    if (subRole === SubCategory.CH.OFFER) callback?.(answer.data?.id)
    else callback?.()
  })
}
