import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { offerSignIn } from './announceExpiry'

test('a guest is asked to sign in over an open page alone, and only until somebody does', () => {
  const openPages = jest.spyOn(NavigationService, 'getRouteKeys').mockReturnValue(['Home'])
  offerSignIn()
  expect(alerts.open).toEqual([])

  openPages.mockReturnValue(['Home', 'FinanceRepaymentScreen'])
  jest.spyOn(NavigationService, 'isInRouteStack').mockReturnValueOnce(true)
  offerSignIn()
  expect(alerts.open).toEqual([])

  offerSignIn()
  expect(alerts.open).toHaveLength(1)
  currentUser.signIn({ userId: '1' })
  expect(alerts.open).toEqual([])
})
