import { observable, reaction, runInAction } from 'mobx'
import { send, silent } from '@/core/api/calls'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { routeIds } from '@/core/navigation/openScreens'
import { ErrorCode, isDone, isLost, isSaid, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { sumOf, withSending } from '@/core/request/sendKey'
import { serverTime } from '@/core/session/serverTime'
import { paths } from '@/core/settings/ApiEndpoints'
import type { Operation } from '@/core/settings/operations'
import { loadValue, saveValue } from '@/core/storage/stored'
import { translate } from '@/i18n/translate'
import { currentUser } from './currentUser'
import { ownKey } from './ownKey'

// Whatever a user sends is a thing: a withdrawal, the payment of one order, the request of one form. Before the call
// leaves, the phone writes down a question: what became of it? The answer strikes it out. When none comes, the question
// stays open, over the screen, the session and a restart. The next press on that thing asks the server first, and the
// application asks by itself after the owner's next sign-in or start. Guests and other users see nothing of it. What a guest
// has sent belongs to whoever signs in next, and so does its question.

/** What tells the owner of a send about it when its screen has gone. It is kept on the phone, so it holds no secret. */
export interface Described {
  /** Says that it was carried out, as "Withdrawal Successful". Without one, nobody is told. */
  title?: string
  /** Which one it was, as "USD 95.50 → Lantern Bank 7781". */
  text?: string
}

/** For servers that cannot say what became of a send. */
export interface Elsewhere {
  /** Tells from what can be read anyway, as the record that was paid. Nothing where that leaves a doubt. */
  find?(): Promise<boolean | undefined>
  /** Opens the place where the user can see it. */
  look?(): void
}

interface Question extends Described {
  /** By it the server knows the send. */
  key: string
  /** The sum of what it said: with other content it is another send. */
  content?: number
  time: number
  /** Its answer has not come, and will not come by itself. */
  isLost?: boolean
  /** The call that finds out, where the server cannot tell by the key. */
  ask?: readonly [to: Operation<'POST'>, body: object]
}

/** By the thing that was sent. */
type Questions = Record<string, Question>

const NAME = 'Unanswered'
/** The server remembers keys for longer. */
const A_WEEK = 7 * 86_400_000
/** The address is new: not every server has it. */
const NOT_KNOWN = 404
/** As servers refuse: the way is free. */
const NOT_CARRIED_OUT = 1001

/** The open questions of each user of this phone, as it keeps them. */
const questions = observable.map<string, Questions>(undefined, { deep: false })
/** What is being sent or asked now. */
const running = new Map<string, Promise<unknown>>()

const idOf = (owner: string, thing: string) => `${owner} ${thing}`
const newKey = () => [1, 2].map(() => Math.random().toString(36).slice(2)).join('')

/** Once for each owner. */
async function read(owner: string) {
  if (questions.has(owner)) return
  const kept = Object.entries((await loadValue<Questions>(owner)) ?? {})
  const recent = kept.filter(([, { time }]) => serverTime() - time < A_WEEK)
  const lost = recent.map(([thing, question]) => [thing, { ...question, isLost: true }])
  runInAction(() => questions.has(owner) || questions.set(owner, Object.fromEntries(lost)))
}

/** Reads the questions of whoever uses the phone, and answers under which name they are kept. */
async function ownQuestions() {
  const owner = ownKey(NAME)
  await Promise.all([owner, NAME].map(read))
  if (owner === NAME) return owner
  for (const [thing, question] of Object.entries(questions.get(NAME) ?? {})) {
    // Others still wait for their answer.
    if (!question.isLost) continue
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

/** Only the server's word closes a question that was open. A new one stays open where the call may have arrived. */
function conclude(owner: string, thing: string, question: Question, answer: Result) {
  const isOpen = question.isLost ? !isSaid(answer) : isLost(answer)
  void keep(owner, thing, isOpen ? { ...question, isLost: true } : undefined)
  // What was said of an earlier try no longer holds.
  if (question.isLost && isDone(answer)) Toast.clear()
}

function run<Answer>(id: string, work: () => Promise<Answer>) {
  const ending = work().finally(() => running.delete(id))
  running.set(id, ending)
  return ending
}

/** Whether it goes out now is the user's to say, who may look there first. */
const decide = (why: string, go: string, { text }: Described, look?: () => void) =>
  new Promise<number>((resolve) => {
    alerts.show({
      title: text ?? translate('lang_tips'),
      message: translate(why),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        ...(look ? [{ text: translate('lang_look_there'), onPress: look }] : []),
        { text: translate(go), onPress: () => resolve(NOT_CARRIED_OUT) },
      ],
      // It closes before the button does its work.
      onClose: () => setTimeout(resolve, 0, ErrorCode.REPEATED),
    })
  })

interface Asking extends Elsewhere {
  /** Nobody has pressed anything, and nobody is disturbed. */
  isUnasked?: boolean
  /** A session that is over is the sender's to mend. */
  keepsForm?: boolean
}

/** Asks, and sends nothing. */
async function findOut<Data>(
  owner: string,
  thing: string,
  question: Question,
  { find, look, isUnasked = false, keepsForm = false }: Asking,
): Promise<Result<Data>> {
  const { key, ask: [to, body] = [paths.whatBecameOf, { key }] } = question
  const background = isUnasked || keepsForm
  // The question is no part of the send that it is asked for.
  let answer = await withSending(undefined, () => send<Data>(to, body, { ...silent, background }))
  if (answer.errorCode === NOT_KNOWN && !isUnasked) {
    const isFound = await find?.()
    if (isFound === undefined)
      answer = { errorCode: await decide('lang_look_before_sending', 'lang_send_again', question, look) }
    else answer = { errorCode: isFound ? ErrorCode.SUCCESS : NOT_CARRIED_OUT }
  }
  conclude(owner, thing, { ...question, isLost: true }, answer)
  return answer
}

/** What the form in front sends: its screen, and the record that it is for. */
export function thingInFront() {
  const route = NavigationService.getCurrentRoute()
  return route ? [route.routeName, routeIds[route.routeName]?.(route)].filter(Boolean).join(' ') : ''
}

/** Whether the answer to the last one is missing. Observed. */
export const isUnanswered = (thing: string) => Boolean(questions.get(ownKey(NAME))?.[thing]?.isLost)

export interface SendOptions extends Described, Elsewhere {
  /** What the user has entered and the call does not say in the same words each time, as hours that count from the sending. */
  entered?: string | number
  /** With other content it is still the same: when the last one has arrived, nothing more goes out. */
  isOne?: boolean
  /** Each one makes a record of its own. When the last one has arrived after all, another goes out only if its user says so. */
  adds?: boolean
  /** Lets a user whose session is over sign in again. The call goes out once more if it answers true. */
  signIn?(): Promise<boolean>
}

/** Whoever has pressed is told that it is still not known. */
const stillLost = (answer: Result) =>
  isSessionOver(answer) || answer.errorCode === ErrorCode.REPEATED
    ? answer
    : { ...answer, errorCode: ErrorCode.NETWORK_UNKNOWN_ERROR }

/**
 * Sends a thing. Where the answer to the last one is missing, it asks for that first: when the same has arrived, that is the
 * answer. With other content it is another send; where that must not be, as with money, `askForLast` comes before.
 */
export async function sendThing<Data>(
  thing: string,
  call: () => Promise<Result<Data>>,
  { signIn, find, look, entered, isOne, adds, ...described }: SendOptions = {},
): Promise<Result<Data>> {
  const owner = await ownQuestions()
  const id = idOf(owner, thing)
  if (running.has(id)) return { errorCode: ErrorCode.REPEATED }
  return run(id, async () => {
    const keepsForm = Boolean(signIn)
    let question: Question = { ...described, key: newKey(), time: serverTime() }
    const admit = async (sum: number) => {
      const content = entered === undefined ? sum : sumOf([sum, entered])
      const last = questions.get(owner)?.[thing]
      if (last?.isLost) {
        const answer = await findOut(owner, thing, last, { find, look, keepsForm })
        if (!isSaid(answer)) return { answer: stillLost(answer) }
        // What was said of the lost answer no longer holds.
        Toast.clear()
        if (isDone(answer)) {
          if (isOne || (last.content ?? content) === content) return { answer }
          const errorCode = adds && (await decide('lang_last_has_arrived', 'lang_Send', described, look))
          if (errorCode === ErrorCode.REPEATED) {
            // Whoever presses again is asked again, and the same is not made twice.
            await keep(owner, thing, last)
            return { answer: { errorCode } }
          }
        }
      }
      question = { ...question, content }
      // The application may end before the answer comes.
      await keep(owner, thing, question)
      return { key: question.key }
    }
    const go = () => withSending({ keepsForm, admit }, call)
    let answer = await go()
    if (isSessionOver(answer) && (await signIn?.()) && ownKey(NAME) === owner) answer = await go()
    // One that was only asked for has been dealt with.
    if (questions.get(owner)?.[thing]?.key === question.key) conclude(owner, thing, question, answer)
    return answer
  })
}

/** Before something is done elsewhere, as on the page of a payment provider: from now on `ask` finds out about it. */
export async function expectAnswer(thing: string, ask: Question['ask'], described: Described) {
  await keep(await ownQuestions(), thing, { ...described, ask, key: newKey(), time: serverTime() })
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
 * Asks what became of the last one, and sends nothing: the server answers it as it did the first time, or that it has not
 * come and will not be taken any more. Answers nothing where no question is open.
 */
export async function askForLast<Data>(
  thing: string,
  how: Asking = {},
): Promise<(Result<Data> & Described) | undefined> {
  const owner = await ownQuestions()
  const id = idOf(owner, thing)
  while (running.has(id)) await running.get(id)
  const question = questions.get(owner)?.[thing]
  if (!question) return undefined
  const answer = await run(id, () => findOut<Data>(owner, thing, question, how))
  return { ...answer, title: question.title, text: question.text }
}

/** Says what became of it. */
export function tellLast({ title = '', text = '', ...answer }: Result & Described) {
  const [heading, message] = isDone(answer) ? [title, text] : [text, translate('lang_not_carried_out')]
  alerts.show({ title: heading, message, buttons: [{ text: translate('lang_OK') }] })
}

/** Whoever comes back, or starts the application again, is told what became of what is still open. */
async function tellOwner() {
  const owner = await ownQuestions()
  for (const [thing, { title }] of Object.entries(questions.get(owner) ?? {})) {
    // What is being sent again tells it by itself.
    if (!title || running.has(idOf(owner, thing))) continue
    const last = await askForLast(thing, { isUnasked: true })
    if (ownKey(NAME) !== owner) return
    if (last && isSaid(last)) tellLast(last)
  }
}

/** For the start of the application. */
export const tellOwners = () =>
  reaction(() => currentUser.userInformation.userId, tellOwner, { fireImmediately: true })
