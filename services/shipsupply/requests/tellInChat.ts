import { CardMessageType } from '@/chat/ChatConstants'
import { MessageType } from '@/chat/client/IMConstant'
import { accountOfUser } from '../../chat/accounts'
import { knownConversation, send } from '../../chat/conversations'
import { privateChat } from '../../market/chats'
import type { Deal } from '../../market/deals'
import { usersOf } from '../../market/parties'

/** Where the two are talking already, the buyer finds the offer there, too. */
export function tellInChat(bid: Deal) {
  const [seller] = usersOf(bid, 'seller')
  const chat = seller && !bid.isSample && knownConversation(privateChat(bid, 'seller', seller))
  if (!chat) return
  const { imUserName, imNickName } = accountOfUser(seller)
  const content = `Quotation ${bid.no}`
  send(chat, imUserName, {
    body: { type: MessageType.text, text: content },
    ext: {
      who: { imUserName, imNickName },
      deal: {
        type: CardMessageType.quotation,
        msgDetail: JSON.stringify({ rfqId: bid.requestId, content }),
      },
    },
  })
}
