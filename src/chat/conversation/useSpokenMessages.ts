import { reaction } from 'mobx'
import { useEffect } from 'react'
import { announce } from '@/platform/announce'
import type { ChatStore } from '../ChatStore'
import { MessageDirection } from '../client/IMConstant'
import { contentOf } from '../list/conversationTexts'
import { nameIn } from '../messages/names'

/** Screen readers say what comes in: their users are at the field below, and would not notice. */
export function useSpokenMessages(store: ChatStore) {
  useEffect(
    () =>
      reaction(
        () => (store.isAtEnd ? store.messages : undefined),
        (messages, before) => {
          if (!messages || !before || !store.isBeforeEyes) return
          // What comes in stands before those that are still going out.
          const last = before.findLast(({ messageId }) => messageId)
          const known = last ? messages.findLastIndex(({ messageId }) => messageId === last.messageId) : -1
          // It was taken back: those before it are not new.
          if (last && known < 0) return
          const spoken = messages.slice(known + 1).flatMap((message) => {
            const isSaid = message.direction === MessageDirection.receive && !message.ext?.event
            const text = isSaid && contentOf(message)
            const who = { ...message.ext?.who, imUserName: message.from }
            const name = nameIn(store.imUserMap, who, message.conversationId)
            return text ? [`${name}: ${text}`] : []
          })
          if (spoken.length) announce(spoken.join('\n'))
        },
      ),
    [store],
  )
}
