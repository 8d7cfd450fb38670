import { passVerification } from '@services/verification'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { VERIFICATION_URL } from '@/core/settings/ApiEndpoints'

/** What a user does on the screens of `renderScreens`, by what the screen says. */
export const open = (route: string, params?: object) =>
  act(async () => NavigationService.openByName(route, params))
export const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text)
/** A grey button does nothing yet: whoever sees it waits. */
export const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }))

/** The route that is open. */
export const route = () => NavigationService.getCurrentRouteName()

/** What the operator's page posts once a person has passed it. The test replaces the web view by one with this id. */
export const passCheck = async () =>
  fireEvent(await screen.findByTestId('web view'), 'message', {
    nativeEvent: { data: JSON.stringify(passVerification()), url: VERIFICATION_URL },
  })
