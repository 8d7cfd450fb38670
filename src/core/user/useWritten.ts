import { NavigationRouteContext, type Route } from '@react-navigation/native'
import { reaction } from 'mobx'
import { use, useEffect, useState } from 'react'
import { currentUser } from './currentUser'
import { keepEntered } from './entered'
import { useAskToLeave } from './useAskToLeave'
import { forgetAtSignOut, keepForOwner } from './userData'

/** The forms that an expired session has closed, by their screen and what it was opened for. */
const waiting = new Map<string, object>()
keepForOwner(() => waiting.clear())

/** For a form whose screen has closed: tells the next one what was entered, and whether its answer was lost. */
const goOn = new WeakMap<object, (screen: string) => void>()

function placeOf(route?: Route<string>) {
  try {
    return JSON.stringify([route?.name, route?.params])
  } catch {
    // What it was opened for cannot be told from anything else.
    return route?.key ?? ''
  }
}

/**
 * The store of a form. When the session expires over it, it waits as it was typed: its owner finds it on the same
 * screen after the next sign-in, and nobody else does. It outlives its screen then, so it keeps no navigation.
 * Whoever leaves it half written is asked, unless `isKept` says that it waits by itself.
 */
export function useWritten<Store extends object>(make: () => Store, { isKept = false } = {}) {
  const route = use(NavigationRouteContext)
  const [place] = useState(() => placeOf(route))
  const [store] = useState(() => ((currentUser.isLogin && waiting.get(place)) || make()) as Store)
  const screen = route?.key ?? ''
  useEffect(() => {
    goOn.get(store)?.(screen)
    return () => void goOn.set(store, keepEntered(screen))
  }, [store, screen])
  // After that: it forgets what was entered when the screen closes.
  useAskToLeave(!isKept)
  useEffect(() => forgetAtSignOut(() => void waiting.set(place, store)), [place, store])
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
