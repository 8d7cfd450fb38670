import { when } from 'mobx'
import type { Result } from './ErrorCode'

/** What the request layer knows of the send that a call belongs to. */
interface Sending {
  /** Its sender has the user sign in again: a session that is over neither alerts nor closes the form. */
  keepsForm: boolean
  /**
   * Before it goes out: the key for this content or, where the same has arrived before, what the server said then. What is only
   * read on the way has no key. `isElsewhere`: another site takes it, which knows no keys.
   */
  admit(content: number, isElsewhere?: boolean): Promise<{ key?: string } | { answer: Result }>
}

/** What the calls that are made at once belong to. */
interface Origin {
  /** The send that they are part of. */
  sending?: Sending
  /** Nobody has pressed anything. */
  isQuiet?: boolean
}

/** It lasts until the first `await`: tests watch that no later call loses it. */
export const origin = {
  now: {} as Origin,
  within<Answer>(its: Origin, call: () => Answer) {
    const around = origin.now
    origin.now = its
    try {
      return call()
    } finally {
      origin.now = around
    }
  },
}

export const withSending = <Answer>(sending: Sending, call: () => Answer) =>
  origin.within({ ...origin.now, sending }, call)

/** What is only read on the way of a send has no key, and a session that is over there is its sender's to mend. */
export const readingOnly = <Answer>(call: () => Answer) =>
  withSending({ keepsForm: true, admit: async () => ({}) }, call)

/** Nobody has pressed anything: the calls that are made at once show neither an indicator nor why they fail. */
export const quietly = <Answer>(call: () => Answer) => origin.within({ ...origin.now, isQuiet: true }, call)

export const sendingNow = () => origin.now.sending

export const isQuietNow = () => Boolean(origin.now.isQuiet)

/** For what runs after an `await`: it still belongs to the send, and to the silence, in which it was begun. */
export function carryingOn() {
  const its = origin.now
  return <Answer>(call: () => Answer) => origin.within(its, call)
}

/**
 * For calls that wait for something: `call` still belongs to the send, and to the silence, in which this has begun. What a send
 * waits for has no key of its own.
 */
export async function after<First, Answer>(
  first: () => First,
  call: (first: Awaited<First>) => Answer | Promise<Answer>,
) {
  const carryOn = carryingOn()
  const done = await (sendingNow() ? readingOnly(first) : first())
  return carryOn(() => call(done))
}

/**
 * For what renews itself: it does not overtake the answer that its user waits for, and comes once after it, however often it
 * was asked for.
 */
export function onceAfter(isAwaited: () => boolean) {
  let asked = 0
  return async <Answer>(run: () => Answer) => {
    const [mine, carryOn] = [++asked, carryingOn()]
    await when(() => !isAwaited())
    return mine === asked ? carryOn(run) : undefined
  }
}
