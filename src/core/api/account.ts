import { Platform } from 'react-native'
import { CLIENT } from '@/common/device'
import { send, silent, unasked, withIds } from '@/core/api/calls'
import { Toast } from '@/core/feedback/Toast'
import type { Call } from '@/core/request/serverApi'
import { apiConfig } from '@/core/session/apiConfig'
import { Sso, signIn } from '@/core/session/Sso'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import type { UserRecord } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

const productionID = 'HRB'

/** What the machine-verification page returned. */
export interface MachineVerification {
  sessionId?: string
  scene?: string
  sig?: string
  token?: string
}

export interface Credentials extends MachineVerification {
  identifier: string
  password: string
}

/** As the server sends it: what makes up the phone number may be numbers. */
export interface UserInformation extends Partial<Omit<UserRecord, 'phoneNumber' | 'phoneDialingCode'>> {
  phoneNumber?: string | number
  phoneDialingCode?: string | number
}

export interface ProfileForm {
  name: string
  avatar: string | null
  /** JSON text of the contact record. */
  contact: string
}

/** How suppliers reach somebody without an account. */
export interface GuestContact {
  contactName: string
  contactNo: string
  /** The dialling code without "+". */
  contactNoCountry: string
  contactEmail: string
}

/** A company that a user can join: its name, or a record with it. */
export type FoundCompany = string | { id?: string; name?: string }

export interface Release {
  id?: string
  version: string
  /** 1: nobody may skip it. */
  forceUpdate: number
  /** 1 reminds at every start, 3 once a day, anything else once for each release. */
  remindMode?: number
  link: string
  fileMd5?: string
  zhTitle: string
  enTitle: string
  description: string
  enDescription: string
  zhButton?: string
  enButton?: string
}

function refusePermission() {
  Toast.show(translate('lang_permission_toast'))
  return false
}

export const accountApi = {
  /** The outcome arrives as an event of the sign-on client. */
  login({ identifier, password, sessionId = '', scene = '', sig = '', token = '' }: Credentials) {
    console.log('[REVIZERodirad] login', Platform.OS, CLIENT)
    const platform = Platform.OS
    Sso.login(identifier, password, productionID, platform, sessionId, sig, token, scene, '', CLIENT)
  },
  /** Like `login`, with a mainland mobile number. */
  loginInChina: (form: object) => void signIn(apiConfig.mobileDomesticLogin, form),
  logout: () => send(paths.logout, undefined, silent),
  register: (form: object) => send<object>(paths.register, form, silent),
  userInformation: (call: Call = silent) => send<UserInformation>(paths.userInformation, call),
  updateUserInfo: (profile: ProfileForm) => send(paths.updateUserInfo, profile, silent),
  updateAvatar: (avatar: string) => send(paths.updateAvatar, { avatar }, silent),
  findPassword: (form: object) => send(paths.findPassword, form, silent),
  changePassword: (form: object) => send(paths.changePassword, form, silent),
  /** Answers 1 when it is the user's password. */
  authPwd: (form: { password: string }) => send<number>(paths.authPwd, form, silent),
  /** Sets a new password on the strength of a one-time code, and answers 1. */
  resetPwdBysms: (form: object) => send<number>(paths.resetPwdBysms, form, silent),
  skipResetPassword: (form: object) => send(paths.skipResetPassword, form, silent),
  changeEmail: (form: object) => send(paths.changeEmail, form, silent),
  resendEmail: (email: string) => send(paths.resendEmail, { email }, silent),
  resendByEmail: (form: { app: string; email: string }) => send(paths.resendByEmail, form, silent),
  getCodeForBindPhone: (form: object) => send(paths.getCodeForBindPhone, form, silent),
  /** Answers 1 when the number is bound. */
  bindPhone: (form: object) => send<number>(paths.bindPhone, form, silent),
  getBindPhone: () => send<{ phone?: string } | null>(paths.getBindPhone, unasked),
  /** Answers 1 when the code matches. */
  verificationCode: (form: object) => send<number>(paths.verificationCode, form, silent),
  leaveContactDetails: (contact: GuestContact) =>
    send(paths.guestContact, { ...contact, deviceId: getUniqueID() }, silent),

  doSearchCompany: (form: { offset: number; companyName: string }) =>
    send<{ companyList?: FoundCompany[] }>(paths.searchCompany, form, { loading: false }),
  createCompany: (form: object) => send(paths.createCompany, form, silent),
  /** Whether the company may pay its supplies on delivery. */
  getCOD: (companyId: string) => send<boolean>(paths.getCOD, { parameters: { companyId }, ...silent }),
  /** Whose `sellerId` answers a chat with the company. */
  getCustomerproduct: (companyId: string) =>
    send<{ sellerId?: string }>(paths.getCustomerproduct, { parameters: { companyId }, errors: false }),
  /** Takes one of those found, as it came. */
  joinCompany: (company: FoundCompany) => send(paths.joinCompany, company, { errors: false }),
  applyForJoiningAlliance: (form: object) => send(paths.applyForJoiningAlliance, form, { errors: false }),

  async verifyPrivilege(category: string) {
    // The service knows the parameter by this spelling.
    const parameters = { categry: category }
    const call = { parameters, errors: false }
    const { data } = await send<{ status: string } | null>(paths.verifyPrivilege, call)
    Toast.hide()
    return data?.status === 'S' || refusePermission()
  },
  /** Tells the server of the current language, which travels with every call. */
  async setLanguage(_language?: string) {
    const { data } = await send<string>(paths.setLanguage, { errors: false })
    return data === 'S' || refusePermission()
  },

  usercenterApplyCancellation: (form: object) =>
    send(paths.usercenterApplyCancellation, form, { errors: false }),
  usercenterCancellationStatus: (form: object) =>
    send<{ status?: string }>(paths.usercenterCancellationStatus, form, silent),

  /** The kinds that are on. */
  subscriptionList: () => send<{ typeName: string }[]>(paths.subscriptionList),
  updateSubscription: (kinds: { typeName: string }[]) => send(paths.updateSubscription, kinds),
  imbrokerPushable: (choice: { imUserName?: string; pushable: boolean }) =>
    send(paths.imbrokerPushable, choice),

  versionCheckUpdate: (version: string) =>
    send<Release>(withIds(paths.versionControl, CLIENT, version), unasked),
  /** The same for the Android build of the China channel. */
  versionCheckUpdate2: (version: string) =>
    send<Release>(paths.appUpgrade, {
      parameters: { platform: CLIENT, version },
      ...unasked,
    }),
}
