import { services } from '@services/app'
import { makeTrouble, type Trouble } from '@services/trouble'
import { paths } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'
import { afterClaim, claimGuestRecords } from './guestRecords'

const request = jest.spyOn(services, 'request')
const claimsSent = () =>
  request.mock.calls.filter(([address]) => String(address).includes('belong-to')).length

beforeEach(() => {
  forgetUserData()
  currentUser.signIn({ userId: '1' })
  request.mockClear()
})

test('a claim that hangs holds up no other line, and lists of its own not for long; a step waits', async () => {
  makeTrouble(paths.belongTo, { delay: 5000 })
  const order: string[] = []
  const note = (what: string) => async () => order.push(what)
  await Promise.all([
    claimGuestRecords().then(note('a step')),
    afterClaim(note('bunkers')),
    afterClaim(note('home'), 'all'),
    afterClaim(note('marine services'), 'marineServices'),
  ])
  expect(order).toEqual(['marine services', 'bunkers', 'home', 'a step'])
  expect(claimsSent()).toBe(2)
})

test.each<[string, Trouble, number]>([
  ['refused', { status: 400 }, 1],
  ['refused for want of a session', { status: 401 }, 1],
  ['lost', { status: 500, times: 1 }, 2],
])('a claim that is %s', async (_, trouble, times) => {
  makeTrouble(paths.belongTo, trouble)
  for (let list = 0; list < 3; list++) await afterClaim(async () => {})
  expect(claimsSent()).toBe(times)
  forgetUserData()
  await claimGuestRecords()
  expect(claimsSent()).toBe(times + 1)
})
