/*
 * Picks the first text block that still has words once its marks are gone, else the first block of
 * another kind with words, else ''.
 */
import { filterWrongMarkDownFormat } from '@/common/texts'
import { articleBlocks, withoutMarks } from '@/components/display/articleBlocks'

/** The first paragraph of what a company writes of itself. */
export function firstWords(introduction: string) {
  const blocks = articleBlocks(filterWrongMarkDownFormat(introduction))
  const said = blocks.map(({ kind, text }) => ({ kind, words: kind === 'line' ? '' : withoutMarks(text) }))
  const first = said.find(({ kind, words }) => kind === 'text' && words) ?? said.find(({ words }) => words)
  return first?.words ?? ''
}
