export { CrewingStatus } from '@/core/api/crewingStatus'

/** What a conversation is about. */
export const BizType = {
  COMMON: 'COMMON',
  SUPPLY: 'SUPPLY',
  CHARTERING: 'CHARTERING',
  CREWING: 'CREWING',
  SNP: 'SNP',
  PORT_AGENCY: 'PORT_AGENCY',
  INSURANCE: 'INSURANCE',
  MARINE_SERVICE: 'MARINE_SERVICE',
  BUNKERING: 'BUNKERING',
  CREDIT: 'CREDIT',
} as const
export type BizType = (typeof BizType)[keyof typeof BizType]

/** The kinds of business card. */
export const MessageTemplate = {
  Chartering: {
    CARGO: 'chartering.cargo',
    VESSEL: 'chartering.vessel',
    AIS_VESSEL: 'chartering.aisVessel',
    ORDER: 'chartering.order',
  },
  Supply: { PRODUCT: 'supply.product', RFQ: 'supply.rfq', ORDER: 'supply.order' },
  SNP: { ENQUIRY: 'snp.enquiry', VESSEL: 'snp.vessel' },
  MarineService: { MARINESERVICE: 'marine.service' },
  PA: { ENQUIRY: 'pa.enquiry' },
  BU: { ENQUIRY: 'bu.enquiry' },
  Crewing: { CREWING: 'manning.service' },
} as const

/** Cards that head with their title over a large picture. */
export const CARD_MESSAGE_TEMPLATES: readonly string[] = [
  MessageTemplate.SNP.VESSEL,
  MessageTemplate.Supply.PRODUCT,
]

export const NO_NEED_IMAGE_TMPLATE_CODES: readonly string[] = [
  ...Object.values(MessageTemplate.Chartering),
  MessageTemplate.Crewing.CREWING,
]

/** What a message in the chat of a deal is. */
export const CardMessageType = { text: 1, image: 2, offer: 4, quotation: 5 } as const

/** What a notice tells of; it travels in the extension record of a text message. */
export const NotificationEvent = {
  CUSTOMER_SERVICE_JOINED: 'CUSTOMER_SERVICE_JOINED',
  MESSAGE_RECALLED: 'MESSAGE_RECALLED',
  MESSAGE_CREATE_GROUP: 'MESSAGE_CREATE_GROUP',
  MESSAGE_ADD_GROUP_MEMBER: 'MESSAGE_ADD_GROUP_MEMBER',
  MESSAGE_REMOVE_GROUP_MEMBER: 'MESSAGE_REMOVE_GROUP_MEMBER',
  MESSAGE_UPDATE_GROUP_INFO: 'MESSAGE_UPDATE_GROUP_INFO',
} as const
export type NotificationEvent = (typeof NotificationEvent)[keyof typeof NotificationEvent]

export const NotificationI18nKey = {
  CUSTOMER_SERVICE_JOINED: 'IM_customer_service_joined',
  MESSAGE_RECALLED: 'IM_have_recalled_a_message',
} as const

export const MESSAGE_COUNT_PER_BATCH = 20
export const HISTORY_MESSAGE_COUNT_PER_BATCH_FOR_ANDROID = 500
/** In milliseconds. */
export const AUDIO_MESSAGE_MAX_DURATION = 60_000
export const AUDIO_MESSAGE_MIN_DURATION = 2000
export const DELAY_SCROLL_TO_END_ANDROID = 800

/** The camera's folder on Android, where a picker may start. */
export const IMAGE_PICKER_INITIAL_URI =
  'content://com.android.externalstorage.documents/document/primary%3ADCIM%2FCamera'

/** Tells the open chat of a message that was forwarded into it. */
export const EVENT_INSERT_MESSAGE = 'EVENT_INSERT_MESSAGE'
