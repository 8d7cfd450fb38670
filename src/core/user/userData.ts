const resets = new Set<() => void>()
const discards = new Set<() => void>()

function join(group: Set<() => void>, run: () => void) {
  group.add(run)
  return () => void group.delete(run)
}

/**
 * Every store that keeps something of the signed-in user joins here, so that the next user of the phone
 * finds nothing of the last one. It runs whenever a session ends, also when it has only expired.
 */
export const forgetAtSignOut = (reset: () => void) => join(resets, reset)

/**
 * For what the user has written and the phone keeps under the user's name: it waits over an expired session, and
 * is discarded when its owner signs out or somebody else signs in.
 */
export const keepForOwner = (discard: () => void) => join(discards, discard)

/** The session is over, and the user may come back. */
export function hideUserData() {
  for (const reset of [...resets]) reset()
}

export function discardWritten() {
  for (const discard of [...discards]) discard()
}

export function forgetUserData() {
  hideUserData()
  discardWritten()
}
