import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, route, type } from '../../../tests/steps'
import MapVesselListScreen from './MapVesselListScreen'
import SearchableVesselList from './SearchableVesselList'

test.each([
  [
    'MapVesselListScreen',
    'Enter vessel name or IMO',
    { countryCode2d: 'HK', currentVesselName: 'JADE HERON' },
  ],
  ['SearchableVesselList', 'Search', { vesselFlagCode2d: 'HK' }],
])(
  '%s finds a vessel by a part of its name, and hands it over once it has gone back',
  async (name, hint, more) => {
    startSignOn()
    await signInAs('both')
    await renderScreens({ Home: undefined, MapVesselListScreen, SearchableVesselList })
    const onVesselSelect = jest.fn(() => expect(route()).toBe('Home'))
    await open(name, { onVesselSelect })
    await type(hint, ' jade her')
    await fireEvent.press(await screen.findByText('JADE HERON'))
    const chosen = expect.objectContaining({ vesselName: 'JADE HERON', ...more })
    await waitFor(() => expect(onVesselSelect).toHaveBeenCalledWith(chosen))
  },
)
