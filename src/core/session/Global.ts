import { Emitter } from '@/core/events/Emitter'

export const SCOPE = { SESSION: 'SESSION' } as const
type Scope = (typeof SCOPE)[keyof typeof SCOPE]

interface StorageProvider {
  setValue(name: string, value: unknown): void
  getValue(name: string): unknown
  removeValue(name: string): void
}

const providers = new Map<Scope, StorageProvider>()
const hub = new Emitter()

export const GlobalConfig = {
  setStorageProviders: (scope: Scope, provider: StorageProvider) => void providers.set(scope, provider),
}

/** The items of one name within a scope of the sign-on client, and the client's event hub. */
export class Global {
  constructor(
    private scope: Scope,
    private name: string,
  ) {}

  getItem<Value>(key: string) {
    return (providers.get(this.scope)?.getValue(this.itemName(key)) ?? null) as Value | null
  }

  setItem(key: string, value: unknown) {
    providers.get(this.scope)?.setValue(this.itemName(key), value)
  }

  removeItem(key: string) {
    providers.get(this.scope)?.removeValue(this.itemName(key))
  }

  private itemName(key: string) {
    return `${this.name}.${key}`
  }

  static on = hub.subscribe.bind(hub)
  static fireEvent = hub.publish.bind(hub)
}
