/** Sends the keyboard to a view that has just appeared. */
export const takeFocus = (view: HTMLElement | null) => view?.focus()
