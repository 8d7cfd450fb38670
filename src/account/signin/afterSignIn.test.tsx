import { services } from '@services/app'
import { done, status } from '@services/reply'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { enquiryListGuestStore } from '@/chartering'
import { Store } from '@/components/forms/Store'
import { EventBus } from '@/core/events/Emitter'
import { NORMAL_LOGIN } from '@/core/events/names'
import {
  NavigationService,
  type ScreenNavigation,
  type ScreenProps,
} from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { navigateByPreviousAction } from './afterSignIn'

services.get('/hrb/enquiries/offer-status/:id', (c) =>
  c.req.param('id') === 'broken' ? status(c, 500) : done(c, c.req.param('id')),
)

let signIn: ScreenNavigation
function SignIn({ navigation }: ScreenProps) {
  signIn = navigation
  return null
}

const goOn = jest.fn()
EventBus.subscribe(NORMAL_LOGIN, goOn)

const shipowner = { userStatus: 'V', bizType: 'shipowner', categories: ['SSSPA'] }

/** Opens these screens one above the other, signs in above them, and answers where that led. */
async function signInAbove(routes: string[], user: object) {
  goOn.mockClear()
  const names = [
    'Home',
    'PDARequestScreen',
    'RFQDetailsScreen',
    'Catalogue',
    'EnquiryManagementScreen',
    'MakeOfferScreen',
  ]
  await renderScreens({ ...Object.fromEntries(names.map((name) => [name, undefined])), login: SignIn })
  for (const name of [...routes, 'login']) await act(async () => NavigationService.navigate(name))
  currentUser.signIn(user)
  await act(() => navigateByPreviousAction(signIn))
  return [NavigationService.getCurrentRouteName(), goOn.mock.calls.length > 0]
}

/** An alert stays until it is answered, a toast passes. */
async function findMessage(message: RegExp) {
  expect(await screen.findByText(message)).toBeTruthy()
  const ok = screen.queryByText('OK')
  if (ok) await fireEvent.press(ok)
}

test.each([
  ['an ordinary screen', ['Catalogue'], 'Catalogue', false],
  ['a form that waits', ['PDARequestScreen', 'Catalogue'], 'PDARequestScreen', true],
  ['the upper of two forms', ['RFQDetailsScreen', 'PDARequestScreen'], 'PDARequestScreen', true],
  ['the same the other way round', ['PDARequestScreen', 'RFQDetailsScreen'], 'RFQDetailsScreen', true],
])('leads back to %s', async (_, routes, expected, goesOn) => {
  expect(await signInAbove(routes, shipowner)).toEqual([expected, goesOn])
})

test.each([
  ['may go on', shipowner, ['Catalogue', true], undefined],
  ['is not verified', { ...shipowner, userStatus: 'N' }, ['Home', false], /under review/],
  ['lacks the permission', { ...shipowner, bizType: 'supplier' }, ['Home', false], /care@harborly.example/],
])('who filled in a request and %s', async (_, user, expected, message) => {
  Store.setFunctionName(FunctionName.ShipSupplySendRFQ)
  Store.setBackToBuildRFQ(true)
  expect(await signInAbove(['Catalogue'], user)).toEqual(expected)
  expect(Store.getBackToBuildRFQ()).toBe(false)
  if (message) await findMessage(message)
})

test.each([
  ['UNKNOWN', shipowner, 'MakeOfferScreen', undefined],
  ['OFFERED', shipowner, 'EnquiryManagementScreen', /already made an offer/],
  ['broken', shipowner, 'EnquiryManagementScreen', /went wrong/],
  ['INVITE', { ...shipowner, bizType: 'cargo_owner' }, 'Home', /Only ship owners/],
])('a guest had clicked an enquiry with the status %s', async (id, user, expected, message) => {
  enquiryListGuestStore.stashEnquiry({ id })
  expect(await signInAbove(['Catalogue'], user)).toEqual([expected, false])
  expect(enquiryListGuestStore.getClickedEnquiry()).toBeUndefined()
  if (message) await findMessage(message)
})
