const TEXT_OR_NUMBER = /"(?:[^"\\]|\\.)*"|-?\d+(?:\.\d+)?(?:[eE][+-]?\d+)?/g

/** "id", "ids", "companyId", "portID", "vessel_id"; not "paid". */
const NAME_OF_ID = /^"(?:id|\w*(?:Id|ID|_id))s?"$/

/**
 * Ids are text, whether a server writes them as text or not: they have up to 19 digits, more than a number holds.
 * Only 0 stays, which says that there is none.
 */
export function parseReply(body: unknown) {
  if (typeof body !== 'string' || body === '') return body
  let name = ''
  const safe = body.replace(TEXT_OR_NUMBER, (token) => {
    if (token.startsWith('"')) {
      name = token
      return token
    }
    const isId = NAME_OF_ID.test(name) && token !== '0'
    return /^-?\d+$/.test(token) && (isId || !Number.isSafeInteger(Number(token))) ? `"${token}"` : token
  })
  try {
    return JSON.parse(safe)
  } catch {
    return body
  }
}
