import type { ChatCard } from '@/chat/records'
import type { Deal } from '../deals'
import { textsIn } from '../texts'
import { cardFactsOf } from './facts'
import { linesOf } from './quotations/says'
import type { Request } from './terms'

/** A request in a chat: what is wanted, and what its form says first. */
export function cardOf({ no, details }: Deal<Request>): ChatCard {
  const wanted = linesOf(details).flatMap(({ productName, rank }) => productName ?? rank ?? [])
  const facts = cardFactsOf(details, textsIn())
    .filter(({ format }) => format !== 'date')
    .map(({ title, content }): [string, string] => [title, String(content)])
  // Without a list, the first fact says it.
  const [subTitle, content] = wanted.length ? [wanted.join(', '), facts] : [facts[0]?.[1], facts.slice(1)]
  return {
    title: { text: `Request for quotation ${no}` },
    subTitle: { text: subTitle },
    content: content.slice(0, 2),
  }
}
