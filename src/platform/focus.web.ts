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
