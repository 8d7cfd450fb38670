/** Sends the keyboard into a layer that has come to the front, unless it is there already. */
export const takeFocus = (layer: HTMLElement | null) => {
  if (!layer?.contains(document.activeElement)) layer?.focus({ preventScroll: true })
}

/** Answers how to send it back to where it is now. */
export function rememberFocus() {
  const focused = document.activeElement
  return () => {
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
  }
}
