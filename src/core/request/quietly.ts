import { sendingNow, withSending } from './sendKey'

let isQuiet = false

/** Nobody has pressed anything: the calls that are made at once show neither an indicator nor why they fail. */
export function quietly<Answer>(run: () => Answer) {
  const around = isQuiet
  isQuiet = true
  try {
    return run()
  } finally {
    isQuiet = around
  }
}

export const isQuietNow = () => isQuiet

/** For what runs after an `await`: it still belongs to the send, and to the silence, in which it was begun. */
export function carryingOn() {
  const [sending, wasQuiet] = [sendingNow(), isQuiet]
  return <Answer>(call: () => Answer) => withSending(sending, () => (wasQuiet ? quietly(call) : call()))
}
