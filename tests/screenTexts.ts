type Node = string | { children?: Node[] | null }

const textsIn = (node: Node): string[] =>
  typeof node === 'string' ? [node] : (node.children ?? []).flatMap(textsIn)

/** What a look-up that fails says: what stands on the screen, not how its tree is built. */
export const screenTexts = (tree: Node | Node[]) =>
  `On the screen: ${[tree].flat().flatMap(textsIn).join(' | ')}`
