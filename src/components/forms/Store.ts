import { reaction, runInAction } from 'mobx'
import { functionAccessWithoutVerifyUser } from '@/common/access'
import { MyParseInt } from '@/common/NumberFormat'
import { once } from '@/common/once'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts, ShowMessage } from '@/core/feedback/alerts'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { SubCategory } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import type { FieldConfig } from './FieldConfig'
import { FormStore } from './FormStore'
import { checkFields, collectFields, createFields } from './FormWidgets'
import type { Row } from './rows'
import { say } from './Widget'

/** The codes with which a server's reply says that the user is not signed in, or not any more. */
export const NodeServerError = { NO_LOGIN: 401, LOGIN_EXPIRED: 403 } as const

interface Submission {
  navi: Pick<ScreenNavigation, 'navigate'>
  /** After an offer it gets the offer's id. */
  callback?(id?: string): void
}

/** The form that is open, what it asks for, and how it is sent. Opening another form empties it. */
class RequestForm extends FormStore {
  configSource: readonly FieldConfig[] = []
  bizType?: string
  subRole?: string
  /** The request that an offer answers. */
  rfqid?: string
  /** The request that is being modified. */
  rfqId?: string
  isModify = false

  private isBackToForm = false
  private functionName = ''
  private lastUser = ''

  constructor() {
    super()
    // A session may expire over a filled form, which then waits for its user, but for no one else.
    reaction(
      () => currentUser.userInformation.userId,
      (user) => {
        if (user && this.lastUser && user !== this.lastUser) this.clear()
        this.lastUser = user || this.lastUser
      },
      { fireImmediately: true },
    )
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
      // Before a form that lies below takes its defaults again.
      createFields(this, configSource, { role: bizType })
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
    if (!currentUser.isLogin) return this.signIn(navi)
    const { subRole, bizType } = this
    const answer = await REVIZERodirad.createRFQ(this.getRFQParams(), subRole, this.rfqId)
    switch (answer.errorCode) {
      case ErrorCode.SUCCESS:
        navi.navigate('AfterCreation', { bizType, subCategory: subRole, rfqData: answer.data })
        if (subRole === SubCategory.CH.OFFER) callback?.(answer.data?.id)
        else callback?.()
        return
      case NodeServerError.NO_LOGIN:
      case NodeServerError.LOGIN_EXPIRED:
        return this.signIn(navi)
      case ErrorCode.LOGIN_EXPIRED:
        // The request layer has told the user, and leads to the sign-in.
        return this.setBackToBuildRFQ(true)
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

  getNationalityList = once(async (done: (names: { name: string }[]) => void) => {
    const { data } = await REVIZERodirad.nationalityList(true, {})
    if (Array.isArray(data)) return done(data.map((name) => ({ name })))
    alerts.show({
      title: translate('createrfq_common_sorry'),
      message: translate('createrfq_common_getNationality_fail'),
      buttons: [{ text: translate('lang_OK') }],
    })
  })

  /** Whether a sign-in leads back to the form. */
  getBackToBuildRFQ = () => this.isBackToForm
  setBackToBuildRFQ = (isBack: boolean) => {
    this.isBackToForm = isBack
  }

  /** The action that the user was about to take. Whoever opens a form sets it, or the sign-in loses the form. */
  setFunctionName = (name: string) => {
    this.functionName = name
  }
  resetFunctionName = () => this.setFunctionName('')
  resetRFQFlags = (name = '') => {
    this.setFunctionName(name)
    this.setBackToBuildRFQ(false)
  }
  hasFunctionAccess = () => functionAccessWithoutVerifyUser(this.functionName)

  private signIn(navi: Submission['navi']) {
    this.setBackToBuildRFQ(true)
    navi.navigate('login', { showTouristEntry: true })
  }
}

export const Store = new RequestForm()
