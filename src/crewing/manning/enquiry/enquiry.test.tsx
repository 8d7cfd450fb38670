import '../../../../tests/measuredLists'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreens } from '../../../../tests/renderScreens'
import { open, press, route, type } from '../../../../tests/steps'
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

test('a changed crew stays when its packages come again', async () => {
  const request = new CrewRequest({ vesselType: 'TANKER', countryId: '192952799288360000' })
  await waitFor(() => expect(request.options).not.toHaveLength(0))
  request.setRows(request.options[0]?.rankSalaryList.slice(0, 1) ?? [])
  await request.packages.reload()
  expect(request.crew.rows).toHaveLength(1)
})
