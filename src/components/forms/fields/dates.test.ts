import { runInThisContext } from 'node:vm'
import { newDate } from '@/common/dates'
import { setLanguage } from '@/core/language/language'
import { type FieldConfig, onto } from '../FieldConfig'
import { FormStore } from '../FormStore'
import { collectFields, loadFields } from '../FormWidgets'

// Clocks read the environment of the whole process, of which jest gives tests a copy.
const { env } = runInThisContext('process') as NodeJS.Process
const zone = env.TZ

afterEach(() => setLanguage('en'))
afterAll(() => {
  if (zone === undefined) delete env.TZ
  else env.TZ = zone
})

const fields: FieldConfig[] = [
  { component: 'DatePickerItem', destKey: 'ovDate', withTime: true, copyKmap: onto('ovDateWithTz') },
  { component: 'DatePickerItem', destKey: 'eta', withTime: true },
  { component: 'DatePickerItem', destKey: 'laycan' },
]

function sendAgain(record: object) {
  const store = new FormStore()
  loadFields(store, fields, { ...record })
  return { sent: collectFields(store, fields), shown: store.get('ovDate_display') }
}

const places = [
  ['Asia/Singapore', 'en', '11 May 2036 04:30'],
  ['Asia/Singapore', 'zh', '2036年05月11日 04:30'],
  ['America/New_York', 'en', '10 May 2036 16:30'],
  ['America/New_York', 'zh', '2036年05月10日 16:30'],
] as const

test.each(places)('dates loaded in %s (%s) are sent again as they were', (place, language, expected) => {
  env.TZ = place
  setLanguage(language)
  const saved = {
    ovDateWithTz: '2036-05-10T20:30:00',
    eta: '2036-05-10T23:15:00+08:00',
    laycan: '01 May 2036',
  }
  const { sent, shown } = sendAgain(saved)
  expect(shown).toBe(expected)
  expect(sent).toEqual({ ...saved, eta: expect.any(String) })
  expect(new Date(String(sent.eta))).toEqual(new Date(saved.eta))
  expect(newDate(String(sent.ovDateWithTz), true)).toEqual(new Date('2036-05-10T20:30Z'))
})

test.each(['Pacific/Honolulu', 'UTC', 'Asia/Singapore'])(
  'a day that comes as a moment stays in %s',
  (place) => {
    env.TZ = place
    // As it began in UTC, in Singapore and in Honolulu.
    const moments = ['2036-12-23T00:00:00.000Z', '2036-12-22T16:00:00.000Z', '2036-12-23T10:00:00.000Z']
    expect(moments.map((laycan) => sendAgain({ laycan }).sent.laycan)).toEqual(Array(3).fill('23 Dec 2036'))
  },
)

test('dates that were saved as shown keep their time, in either language', () => {
  env.TZ = 'Asia/Singapore'
  const chinese = {
    ovDateWithTz: '2036年05月10日 20:30',
    eta: '2036年05月10日 06:00',
    laycan: '2036年05月01日',
  }
  const english = { ovDateWithTz: '10 May 2036 20:30', eta: '10 May 2036 06:00', laycan: '01 May 2036' }
  const sent = {
    ovDateWithTz: '2036-05-10T12:30:00',
    eta: '2036-05-10T06:00:00+08:00',
    laycan: '01 May 2036',
  }
  expect([sendAgain(chinese).sent, sendAgain(english).sent]).toEqual([sent, sent])
})
