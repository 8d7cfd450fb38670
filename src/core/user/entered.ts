import { observable, runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ErrorCode, isLost, type Result } from '@/core/request/ErrorCode'
import { withSendKey } from '@/core/request/sendKey'
import { keepForOwner } from './userData'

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
  // It is not the same any more, also where only its validity has changed. A sheet is sent from the screen below it.
  lostKeys.delete(screen ?? screenInFront())
  if (screen && !unsent.has(screen)) runInAction(() => unsent.add(screen))
}

/** For a form that opens once more: answers what tells its next screen how far it had come on this one. */
export function keepEntered(screen: string) {
  const isEntered = isUnsent(screen)
  const lostKey = lostKeys.get(screen)
  return (next: string) => {
    if (isEntered) noteEntered(next)
    if (lostKey) lostKeys.set(next, lostKey)
  }
}

// What one user has entered is no question for the next.
keepForOwner(() => {
  runInAction(() => unsent.clear())
  lostKeys.clear()
})

const newKey = () => [1, 2].map(() => Math.random().toString(36).slice(2)).join('')

/**
 * Sends what was entered on a screen. When the answer gets lost and the same goes out once more, the server knows it by
 * its key, and answers what became of the first. Where a screen sends several things, `form` tells them apart.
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
