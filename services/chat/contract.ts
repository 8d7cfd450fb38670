/*
 * Writes down as plain data what the chat asks of the operator's servers: what each operation is
 * for, which fields go out and come back, and which of this is still a question. One operation can
 * stand in several tables, with its certain fields in contract and its doubtful ones under a
 * question in assumed, so a change to it means looking through all of them. Field lists are
 * strings, in which braces hold the fields of a nested object, a question mark follows a field
 * that may be absent, and a star lets anything through. The shared pieces below are built into
 * those strings when the module loads, so they have to stand above the tables.
 */
import type { paths } from '@/chat/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * A table of this type may leave operations out: contract has no entry for
 * createMallConversations, whose fields stand in assumed, and first holds a single operation. An
 * entry may also have sends without answers, or the other way round. The compiler therefore does
 * not tell when a new operation is absent from contract. It does tell for purposes, which is a
 * full Record over the same names.
 */
type Chat = Contract<typeof paths>
/**
 * With each, several operations get the same fields: the two that fetch a template card share one
 * entry this way. With about, operations are named without any fields, as in unplaced, or where a
 * question concerns an operation but no field of it. Both results are spread into tables, and a
 * spread is shallow: if an operation stood twice in one table, the later entry would replace the
 * earlier one whole, not add its fields to it.
 */
const { each, about } = namesOf<typeof paths>()

/**
 * The chat id and the name shown with it. It is used in the answers about users, contacts and new
 * groups, and through member in those about groups and conversations, so a field added here
 * appears in all of these. For a new group, the list becomes `users { imUserName imNickName
 * nickName }`. The answer to the login has both names written out by itself and does not follow a
 * change here.
 */
const person = 'imUserName imNickName'
/**
 * Stands inside the braces of users in two answers, that of imbrokerConversations, which adds
 * nickName and companyUserAvatarUrl, and that of imbrokerGetChatGroupInfos. The list says which
 * fields there are, not that each reader gets a true value in them: the tests expect that the name
 * and id of an anonymous member appear nowhere in what the others are told about the group.
 */
const member = `${person} userName companyName userAvatarUrl anonymous anonymousName userType`
/**
 * Used for users and for groups, where the same two fields mean different things. On a group they
 * stand beside users, not inside its braces, and a muted group refuses the messages of all its
 * members. On a user they concern that account, which then is refused in each conversation. The
 * records of imbrokerConversations name mute alone and do not use this piece, so a third field
 * added here would not reach them.
 */
const muted = 'mute endMuteTime'
/** What lies in `ext` comes from the sender, and goes on as it is. */
const message = `messageId localSeqId conversationId chatType from direction status timestamp ext { * }
  body { type text localPath remotePath displayName fileLength duration size { width height } thumbnailLocalPath
    thumbnailRemotePath }`
/**
 * The two template operations answer this as the data itself, while marineServiceOrderInfo has it
 * one level down, inside ext. No braces follow content, because it is no object with named fields
 * but a list of pairs of label and value, such as Port and Singapore. The braces of title,
 * subTitle and ports must stay balanced: the string is set inside other braces, and one too few
 * would draw the fields after it into the wrong object.
 */
const card = 'code title { text } subTitle { text ports { portName code2d } } image content'
/**
 * What a message to everybody consists of. The page has these fields for each entry of its
 * content, together with id and messageType; the answer for a single message has them at the top
 * and brings no id, which the caller knows from having asked by it. Here content is the list of
 * messages on the page, unlike in a card, where it has the pairs of label and value.
 */
const broadcast = 'title coverUrl subTitle extMessage linkUrl createTime'
/**
 * Each member is sent as an object with one field, as in `{ imUserName: 'desk-bunkering' }`, not
 * as a bare id. Only adding and removing members use this piece. Making a group and changing who
 * is anonymous write their own lists, since the first may send anonymous with a member and the
 * second has to. A flag added here would therefore go out when members are added or removed, and
 * nowhere else.
 */
