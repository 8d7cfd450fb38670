let current: string | undefined

/** The calls that are made at once carry this key. A server that gets one twice takes it once. */
export function withSendKey<Answer>(key: string, call: () => Answer) {
  current = key
  try {
    return call()
  } finally {
    current = undefined
  }
}

export const sendKey = () => current

/** A validity counts its hours from now: it runs on between two tries, and says nothing. */
const withoutValidity = (name: string, value: unknown) => (name === 'ovDateWithTz' ? undefined : value)

/** Something else under the same key is sent anew. */
export function keyFor(key: string | undefined, body: unknown) {
  if (!key) return undefined
  const text = JSON.stringify(body, withoutValidity) ?? ''
  let sum = 0
  for (let index = 0; index < text.length; index++) sum = (sum * 31 + text.charCodeAt(index)) | 0
  return `${key}.${sum}`
}
