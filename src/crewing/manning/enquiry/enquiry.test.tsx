import '../../../../tests/measuredLists'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreens } from '../../../../tests/renderScreens'
import { open, press, route, type } from '../../../../tests/steps'
import type { ManningCrewRow } from '../records'
import CrewManningCustomizeScreen from './CrewManningCustomizeScreen'
import CrewManningScreen from './CrewManningScreen'
import { CrewRequest } from './CrewRequest'

const choose = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('radio', { name }))
const chooseNationality = async (name: string) => {
  await press(/^Nationality/)
  await press(name)
}

beforeEach(() => renderScreens({ Home: undefined, CrewManningScreen, CrewManningCustomizeScreen }))

test('packages of another nationality never stand under the present choice', async () => {
  await open('CrewManningScreen', { seletetvesselType: 'DRY_BULK' })
  await choose(/Capesize/)
  makeTrouble('manning/packets', { delay: 300, times: 1 })
  await chooseNationality('Ukraine')
  expect(screen.queryByRole('radio', { name: /Capesize/ })).toBeNull()
  await chooseNationality('Philippines')
  expect(await screen.findByText(/USD 63,640.00/)).toBeTruthy()
  await new Promise((resolve) => setTimeout(resolve, 400))
  expect(screen.getByText(/USD 63,640.00/)).toBeTruthy()

  makeTrouble('manning/packets', { status: 500, times: 1 })
  await chooseNationality('India')
  await press('Continue')
  await waitFor(() => expect(route()).toBe('CrewManningCustomizeScreen'))
  expect(await screen.findByRole('button', { name: 'Master, Nationality: India' })).toBeTruthy()
})

test('another type of ship needs another choice', async () => {
  await open('CrewManningScreen')
  await choose(/Above 5,100 TEU/)
  await choose('Dry Bulk')
  await press('Continue')
  expect(await screen.findByText('please select a crew manning package')).toBeTruthy()
  expect(route()).toBe('CrewManningScreen')
})

test('an owner puts a crew together rank by rank, and keeps what was set before', async () => {
  await open('CrewManningCustomizeScreen', { vesselType: 'TANKER', countryId: '192952799288360000' })
  const add = async (rank: string) => {
    await press('Add Crew')
    await fireEvent.press(await screen.findByRole('checkbox', { name: rank }))
    await press('OK')
  }
  await add('Master')
  // No more than 5 of a rank.
  await type('Quantity', '7')
  expect(screen.getByLabelText('Quantity').props.value).toBe('5')
  await type('Quantity', '2')
  await add('Bosun')
  // 2 x 9,200 + 1,620
  expect(await screen.findAllByText('USD 20,020.00')).toHaveLength(2)
})

test('over a restart, a rank that was changed stays, and the others are paid as their package says by now', async () => {
  const ship = { vesselType: 'DRY_BULK', countryId: '192952799288360000', vesselSpecific: 'PANAMAX' }
  const before = new CrewRequest(ship)
  await waitFor(() => expect(before.crew.rows).not.toHaveLength(0))
  const usual = before.crew.rows.map(({ num, salary }) => [num, salary])
  before.crew.setNumber(before.crew.rows[0] as ManningCrewRow, 4)
  const { vesselSpecific, crew } = before.written
  const paidLess = (rows: readonly ManningCrewRow[]) => rows.map((row) => ({ ...row, salary: 1 }))
  const after = new CrewRequest(ship)
  after.takeBack({ vesselSpecific, crew: { rows: paidLess(crew.rows), taken: paidLess(crew.taken) } })
  await waitFor(() => expect(after.options).not.toHaveLength(0))
  expect(after.crew.rows.map(({ num, salary }) => [num, salary])).toEqual([[4, 1], ...usual.slice(1)])
})

test('a changed crew stays when its packages come again', async () => {
  const request = new CrewRequest({ vesselType: 'TANKER', countryId: '192952799288360000' })
  await waitFor(() => expect(request.options).not.toHaveLength(0))
  request.setRows(request.options[0]?.rankSalaryList.slice(0, 1) ?? [])
  await request.packages.reload()
  expect(request.crew.rows).toHaveLength(1)
})
