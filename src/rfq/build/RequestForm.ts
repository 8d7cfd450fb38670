import { runInAction } from 'mobx'
import { signedIn } from '@/account'
import { MyParseInt } from '@/common/numbers'
import { once } from '@/common/once'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields, createFields } from '@/components/forms/FormWidgets'
import type { Row } from '@/components/forms/rows'
import { say } from '@/components/forms/Widget'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts, ShowMessage } from '@/core/feedback/alerts'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import type { FunctionName } from '@/core/roles/permissions'
import { SubCategory } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'

/** The codes with which a server's reply says that the user is not signed in, or not any more. */
export const NodeServerError = { NO_LOGIN: 401, LOGIN_EXPIRED: 403 } as const

interface Submission {
  navi: Pick<ScreenNavigation, 'navigate'>
  /** After an offer it gets the offer's id. */
  callback?(id?: string): void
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
      Object.assign(this, { configSource, bizType, subRole, rfqid, rfqId, isModify: Boolean(rfqId) })
      this.set('modalVisible', false)
      createFields(this, configSource, bizType)
    })

  testAllFeild = () => checkFields(this, this.configSource)

  getRFQParams = (): Row => {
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

  onSubmit = once(async ({ navi, callback }: Submission) => {
    const { subRole, bizType, functionName, timesEmptied } = this
    const mayGoOn = await signedIn({ functionName, showTouristEntry: true })
    // Another user than the one who had filled it in finds it empty.
    if (!mayGoOn || this.timesEmptied !== timesEmptied) return
    const answer = await REVIZERodirad.createRFQ(this.getRFQParams(), subRole, this.rfqId)
    switch (answer.errorCode) {
      case ErrorCode.SUCCESS:
        navi.navigate('AfterCreation', { bizType, subCategory: subRole, rfqData: answer.data })
        if (subRole === SubCategory.CH.OFFER) callback?.(answer.data?.id)
        else callback?.()
        return
      case NodeServerError.NO_LOGIN:
      case NodeServerError.LOGIN_EXPIRED:
        return navi.navigate('login', { showTouristEntry: true })
      case ErrorCode.LOGIN_EXPIRED:
        // The request layer has told the user, and leads to the sign-in.
        return
      default:
        ShowMessage(answer.errorMessage || translate('createrfq_common_unknow_error'))
    }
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
