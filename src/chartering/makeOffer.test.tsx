import { services } from '@services/app'
import { done, status } from '@services/reply'
import { act, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../tests/renderScreens'
import { open, press, route } from '../../tests/steps'
import { enquiryListGuestStore } from './GuestEnquiries'
import { makeOffer } from './makeOffer'

services.get('/chartering/enquiries/offer-status/:id', (c) =>
  c.req.param('id') === 'broken' ? status(c, 500) : done(c, c.req.param('id')),
)

const shipowner = { userStatus: 'V', bizType: 'shipowner', categories: ['SSSPA'] }

beforeEach(async () => {
  currentUser.signOut()
  const names = ['Home', 'Market', 'login', 'EnquiryManagementScreen', 'MakeOfferScreen']
  await renderScreens(Object.fromEntries(names.map((name) => [name, undefined])))
  await open('Market')
})

test.each([
  ['UNKNOWN', shipowner, 'MakeOfferScreen', undefined],
  ['OFFERED', shipowner, 'EnquiryManagementScreen', /already made an offer/],
  ['broken', shipowner, 'EnquiryManagementScreen', /went wrong/],
  ['INVITE', { ...shipowner, bizType: 'cargo_owner' }, 'Home', /Only ship owners/],
])('a guest chose an enquiry with the status %s', async (id, user, expected, message) => {
  await act(async () => void makeOffer({ id }))
  expect(route()).toBe('login')
  await act(async () => {
    currentUser.signIn(user)
    NavigationService.goBack()
  })
  await waitFor(() => expect(route()).toBe(expected))
  expect(enquiryListGuestStore.getClickedEnquiry()).toBeUndefined()
  if (message) expect(await screen.findByText(message)).toBeTruthy()
  // An alert stays until it is answered, a toast passes.
  if (screen.queryByText('OK')) await press('OK')
})

test('a sign-in that was left forgets the enquiry', async () => {
  await act(async () => void makeOffer({ id: 'UNKNOWN' }))
  await act(async () => NavigationService.goBack())
  expect([route(), enquiryListGuestStore.getClickedEnquiry()]).toEqual(['Market', undefined])
})
