import { CHINESE, ENGLISH, setLanguage } from '@/core/language/language'
import { firstLetter, matches, piecesOf } from './pinyin'

afterEach(() => setLanguage(ENGLISH))

test.each([
  ['Singapore', ' sing', true, true],
  ['Malmö', 'MALMO', true, true],
  ['上海', '海', true, true],
  ['上海', 'ShangH', false, true],
  ['上海', 'shang hai', false, true],
  ['绿岛', 'lvdao', false, true],
  [undefined, 'un', false, false],
  ['Rotterdam', '', true, true],
])('%s is found by "%s" in English: %s, in Chinese: %s', (text, search, inEnglish, inChinese) => {
  expect(matches(text, search)).toBe(inEnglish)
  setLanguage(CHINESE)
  expect(matches(text, search)).toBe(inChinese)
})

test.each([
  ['重庆', 'C'],
  ['Ålesund', 'A'],
  ['7 Seas', ''],
])('%s begins with "%s"', (text, letter) => expect(firstLetter(text)).toBe(letter))

test.each([
  ['fuel oil, Oil', 'OIL ', 'fuel |oil|, |Oil|'],
  ['a (a) b', '(a', 'a |(a|) b'],
  ['Port of Malmö', 'malmo', 'Port of |Malmö|'],
  ['沈玉兰 (重庆)', 'yu lan', '沈|玉兰| (重庆)'],
  ['沈玉兰 (重庆)', 'chongq', '沈玉兰 (|重庆|)'],
  ['Annabel', 'x', 'Annabel'],
])('in "%s", "%s" is found at "%s"', (text, search, pieces) => {
  setLanguage(CHINESE)
  expect(piecesOf(text, search).join('|')).toBe(pieces)
})
