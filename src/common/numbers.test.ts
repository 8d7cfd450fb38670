import { translate } from '@/i18n/translate'
import {
  CheckFloat,
  CheckInt,
  CheckLength,
  FixedFormat,
  FixedFormatNegativeNumber,
  FixedMillionFormat,
  formatCurrency,
  inNumbers,
  isNoNumber,
  MyFormatting,
  MyParseFloat,
  MyParseInt,
  typedNumber,
  writtenNumber,
} from './numbers'

test.each([
  [MyFormatting(1234567.891, 2), '1,234,567.89'],
  [MyFormatting('1234.5', 2), '1,234.5'],
  [MyFormatting('999.999', 2), '1,000'],
  [MyFormatting('1234.5678', 2, false), '1,234.56'],
  [MyFormatting('1234.9'), '1,234'],
  [MyFormatting('-1234.999'), '-1,235'],
  [MyFormatting('1.5', 0), '1.5'],
  [FixedFormat(45000, 0), '45,000'],
  [FixedFormat('4.567', 1), '4.5'],
  [FixedFormat(1.15), '1.15'],
  [FixedFormat(''), '0.00'],
  [FixedFormat('1,234.5'), '1,234.5'],
  [FixedFormat(0.0000001), '0.00'],
  [FixedFormatNegativeNumber(-1234.5), '-1,234.50'],
  [FixedMillionFormat(2_500_000), '2.50M'],
  [FixedMillionFormat(999_999), '999,999.00'],
  [FixedMillionFormat(500_000, 2, true), '0.50M'],
])('%s is %s', (shown, expected) => {
  expect(shown).toBe(expected)
})

test('typed numbers', () => {
  expect(['', '12,345.6', '1.2.3', 'USD -7.5', undefined].map(MyParseFloat)).toEqual([0, 12345.6, 0, -7.5, 0])
  expect(['12,345.6', '-0.5', '5-3', 7].map(MyParseInt)).toEqual([12345, 0, 0, 7])
})

test('what stands in place of a number is told from none, and from 0', () => {
  expect(['to be agreed', '1.2.3', '1e999', '', undefined, 0, 'USD 1,234.5'].map(isNoNumber)).toEqual([
    ...[true, true, true],
    ...[false, false, false, false],
  ])
})

test.each([
  ['0o612', '0.00'],
  ['6.1E+2', '610.00'],
  ['USD 1,234.5', '1,234.50'],
  ['1e999', '0.00'],
])('"%s" of another party is compared as the amount that shows, %s', (text, shown) => {
  expect(formatCurrency(text)).toBe(shown)
  expect(formatCurrency(MyParseFloat(text))).toBe(shown)
})

test.each([
  ['5.', '5.'],
  ['12.5.', '12.5'],
  ['0.125', '0.12'],
  ['.5', '0.5'],
  ['007', '7'],
  ['1,234', '1234'],
  ['4948,99', '4948.99'],
  ['USD 1,234,567.50', '1234567.50'],
  ['1.234,50', '1234.50'],
])('"%s" typed or pasted as an amount stays as "%s"', (typed, kept) => {
  expect(typedNumber(typed)).toBe(kept)
})

test.each([
  ['6.1E+2', '610'],
  ['420.0E1', '4,200'],
  ['-1.5e3', '-1,500'],
  ['1E21', '1,000,000,000,000,000,000,000'],
  ['1E-7', '0.00'],
  ['0.10', '0.10'],
  ['5.', '5'],
])('"%s" of a record is written into its field as "%s"', (text, written) => {
  expect(writtenNumber(text)).toBe(written)
})

const missing = 'TL_not_null'
const invalid = 'TL_invalid_value'

test.each([
  ['.5 of 10', CheckFloat('.5', 10), null, '0.5'],
  ['007', CheckFloat('007', 10), null, '7'],
  ['5.', CheckFloat('5.', 10), invalid, '5.'],
  ['two points', CheckFloat('1.2.3', 10), invalid, '1.2.3'],
  ['6.1E+2', CheckFloat('6.1E+2', 1000), null, '610'],
  ['6.1E+2 of 100', CheckFloat('6.1E+2', 100), invalid, '610'],
  ['above the maximum', CheckFloat('1,200', 1000), invalid, '1200'],
  ['nothing', CheckFloat(''), null, ''],
  ['nothing from 1 on', CheckFloat('', 10, 1), missing, ''],
  ['a whole 12.7', CheckInt('12.7', 100), null, '12'],
  ['a whole 1,234', CheckInt('1,234', 2000), null, '1,234'],
  ['a whole 1.2E3', CheckInt('1.2E3', 2000), null, '1,200'],
  ['a whole 5000 of 1000', CheckInt('5000', 1000), invalid, '5,000'],
  ['a whole -3', CheckInt('-3', 10), null, '3'],
  ['a whole -3 from -5 on', CheckInt('-3', 10, -5), null, '-3'],
  ['no name', CheckLength('', 3), missing, ''],
  ['a long name', CheckLength('abcd', 3), 'TL_name_is_too_long', 'abcd'],
  ['a short name', CheckLength('a', 3, 2), 'TL_name_is_too_short', 'a'],
])('%s', (_, result, key, number) => {
  expect(result).toEqual({ errMsg: key && translate(key), number })
})

test('too many decimals are cut, and an iPhone says so', () => {
  expect(CheckFloat('3.456', 10)).toEqual({ errMsg: '2 decimal only', number: '3.45' })
})

test('fields that are written as text become numbers, and words stay', () => {
  expect(inNumbers({ discount: '0.00', total: 12.5, currency: 'USD', fee: undefined })).toEqual({
    discount: 0,
    total: 12.5,
    currency: 'USD',
  })
})
