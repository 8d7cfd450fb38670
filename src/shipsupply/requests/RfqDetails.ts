import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { claimGuestRecords } from '@/core/api/guestRecords'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_REFRESH_RFQ_LIST_MESSAGE } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendStep } from '@/kit/sending/sent'
import { enquiryOnPage } from '../api/enquiryOnPage'
import { RequestApi } from '../api/RequestApi'
import { isAcceptedAs, offerSaid } from './offerSaid'

/** A request on the page of its buyer, with the offer for it. */
export class RfqDetails {
  readonly enquiry = enquiryOnPage(RequestApi.matchEnquiryDetail)

  constructor(private readonly id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  load() {
    return this.enquiry.load(this.id)
  }

  /** Nothing has been accepted yet. */
  get isOpen() {
    const { status } = this.enquiry.data ?? {}
    return status === 'Pending_Quotation' || status === 'Received_Quotation'
  }

  /** Somebody else has sent it as a guest, and only they can accept or withdraw it. */
  get isForOther() {
    const { guestEmail } = this.enquiry.data ?? {}
    if (!guestEmail || !this.isOpen || !currentUser.isLogin) return false
    return guestEmail.toLowerCase() !== currentUser.userInformation.userEmail?.toLowerCase()
  }

  /** With what a guest has told already, the registration is a matter of a password. */
  get guest() {
    const { guestEmail, guestPhone, guestContactNoCountry, guestName, guestCountryId, guestContactId } =
      this.enquiry.data ?? {}
    return {
      userId: guestContactId,
      email: guestEmail,
      contactNumber: guestPhone,
      contactNoCountry: guestContactNoCountry,
      contactName: guestName,
      contactCountryId: guestCountryId,
    }
  }

  accept = once(async (navigation: ScreenNavigation) => {
    const form = formInFront()
    const isSent = isAcceptedAs(this.enquiry.read())
    const answers = asRead(this.enquiry, offerSaid, { isSent }).held?.()
    // A guest may have asked for it.
    await claimGuestRecords('supplies')
    const answer = await sendStep(() => RequestApi.acceptQuotation(this.id), { form, answers })
    if (!answer) return
    const { data: orderId } = answer
    EventBus.publish(EVENT_REFRESH_RFQ_LIST_MESSAGE)
    if (orderId && navigation.isFocused()) return navigation.replace('RFQSentSuccessScreen', { orderId })
    Toast.success(translate('SS_quotation_sent_success_title'))
    // Where the answer was lost, nobody has told which order it is.
    if (!orderId) await this.load()
  })

  /** Answers whether it is withdrawn. Otherwise the page says why not. */
  withdraw = once(async () => {
    const sent = { thing: `withdraw ${this.id}`, answers: asRead(this.enquiry, offerSaid) }
    if (await sendStep(() => RequestApi.withdrawEnquiry(this.id), sent)) return true
    void this.load()
    return false
  })

  /** Answers where it has gone. */
  sendByMail = once(async () => {
    const thing = `mail ${this.id}`
    if (!(await sendStep(() => RequestApi.sendEmailRFQ(this.id), { thing }))) return undefined
    return `${translate('SS_email_to')}${currentUser.userInformation.userEmail}${translate('SS_please_check')}`
  })
}
