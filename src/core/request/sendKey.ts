import { fileAt } from '@/common/files/fileAt'
import { isOfOperator } from '@/core/settings/deployment'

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
