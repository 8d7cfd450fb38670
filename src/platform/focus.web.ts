import type { KeyboardEvent } from 'react'

/** Sends the keyboard into a layer that has come to the front, unless it is there already. */
export const takeFocus = (layer: HTMLElement | null) => {
  if (!layer || layer.contains(document.activeElement)) return
  // Screen readers say the name of what gets the focus.
  const named = layer.querySelector<HTMLElement>('[role=dialog], [role=alertdialog]')
  ;(named ?? layer).focus({ preventScroll: true })
}

/** Answers how to send it back to where it is now. */
export function rememberFocus() {
  const focused = document.activeElement
  return () => {
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
  }
}

/** Of the buttons of a table, one is a stop of the Tab key. */
export const tabStop = (isStop: boolean) => ({ tabIndex: isStop ? (0 as const) : (-1 as const) })

/** From that one, arrow keys lead to the others. */
export const arrowsAmong = (columns: number) => ({
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const steps: Record<string, number> = {
      ArrowRight: 1,
      ArrowLeft: -1,
      ArrowDown: columns,
      ArrowUp: -columns,
    }
    const by = steps[event.key]
    if (!by) return
    event.preventDefault()
    const all: Element[] = [...event.currentTarget.querySelectorAll('[role=button]')]
    const next = all[document.activeElement ? all.indexOf(document.activeElement) + by : 0]
    if (next instanceof HTMLElement) next.focus()
  },
})
