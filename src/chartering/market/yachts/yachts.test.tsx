/*
 * Walks through the yacht form as a signed-in user, from an empty form to the success screen.
 */
import { screen, waitFor } from '@testing-library/react-native'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route } from '../../../../tests/steps'
import YachtCharteringScreen from './YachtCharteringScreen'

// Jest lifts this above the imports, so the screen gets a video that renders nothing.
jest.mock('@/platform/videoPlayer', () => ({ LoopingVideo: () => null }))

beforeAll(startSignOn)

test('an enquiry for a yacht goes out once all is chosen that the yacht team needs', async () => {
  await signInAs('both')
  await renderScreens({ Home: undefined, YachtCharteringScreen, SendingEnquirySuccessScreen })
  await open('YachtCharteringScreen')
  // The names follow the order in which the store reports faults: each Submit must name the next
  // empty field, and OK then accepts what its wheel stands at.
  for (const name of ['Charter Date', 'Duration', 'Destination', 'Number of Pax', 'Number of Cabins']) {
    await press('Submit')
    expect((await screen.findAllByText(`${name} cannot be empty`)).length).toBeGreaterThan(0)
    await press(new RegExp(name))
    await press('OK')
  }
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
})
