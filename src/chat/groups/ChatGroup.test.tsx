import '../../../tests/measuredLists'
import { addMembers, conversations, removeMembers } from '@services/chat/conversations'
import { deals } from '@services/market/deals'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { serverGroup, signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { NotificationEvent } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { myChatId } from '../chatAccount'
import { ChatType } from '../client/IMConstant'
import IMSelectMembersScreen from '../contacts/IMSelectMembersScreen'
import ChatScreen from '../conversation/ChatScreen'
import ChatGroupInfoScreen from './ChatGroupInfoScreen'
import { ChatGroupStore } from './ChatGroupStore'
import '../routes'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const GROUP = 'Lantern Grace'

beforeAll(() => signInToChat('buyer'))

test('the page about a chat with one member is not that of the group', async () => {
  const { id: conversationId } = serverGroup(GROUP)
  await renderScreens({ Home: undefined, ChatScreen, ChatGroupInfoScreen })
  const params = { conversationId, type: ChatType.group }
  await act(async () => NavigationService.navigate('ChatGroupInfoScreen', params))
  await fireEvent.press((await screen.findAllByText('Joost van der Wiel')).at(-1) as never)
  await fireEvent.press(await screen.findByLabelText('Chat Info'))
  expect(await screen.findByText('My Name in This Chat')).toBeTruthy()
  expect(screen.queryByText(/^(Disband|Delete)/)).toBeNull()
  await act(async () => NavigationService.goBack())
  expect(NavigationService.getCurrentRouteName()).toBe('ChatScreen')
})

test('a member leaves with a notice once the server has agreed, and not before', async () => {
  const { id: conversationId } = serverGroup(GROUP)
  const type = ChatType.group
  await renderScreens({ Home: undefined, ChatScreen, ChatGroupInfoScreen, IMSelectMembersScreen })
  await act(async () => NavigationService.navigate('ChatScreen', { conversationId, type }))
  await act(async () => NavigationService.navigate('ChatGroupInfoScreen', { conversationId, type }))
  await fireEvent.press(await screen.findByLabelText('Remove'))
  await fireEvent.press(await screen.findByRole('checkbox', { name: /Joost/ }))
  const remove = async () => {
    await fireEvent.press(screen.getByText('Remove (1)'))
    await fireEvent.press(await screen.findByText('Yes'))
  }

  makeTrouble('groups/members/remove', { status: 500, times: 1 })
  await remove()
  await screen.findByText(/went wrong/)
  expect(serverGroup(GROUP).notices).not.toContain(NotificationEvent.MESSAGE_REMOVE_GROUP_MEMBER)
  expect(NavigationService.getCurrentRouteName()).toBe('IMSelectMembersScreen')

  await remove()
  expect(await screen.findByText(/You removed Joost van der Wiel/)).toBeTruthy()
  expect(serverGroup(GROUP).members).not.toContain('Joost van der Wiel')
  expect(NavigationService.getCurrentRouteName()).toBe('ChatScreen')
})

test('an anonymous member writes under another name, until the server has taken that back', async () => {
  const { id } = serverGroup(GROUP)
  const own = conversations.get(id)?.members.find(({ imUserName }) => imUserName === myChatId())
  Object.assign(own ?? {}, { anonymous: true })
  const store = new ChatGroupStore(id)
  const nameInMessages = () => ChatListStore.getIMUserIDAndNickName(store.groupMemberArr).imNickName
  await store.info.load()
  expect([store.isAnonymous, nameInMessages()]).toEqual([true, expect.stringMatching(/^Member \d+$/)])
  await renderScreens({ Home: undefined, ChatScreen })
  await act(async () =>
    NavigationService.navigate('ChatScreen', { conversationId: id, type: ChatType.group }),
  )
  expect(await screen.findByText(/^You: Member \d+/)).toBeTruthy()

  makeTrouble('members/anonymous', { status: 500, times: 1 })
  await store.setCurrentUserAnonymous()
  expect(store.isAnonymous).toBe(true)

  makeTrouble('members/anonymous', { lost: true, times: 1 })
  await store.setCurrentUserAnonymous()
  expect([store.isAnonymous, nameInMessages()]).toEqual([false, 'Mara Lindqvist'])
})

test.each([
  ['disbands a group', false, 'Disband Group Chat'],
  ['can only leave the chat of a deal that is under way', true, 'Delete and Leave'],
])('an owner %s', async (_, isDealUnderWay, button) => {
  const chat = conversations.get(serverGroup(GROUP).id)
  const deal = deals.find(({ kind, status }) => kind === 'bunkering.offer' && status === 'A')
  Object.assign(chat ?? {}, { bizId: isDealUnderWay ? deal?.id : '' })
  await renderScreens({ Home: undefined, ChatGroupInfoScreen })
  const params = { conversationId: chat?.id ?? '', type: ChatType.group }
  await act(async () => NavigationService.navigate('ChatGroupInfoScreen', params))
  expect(await screen.findByText('Group Name')).toBeTruthy()
  expect(screen.getAllByText(/^(Disband|Delete)/).map(({ props }) => props.children)).toEqual([button])
})

test('a name of blanks is not taken', async () => {
  const store = new ChatGroupStore(serverGroup(GROUP).id)
  await store.info.load()
  store.setEditGroupName(' \u3000 ')
  await store.updateChatGroupInfo()
  expect(Toast.current?.message).toBe('Enter a group name')
  expect(serverGroup(GROUP).notices).not.toContain(NotificationEvent.MESSAGE_UPDATE_GROUP_INFO)
})

test('whoever is no longer in a group gets no way to its members, and reads why', async () => {
  const { id: conversationId } = serverGroup(GROUP)
  const type = ChatType.group
  await renderScreens({ Home: undefined, ChatScreen, ChatGroupInfoScreen })
  await act(async () => NavigationService.navigate('ChatScreen', { conversationId, type }))
  expect(await screen.findByLabelText('Chat Info')).toBeTruthy()
  const chat = conversations.get(conversationId)
  await act(async () => chat && removeMembers(chat, [myChatId()]))
  expect(await screen.findByText(/no longer in this group/)).toBeTruthy()
  expect(screen.queryByLabelText('Chat Info')).toBeNull()
  await act(async () => NavigationService.navigate('ChatGroupInfoScreen', { conversationId, type }))
  await waitFor(() => expect(screen.getAllByText(/no longer in this group/)).toHaveLength(1))
})

const members = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ imUserName: `im${index}`, imNickName: `Member ${index}` }))

