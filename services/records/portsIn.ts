import type { Context } from 'hono'
import { isPlainRecord } from '@/common/emptiness'
import { type Port, ports } from './ports'

/** Several ports may have a name: the one that matters most has a Chinese one, too. */
const byName = new Map<string, Port>()
for (const port of ports)
  for (const name of [port.name, port.nameZh]) if (name && !byName.get(name)?.nameZh) byName.set(name, port)

export const portNamed = (name = '') => byName.get(name)

/** Forms name a port as their writer has read it. Whoever reads it gets the name in the own language. */
export function portIn(language: string | undefined, text: string) {
  const port = byName.get(text)
  return (language === 'zh' && port?.nameZh) || port?.name || text
}

/** What a business knows in several languages, by the fields that say it. */
export const wordsFor: Record<
  string,
  ((text: string, isChinese: boolean) => string | undefined) | undefined
> = {}

function wordIn(language: string | undefined, field: string, text: string) {
  if (/portName$/i.test(field)) return portIn(language, text)
  return wordsFor[field]?.(text, language === 'zh') ?? text
}

/** What is answered to a call, with every port that it names, and the cargoes. */
export function portsIn<Data>(c: Context, data: Data): Data
export function portsIn(c: Context, data: unknown): unknown {
  if (Array.isArray(data)) return data.map((entry) => portsIn(c, entry))
  if (!isPlainRecord(data)) return data
  return Object.fromEntries(
    Object.entries(data).map(([field, value]) => [
      field,
      typeof value === 'string' ? wordIn(c.req.header('language'), field, value) : portsIn(c, value),
    ]),
  )
}
