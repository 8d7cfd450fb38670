import { articleBlocks } from '@/components/display/articleBlocks'

/** The first paragraph of what a company writes of itself. */
export const firstWords = (introduction: string) =>
  articleBlocks(introduction)
    .find(({ kind }) => kind === 'text')
    ?.text.replaceAll('**', '')
