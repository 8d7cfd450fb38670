import {
  NavigationRouteContext,
  type Route,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native'
import { autorun, reaction, runInAction, when } from 'mobx'
import { use, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { type AlertMessage, alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { pageOf, routeIds } from '@/core/navigation/openScreens'
import { forms, isUnsent, unsent } from '@/core/navigation/unsent'
import { isLeftByUser, noteBackPress } from '@/core/navigation/wayBack'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import { currentUser } from './currentUser'
import { inPause, noteTyping } from './inPause'
import {
  isAnySending,
  isBeingSent,
  isUnanswered,
  mayHaveArrived,
  type SendOptions,
  sendThing,
  thingInFront,
} from './sends'
import {
  formFor,
  formOn,
  isAnyWaiting,
  isLasting,
  type Lasting,
  type WrittenForm,
  waitingAt,
  waitsForOwner,
} from './writtenForms'

// What a user writes, from the first letter until it has arrived:
// - An input tells its screen that something was entered (`useEntered`, `useChosen`).
// - From then on, whoever goes back is asked (`useAskToLeave`), until it was sent (`sendEntered`, `noteSent`).
// - When the session expires, the form closes and its store waits. Its owner finds it on the same screen after the next
//   sign-in, as it was, and is asked again before leaving it.
// - A form that has found the session over while it was sending stays open under the sign-in. Its owner goes on with it.
//   When anybody else signs in there, it closes.
// - It outlives the application, too, where its store is `Lasting`. What was sent without an answer comes back as well: the next
//   press asks first what became of it.
// A screen needs `useWritten` alone for all this. `writtenForms.ts` has the record of each form.

export { isUnsent, type Lasting, waitsForOwner }

/** An update would take it from its user. */
export const isAnythingUnsent = () =>
  // A search that was left says nothing any more.
  NavigationService.getRouteKeys().some(isUnsent) || isAnyWaiting() || isAnySending()

const screenInFront = () => NavigationService.getCurrentRoute()?.key ?? ''

export function noteEntered(screen?: string) {
  noteTyping()
  if (screen && !isUnsent(screen)) runInAction(() => unsent.add(screen))
  formOn(screen ?? '')?.noteEntered()
}

/** What was entered has arrived: nothing keeps its screen from closing any more. */
export function noteSent(screen = screenInFront(), form = formOn(screen)) {
  form?.forget()
  runInAction(() => unsent.delete(screen))
}

/** Sends what was entered on the screen in front. Where that sends several things, `thing` tells them apart. */
export async function sendEntered<Data>(
  call: () => Promise<Result<Data>>,
  thing = thingInFront(),
  options?: SendOptions,
  screen = screenInFront(),
) {
  const form = formOn(screen)
  const answer = await sendThing(thing, call, {
    ...options,
    onLeaving: ({ time, record }) => form?.noteLeaving({ thing, time, record }),
  })
  if (isDone(answer)) noteSent(screen, form)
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
    const form = formOn(screen)
    // What was sent, and whose answer was lost, has come: that is why nothing is left.
    if (isOver && isLost(screen)) noteSent(screen)
    else form?.shelve(isOver)
  }, [isOver, screen])
}

const isLost = (screen: string) => isUnanswered(formOn(screen)?.sent?.thing ?? '')

type Question = (leave: () => void, screen: string) => Pick<AlertMessage, 'title' | 'message' | 'buttons'>

/** Whether a send whose answer is missing has arrived, nobody knows. */
const mayItBeLost: Question = (leave, screen) => ({
  title: translate('lang_leave_form'),
  message: translate(isLost(screen) ? 'lang_maybe_sent' : 'lang_leave_form_text'),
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

/** Its answer may still come: it comes back only without one. */
const isBeingSentNow = ({ sent }: WrittenForm) => sent !== undefined && isBeingSent(sent.thing)

/** What its user has left there last. What may have arrived for another `page` waits there. */
const lastAt = (place: string, page?: string) =>
  waitingAt(place).findLast(
    ({ sent }) => !page || !sent || sent.thing === page || !mayHaveArrived(sent.thing),
  )

/** A sign-in says that it has succeeded, and would cover this: so it comes after that. */
const tell = (news: string) => void Promise.resolve().then(() => Toast.info(translate(news), Toast.LONG))

/** Goes on with what the phone has of it, once its record has come. */
export function useTakenBack(form: WrittenForm, route?: Route<string>, page?: string) {
  const openAnew = useEvent(
    () => route && NavigationService.replaceRoute(route.key, ...([route.name, route.params] as RouteLink)),
  )
  useEffect(() => {
    const { store } = form
    if (!isLasting(store)) return
    const isReady = () =>
      currentUser.isLogin &&
      // What several screens write adds a record, and waits for none.
      (form.isShared || !store.read?.says || store.read.says() !== undefined) &&
      !waitingAt(form.place).some(isBeingSentNow)
    const isGuest = !currentUser.isLogin
    const goOn = () => {
      const isTyped = form.isHalfWritten
      const left = lastAt(form.place, page)
      // `SharedForm` takes back by itself what is not void.
      if (!left || (form.isShared ? left.isOfNow : isTyped)) return
      try {
        const news = form.goOnWith(left)
        // Who has typed it anew as a guest does not miss the old one.
        if (news && !(isTyped && isGuest)) tell(news)
      } catch (error) {
        console.warn('What was written cannot be taken back', error)
        // Half of it may stand there.
        openAnew()
        tell('lang_written_is_gone')
      }
    }
    const stops = [when(isReady, goOn), autorun(() => form.keep(), { scheduler: inPause })]
    return () => {
      for (const stop of stops) stop()
    }
  }, [form, page])
}

interface Options {
  /** It waits by itself, and nobody is asked before leaving it. */
  isKept?: boolean
  /** So it does over an expired session: `make` answers what was written last, be it as a guest since then. */
  isNewest?: boolean
  /** The same in forms that are one to their user, whoever they are opened for: what was written in one goes on in the other. */
  alike?: string
}

/**
 * The store of a form, in place of `useState`. It outlives its screen, so it keeps no navigation. Whoever leaves it half
 * written is asked.
 */
export function useWritten<Store extends object>(
  make: () => Store,
  { isKept = false, isNewest = false, alike }: Options = {},
) {
  const route = use(NavigationRouteContext)
  const screen = route?.key ?? ''
  const [{ form, store }] = useState(() => {
    const place = alike ?? placeOf(route)
    // One that is alike was made for somebody else.
    const last = isNewest || alike ? undefined : lastAt(place)
    if (last?.store && !isBeingSentNow(last)) return { form: last, store: last.store as Store }
    const store = make()
    return { form: formFor(place, store), store }
  })
  useEffect(() => form.open(screen), [form, screen])
  useTakenBack(form, route, alike && route && pageOf(route))
  // After these: it forgets what was entered when the screen closes.
  useAskToLeave(!isKept)
  return store
}
