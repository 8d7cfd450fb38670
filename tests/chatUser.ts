import { findAccount } from '@services/chat/accounts'
import { conversations } from '@services/chat/conversations'
import { accounts, findUser } from '@services/records/users'
import { issueToken } from '@services/session'
import { waitFor } from '@testing-library/react-native'
import { ChatListStore } from '@/chat'
import { configSessionStorage, loginInformation } from '@/core/session/loginInformation'
import { currentUser } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'
import { chatNetwork } from './chatLine'

// A connection that is kept alive would keep the test run alive too.
afterAll(forgetUserData)

/** Signs a sample user in to the application and the chat, and waits for the conversations. */
export async function signInToChat(name: keyof typeof accounts) {
  chatNetwork.isUp = true
  const user = findUser(accounts[name])
  configSessionStorage()
  loginInformation.setItem('token', await issueToken(user))
  currentUser.signIn({ userId: user?.id, companyId: user?.companyId })
  await ChatListStore.loginEasemobIM()
  await waitFor(() => expect(ChatListStore.conversationArr.length).toBeGreaterThan(0))
}

/** What the server holds of a group. */
export function serverGroup(groupName: string) {
  const found = [...conversations.values()].find((conversation) =>
    conversation.groupName?.startsWith(groupName),
  )
  return {
    id: found?.id ?? '',
    members: found?.members.map(({ imUserName }) => findAccount(imUserName)?.imNickName) ?? [],
    notices: found?.messages.flatMap(({ ext }) => ext.event ?? []) ?? [],
  }
}
