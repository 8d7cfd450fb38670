import { runInAction } from 'mobx'
import { signedIn } from '@/account'
import { functionAccess } from '@/common/access'
import { MyParseInt } from '@/common/numbers'
import { once } from '@/common/once'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields, createFields, loadFields } from '@/components/forms/FormWidgets'
import type { Row } from '@/components/forms/rows'
import { isValidity } from '@/components/forms/validity'
import { enableKey, say, withExtras } from '@/components/forms/Widget'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts, ShowMessage } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost, isSessionOver } from '@/core/request/ErrorCode'
import { RoleType, SubCategory } from '@/core/roles/roles'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { Read } from '../closing/asRead'
import { sendOwn } from '../closing/sent'
import type { RequestKind } from '../trade/Trade'
import type { CreatedRequest } from './AfterCreation'
import { titleOf } from './requestKinds'

interface Submission {
  /** After an offer it gets the offer's id. */
  callback?(id?: string): void
  /** Of a request that is modified: what was sent, as its user has read it. */
  answers?: Read
}

/** The page that says so takes the place of the form. Whoever has left that meanwhile is told all the same. */
function showSent(form: string | undefined, sent: CreatedRequest) {
  if (form && NavigationService.getRouteKeys().includes(form))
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
  /** The request as it was sent, once offers have come: from then on only its validity can change. */
  private settled?: Row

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
      Object.assign(this, {
        configSource,
        bizType,
        subRole,
        rfqid,
        rfqId,
        isModify: Boolean(rfqId),
        settled: undefined,
      })
      this.set('modalVisible', false)
      createFields(this, configSource)
    })

  /** Fills the form with a request that was sent. When it comes again, what was typed stays, unless it is settled by now. */
  fill = (request: Row, isOnlyValidity: boolean) =>
    runInAction(() => {
      if (isOnlyValidity && !this.settled) this.loaded = undefined
      loadFields(this, this.configSource, request)
      if (!isOnlyValidity) return
      this.settled = request
      for (const field of withExtras(this.configSource))
        if (!isValidity(field)) this.set(enableKey(field), false)
    })

  testAllFeild = () => checkFields(this, this.configSource)

  getRFQParams = (): Row => {
    if (this.settled) return { ...this.settled, id: this.rfqId, ovDateWithTz: this.get('ovDateWithTz') }
    const values = collectFields(this, this.configSource)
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
      hideOwner: false,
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
    const screen = NavigationService.getCurrentRoute()?.key
    const guest = { functionName: kind?.action, showTouristEntry: true }
    if (!(await signedIn(guest))) return
    // Who has sent a request may change it.
    if (kind && !this.isModify && !functionAccess(kind.action, true)) return
    const answer = await sendOwn(
      () => REVIZERodirad.createRFQ(this.getRFQParams(), subRole, this.rfqId),
      {
        // It goes out in hours, which count from the sending.
        entered: this.get<string>('ovDateWithTz'),
        ...{ answers, adds: !this.isModify },
        title: translate('rfq_common_submit_succ2'),
        text: titleOf(kind),
        look: () =>
          NavigationService.navigate('orderManagement', { Role: bizType, RoleType: RoleType.Buyer }),
      },
      guest,
    )
    const { errorCode } = answer
    // What has changed meanwhile has been told.
    if (isSessionOver(answer) || errorCode === ErrorCode.REPEATED || errorCode === ErrorCode.OUTDATED) return
    if (isLost(answer)) return ShowMessage(translate('lang_maybe_sent'))
    if (!isDone(answer)) return ShowMessage(answer.errorMessage || translate('createrfq_common_unknow_error'))
    showSent(screen, { bizType, subCategory: subRole, rfqData: answer.data })
    if (subRole === SubCategory.CH.OFFER) callback?.(answer.data?.id)
    else callback?.()
  })
}
