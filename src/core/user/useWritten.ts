import {
  NavigationRouteContext,
  type Route,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native'
import { autorun, reaction, runInAction, when } from 'mobx'
import { use, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { AppState } from 'react-native'
import { clock } from '@/common/clock'
import { plainly, type Said } from '@/common/said'
import { useEvent } from '@/common/useEvent'
import { type AlertMessage, alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { pageOf, routeIds } from '@/core/navigation/openScreens'
import { forms, isUnsent, unsent } from '@/core/navigation/unsent'
import { isLeftByUser, noteBackPress } from '@/core/navigation/wayBack'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { sumOf } from '@/core/request/sendKey'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import { currentUser } from './currentUser'
import { isAnyKept, keepForm, keptForm, keptPlace, noteOpenAgain } from './keptForms'
import { isAnySending, isUnanswered, openSince, type SendOptions, sendThing, thingInFront } from './sends'
import { forgetAtSignOut, keepForOwner } from './userData'

// What a user writes, from the first letter until it has been sent:
// - An input tells its screen that something was entered (`useEntered`, `useChosen`).
// - From then on, whoever goes back is asked (`useAskToLeave`), until it was sent (`sendEntered`, `noteSent`).
// - When the session expires, the form closes and its store waits. Its owner finds it on the same screen after the next
//   sign-in, as it was, and is asked again before leaving it.
// - A form that has found the session over while it was sending stays open under the sign-in. Its owner goes on with it.
//   When anybody else signs in there, it closes.
// - A form that takes long outlives the application, too, where its store is `Lasting`.
// A screen needs `useWritten` alone for all this.

/** The stores of forms that an expired session has closed, by their screen and what it was opened for. */
const waiting = new Map<string, object>()
/** Those on which something was entered. */
const halfWritten = new WeakSet<object>()
/** For one that comes back before any screen shows it. */
export const noteHalfWritten = (store: object) => void halfWritten.add(store)

// What one user has written is nothing for the next.
keepForOwner(() => {
  waiting.clear()
  runInAction(() => unsent.clear())
})

/** Its owner's session has expired: the phone must not keep it for anybody else. */
export const waitsForOwner = (store: object) => [...waiting.values()].includes(store)

/** An update would take it from its user. What waits for its owner is in memory alone, too. */
export const isAnythingUnsent = () =>
  // A search that was left says nothing any more.
  NavigationService.getRouteKeys().some(isUnsent) || waiting.size > 0 || isAnyKept() || isAnySending()

/** What was sent last from each open screen. */
const sentFrom = new Map<string, string>()
/** Those on which something was entered since. */
const changed = new Set<string>()
/** Screens on which something was entered that cannot be sent as things stand. */
const shelved = new Set<string>()

const screenInFront = () => NavigationService.getCurrentRoute()?.key ?? ''

export { isUnsent }

let enteredAt = 0

export function noteEntered(screen?: string) {
  enteredAt = clock()
  if (screen) changed.add(screen)
  if (screen && !unsent.has(screen)) runInAction(() => unsent.add(screen))
}

/** What was entered has arrived: nothing keeps its screen from closing any more. */
export function noteSent(screen = screenInFront()) {
  sentFrom.delete(screen)
  changed.delete(screen)
  shelved.delete(screen)
  runInAction(() => unsent.delete(screen))
}

/** Sends what was entered on the screen in front. Where that sends several things, `thing` tells them apart. */
export async function sendEntered<Data>(
  call: () => Promise<Result<Data>>,
  thing = thingInFront(),
  options?: SendOptions,
  screen = screenInFront(),
) {
  sentFrom.set(screen, thing)
  changed.delete(screen)
  const answer = await sendThing(thing, call, options)
  if (isDone(answer)) noteSent(screen)
  return answer
}

/** For inputs: answers what tells the screen around them that its user has entered something. */
export function useEntered() {
  const screen = use(NavigationRouteContext)?.key
  return () => noteEntered(screen)
}

/** The same for a row that opens a choice: it has another value afterwards. Answers what notes the press. */
export function useChosen(value: unknown) {
  const isPressed = useRef(false)
  const enter = useRef(useEntered())
  // Whoever sees the choice may go back at once.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for the value
  useLayoutEffect(() => {
    if (isPressed.current) enter.current()
    isPressed.current = false
  }, [value])
  return () => {
    isPressed.current = true
  }
}

/**
 * Nothing is left to send, as where somebody else was faster: what was entered keeps nobody on the screen. It does again once
 * it can be sent after all, as when a request that had run out is open again.
 */
export function useNothingLeft(isOver: boolean) {
  const screen = use(NavigationRouteContext)?.key ?? ''
  useEffect(() => {
    if (!isOver && shelved.has(screen)) noteEntered(screen)
    if (!isOver || !isUnsent(screen)) return
    // What was sent, and whose answer was lost, has come: that is why nothing is left.
    const hasGone = isUnanswered(sentFrom.get(screen) ?? '')
    noteSent(screen)
    if (!hasGone) shelved.add(screen)
  }, [isOver, screen])
}

type Question = (leave: () => void, screen: string) => Pick<AlertMessage, 'title' | 'message' | 'buttons'>

/** Whether a send whose answer is missing has arrived, nobody knows. */
const mayItBeLost: Question = (leave, screen) => ({
  title: translate('lang_leave_form'),
  message: translate(isUnanswered(sentFrom.get(screen) ?? '') ? 'lang_maybe_sent' : 'lang_leave_form_text'),
  buttons: [
    { text: translate('lang_leave_form_stay'), kind: 'cancel' },
    { text: translate('lang_leave_form_leave'), kind: 'destructive', onPress: leave },
  ],
})

/**
 * Asks a user who leaves a screen on which something was entered, and has not been sent. A screen that closes by
 * itself, as at the end of a session, closes without a question. Where it can be kept, the screen has a question of its own.
 */
export function useAskToLeave(asks = true, question = mayItBeLost) {
  const navigation = useNavigation()
  const { key } = useRoute()
  const [isEntered, setEntered] = useState(false)
  useEffect(() => reaction(() => isUnsent(key), setEntered, { fireImmediately: true }), [key])
  const takeBack = useRef<() => void>(undefined)
  useEffect(() => {
    forms.add(key)
    return () => void forms.delete(key)
  }, [key])
  useEffect(
    () => () => {
      // Its answer would close whatever has taken the place of this screen.
      takeBack.current?.()
      noteSent(key)
    },
    [key],
  )
  useEffect(() => {
    if (!asks || !isEntered) return
    return onBackKey(() => {
      noteBackPress()
      return false
    })
  }, [asks, isEntered])

  usePreventRemove(asks && isEntered, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action)
    // It may have been sent since the last drawing.
    if (!isUnsent(key) || !isLeftByUser(action)) return leave()
    // What is given up is no longer half written, or it would stay below where its user goes.
    const giveUp = () => {
      noteSent(key)
      leave()
    }
    // Two quick presses are one question.
    takeBack.current?.()
    takeBack.current = alerts.show({ ...question(giveUp, key), cancelable: true })
  })
}

function placeOf(route?: Route<string>) {
  if (route && routeIds[route.name]?.(route) !== undefined) return pageOf(route)
  try {
    return JSON.stringify([route?.name, route?.params])
  } catch {
    // What it was opened for cannot be told from anything else.
    return route?.key ?? ''
  }
}

/**
 * The store of a form that the phone keeps while it is half written. `written` says what was typed, and the record that it was
 * typed into: then all else can follow the record of now. Nothing secret, and nothing that moves money.
 */
export interface Lasting {
  readonly written: object | undefined
  /**
   * What its user's side has sent for that record so far, once it is there: nothing, `[]`, for a new one. When something else
   * stands there by now, what was typed is void.
   */
  readonly sent: readonly Said[] | undefined
  /** What the other side asks for there. Its user hears of it where that is something else by now. */
  readonly askedFor?: Said
  /** The same in forms that are one to their user, whoever they are opened for: one goes on with what was written in another. */
  readonly alike?: string
  /** After the record has come. */
  takeBack(written: unknown): void
}

const isLasting = (store: object): store is Lasting => 'takeBack' in store

const A_MOMENT = 500

/** A long form takes too long to be written down between two letters. Behind another application, no timer may run any more. */
function inPause(run: () => void) {
  let timer: ReturnType<typeof setTimeout>
  const end = () => {
    clearTimeout(timer)
    phone.remove()
    run()
  }
  const wait = (time: number) => {
    timer = setTimeout(() => {
      const rest = enteredAt + A_MOMENT - clock()
      if (rest > 0) wait(rest)
      else end()
    }, time)
  }
  const phone = AppState.addEventListener('change', (state) => state !== 'active' && end())
  wait(A_MOMENT)
}

/** Where long forms are open. A second one above the first begins anew, and leaves it what the phone keeps. */
const taken = new Set<string>()

/** What may have arrived comes back with the question whether it has: the next press asks that first. */
function useKeptForm(store: object, place: string, route?: Route<string>) {
  const screen = route?.key ?? ''
  const openAnew = useEvent(
    () => route && NavigationService.replaceRoute(screen, ...([route.name, route.params] as RouteLink)),
  )
  useEffect(() => {
    if (!isLasting(store) || taken.has(place)) return
    taken.add(place)
    let owner = currentUser.userInformation.userId
    const isHalfWritten = () => isUnsent(screen)
    const gone = () => {
      const thing = sentFrom.get(screen) ?? ''
      const time = openSince(thing, currentUser.userInformation.userId || owner || undefined)
      return time ? { thing, time, isChanged: changed.has(screen) } : undefined
    }
    const sentSoFar = () => sumOf(plainly(store.sent))
    const askedNow = () => sumOf(plainly(store.askedFor))
    const tellChanged = () => Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
    /** Goes on as it was when the application ended. */
    const goOn = () => {
      // Another one may still be open, or have arrived.
      const isFree = (other: string, sent = '') => !taken.has(other) && !isUnanswered(sent)
      const from = keptPlace(place, store.alike, isFree)
      const last = isUnsent(screen) ? undefined : keptForm(from)
      if (!last) return
      // The phone keeps it again in a moment: one that breaks the form does so once.
      keepForm(from)
      if (from !== place) waiting.delete(from)
      // Sent from another phone, or by a colleague: older amounts must not take the place of those. What was refused has none.
      const isAnySent = plainly(store.sent) !== undefined
      if (!last.written || (isAnySent && last.sent !== sentSoFar())) return tellChanged()
      try {
        store.takeBack(last.written)
        if (last.gone) {
          sentFrom.set(screen, last.gone.thing)
          noteOpenAgain(last.gone.time)
        }
        noteEntered(screen)
        if (!last.gone?.isChanged) changed.delete(screen)
        if (last.asked !== askedNow()) tellChanged()
      } catch (error) {
        console.warn('What was written cannot be taken back', error)
        // Half of it may stand there.
        openAnew()
        tellChanged()
      }
    }
    const keep = () => {
      // Whoever has to sign in again to send it may look for the code in the mail.
      owner = currentUser.userInformation.userId || owner
      const written = owner && isHalfWritten() && store.written
      const { alike } = store
      if (written)
        keepForm(place, written, { owner, alike, gone: gone(), sent: sentSoFar(), asked: askedNow() })
    }
    const stops = [
      when(() => currentUser.isLogin && store.sent !== undefined, goOn),
      reaction(isHalfWritten, (isSo) => !isSo && currentUser.isLogin && keepForm(place)),
      autorun(keep, { scheduler: inPause }),
      // The application may end before the answer comes.
      reaction(
        () => gone()?.time,
        (time) => time && keep(),
      ),
    ]
    return () => {
      // Nobody waits for the pause before the way back.
      keep()
      taken.delete(place)
      for (const stop of stops) stop()
    }
  }, [store, place, screen])
}

/**
 * The store of a form, in place of `useState`. It outlives its screen, so it keeps no navigation. Whoever leaves it half
 * written is asked, unless `isKept` says that it waits by itself. `isNewest`: so it does over an expired session, and `make`
 * answers what was written last, be it as a guest since then.
 */
export function useWritten<Store extends object>(
  make: () => Store,
  { isKept = false, isNewest = false } = {},
) {
  const route = use(NavigationRouteContext)
  const [place] = useState(() => placeOf(route))
  const [store] = useState(
    () => ((!isNewest && currentUser.isLogin && waiting.get(place)) || make()) as Store,
  )
  const screen = route?.key ?? ''
  useEffect(() => {
    if (halfWritten.has(store)) noteEntered(screen)
    return () => void (isUnsent(screen) ? halfWritten.add(store) : halfWritten.delete(store))
  }, [store, screen])
  useKeptForm(store, place, route)
  // After these: it forgets what was entered when the screen closes.
  useAskToLeave(!isKept)
  useEffect(
    () =>
      forgetAtSignOut(() => {
        waiting.set(place, store)
        noteOpenAgain(openSince(sentFrom.get(screen) ?? ''))
      }),
    [place, store, screen],
  )
  useEffect(
    () =>
      reaction(
        () => currentUser.isLogin,
        // It is in front of its owner again, also where it has stayed open.
        (isLogin) => isLogin && waiting.get(place) === store && waiting.delete(place),
        { fireImmediately: true },
      ),
    [place, store],
  )
  return store
}
