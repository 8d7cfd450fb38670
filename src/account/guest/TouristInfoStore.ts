import { makeAutoObservable, observable } from 'mobx'
import { once } from '@/common/once'
import { isEmail, isPhoneNumber } from '@/common/texts'
import { Check, type Fault, missing } from '@/components/forms/Check'
import type { Country } from '@/components/select/countries'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { EventBus } from '@/core/events/Emitter'
import { GUEST_CONTACT } from '@/core/events/names'
import { alerts, SingleAlert } from '@/core/feedback/alerts'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { operation, showRefusal } from '../operation'
import { navigateByPreviousAction } from '../signin/afterSignIn'

const HAS_ACCOUNT = 'common.user.exits'

/** A request for quotation waits below, and goes out with these details. */
export const isPartOfRequest = () => NavigationService.isInRouteStack('SupplySubmitRFQScreen')

/** How suppliers reach a user without an account. */
export class TouristInfoStore {
  contactName = ''
  contactNo = ''
  contactEmail = ''
  country?: Country
  readonly check = new Check(() => this.findFault())

  constructor() {
    makeAutoObservable(this, { country: observable.ref }, { autoBind: true })
  }

  get contactNoCountry() {
    return this.country?.phonecode ?? ''
  }

  get isValid() {
    return this.findFault() === undefined
  }

  private findFault(): Fault | undefined {
    if (!this.contactName.trim()) return missing('contactName', 'cash_account_field1_contactnam')
    if (!this.country) return missing('country', 'lang_Country')
    if (!isPhoneNumber(this.contactNo)) return { at: 'contactNo', message: translate('SS_contact_no_range') }
    if (!isEmail(this.contactEmail))
      return { at: 'contactEmail', message: translate('lang_review_validEmail') }
  }

  onContactNameChange(text: string) {
    this.contactName = text
  }

  onContactNoChange(text: string) {
    this.contactNo = text
  }

  onContactEmailChange(text: string) {
    this.contactEmail = text
  }

  onCountrySelect(country: Country) {
    this.country = country
  }

  onSubmit = once(async ({ navi }: { navi: ScreenNavigation }) => {
    const { contactName, contactNo, contactNoCountry, contactEmail } = this
    const details = { contactName: contactName.trim(), contactNo, contactNoCountry, contactEmail }
    const answer = await operation(REVIZERodirad.leaveContactDetails(details), true)
    // Whoever has gone back meanwhile does not want the request to go out.
    if (!navi.isFocused()) return
    if (answer.errorMessage === HAS_ACCOUNT) return this.askToSignIn(navi)
    if (!isDone(answer)) return showRefusal(answer.errorMessage, { '': 'lang_DATA_ERROR' })
    navigateByPreviousAction(navi)
    if (isPartOfRequest()) return EventBus.publish(GUEST_CONTACT, details)
    SingleAlert.show({ title: translate('lang_tips'), msg: translate('mobile_tourist_received') })
  })

  /** What was typed stays below the sign-in; once signed in, the user needs it no more. */
  private askToSignIn(navi: ScreenNavigation) {
    const email = this.contactEmail
    alerts.show({
      title: translate('lang_tips'),
      message: translate('lang_user_exits'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('SignIn'), onPress: () => navi.push('login', { email }) },
      ],
    })
  }
}
