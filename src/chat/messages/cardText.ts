import type { ChatCard } from '../records'

/** A card as plain text, for whoever cannot draw it. */
export function cardText({ title, subTitle, content = [] }: ChatCard) {
  const [from, to, ...more] = subTitle?.ports ?? []
  const isRoute = from && to && !more.length
  const ports = isRoute ? `From ${from.portName} to ${to.portName}` : from && `Port: ${from.portName}`
  const pairs = content.map((pair) => pair.filter(Boolean).join(': '))
  return [title?.text, subTitle?.text, ports, ...pairs].filter(Boolean).join('\n')
}