const groupMembers = 'groupMembers { imUserName }'

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  imServerLogin: 'Later: signs in to the chat server over HTTP',
  imServerSocket: 'the socket over which all messages go',
  imServerAllConversationsList: 'Later: all conversations of a chat id; the application’s key goes twice',
  imServerConversationRemove: 'deletes a conversation for one of its members',
  imServerConversationMessageSearch:
    'searches the messages of the user’s conversations; `timestamp` is -1, `count` 500, `searchDirection` 1',

  imbrokerGetIMessagesAccount: 'how many messages a user has not read, over all conversations',
  imbrokerGetLoginUserInfo:
    'name and password with which a user or a guest signs in to the chat server; `appName` is “HRB”, a guest has an empty `userId`, and everybody else an empty `deviceId`',
  getImByAppNameAndUserId:
    'the chat id of a user of another application, such as “Tallyx”, by the user’s id there',
  imbrokerIMIdByBizUserId: 'the chat id of a user of the platform, by the user’s id',
  imbrokerGetIMUserInfos: 'names, companies and muted state of members, by a list of their chat ids',
  imbrokerGetIMUserContacts: 'the people with whom a user can begin a chat',
  imbrokerGetIMChatWith:
    'the customer service of a line of business: a list of chat ids, of which the first counts',

  imbrokerConversations:
    'the records that belong to a user’s conversations: members, names, and the deal that each is about; they have the ids of the chat server',

  imbrokerCreateChatGroup: 'makes the group chat of a deal, or answers the one that it has already',
  imbrokerUpdateChatGroup: 'renames a group',
  imbrokerDeleteChatGroup: 'disbands a group',
  imbrokerLeaveChatGroup: 'a member leaves a group',
  imbrokerGetChatGroupInfos:
    'the records of groups, with their members, by a list of ids; of a chat between two, the partner may stand on the record itself',
  imbrokerAddChatGroupMember: 'adds members to a group; the answer is not empty',
  imbrokerRemoveChatGroupMember: 'removes members from a group',
  imbrokerUpdateChatGroupMemberAnonymous: 'hides or shows the name of a member',
  imbrokerPushMessagePage:
    'what the platform tells everybody, page by page; `messageSource` is “System” or “Promotion”, `status` “Published”',
  imbrokerPushMessageId: 'one message of the platform to everybody',
  imbrokerPushMessageRead: 'marks the platform’s messages to everybody as read, all of one source',
  imbrokerPushMessageImUserNameStats:
    'how many of the platform’s messages to everybody a user has not read, by source',
  imbrokerGetIMSendTemplateMsg:
    'Later: the card that a chat shows of a business record, to be sent by the phone',
  imSendTemplateMsg:
    'the card that a chat shows of an enquiry, with its code, by the id of the enquiry; `content` has pairs of label and value',

  imChatmessage: 'chat messages by their ids',

  chatMessageRead: 'how far one side of a deal has read its chat',
  report:
    'reports a member or a group for what was written; `fileType` is “PNG”, “JPG”, “PDF”, “DOC”, “DOCX”, “XLS” or “XLSX”, and a refusal has its reason in `errMsg`',
  createMallConversations: 'opens the chat about an order of what companies sell by themselves',
  createOrderConversations: 'opens the chat about what a supplier was asked for, by its `supplyId`',
  charteringCreateConversations: 'opens the chat about a charter offer',
  shipSupplyCreateProductConversations:
    'opens the chat about an order, a request or a product of the ship supply shop',

  marineServiceOrderInfo: 'the card that a chat shows of an order for marine services or bunkers',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Chat = {
  // Accounts.
  imbrokerGetLoginUserInfo: { sends: 'userId deviceId appName', answers: 'imUserName imPassword imNickName' },
  imbrokerGetIMessagesAccount: { answers: 'totalUnreadNum' },
  imbrokerGetIMUserInfos: { answers: `${person} userName companyName ${muted} muteDuration` },
  imbrokerGetIMUserContacts: { answers: `${person} companyName userAvatarUrl` },
  imbrokerGetIMChatWith: { sends: 'bizType' },
  imbrokerIMIdByBizUserId: { answers: 'imUserName' },
  getImByAppNameAndUserId: { answers: 'imUserName' },

  imbrokerConversations: {
    answers: `conversationId groupName chatType groupChat mute supplyId quotationId rfqId offerId
      users { ${member} nickName companyUserAvatarUrl }`,
  },
  imbrokerGetChatGroupInfos: {
    answers: `imUserName userAvatarUrl groupId groupName groupOwner groupChat bizType currentMembers maxMembers
      ${muted} users { ${member} }`,
  },
  imbrokerCreateChatGroup: {
    sends: `bizType bizId groupOwner groupChat
      groupMembers { imUserName anonymous? getServicerIdsFromDetail? }`,
    answers: `groupId newGroup users { ${person} nickName }`,
  },
  imbrokerAddChatGroupMember: { sends: `groupId ${groupMembers}` },
  imbrokerRemoveChatGroupMember: { sends: `groupId groupOwner ${groupMembers}` },
  imbrokerUpdateChatGroup: { sends: 'groupId groupName maxMembers' },
  imbrokerUpdateChatGroupMemberAnonymous: { sends: 'groupId groupMembers { imUserName anonymous }' },
  imChatmessage: { sends: 'msgIds', answers: message },
  report: {
    sends: `docs { fileName docUrl fileType description } reportContent groupChat accusedAccount accuserImUser`,
  },

  // Cards of business records. Here the data is the card, and brings its code.
  ...each({ sends: 'id templateName', answers: card }, 'imbrokerGetIMSendTemplateMsg', 'imSendTemplateMsg'),
  marineServiceOrderInfo: { answers: `ext { ${card} }` },

  // What the platform tells everybody.
  imbrokerPushMessagePage: {
    sends: 'page { pageNo pageSize } status messageSource currentImUserName?',
    answers: `current size total content { id messageType ${broadcast} }`,
  },
  imbrokerPushMessageId: { answers: broadcast },
  imbrokerPushMessageImUserNameStats: { sends: 'imUserName' },
  imbrokerPushMessageRead: { sends: 'imUserName messageSource' },

  // The chat server, over HTTP.
  imServerLogin: { sends: '*' },
  imServerAllConversationsList: { sends: 'username appKey', answers: 'conversationId type' },
  imServerConversationRemove: { sends: 'conversationId userName' },
  imServerConversationMessageSearch: {
    sends: 'keywords searchKeyWord timestamp count searchDirection userName',
    answers: message,
  },
}

