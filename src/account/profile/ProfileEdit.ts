import { makeAutoObservable } from 'mobx'
import { isEmpty } from '@/common/emptiness'
import { once } from '@/common/once'
import { isPhoneNumber } from '@/common/texts'
import { type Country, countryOfCode, countryOfNumber } from '@/components/select/countries'
import { homeCountry } from '@/components/select/homeCountry'
import { unseen } from '@/core/api/calls'
import { SingleAlert } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'
import { EditType } from '../constants'
import { thisSession } from '../session/session'
import { UserStore } from '../UserStore'

/** What is typed on the editing screen. All else is as the user's record has it by then: it may change on another phone. */
export class ProfileEdit {
  private changes: Partial<ReturnType<typeof knownProfile>> = {}

  constructor(private editType?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get profile() {
    return { ...knownProfile(), ...this.changes }
  }

  get country() {
    const { phoneCountryCode, phoneDialingCode } = this.profile
    return { ...countryOfCode(phoneCountryCode), phonecode: phoneDialingCode }
  }

  setName(text: string) {
    this.changes.userName = text
  }

  setCountry({ iso3, phonecode }: Country) {
    this.setPhone({ phoneCountryCode: iso3, phoneDialingCode: phonecode })
  }

  setPhoneNumber(phoneNumber: string) {
    this.setPhone({ phoneNumber })
  }

  /** A number counts with the country that stood beside it. */
  private setPhone(change: typeof this.changes) {
    const { phoneCountryCode, phoneDialingCode, phoneNumber } = this.profile
    Object.assign(this.changes, { phoneCountryCode, phoneDialingCode, phoneNumber, ...change })
  }

  private get problem() {
    const { userName, phoneDialingCode, phoneNumber } = this.profile
    if ([userName.trim(), phoneDialingCode, phoneNumber].some(isEmpty))
      return 'rfq_notification_modal_description_com_err'
    // Who changes the name does not see the number.
    if (this.editType === EditType.EDIT_TYPE_NAME || isPhoneNumber(phoneNumber)) return undefined
    return 'SP_contact_number_must_be_7_13_digits'
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    const { problem, editType } = this
    if (problem) {
      SingleAlert.show({ msg: translate(problem) })
      return false
    }
    if (!(await readProfile())) return false
    const { profile } = this
    return UserStore.updateUserInfo({ ...profile, userName: profile.userName.trim() }, editType)
  })
}

/** All of it goes out, also what another phone has changed since. Answers whether that is known; a failure is told. */
async function readProfile() {
  const lasts = thisSession()
  let isRead = false
  accountState.set({ isRequest: true })
  await UserStore.getUserInformation(() => (isRead = true), unseen)
  accountState.set({ isRequest: false })
  // Whoever has signed in meanwhile has another one.
  return isRead && lasts()
}

function knownProfile() {
  const user = UserStore.userInformation
  const home = homeCountry()
  const phoneDialingCode = user.phoneDialingCode || home.phonecode
  return {
    userName: user.userName ?? '',
    userEmail: user.userEmail,
    userAvatar: user.userAvatar,
    phoneDialingCode,
    // The number that signs in on the mainland comes without a country, or with that of another number.
    phoneCountryCode: countryOfNumber(phoneDialingCode, user.phoneCountryCode)?.iso3 ?? home.iso3,
    phoneNumber: String(user.phoneNumber ?? ''),
  }
}
