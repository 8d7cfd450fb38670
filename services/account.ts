import { type Context, Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { refusalOf, sendCode, sendLink } from './outbox'
import { hashPassword, isAllowed, isPassword } from './passwords'
import type { Company } from './records/companies'
import { countryOf } from './records/countries'
import { onReset } from './records/lists'
import { companyOf, findUser, type User } from './records/users'
import { done, refused, route } from './reply'
import { isGuest, userOf } from './session'
import { isPerson, type Verification } from './verification'
import { isUnwanted } from './wording'

const APPROVED = 4
const WRONG_VERIFICATION = 601004
const NUMBER_TAKEN = 602001

const companyInfoOf = ({ countryCode3d, ...company }: Company, user: User) => ({
  ...company,
  companyType: company.bizType,
  countryCode3d,
  countryId: countryOf(company.countryCode)?.id,
  state: '',
  emailDomain: company.email.split('@')[1],
  emailDomainText: company.email.split('@')[1],
  phoneCountryCode: countryCode3d,
  title: 'Ms',
  department: 'Operations',
  designation: 'Manager',
  contactName: company.contactName || user.name,
})

function informationOf(user: User) {
  const company = companyOf(user)
  return {
    userId: user.id,
    userName: user.name,
    nicknameStatus: APPROVED,
    userAvatar: user.avatar,
    userAvatarStatus: APPROVED,
    userStatus: user.isVerified ? 'V' : 'N',
    userType: 'BUSINESS',
    userEmail: user.email,
    phoneDialingCode: user.phoneDialingCode,
    phoneCountryCode: user.phoneCountryCode,
    phoneNumber: user.phoneNumber,
    userContact: {
      contactName: user.name,
      phoneNumber: user.phoneNumber,
      phoneDialingCode: user.phoneDialingCode,
      phoneCountryCode: user.phoneCountryCode,
    },
    bizType: company?.bizType ?? '',
    categories: company?.categories ?? [],
    companyId: company?.id ?? '',
    companyName: company?.name ?? user.companyName ?? '',
    companyLogoUrl: company?.logoUrl ?? '',
    companyStatus: company?.status ?? '',
    countryCode3d: company?.countryCode3d ?? '',
    companyInfo: company && companyInfoOf(company, user),
  }
}

export const account = new Hono()

account.on(...route(paths.userInformation), (c) => done(c, informationOf(userOf(c))))

account.on(...route(paths.updateUserInfo), async (c) => {
  const user = userOf(c)
  const profile = await c.req.json<{ name: string; avatar: string | null; contact: string }>()
  if (isUnwanted(profile.name)) return refused(c, 'common.content.check.nopass')
  const { phoneDialingCode, phoneCountryCode, phoneNumber } = JSON.parse(profile.contact) as Partial<User>
  user.name = profile.name
  if (profile.avatar) user.avatar = profile.avatar
  user.phoneDialingCode = String(phoneDialingCode ?? '')
  user.phoneCountryCode = phoneCountryCode ?? ''
  user.phoneNumber = String(phoneNumber ?? '')
  return done(c)
})

account.on(...route(paths.updateAvatar), async (c) => {
  const user = userOf(c)
  const { avatar } = await c.req.json<{ avatar: string }>()
  if (isUnwanted(avatar)) return refused(c, 'common.content.check.nopass')
  user.avatar = avatar
  return done(c)
})

account.on(...route(paths.findPassword), async (c) => {
  const { email } = await c.req.json<{ email: string }>()
  const user = findUser(email)
  if (!user) return refused(c, 'user not exists')
  if (!user.isActive) return c.json({ errorCode: 1001, errorMessage: ['common.user.exits.wait.active'] })
  sendLink('new-password', user.email)
  return done(c)
})

account.on(...route(paths.changePassword), async (c) => {
  const user = userOf(c)
  const { oldPassword, newPassword } = await c.req.json<{ oldPassword: string; newPassword: string }>()
  if (!isPassword(user, oldPassword)) return refused(c, 'Incorrect username or password')
  if (!isAllowed(newPassword)) return refused(c, 'The password needs 8 to 16 characters')
  Object.assign(user, { password: hashPassword(newPassword), mustRenewPassword: false })
  return done(c)
})

account.on(...route(paths.authPwd), async (c) => {
  const { password } = await c.req.json<{ password: string }>()
  return done(c, isPassword(userOf(c), password) ? 1 : 0)
})

account.on(...route(paths.resetPwdBysms), async (c) => {
  const { phone, verifyCode, password } = await phoneForm(c)
  const user = findUser(phone)
  if (!user) return refused(c, 'user not exists')
  if (!isAllowed(password)) return refused(c, 'The password needs 8 to 16 characters')
  const refusal = refusalOf(phone, verifyCode)
  if (refusal) return refused(c, refusal)
  Object.assign(user, { password: hashPassword(password), mustRenewPassword: false })
  return done(c, 1)
})

account.on(...route(paths.skipResetPassword), (c) => {
  userOf(c).mustRenewPassword = false
  return done(c)
})

account.on(...route(paths.changeEmail), async (c) => {
  const user = userOf(c)
  const { email } = await c.req.json<{ email: string }>()
  // This service has a field of its own for the message.
  if (findUser(email))
    return c.json({ errorCode: 1001, errorMessage: 'Operation failed', errMsg: 'Email exist' })
  Object.assign(user, { email, isVerified: false })
  sendLink('confirm', email)
  return done(c)
})

account.on(...route(paths.resendEmail), async (c) => {
  const { email } = userOf(c)
  return sendLink('confirm', email) ? done(c) : refused(c, 'common.center.sent.cemail')
})

account.on(...route(paths.resendByEmail), async (c) => {
  const { email } = await c.req.json<{ email: string }>()
  const user = findUser(email)
  if (!user) return refused(c, 'user not exists', 2002)
  if (user.isActive) return refused(c, 'The account is active', 2003)
  sendLink('confirm', email)
  return done(c)
})

interface PhoneForm extends Verification {
  phone: string | number
  smsServiceType?: 'LOGIN' | 'RESET_PWD' | 'BIND_ACC'
  verifyCode?: string
  password?: string
}

/** Some screens send the number as a number. */
async function phoneForm(c: Context) {
  const form = await c.req.json<PhoneForm>()
  return { ...form, phone: String(form.phone) }
}

account.on(...route(paths.getCodeForBindPhone), async (c) => {
  const { phone, smsServiceType, ...verification } = await phoneForm(c)
  if (isGuest(c) && !isPerson(verification)) return refused(c, 'Please verify first', WRONG_VERIFICATION)
  if (smsServiceType === 'LOGIN' && !findUser(phone)) return refused(c, 'User not registered')
  if (smsServiceType === 'RESET_PWD' && !findUser(phone)) return refused(c, 'user not exists')
  return sendCode(phone) ? done(c, 1) : refused(c, 'Failed to send the verification code')
})

account.on(...route(paths.verificationCode), async (c) => {
  const { phone, verifyCode } = await phoneForm(c)
  const refusal = refusalOf(phone, verifyCode, true)
  return refusal ? refused(c, refusal) : done(c, 1)
})

account.on(...route(paths.bindPhone), async (c) => {
  const user = userOf(c)
  const { phone, verifyCode } = await phoneForm(c)
  const owner = findUser(phone)
  if (owner && owner !== user) return refused(c, 'Mobile phone already bound', NUMBER_TAKEN)
  const refusal = refusalOf(phone, verifyCode)
  if (refusal) return refused(c, refusal)
  user.boundPhone = phone
  return done(c, 1)
})

account.on(...route(paths.getBindPhone), (c) => done(c, { phone: userOf(c).boundPhone }))

/** Whoever has an account signs in with it. */
account.on(...route(paths.guestContact), async (c) => {
  const { contactEmail } = await c.req.json<{ contactEmail: string }>()
  return isGuest(c) && findUser(contactEmail) ? refused(c, 'common.user.exits') : done(c)
})

account.on(...route(paths.verifyPrivilege), (c) => {
  const { categories = [] } = companyOf(userOf(c)) ?? {}
  const wanted = c.req.query('categry') ?? ''
  return done(c, { status: categories.some((category) => category.startsWith(wanted)) ? 'S' : 'F' })
})

account.on(...route(paths.setLanguage), (c) => done(c, 'S'))

/** What each user wants to hear of: everybody starts with notices. */
const subscriptions = new Map<string, { typeName: string }[]>()
onReset(() => subscriptions.clear())

account.on(...route(paths.subscriptionList), (c) =>
  done(c, subscriptions.get(userOf(c).id) ?? [{ typeName: 'Push' }]),
)

account.on(...route(paths.updateSubscription), async (c) => {
  subscriptions.set(userOf(c).id, await c.req.json())
  return done(c)
})

account.on(...route(paths.imbrokerPushable), (c) => done(c, userOf(c).id))

account.on(...route(paths.usercenterApplyCancellation), (c) => {
  userOf(c).isClosed = true
  return done(c, { status: 'APPLIED' })
})

account.on(...route(paths.usercenterCancellationStatus), (c) =>
  done(c, { status: userOf(c).isClosed ? 'APPLIED' : 'NONE' }),
)

account.on(...route(paths.deletePush), (c) => {
  userOf(c)
  return c.json(true)
})
account.on(...route(paths.syncPush), (c) => done(c, userOf(c).id))
