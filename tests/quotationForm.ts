import { packed, unpacked } from '@/core/user/packed'
import { readDetails } from '@/rfq/details/readDetails'
import { QuotationEditStore } from '@/rfq/quotation/edit/QuotationEditStore'
import type { QuotationSums, Trade } from '@/rfq/trade/Trade'

/** A form as the server describes it, with what the seller has typed. */
export function filledQuotation(
  trade: Trade,
  paramsObj: object,
  typed: Record<string, string>,
  details: object[] = [],
  request: object[] = [],
) {
  const store = new QuotationEditStore('create', '', trade)
  const fields = Object.entries(typed).map(([destKey, content]) => ({
    title: destKey,
    content,
    edit: true,
    component: 'TextInputItem',
    componentProps: { destKey, valueCheck: /Type$/.test(destKey) ? undefined : 'float' },
  }))
  const groups = [...details, { group: 'Remarks', children: fields }]
  store.setParameters(
    paramsObj as Record<string, unknown>,
    readDetails(groups, paramsObj),
    readDetails(request),
  )
  return store
}

/** What the line makes of the prices. */
export function sumsOf<Sums extends QuotationSums>(
  { writing: { sums } }: QuotationEditStore,
  Kind: new (...args: never[]) => Sums,
) {
  if (sums instanceof Kind) return sums
  throw new Error(`The trade adds up with ${sums.constructor.name}, not with ${Kind.name}`)
}

/** The server describes the form once more, as after a change by the other side. */
export const describeAnew = (store: QuotationEditStore, paramsObj: object, details: readonly object[]) =>
  store.setParameters(paramsObj as Record<string, unknown>, readDetails(details, paramsObj))

/** The form as it goes on after the end of the application, from what the server describes by then. */
export function cutShort(
  store: QuotationEditStore,
  trade: Trade,
  paramsObj: object,
  details: readonly object[],
) {
  const next = new QuotationEditStore('create', '', trade)
  describeAnew(next, paramsObj, details)
  next.takeBack(unpacked(packed(store.written)) as NonNullable<typeof store.written>)
  return next
}
