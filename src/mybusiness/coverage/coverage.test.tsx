/*
 * Runs the coverage pages against the test server's records, from sign-in to what is stored in the
 * end. Each test gets the company's profile from start and checks that record as well as the
 * screen. The cases cover a list edited while a colleague changes another, a port without an id,
 * and ports that are added and removed.
 */
import '../../../tests/measuredLists'
import { profileOf } from '@services/company/profiles'
import { resetRecords } from '@services/records/lists'
import { accounts, companyOf, findUser, type User } from '@services/records/users'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { SelectRouters } from '@/components/select/routes'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { MiniSiteApi } from '../MiniSiteApi'
import { MyBusinessRouters } from '../routes'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(startSignOn)
// The tests change the records and sign in as different users, so both are put back before each
// one.
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
})

/**
 * Returns the stored profile itself and not a copy: tests write to it as a colleague would, and
 * read from it what a save has left.
 */
async function start(account: keyof typeof accounts) {
  await signInAs(account)
  const screens = { ...SelectRouters, ...MyBusinessRouters } as Record<string, ComponentType<never>>
  await renderScreens({ Home: undefined, ...screens })
  const company = companyOf(findUser(accounts[account]) as User)
  if (!company) throw new Error(`${account} has no company`)
  return profileOf(company)
}

const tick = async (name: string) => fireEvent.press(await screen.findByRole('checkbox', { name }))

test('business coverage: one list is replaced, and all else goes back as a colleague has left it', async () => {
  const profile = await start('manning')
  // Not all that companies have stored is offered here.
  const stored = 'Heavy Lift'
  const tanker = 'Tanker (Oil/Product)'
  profile.coverage = { nationalities: ['PHL'], vesselTypes: [tanker, stored], flags: ['LR'] }
  await open('EditBusinessCoverScreen', { type: 'vesselTypes' })
  await tick(tanker)
  await tick(stored)
  await press('Update')
  // With both ticks taken off, Update has stored nothing and the page is still open for the next
  // ticks.
  expect(profile.coverage.vesselTypes).toEqual([tanker, stored])
  await tick(stored)
  await tick('Tanker (LNG/LPG)')
  await tick('Bulk Carrier')
  // Changed after the page has read its data, so a save that sent back the old nationalities would
  // lose IND.
  profile.coverage.nationalities = ['PHL', 'IND']
  await press('Update')
  await waitFor(() => expect(route()).toBe('Home'))
  // Bulk Carrier was ticked last but comes first, since the chosen keys follow the order of the
  // rows and not of the presses.
  expect(profile.coverage).toEqual({
    nationalities: ['PHL', 'IND'],
    vesselTypes: ['Bulk Carrier', 'Tanker (LNG/LPG)', stored],
    flags: ['LR'],
  })
})

test('port coverage: a port that the server gives no id cannot be taken out', async () => {
  await start('supplier')
  const port = { portName: 'Valletta', countryName: 'Malta', countryCode: 'MT' }
  // The answer is replaced for one call only; its port has no id.
  jest.spyOn(MiniSiteApi, 'getPortCoverage').mockResolvedValueOnce({ errorCode: 0, data: [port] })
  await open('portCoverage')
  await screen.findByText('Valletta')
  expect(screen.queryByRole('button', { name: /^Delete/ })).toBeNull()
})

test('port coverage: ports of a country join those that are there, and one goes again', async () => {
  const profile = await start('supplier')
  const before = profile.ports.map(({ name }) => name)
  await open('AddPortCoverageScreen')
  // Nothing is chosen yet, so save returns false and the form stays open.
  await press('Add')
  await press(/^Region/)
  await press('Europe')
  await press(/^Country/)
  await press('Malta')
  await tick('Select All')
  await press('Add')
  await waitFor(() => expect(route()).toBe('Home'))
  // New ports are stored behind the old ones, so whatever follows the former length was added
  // here.
  const added = profile.ports.slice(before.length)
  expect(new Set(added.map(({ countryCode }) => countryCode))).toEqual(new Set(['MT']))
  await open('portCoverage')
  await press(`Delete ${added[0]?.name}`)
  await waitFor(() => expect(profile.ports).toHaveLength(before.length + added.length - 1))
})