test.each([
  ['the owner, with room for more', { isOwner: true, maxMembers: 100 }, 13, ['add', 'remove']],
  ['somebody else, with room for more', { isOwner: false, maxMembers: 100 }, 14, ['add']],
  ['the owner of a full group', { isOwner: true, maxMembers: 20 }, 14, ['remove']],
  ['somebody else in a full group', { isOwner: false, maxMembers: 20 }, 15, []],
])('the grid of %s', (_, { isOwner, maxMembers }, shown, buttons) => {
  const store = new ChatGroupStore('group')
  store.info.data = {
    conversationId: 'group',
    groupId: 'group',
    groupChat: true,
    groupOwner: isOwner ? myChatId() : 'im1',
    currentMembers: 20,
    maxMembers,
    users: members(20),
  }
  const cells = store.showGroupMemberArr
  expect(cells.filter(({ type }) => !type)).toHaveLength(shown)
  expect(cells.flatMap(({ type }) => type ?? [])).toEqual(buttons)
  expect(store.isShowMoreBtn).toBe(true)
})

test('a group that is left closes its own screens, and nothing that the user went back to meanwhile', async () => {
  const { id: conversationId } = serverGroup(GROUP)
  const chat = conversations.get(conversationId)
  if (chat) addMembers(chat, [myChatId()])
  await renderScreens({
    Home: undefined,
    BuildRFQScreen: undefined,
    ChatScreen: undefined,
    ChatGroupInfoScreen,
  })
  const params = { conversationId, type: ChatType.group }
  for (const name of ['BuildRFQScreen', 'ChatScreen', 'ChatGroupInfoScreen'])
    await act(async () => NavigationService.openByName(name, params))
  makeTrouble('groups/leave', { delay: 100 })
  const leaving = new ChatGroupStore(conversationId).leaveChatGroup()
  await act(async () => NavigationService.goBack())
  await act(() => leaving)
  expect(NavigationService.getCurrentRouteName()).toBe('BuildRFQScreen')
})
