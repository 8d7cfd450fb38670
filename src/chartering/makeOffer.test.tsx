import { dealsOf } from '@services/market/deals'
import { companyNamed } from '@services/market/parties'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../tests/renderScreens'
import { signInAs, startSignOn } from '../../tests/signOn'
import { open, press, route } from '../../tests/steps'
import { enquiryListGuestStore } from './GuestEnquiries'
import { makeOffer } from './makeOffer'

beforeAll(startSignOn)
afterEach(clearTrouble)

/** An open cargo for which the owner has made an offer, or has not. */
function cargoWith(hasOffer: boolean) {
  const offers = dealsOf('chartering.offer').filter(
    ({ seller }) => seller?.companyId === companyNamed('Amber Quay'),
  )
  const cargo = dealsOf('chartering.cargo').find(
    ({ id, status }) =>
      status === 'O' && offers.some((offer) => offer.requestId === id && offer.status === 'Q') === hasOffer,
  )
  return cargo?.id ?? ''
}

beforeEach(async () => {
  currentUser.signOut()
  const names = ['Home', 'Market', 'login', 'EnquiryManagementScreen', 'MakeOfferScreen']
  await renderScreens(Object.fromEntries(names.map((name) => [name, undefined])))
  await open('Market')
})

test.each([
  ['that is new', false, 'both', 'MakeOfferScreen', undefined],
  ['with an offer already', true, 'both', 'EnquiryManagementScreen', /already made an offer/],
  ['when the server fails', false, 'both', 'EnquiryManagementScreen', /went wrong/],
  ['as a charterer', false, 'cargoOwner', 'Home', /Only ship owners/],
  ['without a company yet', false, 'newcomer', 'Market', /register your company/],
] as const)('a guest chose an enquiry %s', async (when, hasOffer, account, expected, message) => {
  if (when === 'when the server fails') makeTrouble('offer-status', { status: 500 })
  await act(async () => void makeOffer({ enquiryId: cargoWith(hasOffer) }))
  expect(route()).toBe('login')
  await act(async () => {
    await signInAs(account)
    NavigationService.goBack()
  })
  await waitFor(() => expect(route()).toBe(expected))
  await waitFor(() => expect(enquiryListGuestStore.getClickedEnquiry()).toBeUndefined())
  if (message) expect(await screen.findByText(message)).toBeTruthy()
  // An alert stays until it is answered, a toast passes.
  for (const button of ['OK', 'Cancel']) if (screen.queryByText(button)) await press(button)
})

test('a sign-in that was left forgets the enquiry', async () => {
  await act(async () => void makeOffer({ enquiryId: cargoWith(false) }))
  await act(async () => NavigationService.goBack())
  expect([route(), enquiryListGuestStore.getClickedEnquiry()]).toEqual(['Market', undefined])
})
