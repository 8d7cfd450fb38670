import { NavigationRouteContext } from '@react-navigation/native'
import { observable, runInAction } from 'mobx'
import { use, useEffect, useRef } from 'react'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode, isLost, type Result } from '@/core/request/ErrorCode'
import { withSendKey } from '@/core/request/sendKey'

/** The open screens on which something was entered that has not been sent, by their keys. */
const unsent = observable.set<string>()
/** Under which key each form was sent, while nobody has answered. */
const lostKeys = new Map<string, string>()

const screenInFront = () => NavigationService.getCurrentRoute()?.key ?? ''

export const isUnsent = (screen: string) => unsent.has(screen)

/** What was entered has arrived: nothing keeps its screen from closing any more. */
export const noteSent = (screen = screenInFront()) => runInAction(() => void unsent.delete(screen))

export function forgetEntered(screen: string) {
  noteSent(screen)
  lostKeys.delete(screen)
}

export function noteEntered(screen?: string) {
  if (!screen) return
  // It is not the same any more, also where only a time has changed.
  lostKeys.delete(screen)
  if (!unsent.has(screen)) runInAction(() => unsent.add(screen))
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for the value
  useEffect(() => {
    if (isPressed.current) enter.current()
    isPressed.current = false
  }, [value])
  return () => {
    isPressed.current = true
  }
}

const newKey = () => [1, 2].map(() => Math.random().toString(36).slice(2)).join('')

/**
 * Sends what was entered on a screen. When the answer gets lost and the same goes out once more, the server knows it by
 * its key, and answers what became of the first. What is no form of its own screen says itself which thing it is.
 */
export async function sendEntered<Data>(call: () => Promise<Result<Data>>, form = screenInFront()) {
  const key = lostKeys.get(form) ?? newKey()
  lostKeys.set(form, key)
  const answer = await withSendKey(key, call)
  // Codes below 0 are the phone's own: no server has said anything.
  const isAnswered = answer.errorCode >= 0 && !isLost(answer)
  if (isAnswered && lostKeys.get(form) === key) lostKeys.delete(form)
  if (answer.errorCode !== ErrorCode.SUCCESS) return answer
  noteSent(form)
  // What was said of an earlier try no longer holds.
  Toast.clear()
  return answer
}
