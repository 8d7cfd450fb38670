import { fleet } from '@services/chartering/fleet'
import { bidsOf, dealsOf } from '@services/market/deals'
import { act, screen, waitFor } from '@testing-library/react-native'
import SelectionList from '@/components/select/SelectionList'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../tests/renderScreens'
import { signInAs, startSignOn } from '../../tests/signOn'
import { open, press, route } from '../../tests/steps'
import { invite } from './fromLists'

const listingOf = (name: string) => {
  const entry = fleet.find(({ vessel }) => vessel.name_of_ship === name)
  if (!entry) throw new Error(`No listing of ${name}`)
  return entry
}

test('a charterer asks the owner of a listed vessel for one of the own cargoes that suit it', async () => {
  startSignOn()
  await signInAs('cargoOwner')
  const names = { Home: undefined, Market: undefined, MatchedVesselsScreen: undefined }
  await renderScreens({ ...names, SelectionList })
  await open('Market')

  // Nobody knows whose it is, and the invitation arrives all the same.
  const { id, vessel, owner, isAnonymous } = listingOf('SAGAR MADHURI')
  expect(isAnonymous).toBe(true)
  const renew = jest.fn()
  await act(async () => void invite({ id }, renew))
  await press('CH000118, Soybeans, Santos')
  await waitFor(() => expect(renew).toHaveBeenCalled())
  const [cargo] = dealsOf('chartering.cargo').filter(({ no }) => no === 'CH000118')
  const asked = cargo && bidsOf(cargo).find(({ seller }) => seller?.companyId === owner.companyId)
  expect(asked).toMatchObject({ status: 'O', details: { vesselId: vessel.vessel_id } })

  // There is no cargo for a tanker yet.
  await waitFor(() => expect(route()).toBe('Market'))
  await act(async () => void invite({ id: listingOf('ELAIA PRIDE').id }, renew))
  await waitFor(() => expect(route()).toBe('MatchedVesselsScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ vesselType: 'TANKER' })
  expect(screen.queryByText(/CH000118/)).toBeNull()
})
