let locked = false

/**
 * One lock for the whole application: after a guarded press, no other is taken for the interval. It is set before
 * the action runs, so an action that fails holds it too. For a call that is under way use `once`.
 */
export function ClickUtil<Answer>(action: () => Answer, interval = 1000): Answer | undefined {
  if (locked) return undefined
  locked = true
  setTimeout(() => {
    locked = false
  }, interval)
  return action()
}
