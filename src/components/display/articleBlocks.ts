export interface ArticleBlock {
  /** A title is a heading of the first level. */
  kind: 'title' | 'heading' | 'bullet' | 'number' | 'quote' | 'picture' | 'text'
  /** Of a picture, its address. */
  text: string
  /** In a numbered list. */
  place?: number
}

const FORMS: [kind: ArticleBlock['kind'], form: RegExp][] = [
  ['title', /^#\s+(.+)$/],
  ['heading', /^#{2,6}\s+(.+)$/],
  ['bullet', /^[-*+]\s+(.+)$/],
  ['number', /^\d+[.)]\s+(.+)$/],
  ['quote', /^>\s*(.+)$/],
  ['picture', /^!\[[^\]]*\]\(((?:[^\s()]|\([^\s()]*\))+)\)$/],
]

/** What a link says, and its address, which may have brackets of its own. */
export const LINK = /\[([^[\]]+)\]\(((?:[^\s()]|\([^\s()]*\))+)\)/

/** For where the marks of a text cannot be drawn. */
export const withoutMarks = (text: string) => text.replaceAll('**', '').replace(new RegExp(LINK, 'g'), '$1')

function blockOf(line: string): ArticleBlock {
  for (const [kind, form] of FORMS) {
    const text = form.exec(line)?.[1]
    if (text) return { kind, text }
  }
  return { kind: 'text', text: line }
}

/** Editors write articles in Markdown. Lines without an empty one between them make one paragraph. */
export function articleBlocks(article: string) {
  const blocks: ArticleBlock[] = []
  let paragraph: ArticleBlock | undefined
  for (const line of article.split('\n').map((written) => written.trim())) {
    const block = line ? blockOf(line) : undefined
    if (paragraph && block?.kind === 'text') {
      paragraph.text += `\n${line}`
      continue
    }
    if (block?.kind === 'number') block.place = (blocks.at(-1)?.place ?? 0) + 1
    if (block) blocks.push(block)
    paragraph = block?.kind === 'text' ? block : undefined
  }
  return blocks
}
