import { isChinese } from '@/core/language/language'
import type { FoundRow } from './FoundRow'

/** The texts of a hit in the language of the interface; one that lacks its own has the other. */
export const nameOf = ({ name, nameZh }: FoundRow) => (isChinese() && nameZh) || name || ''
export const categoryOf = ({ tagName, tagNameZh }: FoundRow) => (isChinese() && tagNameZh) || tagName || ''
export const firstPort = ({ portName1, portNameZh1 }: FoundRow) => (isChinese() && portNameZh1) || portName1
export const secondPort = ({ portName2, portNameZh2 }: FoundRow) => (isChinese() && portNameZh2) || portName2
