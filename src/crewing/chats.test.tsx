import '../../tests/measuredLists'
import { conversations } from '@services/chat/conversations'
import { userNamed } from '@services/market/parties'
import type { ComponentType } from 'react'
import { ConversationStore } from '@/chat'
import { ChatScreen } from '../../tests/chatScreen'
import { signInToChat } from '../../tests/chatUser'
import { connectLines } from '../../tests/lines'
import { renderScreens } from '../../tests/renderScreens'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

beforeAll(connectLines)

test('a seller writes to who has ordered a course, also when that is nobody’s employee', async () => {
  await signInToChat('manning')
  await renderScreens({ Home: undefined, ChatScreen: ChatScreen as ComponentType<never> })
  const both = [userNamed('manning'), userNamed('newcomer')]
  const isOpen = () =>
    [...conversations.values()].some(({ members }) =>
      both.every(({ id }) => members.some(({ imUserName }) => imUserName === `im${id}`)),
    )
  expect(isOpen()).toBe(false)
  await ConversationStore.crewingCourses('', both[1]?.id)
  expect(isOpen()).toBe(true)
})
