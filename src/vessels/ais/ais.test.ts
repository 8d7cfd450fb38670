/*
 * Pins down how reported values are shown: coordinates, sale sectors, miles, arrivals without a
 * year and times in the chosen zone. Where the year matters, the server's clock is set first,
 * because `readETA` picks the year closest to it.
 */
import { setLanguage } from '@/core/language/language'
import { hearServerTime } from '@/core/session/serverTime'
import {
  convertLatToDMS,
  convertLonToDMS,
  formatAISETA,
  formatAISETAOffset,
  formatAISETD,
  getNMWithMeter,
  getSNPVesselTypeBySector,
} from './AISFormatters'
import { UTCOffsetStore } from './UTCOffsetStore'

// The expected texts contain English month names.
beforeAll(() => setLanguage('en'))

test.each([
  [1.3139961, convertLatToDMS, `1° 18' 50" N`],
  [103.7041646, convertLonToDMS, `103° 42' 14" E`],
  [-33.8688, convertLatToDMS, `33° 52' 7" S`],
  // Nothing is rounded up to 60 seconds.
  [12.9999999, convertLatToDMS, `12° 59' 59" N`],
  [0, convertLonToDMS, '--'],
])('%d reads as degrees, minutes and seconds', (value, convert, text) => {
  expect(convert(value)).toBe(text)
})

// One code gives a string, several give a list without the unknown ones. The lookup minds case, so
// "tanker" finds nothing.
test.each([
  ['DRY, OSV', ['DRY BULK', 'OFFSHORE']],
  ['TANKER,LNG', ['TANKER']],
  ['OSV', 'OFFSHORE'],
  ['tanker', undefined],
])('ships of the sector %s are sold as %s', (sector, sold) => {
  expect(getSNPVesselTypeBySector(sector)).toEqual(sold)
})

test('metres become whole nautical miles', () => {
  expect([999, 10_000, 123_456].map(getNMWithMeter)).toEqual([0, 5, 66])
})

// 5 January 2026 lies 352 days back, beyond the limit of 300, so the year after is taken.
test.each([
  ['12-31 23:59', '31 Dec 2026 23:59 (UTC)'],
  ['12-20 08:00', '20 Dec 2026 08:00 (UTC)'],
  ['01-05 10:00', '05 Jan 2027 10:00 (UTC)'],
  // There is none.
  ['00-00 24:60', '--'],
  ['', '--'],
  ['SOON', 'SOON'],
])('two days before Christmas, the arrival "%s" reads %s', (reported, shown) => {
  hearServerTime('Wed, 23 Dec 2026 10:00:00 GMT')
  expect(formatAISETA(reported)).toBe(shown)
})

test('a ship that is overdue at the turn of the year was expected in the old one', () => {
  // 30 December 2027 would be almost 362 days ahead; that of 2026 is three days back.
  hearServerTime('Sat, 02 Jan 2027 10:00:00 GMT')
  expect(formatAISETA('12-30 08:00')).toBe('30 Dec 2026 08:00 (UTC)')
})

test.each([
  [0, '(UTC)'],
  [-330, '(UTC +5.5)'],
  [300, '(UTC -5)'],
])('on a phone that is %i minutes behind UTC, an arrival ends in %s', (minutes, end) => {
  // `getTimezoneOffset` counts minutes behind UTC, so the sign turns: -330 reads +5.5.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValueOnce(minutes)
  expect(formatAISETAOffset('12-31 23:59')).toMatch(end)
})

test('one zone holds for all times', () => {
  const time = Date.UTC(2024, 2, 15, 14, 30)
  expect(formatAISETD(time)).toBe('15 Mar 2024 14:30 (UTC)')
  expect(UTCOffsetStore.getUTCTime('2024-03-15T14:30:00')).toBe('15 Mar 2024 22:30 (UTC +8)')
  // The store is shared, so this zone stays set for whatever runs later in this file.
  UTCOffsetStore.setUTC(['UTC', '-3.5'])
  expect(UTCOffsetStore.getUTCTime(time)).toBe('15 Mar 2024 11:00 (UTC -3.5)')
  expect(UTCOffsetStore.getUTCTime(0)).toBe('--')
})
