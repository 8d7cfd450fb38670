import { observable, reaction, runInAction } from 'mobx'
import { send, unasked } from '@/core/api/calls'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { pageOf } from '@/core/navigation/openScreens'
import { ErrorCode, isDone, isLost, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { readingOnly, withSending } from '@/core/request/quietly'
import { sumOf } from '@/core/request/sendKey'
import { serverTime } from '@/core/session/serverTime'
import { paths } from '@/core/settings/ApiEndpoints'
import { isThere, type Operation } from '@/core/settings/operations'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { loadValue, saveValue } from '@/core/storage/stored'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { onOtherTab } from '@/platform/otherTabs'
import { currentUser } from './currentUser'
import { ownKey } from './ownKey'
import { noteArrived } from './writtenForms'

// Whatever a user sends is a thing: a withdrawal, the payment of one order, the request of one form. Before the call
// leaves, the phone writes down a question: what became of it? The answer strikes it out. When none comes, the question
// stays open, over the screen, the session and a restart. The next press on that thing asks first: the server, which need
// not know; then a record that would show it; then the user. The application asks the server by itself after the owner's
// next sign-in or start. Guests and other users see nothing of it. What a guest has sent belongs to whoever signs in next,
// and so does its question.

/** What tells the owner of a send about it when its screen has gone. It is kept on the phone, so it holds no secret. */
export interface Described {
  /** Says that it was carried out, as "Withdrawal Successful". Without one, nobody is told. */
  title?: string
  /** Which one it was, as "USD 95.50 → Lantern Bank 7781". */
  text?: string
  /** By what its user can tell whether it was carried out, as the balance from before. */
  note?: string
  /** The sum of what its record says once it has arrived. Nothing where that said so before, and cannot tell. */
  record?: number
}

/** One whose answer is missing. */
export interface LastSent extends Described {
  /** When it went out, by the server's time. */
  time: number
}

/** What is sent, with all that finds out about it: its first call, its repeats and each question about it take the same. */
export interface Thing extends Described {
  thing: string
  /**
   * Whether the last one can be seen to have arrived, as in the record that was paid. What cannot be seen yet may still come.
   */
  find?(last: LastSent): Promise<boolean | undefined>
  /**
   * The place where the user can see it. It opens above the form, which keeps what was typed. A function does all by itself, as
   * where money is sent, whose form has done its work.
   */
  look?: RouteLink | (() => void)
  /** Key of what the user is asked in place of that, where there is none. */
  doubt?: string
}

/** A call that finds out, where the server cannot tell by the key. */
interface Asked {
  to: Operation<'POST'>
  body: object
  /** The one code that says that nothing was done, nor will be. After any other refusal it is still not known. */
  notDone: number
}

interface Question extends LastSent {
  /** By it the server knows the send. Other sites know none. */
  key?: string
  /** The sum of what it said: with other content it is another send. */
  content?: number
  /**
   * `lost`: its answer has not come, and will not come by itself. `again`: nobody knows what became of it, and its user sends it
   * again. The same under the same key is done once.
   */
  state?: 'lost' | 'again'
  ask?: Asked
  /** The last one, with other content, of which nobody knows either. It counts again when this one was not carried out. */
  before?: Question
}

interface Found<Data> {
  /** `again`: nobody knows, and its user sends it again. */
  became: 'arrived' | 'notArrived' | 'again' | 'unknown'
  /** What the server said then, or why that is not known. */
  answer: Result<Data>
}

/** What became of the last one, and which one it was. */
export type Last<Data = unknown> = Found<Data> & Described

/** By the thing that was sent. */
type Questions = Record<string, Question>

const NAME = 'Unanswered'
/** The server remembers keys for longer. */
const A_WEEK = 7 * 86_400_000
/** It has not come, and will not be taken any more. */
const NOT_ARRIVED = 1001

/** The open questions of each user of this phone, as it keeps them. */
const questions = observable.map<string, Questions>(undefined, { deep: false })
/** What is being sent or asked now. Whoever waits for it learns what became of it. */
const running = new Map<string, Promise<Last>>()

const idOf = (owner: string, thing: string) => `${owner} ${thing}`
const newKey = () => [1, 2].map(() => Math.random().toString(36).slice(2)).join('')

async function onPhone(owner: string) {
  const kept = Object.entries((await loadValue<Record<string, Question | null>>(owner)) ?? {})
  // A broken one must not keep the others from being read.
  return kept.filter(
    (one): one is [string, Question] => one[1] !== null && serverTime() - one[1].time < A_WEEK,
  )
}

const asLost = (kept: [string, Question][]): Questions =>
  Object.fromEntries(kept.map(([thing, question]) => [thing, { ...question, state: 'lost' }]))

/** Once for each owner. */
async function read(owner: string) {
  if (questions.has(owner)) return
  const kept = await onPhone(owner)
  if (questions.has(owner)) return
  runInAction(() => questions.set(owner, asLost(kept)))
  onOtherTab(owner, () => followOtherTab(owner))
}

/** What another tab has lost, or settled. What is under way here is still its own, and what is only under way there is theirs. */
async function followOtherTab(owner: string) {
  const kept = await onPhone(owner)
  const known = questions.get(owner) ?? {}
  const own = Object.entries(known).filter(([, { state }]) => !state)
  const lost = asLost(kept.filter(([thing, { state }]) => state || known[thing]))
  runInAction(() => questions.set(owner, { ...lost, ...Object.fromEntries(own) }))
}

/** For the start of the application. */
export async function readQuestions() {
  running.clear()
  questions.clear()
  await ownQuestions()
}

/** Reads the questions of whoever uses the phone, and answers under which name they are kept. */
async function ownQuestions() {
  const owner = ownKey(NAME)
  await Promise.all([owner, NAME].map(read))
  if (owner === NAME) return owner
  for (const [thing, question] of Object.entries(questions.get(NAME) ?? {})) {
    // Others still wait for their answer.
    if (question.state !== 'lost') continue
    void keep(owner, thing, question)
    void keep(NAME, thing)
  }
  return owner
}

/** Without a question, the thing has none any more. */
function keep(owner: string, thing: string, question?: Question) {
  const { [thing]: _, ...others } = questions.get(owner) ?? {}
  const kept = question ? { ...others, [thing]: question } : others
  runInAction(() => questions.set(owner, kept))
  return saveValue(owner, kept)
}

/**
 * It stays open where the call may have arrived. A refusal of what was sent again says nothing of the first try. `isOwn`: it
 * still says all of this one, so that its user, who has decided about the first, can go on.
 */
function conclude(owner: string, thing: string, question: Question, answer: Result, isOwn: boolean) {
  const isOpen = question.state === 'again' ? !isDone(answer) : isLost(answer)
  if (isDone(answer)) noteArrived(question.time)
  const open = isOpen || isDone(answer) ? isOpen && question : question.before
  const state = isOwn && !isLost(answer) ? 'again' : 'lost'
  void keep(owner, thing, open ? { ...open, state } : undefined)
}

function run<Data>(id: string, work: () => Promise<Last<Data>>) {
  const ending = work().finally(() => running.delete(id))
  running.set(id, ending)
  return ending
}

const lookAt = (look: NonNullable<Thing['look']>) =>
  typeof look === 'function' ? look() : NavigationService.openAbove(look)

/** Whether it goes out now is the user's to say, who may look there first. */
const decide = (why: string, go: string, { text, note }: Described, look?: Thing['look']) =>
  new Promise<boolean>((resolve) => {
    alerts.show({
      title: text ?? translate('lang_tips'),
      message: [translate(why), note].filter(Boolean).join('\n'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        ...(look ? [{ text: translate('lang_look_there'), onPress: () => lookAt(look) }] : []),
        { text: go, onPress: () => resolve(true) },
      ],
      // It closes before the button does its work.
      onClose: () => setTimeout(resolve, 0, false),
    })
  })

/** Its user may have something else sent by now: then the button names that. */
function goOnWith(text: string | undefined, last: Described) {
  if (text === undefined || text === last.text) return translate('lang_send_again')
  return text ? labelled(translate('lang_Continue'), text) : translate('lang_Continue')
}

/** Only an answer that repeats the key, or the call's own, is meant for it. All else says that this server does not know. */
async function askServer<Data>({ key, ask }: Question): Promise<Found<Data> | undefined> {
  const { to, body, notDone } = ask ?? { to: paths.whatBecameOf, body: { key }, notDone: NOT_ARRIVED }
  if (!key || !isThere(to)) return undefined
  const { data: answer } = await readingOnly(() =>
    send<Result<Data> & { key?: string }>(to, body, { ...unasked, raw: true }),
  )
  if (!answer || (!ask && answer.key !== key)) return undefined
  if (isDone(answer)) return { became: 'arrived', answer }
  return answer.errorCode === notDone ? { became: 'notArrived', answer } : undefined
}

/** Asks whoever can know: the server, the record, and at last the user, where that is who wants to know. */
async function ask<Data>(
  { find, look, doubt = 'lang_look_before_sending', text }: Thing,
  question: Question,
  isPressed: boolean,
  goesOn?: boolean,
): Promise<Found<Data>> {
  if (!(await AppStatusStore.getServerReachable())) return { became: 'unknown', answer: failure() }
  const told = await askServer<Data>(question)
  if (told) return told
  if (find && (await readingOnly(() => find(question))))
    return { became: 'arrived', answer: { errorCode: ErrorCode.SUCCESS } }
  const go = goOnWith(text, question)
  const isAgain = goesOn || (isPressed && (await decide(doubt, go, question, look)))
  return { became: isAgain ? 'again' : 'unknown', answer: { errorCode: ErrorCode.REPEATED } }
}

/** Finds out, and sends nothing. Answers which one it was, too: when the last has not come, the one before is open again. */
async function findOut<Data>(
  owner: string,
  sent: Thing,
  question: Question,
  isPressed = true,
  goesOn?: boolean,
): Promise<Found<Data> & { question: Question }> {
  const found = await ask<Data>(sent, question, isPressed, goesOn)
  const { became } = found
  const { before } = question
  if (became === 'notArrived' && before)
    return findOut(owner, sent, { ...before, state: 'lost' }, isPressed, goesOn)
  const isOpen = became === 'unknown' || became === 'again'
  if (became === 'arrived') noteArrived(question.time)
  const state = became === 'again' ? 'again' : 'lost'
  await keep(owner, sent.thing, isOpen ? { ...question, state } : undefined)
  // What was said of the lost answer no longer holds.
  if (became !== 'unknown') Toast.clear()
  return { ...found, question }
}

/** What the form in front sends: its screen, and the record that it is for. */
export function thingInFront() {
  const route = NavigationService.getCurrentRoute()
  return route ? pageOf({ name: route.routeName, params: route.params }) : ''
}

/** The last one, as long as its answer is missing. Observed. */
export function lastUnanswered(thing: string): LastSent | undefined {
  const question = questions.get(ownKey(NAME))?.[thing]
  return question?.state === 'lost' ? question : undefined
}

/** Whether the answer to the last one is missing. Observed. */
export const isUnanswered = (thing: string) => lastUnanswered(thing) !== undefined

/** It has gone out, and nobody has said what became of it. Observed. */
export const mayHaveArrived = (thing: string) => questions.get(ownKey(NAME))?.[thing] !== undefined

/** Its answer may still come. Observed. */
export function isBeingSent(thing: string) {
  const question = questions.get(ownKey(NAME))?.[thing]
  return question !== undefined && !question.state
}

/** Also what is being done elsewhere, as on the page of a payment provider. */
export const isAnySending = () =>
  running.size > 0 || [...questions.values()].some((kept) => Object.values(kept).some(({ state }) => !state))

export interface SendOptions extends Omit<Thing, 'thing'> {
  /** What the user has entered and the call does not say in the same words each time, as hours that count from the sending. */
  entered?: string | number
  /** With other content it is still the same: when the last one has arrived, nothing more goes out. */
  isOne?: boolean
  /** Each one makes a record of its own. When the last one has arrived after all, another goes out only if its user says so. */
  adds?: boolean
  /**
   * A one-time code, which counts once, confirms it. With the `same` code as before, it goes out again without a question. A
   * `new` one was asked for after its user had decided about the last send.
   */
  code?: 'same' | 'new'
  /** It is leaving the phone: from now on, nobody knows what becomes of it. */
  onLeaving?(sent: LastSent): void
  /** Why it may not go out now: what it stands on can have changed since it was read. */
  objection?(): Promise<Result | undefined>
  /** Lets a user whose session is over sign in again. The call goes out once more if it answers true. */
  signIn?(): Promise<boolean>
}

/**
 * Sends a thing. Where the answer to the last one is missing, it asks for that first: when the same has arrived, that is the
 * answer. With other content it is another send; where that must not be, as with money, `askForLast` comes before.
 */
export async function sendThing<Data>(
  thing: string,
  call: () => Promise<Result<Data>>,
  {
    signIn,
    find,
    look,
    doubt,
    entered,
    isOne,
    adds,
    code,
    objection,
    onLeaving,
    ...described
  }: SendOptions = {},
): Promise<Result<Data>> {
  const owner = await ownQuestions()
  const id = idOf(owner, thing)
  if (running.has(id)) return { errorCode: ErrorCode.REPEATED }
  const { title, text } = described
  const open = () => questions.get(owner)?.[thing]
  const wantsAnother = () => decide('lang_last_has_arrived', translate('lang_Send'), { text }, look)
  /** Why it may not go out. Guests are told less than users: what they have read cannot be compared after a sign-in. */
  const objected = () => readingOnly(async () => (owner === ownKey(NAME) ? objection?.() : undefined))

  /** Finds out about the last one. Answers what the user is told where nothing goes out after that. */
  async function settle(last: Question, content: number): Promise<Result | undefined> {
    // Who has decided is not asked twice. The server is: it may take nothing more under that key.
    const goesOn = code === 'same' || last.state === 'again'
    const asked = { thing, find, look, doubt, text }
    const { became, answer, question } = await findOut(owner, asked, last, true, goesOn)
    const hasArrived = became === 'arrived'
    const isSame = isOne || (question.content ?? content) === content
    if (became === 'unknown' || (hasArrived && isSame)) return answer
    if (hasArrived && adds && !(await wantsAnother())) {
      // Whoever presses again is asked again, and the same is not made twice.
      await keep(owner, thing, { ...question, state: 'lost' })
      return { errorCode: ErrorCode.REPEATED }
    }
    // What the last one has made of the record is no objection, but what others have since.
    const isOwn = hasArrived && (await readingOnly(async () => find?.(question)))
    const changed = isOwn ? undefined : await objected()
    // Where nothing goes out after all, no more is known than before.
    if (changed && !isSessionOver(changed) && became === 'again') await keep(owner, thing, question)
    return changed
  }

  const sent = await run<Data>(id, async () => {
    let question: Question | undefined
    const admit = async (sum: number, isElsewhere = false) => {
      const content = entered === undefined ? sum : sumOf([sum, entered])
      const last = open()
      const answer = last?.state && (await settle(last, content))
      if (answer) return { answer }
      const decided = open()
      // After a new sign-in, this one itself is open.
      const before = decided?.state === 'again' ? decided : decided === question ? decided?.before : undefined
      const key = isElsewhere ? undefined : newKey()
      const another = { ...described, content, key, time: serverTime(), before }
      question = before?.content === content ? before : another
      onLeaving?.(question)
      // The application may end before the answer comes.
      await keep(owner, thing, question)
      return { key: question.key }
    }
    const attempt = async (isBack?: typeof signIn): Promise<Result<Data>> => {
      // What is open is asked for first: it may have changed the record itself.
      const changed = open()?.state === 'lost' ? undefined : await objected()
      const answer = changed
        ? { ...changed, data: undefined }
        : await withSending({ keepsForm: Boolean(signIn), admit }, call)
      // What a guest has sent belongs to whoever signs in there.
      const goesOn = isSessionOver(answer) && (await isBack?.()) && [NAME, ownKey(NAME)].includes(owner)
      return goesOn ? attempt() : answer
    }
    const answer = await attempt(signIn)
    if (__DEV__ && !question && isDone(answer) && answer.from === 'server')
      throw new Error(`"${thing}" went out without a key: what it waits for belongs into \`after\``)
    // One that was only asked for has been dealt with.
    if (question && open() === question) conclude(owner, thing, question, answer, code === 'new')
    return { became: isDone(answer) ? 'arrived' : 'unknown', answer, title, text }
  })
  return sent.answer
}

/**
 * Has something done elsewhere, as on the page of a payment provider: from then on `ask` finds out about it. `go` leads
 * there. Both answer false where that place did not open.
 */
export async function doElsewhere({ thing, title, text }: Thing, ask: Asked, go: () => Promise<boolean>) {
  const owner = await ownQuestions()
  const before = questions.get(owner)?.[thing]
  const question: Question = { title, text, ask, key: newKey(), time: serverTime(), before }
  await keep(owner, thing, question)
  const hasOpened = await go()
  const open = questions.get(owner)?.[thing]
  if (!hasOpened) await keep(owner, thing, before && { ...before, state: 'lost' })
  // Whoever has asked meanwhile has heard too early that nothing was done.
  else if (open?.key !== question.key) await keep(owner, thing, { ...question, before: open })
  return hasOpened
}

/** What became of the last one is known from elsewhere, as from its record, or the next is another in any case. */
export async function forgetSend(thing: string) {
  const owner = await ownQuestions()
  if (!questions.get(owner)?.[thing]) return
  void keep(owner, thing)
  // What was said of the lost answer no longer holds.
  Toast.clear()
}

/**
 * Asks what became of the last one, and sends nothing. Answers nothing where no question is open. What is still being sent is
 * waited for: when it arrives, that is the answer. Whoever has not pressed anything is not asked: what the server does not
 * know then waits for the next press.
 */
export async function askForLast<Data>(sent: Thing, isPressed = true): Promise<Last<Data> | undefined> {
  const owner = await ownQuestions()
  const id = idOf(owner, sent.thing)
  let last: Last | undefined
  while (running.has(id)) last = await running.get(id)
  if (last?.became === 'arrived') return last as Last<Data>
  const question = questions.get(owner)?.[sent.thing]
  // Who has decided to send it again is not asked twice.
  if (!question || question.state === 'again') return undefined
  return run(id, async () => {
    const { became, answer, question: asked } = await findOut<Data>(owner, sent, question, isPressed)
    return { became, answer, title: asked.title, text: asked.text }
  })
}

/** Says what became of it, where the server or a record has told. */
export function tellLast({ became, title = '', text = '' }: Last) {
  if (became !== 'arrived' && became !== 'notArrived') return
  const [heading, message] = became === 'arrived' ? [title, text] : [text, translate('lang_not_carried_out')]
  alerts.show({ title: heading, message, buttons: [{ text: translate('lang_OK') }] })
}

/** Whoever comes back, or starts the application again, is told what became of what is still open. */
async function tellOwner() {
  const owner = await ownQuestions()
  for (const [thing, question] of Object.entries(questions.get(owner) ?? {})) {
    // What is being sent again tells it by itself.
    if (!question.title || running.has(idOf(owner, thing))) continue
    const last = await askForLast({ thing }, false)
    // The page on which it is done may still be open: the next press asks again.
    const mayFollow = question.ask && last?.became === 'notArrived'
    if (mayFollow && !questions.get(owner)?.[thing]) void keep(owner, thing, { ...question, state: 'lost' })
    // It is told once, and asked for again by the next press in its form.
    if (last?.became === 'arrived' && noteArrived(question.time))
      void keep(owner, thing, { ...question, title: undefined, state: 'lost' })
    if (ownKey(NAME) !== owner) return
    if (last && !mayFollow) tellLast(last)
  }
}

/** For the start of the application. */
export const tellOwners = () =>
  reaction(() => currentUser.userInformation.userId, tellOwner, { fireImmediately: true })
