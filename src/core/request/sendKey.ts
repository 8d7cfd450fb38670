import { fileAt } from '@/common/files/fileAt'
import { isOfOperator } from '@/core/settings/deployment'
import type { Result } from './ErrorCode'

/** What the request layer knows of the send that a call belongs to. */
export interface Sending {
  /** Its sender has the user sign in again: a session that is over neither alerts nor closes the form. */
  keepsForm: boolean
  /**
   * Before it goes out: the key for this content or, where the same has arrived before, what the server said then. What is only
   * read on the way has no key.
   */
  admit(content: number): Promise<{ key?: string } | { answer: Result }>
}

let current: Sending | undefined

/** The calls that are made at once belong to this send, or to none. */
export function withSending<Answer>(sending: Sending | undefined, call: () => Answer) {
  const around = current
  current = sending
  try {
    return call()
  } finally {
    current = around
  }
}

export const sendingNow = () => current

/** What is only read on the way of a send has no key, and a session that is over there is its sender's to mend. */
export const readingOnly = <Answer>(call: () => Answer) =>
  withSending({ keepsForm: true, admit: async () => ({}) }, call)

/**
 * What says nothing of the content. With a new code it is the same withdrawal, and nobody may find a code by the sum, which
 * the phone keeps. A validity that counts its hours from now runs on between two tries.
 */
const FORMAL = ['otpCode', 'otpRef', 'ovDateWithTz']
const ADDRESSES = /https?:\/\/[^\s"'\\]+/g
/** Other sites may name after the "?" what they show. */
const ofFile = (address: string) => (isOfOperator(address) ? fileAt(address) : address)
function withoutForm(name: string, value: unknown) {
  if (FORMAL.includes(name)) return undefined
  return typeof value === 'string' ? value.replace(ADDRESSES, ofFile) : value
}

export function sumOf(content: unknown) {
  const text = JSON.stringify(content, withoutForm) ?? ''
  let sum = 0
  for (let index = 0; index < text.length; index++) sum = (sum * 31 + text.charCodeAt(index)) | 0
  return sum
}
