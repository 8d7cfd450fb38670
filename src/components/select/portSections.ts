import { groupByLetter } from '@/components/lists/SectionIndexList'
import type { Port } from '@/core/api/ports'
import { isChinese } from '@/core/language/language'

/** Under the first letter of their name, in Chinese of its pinyin; the rest under `rest`. */
export const portSections = (ports: readonly Port[], rest = '*') =>
  groupByLetter(ports, ({ name, nameZh }) => (isChinese() ? nameZh : name), {
    pinyin: isChinese(),
    rest,
  })
