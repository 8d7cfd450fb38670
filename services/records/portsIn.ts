import type { Context } from 'hono'
import { isPlainRecord } from '@/common/emptiness'
import { type Port, ports } from './ports'

/** Several ports may have a name: the one that matters most has a Chinese one, too. */
const byName = new Map<string, Port>()
for (const port of ports)
  for (const name of [port.name, port.nameZh]) if (name && !byName.get(name)?.nameZh) byName.set(name, port)

/** Forms name a port as their writer has read it. Whoever reads it gets the name in the own language. */
export function portIn(language: string | undefined, text: string) {
  const port = byName.get(text)
  return (language === 'zh' && port?.nameZh) || port?.name || text
}

/** What is answered to a call, with every port that it names. */
export function portsIn<Data>(c: Context, data: Data): Data
export function portsIn(c: Context, data: unknown): unknown {
  if (Array.isArray(data)) return data.map((entry) => portsIn(c, entry))
  if (!isPlainRecord(data)) return data
  return Object.fromEntries(
    Object.entries(data).map(([field, value]) => [
      field,
      typeof value === 'string' && /portName$/i.test(field)
        ? portIn(c.req.header('language'), value)
        : portsIn(c, value),
    ]),
  )
}
