import { BizType, MessageTemplate } from '@/chat/ChatConstants'
import { MessageType } from '@/chat/client/IMConstant'
import { manningCard } from '@/crewing/manning/dealchat/manningCard'
import { type Account, accountOfUser, deskOf } from '../chat/accounts'
import { openConversation, send } from '../chat/conversations'
import { usersOf } from '../market/parties'
import { vesselTypes } from './ranks'
import { cardData } from './records'
import { type Enquiry, quotationFor } from './terms'

/** The owner's phone writes to the crewing desk, which tells the agency. */
export function passOn(enquiry: Enquiry, timestamp?: number) {
  const bid = quotationFor(enquiry)
  const desk = deskOf(BizType.CREWING) as Account
  const { imUserName, imNickName } = desk
  const vesselType = vesselTypes.find(({ key }) => key === enquiry.details.vesselType)?.name ?? ''
  const card = manningCard(enquiry.id, cardData(enquiry), vesselType)
  for (const user of bid ? usersOf(bid, 'seller') : []) {
    const { conversation } = openConversation({
      ...{ groupChat: false, bizType: BizType.CREWING, bizId: '', groupOwner: imUserName },
      members: [desk, accountOfUser(user)],
    })
    send(conversation, imUserName, {
      body: { type: MessageType.text, text: card.subTitle?.text ?? '' },
      ext: { ...card, code: MessageTemplate.Crewing.CREWING, who: { imUserName, imNickName } },
      timestamp,
    })
  }
}
