import { isChinese } from '@/core/language/language'

/** "Diver, tug boat", and "潜水、拖轮" in Chinese. */
export const inARow = (names: readonly string[]) => names.join(isChinese() ? '、' : ', ')
