import { observable, runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { paths } from '../endpoints'
import { ChatOtherDataStore } from './ChatOtherDataStore'
import type { CardChatMessage } from './cardMessages'
import { DealChatStore, stateOf } from './DealChatStore'

/** The chats of all deals that are open, the one on screen last. */
const open = observable.array<DealChatStore>([], { deep: false })
const current = () => open.at(-1)
forgetAtSignOut(() => open.clear())

const put = (chats: DealChatStore[]) => runInAction(() => open.replace(chats))

/** The businesses write into the chat on screen, and each finds itself as the one who writes. */
export function announce() {
  const deal = open.findLast(({ hasView }) => hasView)
  ChatOtherDataStore.covsId = deal?.State.conversationId ?? ''
  ChatOtherDataStore.onSend = deal ? chatStore.Actions.onSend : null
  ChatOtherDataStore.data = deal?.side ?? null
}

export function showDeal(deal: DealChatStore) {
  put([...open.filter((other) => other.hasView && other !== deal), deal])
  announce()
}

export function closeDeal(deal: DealChatStore) {
  put(open.filter((other) => other !== deal))
  announce()
}

/** The chat of the deal on screen, for whoever has no view of it at hand. */
export const chatStore = {
  State: stateOf(
    () => current()?.State.conversationId ?? '',
    () => current()?.State.messages ?? [],
  ),
  Actions: {
    /** A message that names its conversation goes there and nowhere else. */
    onSend(records: readonly CardChatMessage[]) {
      for (const record of records) {
        const isItsDeal = ({ State }: DealChatStore) => State.conversationId === record.covsId
        const deal = record.covsId ? open.find(isItsDeal) : current()
        if (deal) deal.Actions.onSend([record])
        else Toast.fail(translate('lang_Request_error_please_retry'))
      }
    },

    /** Prepares the chat about a supply and answers it, or leaves the screen when there is none. */
    async createOrderConversations(supplyId: string, goBack?: () => void) {
      const deal = new DealChatStore(false)
      put([...open, deal])
      if (await deal.order.load({ operation: paths.createOrderConversations, form: { supplyId } })) {
        await deal.connect()
        return deal
      }
      put(open.filter((other) => other !== deal))
      // Whoever only tells of what has gone out already has no screen to leave.
      if (!goBack) return undefined
      Toast.fail(deal.order.errorMessage)
      goBack()
      return undefined
    },
  },
}
