/*
 * Walks through the review screens as different users and compares what they show with what the
 * services answer afterwards. Most steps go through the screens; direct calls prepare records,
 * check results or try what the screens do not offer. Records, user and screens are set up anew
 * before each test, so what one test writes does not reach the next. Within a test the order of
 * sign-ins matters, because each call answers for whoever is signed in at that moment.
 */
import '../../../tests/measuredLists'
import { companies } from '@services/records/companies'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { BackHandler, type HardwareBackPressEvent } from 'react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { reviewsApi } from '@/core/api/reviews'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_COMPANIES_FOR_REVIEW } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ChatScreen } from '../../../tests/chatScreen'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { MiniSiteApi } from '../MiniSiteApi'
import { MyBusinessRouters } from '../routes'
import { Invitees } from './Invitees'
import { requestCompaniesForReview } from './ReviewLists'
import { ReviewMessages } from './ReviewMessages'

beforeAll(startSignOn)
beforeEach(async () => {
  // Records and user are reset before the screens are rendered, so that these start without
  // anything from the test before.
  resetRecords()
  UserStore.resetData()
  // `Home` and `BunkerNavigator` have no component of their own here, as the tests ask just for
  // the name and the params of the route.
  await renderScreens({
    Home: undefined,
    ...(MyBusinessRouters as Record<string, ComponentType<never>>),
    SendingEnquirySuccessScreen: SendingEnquirySuccessScreen as ComponentType<never>,
    ChatScreen: ChatScreen as ComponentType<never>,
    BunkerNavigator: undefined,
  })
})

/**
 * What the direct calls have in common. Text, ids and anonymity are added by each test.
 */
const stars = {
  priceRating: 4,
  qualityRating: 5,
  serviceRating: 4,
  pictures: [],
  category: 'INVITATION',
}

test('an invitation takes one review, which is in the rating wherever that shows', async () => {
  await signInAs('buyer')
  // The first invitation is also the one whose button is pressed below, so `companyId` is that of
  // the company being reviewed.
  const [invitation] = (await reviewsApi.queryForReview(1, 10)).data?.content ?? []
  const { invitationId = '', companyId = '' } = invitation ?? {}
  // Taken before anything is written, as the measure for the total and the rating afterwards.
  const before = await MiniSiteApi.getSupplierReviews(companyId, 10, 1)

  await open('ReviewScreen')
  const buttons = () => screen.findAllByRole('button', { name: 'Write a Review' })
  // The buyer starts with two invitations. The used one has to vanish from the list, which leaves
  // one button.
  expect(await buttons()).toHaveLength(2)
  await fireEvent.press((await buttons())[0] as never)
  // One star throughout gives the review a rating of (1 + 1 + 1) / 3 = 1, low enough to pull the
  // company's average down.
  for (const name of ['Price 1', 'Quality 1', 'Customer Service 1'])
    await fireEvent.press(await screen.findByRole('radio', { name }))
  await type('Comments', 'Nobody came')
  await press('Submit Review')
  await screen.findByText('Thank you for your review.')
  await press('Back')
  await waitFor(async () => expect(await buttons()).toHaveLength(1))

  const after = await MiniSiteApi.getSupplierReviews(companyId, 10, 1)
  expect(after.data?.total).toBe(Number(before.data?.total) + 1)
  expect(after.data?.rating).toBeLessThan(Number(before.data?.rating))
  // The company's own record has to carry the new average as well, not just the answer with the
  // reviews.
  expect(companies.find(({ id }) => id === companyId)?.rating).toBe(after.data?.rating)
  expect(after.data?.reviews[0]).toMatchObject({ review: 'Nobody came', rating: 1 })

  // The button is gone by now, so the used invitation is sent directly: the service itself has to
  // refuse it, even with another text and no name.
  const again = { ...stars, review: 'Once more', anonymous: true, companyId, invitationId }
  expect(await reviewsApi.addCompanyReview(again)).not.toMatchObject({ errorCode: 0 })
})

test('the back key leads from a review to the tab of the bunker orders that was named, and the arrow only back', async () => {
  await signInAs('buyer')
  // Spied on before the screen opens, or the listener it adds would be missed.
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  const review = { invitationId: '7', companyId: '8', companyName: 'Tide', currentTab: 'X' }
  await open('MyBusinessReviewScreen', review)
  await press('Back')
  await waitFor(() => expect(route()).toBe('Home'))
  // Drops the listeners of the first opening, so that the calls below belong to the second.
  listen.mockClear()
  await open('MyBusinessReviewScreen', review)
  // Waits until the screen is there and has added its listener.
  await screen.findByText('Tide')
  // React Native asks the listener added last first and stops at one that answers true. Reversing
  // the list and using `find` does the same.
  const keys = listen.mock.calls.map(([, listener]) => listener).reverse()
  await act(async () => void keys.find((key) => key({} as HardwareBackPressEvent)))
  await waitFor(() => expect(route()).toBe('BunkerNavigator'))
  // `toEqual` allows no further params: the tab is passed on as it was named.
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ currentTab: 'X', noRefresh: true })
})

test('one wrong address keeps all invitations back, and nobody is invited twice', async () => {
  await signInAs('supplier')
  await open('ReviewScreen')
  await fireEvent.press(await screen.findByRole('tab', { name: 'Invite' }))
  await type('Email 1', 'cargo@harborly.example')
  await press('Add Invitee')
  await type('Email 2', 'nobody')
  await press('Invite')
  // The valid first address must not go out either, so the form stays and names the wrong one.
  await screen.findAllByText('Please enter a valid email address: nobody')

  // The buyer has an invitation already.
  await type('Email 2', 'buyer@harborly.example')
  await press('Invite')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  // The known address is left out and named, while the other one is still invited.
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    subtitle: 'Already invited, and not again: buyer@harborly.example',
  })
  // Signing in as the invited user shows that the invitation has arrived.
  await signInAs('cargoOwner')
  const { data } = await reviewsApi.queryForReview(1, 10)
  expect(data?.content?.[0]?.companyName).toMatch(/^Tide/)
})

