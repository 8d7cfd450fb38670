const TEXT_OR_NUMBER = /"(?:[^"\\]|\\.)*"|-?\d+(?:\.\d+)?(?:[eE][+-]?\d+)?/g

/** Servers' ids have up to 19 digits, more than a number holds: such a number is read as text. */
export function parseReply(body: unknown) {
  if (typeof body !== 'string' || body === '') return body
  const safe = body.replace(TEXT_OR_NUMBER, (token) => {
    const isLongInteger = token.length > 15 && /^-?\d+$/.test(token) && !Number.isSafeInteger(Number(token))
    return isLongInteger ? `"${token}"` : token
  })
  try {
    return JSON.parse(safe)
  } catch {
    return body
  }
}
