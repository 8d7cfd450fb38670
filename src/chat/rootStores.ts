import { ChatListStore } from './ChatListStore'

export { contactStore } from './ContactStore'
export { chatStore } from './embedded/dealChats'

/** The conversations with something new in them. */
export const conversationStore = {
  State: {
    get unReadMessageCovns() {
      return ChatListStore.conversationArr.filter(({ unreadMessagesCount }) => unreadMessagesCount)
    },
  },
}