test('a new review is mail to the company, which leads to its writer unless that has no name', async () => {
  // Answers the first invitation of whoever is signed in, so the sign-in has to come before the
  // call.
  const write = async (review: string, anonymous: boolean) => {
    const [invitation] = (await reviewsApi.queryForReview(1, 10)).data?.content ?? []
    const { invitationId = '', companyId = '' } = invitation ?? {}
    await reviewsApi.addCompanyReview({ ...stars, review, anonymous, companyId, invitationId })
  }
  await signInToChat('supplier')
  // Gives the cargo owner an invitation for `write` to answer.
  await reviewsApi.inviteByEmails({ emailList: ['cargo@harborly.example'] })
  await signInToChat('buyer')
  await write('Two crates too many', false)
  await signInToChat('cargoOwner')
  await write('Somebody was unkind', true)

  await signInToChat('supplier')
  await open('ReviewScreen')
  // The label holds the word for unread only if `hasUnread` answered true, so finding the button
  // checks the badge too.
  await press('Review Messages, Unread')
  await screen.findByText('Somebody was unkind')
  // The row is one button, and its name holds the email before the text. Opening it also marks the
  // review as read, which is checked further down.
  await press(/buyer@harborly.example.*Two crates too many/)
  await press('Chat')
  await waitFor(() => expect(route()).toBe('ChatScreen'))

  // What was read and deleted stays so on this phone, for this user alone.
  await open('MyReviewMessageScreen')
  // The anonymous review was written last and stands first, so the first button is its own.
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Delete' }))[0] as never)
  await waitFor(() => expect(screen.queryByText('Somebody was unkind')).toBeNull())
  // A new store has nothing in memory, so its flags can come only from what was saved on the
  // phone.
  const messages = async () => {
    const { pages } = new ReviewMessages()
    await pages.refresh()
    return pages.list
  }
  expect((await messages())[0]).toMatchObject({ review: 'Two crates too many', isRead: true })
  // Asks the service directly, past the blanking in `asMessage`: the writer must be missing from
  // the answer itself.
  const { data } = await reviewsApi.getCompanyReviewHistory(1, 10)
  expect(JSON.stringify(data?.content[0])).not.toMatch(/cargo@|Saltgrass/)
})

test('a review in stars needs all three and a text, and is on the pages of the company', async () => {
  await signInAs('buyer')
  const company = companies.find(({ name }) => name.startsWith('Tide'))
  const published = jest.spyOn(EventBus, 'publish')
  await open('StarReviewScreen', { companyId: company?.id, ticketId: '77' })
  // The country is drawn once the company is loaded.
  await screen.findByText('Singapore')
  // Each round submits first, meets the fault of the first rating still missing, and then fills it
  // in. The rows therefore have to follow the order of `RATINGS`. The stars give (4 + 2 + 3) / 3 =
  // 3, the rating expected at the end.
  for (const [name, missing] of [
    ['Price 4', 'Please rate the price'],
    ['Quality 2', 'Please rate the quality'],
    ['Service 3', 'Please rate the service'],
  ] as const) {
    await press('Submit')
    await screen.findAllByText(missing)
    await fireEvent.press(await screen.findByRole('radio', { name }))
  }
  await press('Submit')
  await screen.findAllByText('Please write your review')
  await type('Your Review', 'Late, but friendly')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('Home'))
  expect(published).toHaveBeenCalledWith(EVENT_COMPANIES_FOR_REVIEW)
  const { data } = await MiniSiteApi.getSupplierReviews(company?.id ?? '', 1, 1)
  expect(data?.reviews[0]).toMatchObject({ review: 'Late, but friendly', rating: 3 })
})

test('a partner comes from its form into the list once, and the whole list is invited', async () => {
  await signInAs('supplier')
  const invitees = new Invitees()
  // Confirms once without an address to meet the fault, then completes the form.
  const write = async (email: string) => {
    await act(async () => invitees.writePartner())
    await type('Contact Name', 'Ana')
    await press('Confirm')
    await screen.findAllByText('Please enter the email address')
    await type('Email Address', email)
    await type('Company Name', 'Blue Fathom')
    await press('Confirm')
    await waitFor(() => expect(route()).toBe('Home'))
  }
  await write('Cargo@harborly.example')
  // The same address but for the capital letter, so it counts as a duplicate and the toast says
  // so.
  await write('cargo@harborly.example')
  expect(Toast.text).toBe('This email address has already been added')
  // An array here has to match in length too, which proves that there is one entry.
  expect(invitees.inviteList).toMatchObject([{ name: 'Ana', companyName: 'Blue Fathom', contactNumber: '' }])
  // Starts from the invite tab, so that the change to 0 after sending can be seen.
  invitees.selectTab(2)
  await act(async () => void (await invitees.invite()))
  expect(invitees).toMatchObject({ inviteList: [], tab: 0 })
  await signInAs('cargoOwner')
  // With 0 rows loaded, `pageAfter` gives ceil(0 / 10) + 1 = 1, the first page.
  expect((await requestCompaniesForReview(0))?.content?.[0]?.companyName).toMatch(/^Tide/)
})
