/*
 * Takes reviewing and inviting through rendered screens and direct API calls side by side. The
 * first test follows one invitation until it is used up; the second sends invitations as a
 * supplier and then looks at them as another user. Records and user data are reset and the screens
 * rendered anew before each test, so neither builds on what the other wrote.
 */
import '../../../../tests/measuredLists'
import { companies } from '@services/records/companies'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { reviewsApi } from '@/core/api/reviews'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import { MiniSiteApi } from '../../MiniSiteApi'
import { MyBusinessRouters } from '../../routes'

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({
    Home: undefined,
    ...(MyBusinessRouters as Record<string, ComponentType<never>>),
    MyBusinessReviewScreen: undefined,
    SendingEnquirySuccessScreen: undefined,
  })
})

test('an invitation takes one review, which is in the rating wherever that shows', async () => {
  await signInAs('buyer')
  await open('ReviewScreen')
  expect(await screen.findAllByRole('button', { name: 'Write a Review' })).toHaveLength(2)
  const { data } = await reviewsApi.queryForReview(1, 10)
  const [invitation] = data?.content ?? []
  const { invitationId = '', companyId = '' } = invitation ?? {}
  const company = companies.find(({ id }) => id === companyId)
  const before = await MiniSiteApi.getSupplierReviews(companyId, 10, 1)

  // The lowest scores, so that the average has to fall: one more 1 lowers whatever average lies
  // above 1.
  const stars = { priceRating: 1, qualityRating: 1, serviceRating: 1 }
  const review = { ...stars, review: 'Nobody came', category: 'INVITATION', invitationId, companyId }
  expect(await reviewsApi.addCompanyReview(review)).toMatchObject({ errorCode: 0 })
  // The same review again must be refused, as its invitation is used up. The total checked below
  // therefore rises by one and not by two.
  expect(await reviewsApi.addCompanyReview(review)).not.toMatchObject({ errorCode: 0 })

  const after = await MiniSiteApi.getSupplierReviews(companyId, 10, 1)
  expect(after.data?.total).toBe(Number(before.data?.total) + 1)
  expect(after.data?.rating).toBeLessThan(Number(before.data?.rating))
  // `company` was looked up before the review was added, so it shows the new rating only if that
  // very record was changed.
  expect(company?.rating).toBe(after.data?.rating)
  expect(after.data?.reviews[0]).toMatchObject({ review: 'Nobody came', rating: 1 })

  // Goes to another screen and back, after which the list must have dropped the used invitation:
  // two buttons at the start, one now.
  await act(async () => NavigationService.navigate('MyBusinessReviewScreen', invitation as never))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Write a Review' })).toHaveLength(1))
})

test('one wrong address keeps all invitations back, and nobody is invited twice', async () => {
  await signInAs('supplier')
  await open('ReviewScreen')
  await fireEvent.press(await screen.findByRole('tab', { name: 'Invite' }))
  await type('Email 1', 'cargo@harborly.example')
  await press('Add Invitee')
  await type('Email 2', 'nobody')
  await press('Invite')
  await screen.findAllByText('Please enter a valid email address: nobody')

  // The buyer has an invitation already.
  await type('Email 2', 'buyer@harborly.example')
  // Both addresses are well formed now, so the sending goes through. Only the second had been
  // invited before, and the subtitle must name that one alone.
  await press('Invite')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    subtitle: 'Invited before, and not again: buyer@harborly.example',
  })
  // Looks from the receiving side: the supplier's company has to stand first among this user's
  // invitations.
  await signInAs('cargoOwner')
  const { data } = await reviewsApi.queryForReview(1, 10)
  expect(data?.content[0]?.companyName).toMatch(/^Tide/)
})
