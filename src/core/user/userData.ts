const resets = new Set<() => void>()

/**
 * Every store that keeps something of the signed-in user joins here, so that the next user of the phone
 * finds nothing of the last one.
 */
export function forgetAtSignOut(reset: () => void) {
  resets.add(reset)
  return () => void resets.delete(reset)
}

export function forgetUserData() {
  for (const reset of [...resets]) reset()
}
