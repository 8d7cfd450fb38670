import { enter, fleet } from '@services/chartering/fleet'
import { userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { vessels } from '@services/records/vessels'
import { waitFor } from '@testing-library/react-native'
import type { FleetVesselRow } from '@/core/api/vessels'
import { CharteringFleetApi } from '@/vessels'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { FoundMatches } from '../found/FoundMatches'
import { fleetPages } from './fleetPages'
import { PositionSearch } from './PositionSearch'
import { RecentVessels } from './RecentVessels'
import { VesselChoice } from './VesselChoice'

const vessel = (vesselId: string, more: Partial<FleetVesselRow> = {}): FleetVesselRow => ({
  id: '',
  vesselId,
  availability: 1,
  ...more,
})

beforeAll(startSignOn)

test('the last five vessels are offered again, each with its latest position', async () => {
  const recent = new RecentVessels()
  for (const id of ['1', '2', '3', '4', '5', '6']) await recent.remember(vessel(id))
  await recent.remember(vessel('4', { openPortName: 'SANTOS' }))
  await recent.load()
  expect(recent.list.map(({ vesselId, openPortName }) => [vesselId, openPortName])).toEqual([
    ['6', undefined],
    ['5', undefined],
    ['4', 'SANTOS'],
    ['3', undefined],
    ['2', undefined],
  ])
})

test('a vessel brings the position that it has, and leaves the rest as it was', () => {
  const search = new PositionSearch()
  const soon = Date.now() + 86_400_000
  search.setVessel(vessel('1', { openDate: soon, openPortName: 'SANTOS', charteringType: 'TC' }))
  search.setVessel(vessel('2', { openDate: Date.now() - 2 * 86_400_000 }))
  expect(search.openDate?.getTime()).toBe(soon)
  expect(search.port?.name).toBe('SANTOS')
  expect(search.charteringType).toBe('TC')
  search.toggleTime()
  expect(search.charteringType).toBe('ALL')
})

test.each(['', '5'])(
  'found with the id "%s", a vessel goes on the market under its entry in the fleet',
  async (id) => {
    resetRecords()
    await signInAs('both')
    const [own] = fleet.filter(({ owner }) => owner.companyId === userNamed('both').companyId)
    const search = new PositionSearch()
    const openDate = Date.now() + 86_400_000
    const position = { id, openDate, openPortId: own?.openPort.id, openPortName: 'SANTOS' }
    search.setVessel(vessel(own?.vessel.vessel_id ?? '', position))
    const update = jest.spyOn(CharteringFleetApi, 'updateVessel')
    await search.keep()
    expect(update).toHaveBeenLastCalledWith(expect.objectContaining({ id: own?.id }))
    expect(search.isKept).toBe(true)
  },
)

test('a vessel of the register is found by a part of its name', async () => {
  const { search } = new VesselChoice()
  search.search('jade her')
  await waitFor(() => expect(search.results.rows).toHaveLength(1))
  const [found] = search.results.rows
  expect(found).toMatchObject({ vesselId: expect.stringMatching(/^\d{18}$/), vesselName: 'JADE HERON' })
})

test('of a large fleet, those on the market are found on whichever page they stand', async () => {
  resetRecords()
  await signInAs('both')
  const { companyId, id: userId } = userNamed('both')
  const [sample] = fleet.filter(({ owner }) => owner.companyId === companyId)
  if (!sample) throw new Error('No fleet')
  for (const [index, one] of vessels.slice(40, 65).entries())
    enter({ ...sample, vessel: one, owner: { userId, companyId }, isOnMarket: index % 12 === 0 })
  const own = fleet.filter(({ owner }) => owner.companyId === companyId)
  const pages = fleetPages(true)
  await pages.refresh()
  while (pages.status === 'idle') await pages.more()
  expect(pages.list).toHaveLength(own.filter(({ isOnMarket }) => isOnMarket).length)

  const wanted = own.at(-1)?.vessel.vessel_id ?? ''
  const found = new FoundMatches()
  await found.showVessel(wanted)
  expect(found.vessels.chosenId).toBe(wanted)
})
