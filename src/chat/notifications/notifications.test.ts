import { makeTrouble } from '@services/trouble'
import { loginInformation } from '@/core/session/loginInformation'
import { currentUser } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'
import { signInToChat } from '../../../tests/chatUser'
import { myChatId } from '../chatAccount'
import api from './NotificationApi'
import { NotificationStore } from './NotificationStore'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => signInToChat('buyer'))

test('the latest messages of the platform change together or not at all', async () => {
  makeTrouble('imbroker/messages', { status: 500, times: 1 })
  await NotificationStore.getSystemAndPromotionContents()
  expect([NotificationStore.system, NotificationStore.promotion]).toEqual([undefined, undefined])
  await NotificationStore.getSystemAndPromotionContents()
  expect(NotificationStore.system?.title).toBe('Maintenance on Sunday')

  await NotificationStore.getSystemAndPromotionUnreadCount(myChatId())
  expect(NotificationStore.unreadCountInfo).toEqual({ System: 2, Promotion: 2 })
  await NotificationStore.setSystemAndPromotionRead(myChatId(), 'System')
  await NotificationStore.getSystemAndPromotionUnreadCount(myChatId())
  expect(NotificationStore.unreadCountInfo).toEqual({ System: 0, Promotion: 2 })
})

test('a notification that was read counts no more, and a signed-out user has none', async () => {
  loginInformation.setItem('identity', { sub: currentUser.userInformation.userId })
  await NotificationStore.loadRows()
  // With the promotions that are unread.
  expect(NotificationStore.unreadTotal).toBe(3)
  const { list = [] } = (await api.pushNotificationList()).data ?? {}
  await api.readNotification(list.map(({ id = '' }) => id))
  await NotificationStore.loadRows()
  expect(NotificationStore.unreadTotal).toBe(2)

  makeTrouble('imbroker/messages', { delay: 100, times: 2 })
  const late = [
    NotificationStore.getSystemAndPromotionContents(),
    NotificationStore.pushNotificationListPage({ pageNo: 1, pageSize: 10 }),
  ]
  forgetUserData()
  currentUser.signOut()
  await Promise.all(late)
  await NotificationStore.getUnreadCountNew()
  const { notificationUnreadInfo, system, notificationList } = NotificationStore
  expect([notificationUnreadInfo, system, notificationList]).toEqual([{}, undefined, []])
})
