/**
 * Takes texts in long pieces: letter by letter, a reply with a whole page in it takes ten times as long. One that does
 * not end is taken whole too, and not searched again from each of its marks.
 */
const TEXT_OR_NUMBER = /"[^"\\]*(?:\\.[^"\\]*)*"?|-?\d+(?:\.\d+)?(?:[eE][+-]?\d+)?/g

/** "id", "ids", "companyId", "portID", "vessel_id"; not "paid". */
const NAME_OF_ID = /^"(?:id|\w*(?:Id|ID|_id))s?"$/

/** Null is an answer here: such an order can still be paid, and such a field stands beside another. */
const NULL_IS_ANSWER = ['paymentStatus', 'length']

/** Servers send null for what is missing. Lists keep theirs, since each place in them counts. */
function dropNulls(reply: unknown) {
  // A function that calls itself would not come to the end of a message with thousands of others in each other.
  const waiting = [reply]
  while (waiting.length) {
    const value = waiting.pop()
    if (Array.isArray(value)) for (const row of value) waiting.push(row)
    else if (typeof value === 'object' && value !== null) {
      const record = value as Record<string, unknown>
      for (const name in record) {
        if (record[name] !== null) waiting.push(record[name])
        else if (!NULL_IS_ANSWER.includes(name)) delete record[name]
      }
    }
  }
}

/**
 * What a record lacks is undefined, and never null.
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
    const reply = JSON.parse(safe)
    dropNulls(reply)
    return reply
  } catch {
    return body
  }
}
