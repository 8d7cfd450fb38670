import { pressBackKey } from './backKey.web'
import type { OpenScreens } from './browserPage'
import { sha1 } from './sha1'

/** Space presses a button by itself, but no tick box, radio button or tab that is made of other elements. */
function pressWithSpace(event: KeyboardEvent) {
  const { target, key } = event
  if (key !== ' ' || !(target instanceof HTMLElement)) return
  if (!target.matches('[role=checkbox], [role=radio], [role=tab]')) return
  event.preventDefault()
  target.click()
}

const ARROWS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** Arrow keys choose the neighbour among radio buttons and tabs, from the last one on the first. */
function chooseWithArrows(event: KeyboardEvent) {
  const { target, key } = event
  const by = ARROWS[key]
  if (!by || !(target instanceof HTMLElement)) return
  const role = ['radio', 'tab'].find((name) => target.matches(`[role=${name}]`))
  if (!role) return
  event.preventDefault()
  const within = (group: Element | null) => [
    ...(group?.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`) ?? []),
  ]
  let group = target.parentElement
  while (group && within(group).length < 2) group = group.parentElement
  const all = within(group)
  const next = all.at((all.indexOf(target) + by) % all.length)
  next?.focus()
  next?.click()
}

let pressed: Element | null = null

const isOutOfReach = (element: Element) =>
  !element.checkVisibility() ||
  element.closest('[inert]') !== null ||
  getComputedStyle(element).pointerEvents === 'none'

/** The second half of a double click is not meant for what has taken the place of what the first has pressed. */
function dropLateClick(event: MouseEvent) {
  if (!(event.target instanceof Element)) return
  if (event.detail < 2) pressed = event.target.closest('[tabindex="0"]')
  else if (pressed && isOutOfReach(pressed)) event.stopPropagation()
}

/** What browsers keep from pages that come over plain http: file names and signed uploads need it. */
function completeCrypto() {
  if (!crypto.subtle) {
    const digest = async (_algorithm: 'SHA-1', data: Uint8Array) => sha1(data)
    Object.defineProperty(crypto, 'subtle', { value: { digest } })
  }
  crypto.randomUUID ??= () => {
    const bytes = crypto.getRandomValues(new Uint8Array(16)).map((byte, place) => {
      if (place === 6) return (byte & 0x0f) | 0x40
      return place === 8 ? (byte & 0x3f) | 0x80 : byte
    })
    const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
    return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-') as ReturnType<Crypto['randomUUID']>
  }
}

export function completePage() {
  completeCrypto()
  document.addEventListener('keydown', pressWithSpace)
  document.addEventListener('keydown', chooseWithArrows)
  document.addEventListener('click', dropLateClick, true)
}

const currentEntry = () => Number(history.state?.screen ?? 0)

/** The address of a link is that of the screen which it opens: whoever has gone back from there begins anew without it. */
function addEntry(screen: number) {
  const { href } = location
  if (screen === 1) history.replaceState(history.state, '', '/')
  history.pushState({ screen }, '', href)
}

/** The browser's history has one entry for each open screen, so that "Back" leaves only from the first. */
export function followBrowserBack({ count, goBack, onChange }: OpenScreens) {
  let entry = currentEntry()
  let isMoving = false

  // The browser moves later, and says so with "popstate".
  const moveTo = (wanted: number) => {
    isMoving = true
    history.go(wanted - entry)
  }

  const catchUp = () => {
    if (isMoving) return
    while (entry < count()) addEntry(++entry)
    if (entry > count()) moveTo(count())
  }

  const onMove = () => {
    const before = entry
    entry = currentEntry()
    if (isMoving) isMoving = false
    else for (let step = entry; step < before; step++) if (!pressBackKey()) goBack()
    // "Back" skips entries that were added without a touch: a screen that stayed open keeps its old one.
    const kept = Math.min(count(), before)
    if (entry < kept) moveTo(kept)
    else catchUp()
  }

  window.addEventListener('popstate', onMove)
  const stop = onChange(catchUp)
  catchUp()
  return () => {
    window.removeEventListener('popstate', onMove)
    stop()
  }
}
