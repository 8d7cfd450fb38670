import { filterWrongMarkDownFormat } from '@/common/texts'
import { articleBlocks, withoutMarks } from '@/components/display/articleBlocks'

/** The first paragraph of what a company writes of itself. */
export function firstWords(introduction: string) {
  const blocks = articleBlocks(filterWrongMarkDownFormat(introduction))
  return withoutMarks(blocks.find(({ kind }) => kind === 'text')?.text ?? blocks[0]?.text ?? '')
}
