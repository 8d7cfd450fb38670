/*
 * Signs a user in and opens one chat through the application's own stores, with no screen drawn,
 * and offers this to the driver of the page as window.chatClient. The steps of open build on each
 * other: session, identity, chat login, list, then the chat itself. It has to finish before send
 * is of use, since it sets the store that send writes to; before that, send gives the time and
 * sends nothing.
 */
import { autorun } from 'mobx'
import { ChatListStore } from '@/chat/ChatListStore'
import { ChatStore } from '@/chat/ChatStore'
import { apiConfig } from '@/core/session/apiConfig'
import { configSessionStorage, getIdentity } from '@/core/session/loginInformation'
import { Sso, signIn } from '@/core/session/Sso'
import { TokenManager } from '@/core/session/TokenManager'
import { BASE_URL } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'

/** The same clock in every page. */
const now = () => performance.timeOrigin + performance.now()

/** When each text first stood in the store. */
const seen: Record<string, number> = {}
let store: ChatStore | undefined

/** One user's chat without its screens, driven by the measurement. */
const chatClient = {
  async open(identifier: string, password: string, partner: string) {
    configSessionStorage()
    Sso.setting({ baseURL: BASE_URL.slice(0, -1) })
    TokenManager.init()
    await signIn(apiConfig.login, { identifier, password })
    currentUser.signIn({ userId: getIdentity()?.sub })
    await ChatListStore.loginEasemobIM()
    await ChatListStore.getChatListData(1, () => {})
    const row = ChatListStore.conversationArr.find(({ messageInfo }) =>
      messageInfo?.subject?.startsWith(partner),
    )
    if (!row) throw new Error(`No chat with ${partner}`)
    const opened = new ChatStore(row)
    // Set up before the chat opens, so that its first messages are noted too. It looks at the last
    // message alone: of several that arrive in one change, the earlier ones get no moment.
    autorun(() => {
      const text = opened.messages?.at(-1)?.body.text
      if (text) seen[text] ??= now()
    })
    await opened.open()
    store = opened
  },

  /** Presses send, and answers when that was. */
  send(text: string) {
    // Taken before the store does anything, so that its own work counts as part of the time.
    const pressed = now()
    store?.onChangeText(text)
    void store?.sendTextMessage()
    return pressed
  },

  seen: (text: string) => seen[text],
}

declare global {
  interface Window {
    chatClient: typeof chatClient
  }
}

window.chatClient = chatClient
