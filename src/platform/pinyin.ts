type Pinyin = typeof import('pinyin-pro')

/** One for each character. The tables of the Chinese readings are large: they run when the first Chinese text is sorted or searched. */
export const readingsOf = (text: string) =>
  (require('pinyin-pro') as Pinyin).pinyin(text, { toneType: 'none', type: 'array', v: true })
