import { runInAction } from 'mobx'
import { signedIn, signedInAgain } from '@/account'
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
import { ErrorCode, isLost } from '@/core/request/ErrorCode'
import type { FunctionName } from '@/core/roles/permissions'
import { SubCategory } from '@/core/roles/roles'
import { sendEntered } from '@/core/user/entered'
import { translate } from '@/i18n/translate'
import type { CreatedRequest } from './AfterCreation'

/** The codes with which a server's reply says that the user is not signed in, or not any more. */
const NodeServerError = { NO_LOGIN: 401, LOGIN_EXPIRED: 403 } as const

const SESSION_IS_OVER: number[] = [...Object.values(NodeServerError), ErrorCode.LOGIN_EXPIRED]

interface Submission {
  /** After an offer it gets the offer's id. */
  callback?(id?: string): void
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

  /** `functionName`: who signs in on the way must be allowed to do this. */
  constructor(private functionName?: FunctionName) {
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
      createFields(this, configSource, bizType)
    })

  /** Fills the form with a request that was sent. */
  fill = (request: Row, isOnlyValidity: boolean) =>
    runInAction(() => {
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
    const message = `${say(wrong.label)} ${mustBe} ${from} ${until} ${to}`
    alerts.show({ title: translate('alert'), message, buttons: [{ text: translate('lang_OK') }] })
    return false
  }

  /** A guest signs in on the way, and so does who finds the session over. Whatever fails, the form stays filled. */
  onSubmit = once(async ({ callback }: Submission = {}) => {
    const { subRole, bizType, functionName, timesEmptied } = this
    const screen = NavigationService.getCurrentRoute()?.key
    const guest = { functionName, showTouristEntry: true }
    // Another user than the one who had filled it in finds it empty.
    const isMine = () => this.timesEmptied === timesEmptied
    const create = () => REVIZERodirad.createRFQ(this.getRFQParams(), subRole, this.rfqId)
    const send = () => sendEntered(create, screen)

    if (!(await signedIn(guest)) || !isMine()) return
    let answer = await send()
    if (SESSION_IS_OVER.includes(answer.errorCode)) {
      if (!(await signedInAgain(guest)) || !isMine()) return
      answer = await send()
    }
    if (isLost(answer)) return ShowMessage(translate('lang_maybe_sent'))
    if (answer.errorCode !== ErrorCode.SUCCESS)
      return ShowMessage(answer.errorMessage || translate('createrfq_common_unknow_error'))
    showSent(screen, { bizType, subCategory: subRole, rfqData: answer.data })
    if (subRole === SubCategory.CH.OFFER) callback?.(answer.data?.id)
    else callback?.()
  })

  /** Answers whether the job was posted. */
  postJob = once(async (job: object) => {
    const { errorCode, errorMessage } = await REVIZERodirad.postJob({
      ...job,
      contractDurationPer: '2',
      per: '2',
    })
    const isPosted = errorCode === ErrorCode.SUCCESS
    const message = errorMessage || (isPosted ? '' : translate('createrfq_common_unknow_error'))
    if (message) ShowMessage(message)
    return isPosted
  })
}
