import { WWW_URL_PATTERN } from '../embedded/chatConstants'

/** Stops before the punctuation that ends a sentence, and before the first Chinese character. */
const ADDRESS =
  /\b(?:https?:\/\/|www\.)[^\s<>"\u3000-\u30ff\u3400-\u9fff\uff00-\uffef]*[^\s<>"'.,:;!?)\]}\u3000-\u30ff\u3400-\u9fff\uff00-\uffef]/gi

export interface Piece {
  text: string
  address?: string
}

/** A text in pieces, of which those with an address lead somewhere. */
export function linksIn(text: string) {
  const pieces: Piece[] = []
  let end = 0
  for (const { 0: found, index } of text.matchAll(ADDRESS)) {
    if (index > end) pieces.push({ text: text.slice(end, index) })
    pieces.push({ text: found, address: WWW_URL_PATTERN.test(found) ? `https://${found}` : found })
    end = index + found.length
  }
  if (end < text.length) pieces.push({ text: text.slice(end) })
  return pieces
}
