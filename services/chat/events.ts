import { randomUUID } from 'node:crypto'
import type { RelayEvent } from '@/chat/client/frames'
import { onReset } from '../records/lists'

/** How many events wait for somebody who is away. Who missed more loads everything anew. */
const KEPT = 2000

interface Event {
  event: RelayEvent
  payload: unknown
  cursor: string
}

type Listener = (event: Event) => void

interface Log {
  /** The number of the next event. */
  next: number
  kept: Event[]
  listeners: Set<Listener>
}

let run = randomUUID().slice(0, 8)
const logs = new Map<string, Log>()
onReset(() => {
  run = randomUUID().slice(0, 8)
  logs.clear()
})

function logOf(imUserName: string) {
  const log = logs.get(imUserName) ?? { next: 1, kept: [], listeners: new Set() }
  logs.set(imUserName, log)
  return log
}

const cursorAt = (number: number) => `${run}.${number}`

export function announce(imUserName: string, event: RelayEvent, payload: unknown) {
  const log = logOf(imUserName)
  const entry = { event, payload, cursor: cursorAt(log.next++) }
  log.kept.push(entry)
  if (log.kept.length > KEPT) log.kept.shift()
  for (const listener of log.listeners) listener(entry)
}

/** Every event after the cursor, and whether that is all that happened since. */
export function eventsSince(imUserName: string, cursor?: string) {
  const { next, kept } = logOf(imUserName)
  const [runThen, last] = cursor?.split('.') ?? []
  const first = next - kept.length
  const isComplete = runThen === run && Number(last) + 1 >= first && Number(last) < next
  return {
    cursor: cursorAt(next - 1),
    isComplete: isComplete || !cursor,
    missed: isComplete ? kept.slice(Number(last) + 1 - first) : [],
  }
}

export function listen(imUserName: string, listener: Listener) {
  const { listeners } = logOf(imUserName)
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
