/*
 * Carries news of a crewing enquiry from the crewing desk to the people of the agency, as chat
 * cards. When the owner of an enquiry writes its card to the desk, the listener in `readers` calls
 * `passOn`, which builds one card and sends it into a separate chat with each user on the selling
 * side. `deskChats` finds these chats for `passOn` and for `noteRead`. The listener is added when
 * the module loads.
 */
import { BizType, MessageTemplate } from '@/chat/ChatConstants'
import { MessageType } from '@/chat/client/IMConstant'
import type { ChatCard } from '@/chat/records'
import type { ManningRequest } from '@/crewing/manning/records'
import { type Account, accountOfUser, deskOf } from '../chat/accounts'
import { clearUnread, openConversation, readers, send } from '../chat/conversations'
import { findDeal } from '../market/deals'
import { buyerOf, usersOf } from '../market/parties'
import { vesselTypes } from './ranks'
import { cardData } from './records'
import { type Enquiry, quotationFor } from './terms'

/** The chats between the crewing desk and the people of the agency. */
function deskChats(enquiry: Enquiry) {
  const bid = quotationFor(enquiry)
  const desk = deskOf(BizType.CREWING) as Account
  // Without a quotation there is nobody to reach: the list is empty, and `passOn` and `noteRead`
  // then do nothing.
  const people = bid ? usersOf(bid, 'seller').map(accountOfUser) : []
  return people.map((reader) => {
    const about = { groupChat: false, bizType: BizType.CREWING, bizId: '', groupOwner: desk.imUserName }
    const { conversation } = openConversation({ ...about, members: [desk, reader] })
    return { desk, reader, conversation }
  })
}

/** Cards are in English for everybody. */
const WORDS: Record<string, string | undefined> = {
  PENDING_QUOTE: 'Pending for Quotation',
  PENDING_CONFIRM: 'Pending for Confirmation',
  QUOTATION_CONFIRMED: 'Quotation Confirmed',
  EXPIRED: 'Expired',
}

function cardOf(enquiry: Enquiry): ChatCard {
  // Company and status go to the card's own fields; what is left in `data` feeds the lines of the
  // content.
  const { CompanyId: companyId, Status: status, ...data } = cardData(enquiry)
  // Made a number so that it can be grouped and given at least two decimals: 12500 reads
  // "12,500.00".
  const pay = Number(data['Total Monthly Salary'])
  return {
    title: { text: 'Crewing' },
    subTitle: { text: 'Crew Manning Service' },
    status,
    isUpdate: false,
    companyId,
    orderId: enquiry.id,
    content: [
      ['Enquiry ID', data['Order ID']],
      ['Status', WORDS[status] ?? status],
      ['Vessel Type', vesselTypes.find(({ key }) => key === data['Ship Type'])?.name ?? ''],
      ['Number of Crew', String(data['Number of Crew'])],
      ['Total Monthly Salary', pay.toLocaleString('en', { minimumFractionDigits: 2 })],
    ],
  }
}

export function passOn(enquiry: Enquiry, timestamp?: number) {
  // Built once, so all readers get the same state of the enquiry.
  const card = cardOf(enquiry)
  for (const { desk, conversation } of deskChats(enquiry)) {
    const { imUserName, imNickName } = desk
    send(conversation, imUserName, {
      body: { type: MessageType.text, text: card.subTitle?.text ?? '' },
      ext: { ...card, code: MessageTemplate.Crewing.CREWING, who: { imUserName, imNickName } },
      timestamp,
    })
  }
}

// The agency hears of an enquiry by the card that its owner writes to the crewing desk, and by that alone.
readers.push((from, members, _, { code, orderId }) => {
  // The deal is looked up for crewing cards only; other messages fall through with undefined.
  const enquiry = code === MessageTemplate.Crewing.CREWING ? findDeal<ManningRequest>(orderId) : undefined
  // Chat names are "im" and the user's id, so the buyer with id 42 writes as "im42". Cards from
  // `passOn` go out under the desk's name and are not taken for the owner's.
  const isOwners = enquiry?.kind === 'crewing.enquiry' && `im${buyerOf(enquiry)?.id}` === from
  const desk = deskOf(BizType.CREWING)?.imUserName
  if (isOwners && members.some(({ imUserName }) => imUserName === desk)) passOn(enquiry)
})

/** The agency has read what the desk has written so far. */
export function noteRead(enquiry: Enquiry) {
  for (const { reader, conversation } of deskChats(enquiry)) clearUnread(conversation, reader.imUserName)
}
