const listeners: (() => boolean)[] = []

/** Answers whether somebody is done with it. */
export const pressBackKey = () => [...listeners].reverse().some((listener) => listener())

function onKey(event: KeyboardEvent) {
  if (event.key === 'Escape' && pressBackKey()) event.preventDefault()
}

export function onBackKey(listener: () => boolean) {
  if (listeners.push(listener) === 1) window.addEventListener('keydown', onKey)
  return () => {
    listeners.splice(listeners.indexOf(listener), 1)
    if (listeners.length === 0) window.removeEventListener('keydown', onKey)
  }
}