/** Server and method of these are our guess. */
export const unplaced: Chat = {
  ...about('imbrokerGetIMessagesAccount', 'imbrokerGetLoginUserInfo', 'getImByAppNameAndUserId'),
  ...about('imbrokerIMIdByBizUserId', 'imbrokerGetIMUserInfos', 'imbrokerGetIMUserContacts'),
  ...about('imbrokerGetIMChatWith', 'imbrokerConversations', 'imbrokerCreateChatGroup'),
  ...about('imbrokerUpdateChatGroup', 'imbrokerDeleteChatGroup', 'imbrokerLeaveChatGroup'),
  ...about('imbrokerGetChatGroupInfos', 'imbrokerAddChatGroupMember', 'imbrokerRemoveChatGroupMember'),
  ...about('imbrokerUpdateChatGroupMemberAnonymous', 'imbrokerPushMessagePage', 'imbrokerPushMessageId'),
  ...about('imbrokerPushMessageRead', 'imbrokerPushMessageImUserNameStats'),
  ...about('createMallConversations', 'createOrderConversations', 'charteringCreateConversations'),
  ...about('shipSupplyCreateProductConversations', 'chatMessageRead', 'imChatmessage', 'report'),
  ...about('marineServiceOrderInfo', 'imbrokerGetIMSendTemplateMsg', 'imSendTemplateMsg'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Chat> = {
  'Is the chat about an order of what companies sell by themselves opened by the id of the order? An older form took `companyId`.':
    { createMallConversations: { sends: 'transactionId' } },
  'Which operation opens the chat about an order of ship supplies? We send these four fields here: `companyId` is the buyer’s own, `sourceId` the order, `conversationName` “ORDER: ” and its id, `mainCategory` “SS_ORDER”.':
    { shipSupplyCreateProductConversations: { sends: 'companyId? sourceId conversationName mainCategory' } },
  'Does the same operation open the chat about a request (“SS_RFQ”, `sourceId` is the request) and about a product (“SS_PRODUCT”, `sourceId` is its store)? Of a product, we send these three besides.':
    { shipSupplyCreateProductConversations: { sends: 'impa? productName? portName?' } },
  'Is the chat about a charter offer opened by the id of the offer?': {
    charteringCreateConversations: { sends: 'offerId' },
  },
  'Do these four answer a conversation of the chat server, with its `conversationId` and its `type`: 0 between two, 1 for a group?':
    each(
      { answers: 'conversationId type' },
      ...(['createMallConversations', 'createOrderConversations'] as const),
      ...(['charteringCreateConversations', 'shipSupplyCreateProductConversations'] as const),
    ),
  'Is the chat that this opens by a `supplyId` the same as the group that the broker makes for the `chatBizId` of that record? A supplier’s new prices go into the one, and the buyer may have opened the other.':
    { createOrderConversations: { sends: 'supplyId' }, ...about('imbrokerCreateChatGroup') },
  'Do both sides of an order come into one conversation, though each opens it by another operation? Of a supply order, the buyer sends the order as `sourceId` to `shipSupplyCreateProductConversations`, the supplier a `supplyId` to `createOrderConversations`. Of a course order, the buyer has the broker make a chat with the school, and the school sends a `transactionId` to `createMallConversations`.':
    about(
      ...(['shipSupplyCreateProductConversations', 'createOrderConversations'] as const),
      ...(['imbrokerCreateChatGroup', 'createMallConversations'] as const),
    ),
  'Is the group about a port call made under its `supplyId`, as we do, or without any `bizId`? Without one, a second call between the same people would go on in the chat about the first.':
    about('imbrokerCreateChatGroup'),
  'Which ids of the deal do the broker’s records of conversations carry, and does the list say their `bizType`? By `quotationId` a chat that is opened from the list finds the offer that is negotiated there.':
    { imbrokerConversations: { answers: 'bizType' }, ...about('imbrokerGetChatGroupInfos') },
  'Will the broker say of a group that its deal is under way? Without that, the chat of a running deal can be disbanded.':
    { imbrokerGetChatGroupInfos: { answers: 'isDealUnderWay' } },
  'Do these take the one value that they need under these names? `userId` is that of the platform, or of the application “Tallyx”.':
    {
      ...each(
        { sends: 'imUserName' },
        ...(['imbrokerGetIMessagesAccount', 'imbrokerGetIMUserContacts', 'imbrokerConversations'] as const),
      ),
      imbrokerIMIdByBizUserId: { sends: 'userId' },
      getImByAppNameAndUserId: { sends: 'appName userId' },
      imbrokerPushMessageId: { sends: 'id' },
      marineServiceOrderInfo: { sends: 'rfqId' },
    },
  'Are a group and whoever disbands or leaves it sent under these names?': {
    imbrokerDeleteChatGroup: { sends: 'groupId groupOwner' },
    imbrokerLeaveChatGroup: { sends: 'groupId imUserName' },
  },
  'A guest has no user: does the broker know by `imUserName` in the query who asks for the records of groups?':
    about('imbrokerGetChatGroupInfos'),
  'Are the numbers of unread messages from the platform called “System” and “Promotion”, as their sources are?':
    { imbrokerPushMessageImUserNameStats: { answers: 'System Promotion' } },
  'Does each side of a deal say like this how far it has read its chat? `sendRole` is, for example, “CH_BUYER” or “SS_BUYER”.':
    { chatMessageRead: { sends: 'conversationId messageId userId sendRole' } },
  'New prices travel in a chat message: as `deal` in its `ext`, with `type`, `subType` and `msgDetail`. Do older applications, or your servers, write them in another form that has to be read?':
    about('imChatmessage'),
}

/** The same, without whose answer nobody gets into the chat. */
export const first: Record<string, Chat> = {
  'Where does the chat broker lie, which has all operations that begin with “imbroker”? We look for it on the main API, and ask it by POST. This one comes first: it tells each phone with which account it signs in to the chat server.':
    about('imbrokerGetLoginUserInfo'),
}
