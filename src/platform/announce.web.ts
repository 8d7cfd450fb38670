/** Screen readers say what comes into it. It stays, since they only notice changes of what they know. */
let region: HTMLElement | undefined
let clearing: ReturnType<typeof setTimeout>

function makeRegion() {
  const made = document.createElement('div')
  made.role = 'status'
  made.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  document.body.append(made)
  return made
}

export function announce(text: string) {
  region ??= makeRegion()
  region.textContent = text
  clearTimeout(clearing)
  // Nobody is to come upon it later, and the same words again are news again.
  clearing = setTimeout(() => region?.replaceChildren(), 1000)
}
