/*
 * Signs users in, registers new ones, and ends or renews their tokens. Sign-in and registration
 * read a JSON body, ask a function for the first reason to refuse it, and go on only when there is
 * none; the reason itself is sent back. A new token travels in the `authorization` header of the
 * answer, not in its body. Wrong tries are held in memory by user id and shared by the three
 * sign-in paths, and their number decides what the next try has to bring.
 */
import { type Context, Hono } from 'hono'
import { apiConfig } from '@/core/session/apiConfig'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { refusalOf, sendLink } from './outbox'
import { hashPassword, isAllowed, isPassword } from './passwords'
import { badgeOf } from './pictures'
import { companies } from './records/companies'
import { newId, onReset } from './records/lists'
import { findUser, type User, users } from './records/users'
import { at, done, refused } from './reply'
import { callerOf, endToken, issueToken } from './session'
import { isPerson, type Verification } from './verification'
import { isUnwanted } from './wording'

interface SignIn extends Verification {
  identifier?: string
  password?: string
  /** A one-time code in place of the password. */
  verifyCode?: string
}

/**
 * Milliseconds, counted from the last wrong try and not from the first.
 */
const PAUSE = 15 * 60_000

/** Wrong tries by user: the more there are, the harder the sign-in, until it has to pause. */
const wrongTries = new Map<string, { count: number; last: number }>()
onReset(() => wrongTries.clear())

/**
 * An entry older than the pause counts as none, though it stays in the map. The next wrong try
 * then overwrites it with a count of 1.
 */
function triesOf({ id }: User) {
  const tries = wrongTries.get(id)
  return tries && Date.now() - tries.last < PAUSE ? tries.count : 0
}

/**
 * Up to 2 wrong tries ask for nothing, 3 to 5 for "auto", and from 6 on for "slide".
 */
const verificationAfter = (tries: number) => (tries >= 6 ? 'slide' : tries >= 3 ? 'auto' : undefined)

/**
 * Gives the first reason against a sign-in, or undefined if it may go ahead. The checks for the
 * pause and for the verification come before the password is looked at, and return without
 * touching the count. So tries made during the pause do not lengthen it.
 */
function refusalOfSignIn(user: User, { identifier, password, verifyCode, ...verification }: SignIn) {
  const tries = triesOf(user)
  if (tries >= 10) return 'Too many attempts, please try again later'
  if (verificationAfter(tries) && !isPerson(verification)) return 'Please verify first'
  // A code, if sent, is checked in place of the password, even where both are there. The two
  // checks read in opposite ways: `refusalOf` gives something when the code is refused,
  // `isPassword` is true when the password fits.
  if (verifyCode ? refusalOf(String(identifier), verifyCode) : !isPassword(user, password)) {
    wrongTries.set(user.id, { count: tries + 1, last: Date.now() })
    return verifyCode ? 'The verification code has expired' : 'Incorrect username or password'
  }
  // Cleared before the account's state is looked at: the password or code was right, so an
  // inactive user is refused without a count against them.
  wrongTries.delete(user.id)
  if (!user.isActive) return 'common.user.exits.wait.active'
}

async function signIn(c: Context) {
  const form = await c.req.json<SignIn>()
  const identifier = String(form.identifier ?? '')
  const user = findUser(identifier)
  // A closed account is answered like an unknown one. No wrong try is noted here, since the counts
  // hang on a user's id.
  if (!user || user.isClosed)
    return refused(c, identifier.includes('@') ? 'User does not exist' : 'User not registered')
  const refusal = refusalOfSignIn(user, form)
  if (!refusal) {
    c.header('authorization', await issueToken(user))
    return done(c, { userId: user.id })
  }
  // Counted anew, since the refusal may just have added a try: the third wrong password already
  // tells the form to show "auto".
  const sc = verificationAfter(triesOf(user))
  return refused(c, refusal, 1001, sc ? { sc } : null)
}

interface Registration {
  email?: string
  password?: string
  companyName?: string
  contactName?: string
  phoneNumber?: string
  phoneDialingCode?: string
  phoneCountryCode?: string
  /** Proves a mainland number. */
  verifyCode?: string
  /** "GUEST" when a guest who left contact details registers, and is signed in at once. */
  source?: string
  /** Of that guest. */
  userId?: string
}

/**
 * The first failing check wins. A known address comes first, so somebody who registers twice
 * learns whether the account still waits for activation, whatever else the form holds.
 */
function refusalOfRegistration(form: Registration) {
  const { email = '', password, companyName, contactName } = form
  const known = findUser(email)
  if (known) return known.isActive ? 'common.user.exits' : 'common.user.exits.wait.active'
  if (!email.includes('@') || !isAllowed(password))
    return 'An email address and a password of 8 to 16 characters are required'
  // Case and outer blanks do not tell names apart: " ACME " is taken if "Acme" exists. Without a
  // company name nothing matches.
  if (companies.some(({ name }) => name.toLowerCase() === companyName?.trim().toLowerCase()))
    return 'common_company_name_exist_already'
  if (isUnwanted(companyName)) return 'common.content.check.company.name.nopass'
  if (isUnwanted(contactName)) return 'common.content.check.user.name.nopass'
  if (!form.verifyCode || !form.phoneNumber) return
  return findUser(form.phoneNumber)
    ? 'Mobile phone already bound'
    : refusalOf(form.phoneNumber, form.verifyCode)
}

async function register(c: Context) {
  const form = await c.req.json<Registration>()
  const refusal = refusalOfRegistration(form)
  if (refusal) return refused(c, refusal)
  const { email = '', password = '', contactName, phoneNumber = '' } = form
  const name = contactName || email.split('@')[0] || ''
  const user: User = {
    id: newId(),
    email,
    name,
    avatar: badgeOf(name),
    phoneDialingCode: form.phoneDialingCode ?? '',
    phoneCountryCode: form.phoneCountryCode ?? '',
    phoneNumber,
    boundPhone: form.verifyCode ? phoneNumber : undefined,
    companyName: form.companyName,
    isVerified: false,
    isActive: Boolean(form.verifyCode) || form.source === 'GUEST',
    guestId: form.source === 'GUEST' ? form.userId : undefined,
    password: hashPassword(password),
  }
  users.push(user)
  sendLink('confirm', email)
  return done(c, { userId: user.id, email })
}

/**
 * Drops the first character of the `uri`, whatever it is, before joining it to the base, so each
 * `uri` has to begin with its slash.
 */
const path = ({ uri }: { uri: string }) => at(BASE_URL, uri.slice(1))

/** Single sign-on. These calls come with whatever token the application still has, so a stale one hinders none. */
export const signon = new Hono()

// One handler serves all three paths; whether a password or a code is checked depends on the body,
// not on the path.
signon.post(path(apiConfig.login), signIn)
signon.post(path(apiConfig.hrbLogin), signIn)
signon.post(path(apiConfig.mobileDomesticLogin), signIn)
signon.post(path(apiConfig.register), register)

signon.post(path(apiConfig.logout), (c) => {
  endToken(c.req.header('authorization') ?? '')
  return done(c)
})

signon.get(path(apiConfig.refreshToken), async (c) => {
  c.header('authorization', await issueToken(await callerOf(c)))
  return done(c)
})
