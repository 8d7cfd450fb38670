import type { KeyboardEvent } from 'react'

/** What comes next stands to the right of it or below. */
const STEPS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

export const adjustable = (turn: (by: 1 | -1) => void) => ({
  role: 'slider',
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent) {
    const by = STEPS[event.key]
    if (!by) return
    event.preventDefault()
    turn(by)
  },
})
