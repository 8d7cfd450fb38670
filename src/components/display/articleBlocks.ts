export interface ArticleBlock {
  /** A title is a heading of the first level. */
  kind: 'title' | 'heading' | 'bullet' | 'number' | 'quote' | 'line' | 'text'
  /** With its marks, and with pictures anywhere in it: see `splitPictures` and `readMarks`. */
  text: string
  /** In a numbered list. */
  place?: number
}

const FORMS: [kind: ArticleBlock['kind'], form: RegExp][] = [
  ['line', /^(-{3,}|\*{3,}|_{3,})$/],
  ['title', /^#\s+(.+)$/],
  ['heading', /^#{2,6}\s+(.+)$/],
  ['bullet', /^[-*+]\s+(.+)$/],
  ['number', /^\d+[.)]\s+(.+)$/],
  ['quote', /^>\s*(.+)$/],
]

/** An address may have brackets of its own. */
const ADDRESS = String.raw`((?:[^\s()]|\([^\s()]*\))+)`

const PICTURE = new RegExp(String.raw`!\[[^[\]]*\]\(${ADDRESS}(?:\s+"[^"]*"|\s+'[^']*')?\s*\)`)

/** Every other piece is the address of a picture, and those between are texts. */
export const splitPictures = (text: string) => text.split(PICTURE)

/** Some editors write pictures as web pages have them. */
function fromTag(tag: string) {
  const [, ...addresses] = /\ssrc\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/i.exec(tag) ?? []
  const written = addresses.find(Boolean)?.trim().replaceAll('&amp;', '&').replace(/\s/g, '%20')
  return written ? `![](${written})` : ''
}

const MARKS = new RegExp(
  [
    String.raw`\[([^[\]]+)\]\(${ADDRESS}\)`,
    String.raw`(\*{2,3})((?:[^*]|\*(?!\*))+)\3`,
    // Sizes as "10*20*30" and names as "bill_of_lading" have no such marks.
    String.raw`(?<![\w*])\*([^\s*](?:[^*]*[^\s*])?)\*(?![\w*])`,
    String.raw`(?<!\w)_([^\s_](?:[^_]*[^\s_])?)_(?!\w)`,
  ].join('|'),
  'g',
)

interface MarkedText {
  text: string
  isStrong?: boolean
  isSlanted?: boolean
  /** Where it leads. */
  address?: string
}

/** A text in pieces, each with how it is marked. */
export function readMarks(text: string, around: Omit<MarkedText, 'text'> = {}): MarkedText[] {
  const pieces: MarkedText[] = []
  let end = 0
  for (const found of text.matchAll(MARKS)) {
    const [whole, link, address, , strong, starred, underscored] = found
    if (found.index > end) pieces.push({ ...around, text: text.slice(end, found.index) })
    end = found.index + whole.length
    if (link) pieces.push(...readMarks(link, { ...around, address }))
    else if (strong) pieces.push(...readMarks(strong, { ...around, isStrong: true }))
    else pieces.push(...readMarks(starred ?? underscored ?? '', { ...around, isSlanted: true }))
  }
  return end < text.length ? [...pieces, { ...around, text: text.slice(end) }] : pieces
}

/** For where neither marks nor pictures can be drawn. */
export const withoutMarks = (text: string) =>
  splitPictures(text)
    .filter((_, index) => index % 2 === 0)
    .flatMap((piece) => readMarks(piece))
    .map((piece) => piece.text)
    .join('')
    .trim()

function blockOf(line: string): ArticleBlock {
  for (const [kind, form] of FORMS) {
    const text = form.exec(line)?.[1]
    if (text) return { kind, text }
  }
  return { kind: 'text', text: line }
}

/** Into which the next line runs on, where no empty one stands between them. */
const RUNNING: ArticleBlock['kind'][] = ['text', 'bullet', 'number']

/** Editors write articles in Markdown. */
export function articleBlocks(article: string) {
  const blocks: ArticleBlock[] = []
  let running: ArticleBlock | undefined
  const lines = article.replace(/<img\b[^<>]*>/gi, fromTag).split('\n')
  for (const line of lines.map((written) => written.trim())) {
    const block = line ? blockOf(line) : undefined
    if (running && block?.kind === 'text') {
      running.text += `\n${line}`
      continue
    }
    if (block?.kind === 'number') block.place = (blocks.at(-1)?.place ?? 0) + 1
    if (block) blocks.push(block)
    running = block && RUNNING.includes(block.kind) ? block : undefined
  }
  return blocks
}
