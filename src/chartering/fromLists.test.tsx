import { fleet } from '@services/chartering/fleet'
import { vesselsFor } from '@services/chartering/matches'
import type { CargoDetails } from '@services/chartering/records'
import { matchedVessel } from '@services/chartering/vesselRecords'
import { bidsOf, dealsOf } from '@services/market/deals'
import { companyNamed } from '@services/market/parties'
import { DAY } from '@services/market/times'
import { makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import SelectionList from '@/components/select/SelectionList'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../tests/renderScreens'
import { signInAs, startSignOn } from '../../tests/signOn'
import { open, press, route } from '../../tests/steps'
import { CargoApi } from './api/CargoApi'
import { FoundMatches } from './found/FoundMatches'
import { invite } from './fromLists'

beforeAll(startSignOn)

test('an owner is asked with the same words from the lists of the market as from the own matches', async () => {
  await signInAs('cargoOwner')
  const names = { Home: undefined, Market: undefined, MatchedVesselsScreen: undefined }
  await renderScreens({ ...names, SelectionList })
  await open('Market')
  const [cargo] = dealsOf<CargoDetails>('chartering.cargo').filter(({ no }) => no === 'CH000118')
  if (!cargo) throw new Error('No cargo CH000118')
  const { vesselList } = await vesselsFor(cargo.details, {})
  const listings = fleet.filter(({ isOnMarket }) => isOnMarket)
  const rowOf = ({ id, vessel }: (typeof fleet)[number]) => ({ id, vesselId: vessel.vessel_id })
  const fits = (row: { vesselId: string }) => vesselList.some(({ vesselId }) => vesselId === row.vesselId)
  const [listed] = listings.filter((entry) => fits(rowOf(entry)))
  const [other] = listings.filter((entry) => !fits(rowOf(entry)))
  if (!listed || !other) throw new Error('No such listings')
  const sent = jest.spyOn(CargoApi, 'addToEnquiry')

  // Another owner has the same vessel on the market.
  const owner = { companyId: companyNamed('Northern Lantern') }
  expect(owner.companyId).not.toBe(listed.owner.companyId)
  fleet.unshift({ ...listed, id: '1', owner, companyName: 'Northern Lantern' })
  const renew = jest.fn()
  await act(async () => void invite(rowOf(listed), renew))
  await press('CH000118, Soybeans, Santos')
  await waitFor(() => expect(renew).toHaveBeenCalled())
  fleet.shift()

  // One whose vessel comes too late for the cargo is told so, and nobody else is asked in his place.
  const late = {
    ...listed,
    id: '2',
    owner,
    companyName: 'Northern Lantern',
    openDate: Date.now() + 400 * DAY,
  }
  fleet.unshift(late)
  await act(async () => void invite(rowOf(late), renew))
  await press('CH000118, Soybeans, Santos')
  await waitFor(() => expect(Toast.current?.message).toMatch(/does not match/))
  expect(sent).toHaveBeenCalledTimes(1)
  fleet.shift()
  const asked = bidsOf(cargo).find(({ seller }) => seller?.companyId === listed.owner.companyId)
  expect(asked?.status).toMatch(/[OQ]/)

  const { cargoes, invite: inviteFound } = new FoundMatches()
  await cargoes.load()
  cargoes.choose(cargo.id)
  await waitFor(() => expect(cargoes.matches.data).toBeTruthy())
  const match = () => cargoes.matches.data?.find(({ vesselId }) => vesselId === listed.vessel.vessel_id)
  // The phone remembers it, whichever page the invitation came from.
  expect(match()).toMatchObject({ invited: true, shipOwnerName: matchedVessel(listed).shipOwnerName })
  await act(async () => inviteFound(match() as never))
  expect(sent.mock.calls[1]).toEqual(sent.mock.calls[0])

  // Whoever chooses a cargo that the vessel cannot carry is told so.
  await waitFor(() => expect(route()).toBe('Market'))
  await act(async () => void invite(rowOf(other), renew))
  await press('CH000118, Soybeans, Santos')
  await waitFor(() => expect(Toast.current?.message).toMatch(/does not match/))
  expect(sent).toHaveBeenCalledTimes(2)
  expect(screen.queryByText(/CH000118/)).toBeNull()
})

test.each(['cargoes/mine/open', 'vessels/details'])(
  'without an answer of %s, an invitation says why',
  async (path) => {
    await signInAs('cargoOwner')
    await renderScreens({ Home: undefined })
    Toast.clear()
    makeTrouble(path, { status: 500, times: 1 })
    const [{ id, vessel } = {}] = fleet.filter(({ isOnMarket }) => isOnMarket)
    await act(async () => void invite({ id: id ?? '', vesselId: vessel?.vessel_id }, jest.fn()))
    await waitFor(() => expect(Toast.current?.message).toBeTruthy())
  },
)

test('whoever has gone on before the cargoes come is not led to their choice', async () => {
  await signInAs('cargoOwner')
  await renderScreens({ Home: undefined, Market: undefined, MatchedVesselsScreen: undefined, SelectionList })
  await open('Market')
  const [{ id, vessel } = {}] = fleet.filter(({ isOnMarket }) => isOnMarket)
  await act(async () => {
    const asked = invite({ id: id ?? '', vesselId: vessel?.vessel_id }, jest.fn())
    NavigationService.goBack()
    await Promise.race([asked, new Promise((resolve) => setTimeout(resolve, 1000))])
  })
  expect(route()).toBe('Home')
})
