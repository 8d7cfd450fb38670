const listeners: (() => boolean)[] = []

/** Answers whether somebody is done with it. */
export const pressBackKey = () => [...listeners].reverse().some((listener) => listener())

function onKey(event: KeyboardEvent) {
  // While a word is being put together, the key belongs to the keyboard.
  if (event.key === 'Escape' && !event.isComposing && pressBackKey()) event.preventDefault()
}

/** Text boxes keep their keys from the page, so it listens before them. */
export function onBackKey(listener: () => boolean) {
  if (listeners.push(listener) === 1) window.addEventListener('keydown', onKey, true)
  return () => {
    listeners.splice(listeners.indexOf(listener), 1)
    if (listeners.length === 0) window.removeEventListener('keydown', onKey, true)
  }
}
