import { linksIn, type Piece } from './links'

const MOST_SIGNS = 10_000
const MOST_LINES = 200

const isBlank = (sign = ' ') => /\s/.test(sign)

/** Where the part that begins here ends: at a blank, or half a price or half a link would stand there. */
function endOfPart(text: string, start: number) {
  let lineEnd = start - 1
  for (let line = 0; line < MOST_LINES && lineEnd < text.length; line++) {
    const next = text.indexOf('\n', lineEnd + 1)
    lineEnd = next < 0 ? text.length : next
  }
  const most = Math.min(lineEnd, start + MOST_SIGNS)
  let end = Math.min(most, text.length)
  while (end > start && !isBlank(text[end])) end--
  return end > start ? end : most
}

/** The first parts of a text, in pieces with their links: thousands of them would stop the phone. */
export function beginningOf(text: string, parts: number) {
  const pieces: Piece[] = []
  let start = 0
  for (let part = 0; part < parts && start < text.length; part++) {
    const end = endOfPart(text, start)
    const shown = text.slice(start, end)
    // A word that is longer than a part may be half a link: it leads nowhere.
    const isInWord = start > 0 && !isBlank(text[start])
    const word = isBlank(text[end]) ? (isInWord ? shown.search(/\s|$/) : 0) : shown.length
    if (word) pieces.push({ text: shown.slice(0, word) })
    pieces.push(...linksIn(shown.slice(word)))
    start = end
  }
  return { pieces, hasMore: start < text.length }
}
