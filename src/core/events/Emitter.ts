import { scriptErrors } from '@/platform/scriptErrors'

type Handler = (payload?: unknown) => void

export interface Subscription {
  remove(): void
}

/**
 * Publish and subscribe by name. A handler may be added or removed while a name is being published, and one that fails
 * concerns neither the others nor the publisher.
 */
export class Emitter {
  private handlers = new Map<string, Set<Handler>>()

  subscribe<Payload = void>(name: string, handler: (payload: Payload) => void): Subscription {
    // One entry for each subscription, so that the same function can be subscribed twice.
    const entry: Handler = (payload) => handler(payload as Payload)
    const handlers = this.handlers.get(name) ?? new Set()
    this.handlers.set(name, handlers.add(entry))
    return { remove: () => void handlers.delete(entry) }
  }

  publish(name: string, payload?: unknown) {
    for (const handler of [...(this.handlers.get(name) ?? [])]) {
      try {
        handler(payload)
      } catch (error) {
        console.error(error)
        scriptErrors.getHandler()(error, false)
      }
    }
  }
}

/** Application events: something happened that whoever cares should know. */
export const EventBus = new Emitter()

/** Notices from one screen to another, named by plain texts. */
export const DeviceEvents = new Emitter()
