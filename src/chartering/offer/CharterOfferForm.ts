import { runInAction } from 'mobx'
import { DISPLAY_DATE, format, isOver } from '@/common/dates'
import { isEmpty } from '@/common/emptiness'
import type { Attachment } from '@/common/files/attachments'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { FormStore } from '@/components/forms/FormStore'
import { collectFields, loadFields } from '@/components/forms/FormWidgets'
import { type KeptFields, keptFields, takeFieldsBack } from '@/components/forms/keptFields'
import type { Row } from '@/components/forms/rows'
import { enableKey, withExtras } from '@/components/forms/Widget'
import { Loaded } from '@/components/page/Loaded'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { QuotationRecord } from '@/core/api/rfq'
import { OrderStatus } from '@/core/api/rfqCodes'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { serverTime } from '@/core/session/serverTime'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { formSaid } from '@/kit/form/formSaid'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { filesFault, verifyValidity } from '@/rfq/trade'
import { CharteringOfferForm } from '../requestForm'

/** What an offer needs, in the order in which it is asked for, and how. */
const NEEDED = {
  demurrage: 'lang_demurrage_holder',
  laytime: 'tc_offer_details_laytime_holder',
  vesselName: 'lang_Vessel_Name_hint',
  laycan: 'createrfq_common_start_date',
  laycanEnd: 'createrfq_common_end_date',
  ovDate: 'createrfq_common_validity_datetime',
  agree: 'Agreement_has_not_been_selected',
}

/** Offers name what they know of their vessel in two ways. */
const vesselKeys = CharteringOfferForm.flatMap((field) =>
  field.component === 'SelectorItem' ? (field.keysMap ?? []) : [],
)
const VESSEL = ['id', 'flagCode', ...vesselKeys.flatMap(({ src, des }) => [src, des])]

function withVessel(details: Row): Row {
  const vessel = vesselKeys.map(({ src, des }) => [des, isEmpty(details[des]) ? details[src] : details[des]])
  return { ...details, ...Object.fromEntries(vessel) }
}

const said = ({ details = {}, status }: QuotationRecord) => [
  status,
  formSaid(CharteringOfferForm, withVessel(details)),
]

/** A charter offer that was sent, and can be changed until it runs out. */
export class CharterOfferForm implements Lasting {
  readonly form = new FormStore()
  readonly offer = new Loaded(REVIZERodirad.getQuotationToEditOfferByQuotationId, (offer) => this.take(offer))
  readonly read = asRead(this.offer, said, {
    sent: (read) => said({ ...read, details: this.details }),
    own: said,
  })

  constructor(
    private rfqId: string,
    private quotationId: string,
  ) {}

  /** What is there already may have been changed by the user. */
  open = () => {
    if (!this.offer.data) void this.offer.load(this.quotationId)
  }

  get editable() {
    return this.offer.data?.status !== OrderStatus.Expired.status
  }

  get written() {
    return keptFields(this.form, CharteringOfferForm)
  }

  takeBack(written: KeptFields) {
    takeFieldsBack(this.form, CharteringOfferForm, written)
    if (this.offer.data) this.take(this.offer.data)
  }

  post = once(async () => {
    const check = new Check(
      () => this.findFault(),
      (msg) => SingleAlert.show({ msg }),
    )
    if (!this.form.check(check)) return
    const { details } = this
    const send = () => REVIZERodirad.editSendOffer(this.rfqId, this.quotationId, details)
    // With another validity it is another offer.
    const entered = this.form.get<string>('ovDateWithTz')
    if (!(await sendWritten(send, { answers: this.read, entered }))) return
    Toast.success(translate('lang_sent_successfully'))
    await this.offer.reload()
  })

  private take({ details = {} }: QuotationRecord) {
    const today = format(serverTime(), DISPLAY_DATE)
    const { laycan, laycanEnd } = details
    const dates = { laycan: laycan || today, laycanEnd: laycanEnd || today }
    runInAction(() => {
      // Nothing that was typed counts any more.
      if (!this.editable) this.form.loaded = undefined
      loadFields(this.form, CharteringOfferForm, { ...withVessel(details), ...dates })
      this.form.set('agree', false)
      if (this.editable) return
      for (const field of withExtras(CharteringOfferForm)) this.form.set(enableKey(field), false)
    })
  }

  private findFault(): Fault | undefined {
    const empty = Object.entries(NEEDED).find(([key]) => !this.form.get(key))
    if (empty) return { at: empty[0], message: translate(empty[1]) }
    if (isOver(this.form.get<string>('laycanEnd')))
      return { at: 'laycanEnd', message: translate('lang_date_is_over') }
    const files = filesFault(this.form.get<Attachment[]>('attachment') ?? [])
    if (files) return { at: 'attachment', message: files }
    const validity = verifyValidity(this.form.get('ovDateWithTz'))
    return validity ? { at: 'ovDate', message: validity } : undefined
  }

  /**
   * What the form does not ask for stays as it was, and so does all of the vessel, unless another one was chosen. What the
   * server has not told, such as a price, may be there all the same: it only goes out once it is written.
   */
  private get details(): Row {
    const before = this.offer.data?.details ?? {}
    const now = collectFields(this.form, CharteringOfferForm)
    const isSameVessel = now.vesselId === withVessel(before).vesselId
    const chosen = { ...now, ...Object.fromEntries(vesselKeys.map(({ src, des }) => [src, now[des]])) }
    const part = (fields: Row, isOfVessel: boolean) =>
      Object.fromEntries(Object.entries(fields).filter(([key]) => VESSEL.includes(key) === isOfVessel))
    const terms = Object.entries(part(now, false)).filter(([key, value]) => key in before || !isEmpty(value))
    const day = (key: string) => format(this.form.get<string>(key), DISPLAY_DATE)
    return {
      ...part(before, false),
      ...Object.fromEntries(terms),
      ...part(isSameVessel ? before : chosen, true),
      laycan: day('laycan'),
      laycanEnd: day('laycanEnd'),
    }
  }
}
