import { addressOf, withIds } from '@/core/settings/operations'
import { paths } from '@/crewing/endpoints'
import { callerFor, signedIn } from '../../tests/marketCalls'
import { seafarers } from './seafarers'

const [agencys, own] = ['1876000000000000001', '1876000000000000002']

type Caller = ReturnType<typeof callerFor>

/** Everything that the services tell of these two, in whatever list or page. */
const told = async (caller: Caller) =>
  JSON.stringify([
    await caller.get(`${addressOf(paths.getAllCrewCV)}?offset=0&limit=2`),
    await caller.get(`${addressOf(paths.getRecommendedCvs)}?offset=0&limit=2`),
    await caller.post(addressOf(paths.getSavedCvs), { savedStatus: 1, q: '', limit: 10, offset: 0 }),
    await caller.get(addressOf(withIds(paths.getCVDetail, agencys))),
    await caller.get(addressOf(withIds(paths.getCVDetail, own))),
  ])

/** Of the second one: the passport, the home, the day of birth, the phone, the files. */
const personal = (text: string) => {
  const { certificates, home, bornDay } = seafarers[1] ?? {}
  const born = new Date(Date.now() + Number(bornDay) * 86_400_000).toISOString().slice(0, 10)
  const facts = [certificates?.[0]?.number, home, born, '55501037', 'ante.skaricic', '.pdf']
  return facts.map((fact) => text.includes(String(fact)))
}

test.each([
  ['a ship owner', true, () => signedIn('buyer')],
  ['an agency', true, () => signedIn('manning')],
  ['whoever has posted it', true, () => signedIn('newcomer')],
  ['a supplier', false, () => signedIn('supplier')],
  ['a cargo owner', false, () => signedIn('cargoOwner')],
  ['a guest', false, () => callerFor()],
])('personal data of a CV reach %s: %s', async (_, reads, caller) => {
  expect(personal(await told(caller()))).toEqual(Array(6).fill(reads))
})
