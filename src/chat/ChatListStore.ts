import { makeAutoObservable, observable, runInAction } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'

class ChatList {
  isIMLogin = false
  unreadCount = 0

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(() =>
      runInAction(() => {
        this.isIMLogin = false
        this.unreadCount = 0
      }),
    )
  }

  async loginEasemobIM() {}
}

/** The chat account and its conversations. */
export const ChatListStore = new ChatList()

export const conversationStore = observable({ State: { unReadMessageCovns: 0 } })
export const contactStore = observable({ keyword: '' })
export const chatStore = observable({ messages: [] as object[] })
export const NotificationStore = observable({ unreadTotal: 0 })

export const JPushTypeEnum = { NEWCHAT: 'newChat', NEWNOTIFICATION: 'newNotification' } as const

/** The marks for something new in the message centre. */
export const jPushInfo = observable<Record<string, boolean>>({})

export const setJPushInfo = (kind: string, isNew: boolean) =>
  runInAction(() => {
    jPushInfo[kind] = isNew
  })
