import { fireEvent, screen } from '@testing-library/react-native'
import { network, quiet } from './network'

type Node = string | { type?: string; children?: Node[] | null }

/** Of the open screens, only the one on top is read. */
function textsIn(node: Node): string[] {
  if (typeof node === 'string') return [node]
  const { type, children } = node
  return (type === 'RNSScreenStack' ? children?.slice(-1) : children)?.flatMap(textsIn) ?? []
}

/** What the page says. What time it is does not matter. */
export function texts() {
  const all = [screen.toJSON() ?? []].flat().flatMap((node) => textsIn(node as Node))
  return new Set(all.map((text) => text.replace(/\d?\d:\d\d( [ap]m)?/gi, '…')))
}

export const without = (all: Set<string>, ...known: Set<string>[]) =>
  [...all].filter((text) => !known.some((set) => set.has(text)))

/** Sums change by themselves: words are needed. */
export const isSentence = (text: string) => /\p{L}+ \p{L}+ \p{L}+/u.test(text)

export const buttonNamed = (name = '') => screen.queryAllByRole('button', { name }).at(-1)

/** Presses what is there, one after the other; the last of them so many times before anything is answered. */
export async function pressAll(names: string[], times = 1) {
  await quiet()
  for (const name of names) {
    const button = buttonNamed(name)
    if (!button) return
    let letThrough = () => {}
    network.opens = new Promise((resolve) => {
      letThrough = resolve
    })
    for (let time = 0; time < (name === names.at(-1) ? times : 1); time++) await fireEvent.press(button)
    letThrough()
    await quiet()
  }
}
