import { makeAutoObservable, observable } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { CargoApi } from './api/CargoApi'
import { type CargoEnquiry, MAY_OFFER } from './records'

/** As a list has it, or its id alone. */
export type OpenEnquiry = Partial<CargoEnquiry> & Pick<CargoEnquiry, 'enquiryId'>

/** The enquiry for which a guest goes to sign in. */
class GuestEnquiries {
  private clicked?: OpenEnquiry

  constructor() {
    makeAutoObservable<this, 'clicked'>(this, { clicked: observable.ref }, { autoBind: true })
  }

  stashEnquiry(enquiry: OpenEnquiry) {
    this.clicked = enquiry
  }

  getClickedEnquiry() {
    return this.clicked
  }

  resetClickedEnquiry() {
    this.clicked = undefined
  }

  /** Whether the signed-in user may offer on the kept enquiry. Rejects when the server cannot tell. */
  async canMakeOfferOrNot() {
    const answer = await CargoApi.checkOfferStatusOfEnquiry(this.clicked?.enquiryId ?? '')
    if (!isDone(answer)) throw new Error(translate('lang_NETWORK_UNKNOWN_ERROR'))
    return MAY_OFFER.includes(answer.data)
  }
}

export const enquiryListGuestStore = new GuestEnquiries()
