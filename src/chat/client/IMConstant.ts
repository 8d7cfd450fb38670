/** Codes on the wire and in stored messages: the chat server knows the same numbers. */
export const ChatType = { single: 0, group: 1 } as const
export type ChatType = (typeof ChatType)[keyof typeof ChatType]

/** A card travels as a text: the code in its extension record makes it one. */
export const MessageType = {
  text: 1,
  image: 2,
  video: 3,
  location: 4,
  voice: 5,
  file: 6,
  cmd: 7,
  card: 1,
} as const
export type MessageType = (typeof MessageType)[keyof typeof MessageType]

export const MessageStatus = { pending: 0, delivering: 1, succeed: 2, failed: 3 } as const
export type MessageStatus = (typeof MessageStatus)[keyof typeof MessageStatus]

export const MessageDirection = { send: 0, receive: 1 } as const
export type MessageDirection = (typeof MessageDirection)[keyof typeof MessageDirection]

export const ConnectionState = { Connected: 0, Disconnected: 1 } as const

/** Up leads to older messages. */
export const MessageSearchDirection = { up: 0, down: 1 } as const
export type MessageSearchDirection = (typeof MessageSearchDirection)[keyof typeof MessageSearchDirection]

/** Uploads are stored under these names, with the suffix of the file. */
export const MessageFileName = {
  text: 'Harborly_IM_Text',
  video: 'Harborly_IM_Video',
  image: 'Harborly_IM_Image',
  file: 'Harborly_IM_File',
  voice: 'Harborly_IM_Voice',
} as const

export const MessagerCMDType = {
  UNKNOWN_COMMAND: 0,
  CREATE_SINGLE_CHAT: 7,
  JOIN_GROUP: 9,
  LEAVE_GROUP: 10,
  RECEIVE_MESSAGE: 11,
  CLOSE_WS: 14,
  RECALL_MESSAGE: 15,
  CONVERSATIONS_MESSAGE_LIST: 19,
  CONVERSATIONS_LIST: 21,
  DID_READ_MESSAGE: 23,
  SEND_MESSAGE: 26,
  DELETE_MESSAGE: 27,
  SET_GROUP_NUM_DELETE: 31,
} as const

/** How the server answers what it does not do. */
export const ReplyCode = { forbidden: 303, overTimeLimit: 504, groupMuted: 507 } as const

export const IMConstant = {
  ChatType,
  MessageType,
  MessageStatus,
  MessageDirection,
  ConnectionState,
  MessageSearchDirection,
  MessageFileName,
  MessagerCMDType,
}
