import { isChinese } from '@/core/language/language'

/** Chinese has no blank between its words. An empty one stands for a link or a number beside them. */
export const phrase = (...words: string[]) => words.map((word) => word.trim()).join(isChinese() ? '' : ' ')

/** "Maintenance on Sunday. From 02:00", with the full stop of the language. */
export const sentences = (...texts: string[]) => texts.filter(Boolean).join(isChinese() ? '。' : '. ')

/** What stands behind a label. */
export const colon = () => (isChinese() ? '：' : ':')

/** "ETA: 12 Dec", and "预抵时间：12月12日" in Chinese. A value that looks different from its label follows by itself. */
export const labelled = (label: string, value: number | string = '') => phrase(label + colon(), String(value))
