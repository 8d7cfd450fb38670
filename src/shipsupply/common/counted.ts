import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

/** "12 sold": Chinese has the number last. */
export const counted = (count = 0, key: string) =>
  isChinese() ? `${translate(key)} ${count}` : `${count} ${translate(key)}`
