import type { GroupReply } from '@/core/api/rfq'
import { QuotationHeader, RFQHeader } from '@/core/settings/codes'
import type { Say } from '../../texts'
import type { Quotation, Request } from '../terms'

/** A line of a request with what was offered for it; each business has fields of its own. */
export interface Line {
  productName?: string
  unitPrice?: unknown
  [field: string]: unknown
}

export const linesOf = (record: object) => (record as { productList?: Line[] }).productList ?? []

export interface Field {
  destKey: string
  /** A text, if left out. */
  component?: string
  must?: boolean
  [more: string]: unknown
}

/** Says something of a quotation or, while the seller writes, asks for it in this field. */
export type Tell = (title: string, content: unknown, field: Field) => object

export const usd = (amount: unknown) =>
  `USD ${(Number(amount) || 0).toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}`

export const telling =
  (say: Say, isWritten: boolean): Tell =>
  (title, content, { component = 'TextInputItem', must = false, ...componentProps }) => {
    if (isWritten) return { title: say(title), content, must, edit: true, component, componentProps }
    const isPrice = componentProps.valueCheck && content
    return { title: say(title), content: isPrice ? usd(content) : (content ?? '') }
  }

export const price = (destKey: string, must = false): Field => ({ destKey, must, valueCheck: 'float' })

const GROUPS = { ...RFQHeader, ...QuotationHeader }

export const groupOf = (group: keyof typeof GROUPS, children: unknown[], more: object = {}) =>
  ({ group: GROUPS[group], children, ...more }) as GroupReply

/** What a line of business makes of a quotation. */
export interface Quoting {
  groups(request: Request, terms: Quotation, tell: Tell, say: Say, isWritten: boolean): GroupReply[]
  /** Which field of the form becomes which part of the quotation. */
  parameters(request: Request, terms: Quotation): object
  /** The last of its groups is a page, and what every quotation ends with stands on it. */
  hasPages?: boolean
}
