import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { setLanguage } from '@/core/language/language'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, type } from '../../../tests/steps'
import MapSearchScreen from './MapSearchScreen'

jest.mock('@/platform/map', () => require('../../../tests/flatMap'))

const SEARCH = 'VESSEL_PORT_SEARCH'

beforeEach(async () => {
  clearTrouble()
  await renderScreens({ Home: undefined, [SEARCH]: MapSearchScreen })
})
afterEach(() => act(async () => setLanguage('en')))

test('a search for ports finds no ships, in any language', async () => {
  await act(async () => setLanguage('zh'))
  await open(SEARCH, { action: '港口搜索' })
  await type('港口搜索', 'silver')
  expect(await screen.findByText('GBSVT')).toBeTruthy()
  expect(screen.queryByText('SILVER PLOVER')).toBeNull()
})

test('a port that was found shows its terminals, and the berths of the one that is chosen', async () => {
  await open(SEARCH)
  makeTrouble('port/search', { status: 500, times: 1 })
  await type('Port Search', 'SGSIN')
  await press('Refresh')
  await press(/^Singapore SGSIN/)
  await press(/^Terminal/)
  await press('OK')
  expect(await screen.findByText('Berth 1')).toBeTruthy()
  // Deleting the text takes the port away.
  await fireEvent.changeText(screen.getByLabelText('Port Search'), '')
  await act(async () => new Promise((over) => setTimeout(over, 900)))
  expect(screen.queryByText('Berth 1')).toBeNull()
})
