import { execFileSync } from 'node:child_process'
import { leftOut } from './app'
import { businesses } from './businesses'
import { type Business, join } from './market/business'
import { addDeal, deals } from './market/deals'
import { type Kind, kinds } from './market/kinds'
import { resetRecords } from './records/lists'

test('every business is there', () => {
  expect(leftOut).toEqual({})
})

test('every business is there where they run, which has no phone modules', () => {
  const script =
    "import { leftOut } from './services/app'; console.log(JSON.stringify(leftOut)); process.exit()"
  expect(execFileSync('npx', ['tsx', '-e', script], { encoding: 'utf8' }).trim()).toBe('{}')
}, 60_000)

const steps: Kind['steps'] = { ship: { by: 'seller', from: ['O'], to: 'S' } }
const parcels = (name: string, more?: Business) => () => ({
  business: { kinds: { [name]: { steps } }, ...more },
})

const sample = (line: string, kind: string, place?: number) =>
  addDeal(line, { kind, place, status: 'O', details: {}, isSample: true })

test('a business that fails is named and left out whole, and the others run', () => {
  const log = jest.spyOn(console, 'error').mockImplementation()
  const before = deals.length
  const { leftOut } = join({
    unwritten: () => require('./unwritten'),
    first: parcels('parcel'),
    second: parcels('parcel', { samples: () => sample('PC', 'parcel') }),
    wordless: parcels('letter', {
      kinds: { letter: { steps: { ship: { from: ['O'], tells: { buyer: 'Quotation_Replied' } } } } },
    }),
    half: parcels('crate', {
      samples() {
        sample('PC', 'crate')
        throw new Error('No company Anchor')
      },
    }),
    last: parcels('barrel', { samples: () => sample('PC', 'barrel') }),
  })
  expect(Object.keys(leftOut)).toEqual(['unwritten', 'second', 'wordless', 'half'])
  expect(leftOut.half).toContain('No company Anchor')
  expect(['parcel', 'letter', 'crate', 'barrel'].filter((name) => kinds[name])).toEqual(['parcel', 'barrel'])
  expect(deals.slice(before).map(({ kind }) => kind)).toEqual(['barrel'])
  log.mockRestore()
})

test('samples keep their ids and numbers when another business comes into their line', () => {
  resetRecords()
  const own = () => deals.filter(({ no, kind }) => no.startsWith('SS') && kind.startsWith('request'))
  const before = own().map(({ id, no }) => [id, no])
  deals.splice(0)
  const [first, next] = [sample('SS', 'catalogue.order', 5001), sample('SS', 'catalogue.order')]
  expect([first.no, next.no]).toEqual(['SS005001', 'SS005002'])
  businesses.shipsupply?.().business.samples?.()
  expect(own().map(({ id, no }) => [id, no])).toEqual(before)
  // Without a place of its own, it would take that of another.
  expect(() => sample('SS', 'parts.order')).toThrow(/name a later place/)
})
