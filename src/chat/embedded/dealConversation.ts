import { send } from '@/core/api/calls'
import type { Operation } from '@/core/settings/operations'
import { paths } from '../endpoints'
import type { ConversationRecord } from '../records'

/** What names the business record that a chat is about; each business has its own word for it. */
export interface DealParams {
  /** What a seller supplies: the answer to a request. */
  supplyId?: string
  /** An order of what companies sell by themselves. */
  transactionId?: string
  /** A charter offer. */
  offerId?: string
  /** A record of the ship supply shop, of which kind it is, what its chat is called, and the user's own company. */
  sourceId?: string
  mainCategory?: 'SS_ORDER' | 'SS_RFQ' | 'SS_PRODUCT'
  conversationName?: string
  companyId?: string
  /** Of a product of the shop. */
  impa?: string
  productName?: string
  portName?: string
}

/** The first field is the id; the others go along. */
const WAYS: readonly { operation: Operation<'POST'>; takes: readonly (keyof DealParams)[] }[] = [
  { operation: paths.createMallConversations, takes: ['transactionId'] },
  { operation: paths.charteringCreateConversations, takes: ['offerId'] },
  {
    operation: paths.shipSupplyCreateProductConversations,
    takes: [
      ...(['sourceId', 'mainCategory', 'conversationName', 'companyId'] as const),
      ...(['impa', 'productName', 'portName'] as const),
    ],
  },
  { operation: paths.createOrderConversations, takes: ['supplyId'] },
]

/** The operation that opens the chat about a record, and what it is sent. */
export interface Opening {
  operation: Operation<'POST'>
  form: DealParams
}

export function openingOf(params: DealParams = {}): Opening | undefined {
  const way = WAYS.find(({ takes: [id] }) => id && params[id])
  if (!way) return undefined
  const { operation, takes } = way
  return { operation, form: Object.fromEntries(takes.map((name) => [name, params[name]])) }
}

/** The one conversation that belongs to a deal, whichever side asks for it first. */
export const loadDealConversation = ({ operation, form }: Opening) =>
  send<ConversationRecord>(operation, form, { loading: false, errors: false })
