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

/** Something else under the same key is sent anew. Times run on between two tries, and say nothing. */
export function keyFor(key: string | undefined, body: unknown) {
  if (!key) return undefined
  const text = (JSON.stringify(body) ?? '').replace(/\d{4}-\d\d-\d\dT[\d:.]+/g, '')
  let sum = 0
  for (let index = 0; index < text.length; index++) sum = (sum * 31 + text.charCodeAt(index)) | 0
  return `${key}.${sum}`
}
