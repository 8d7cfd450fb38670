import type { Port } from '@/components/select/ports'
import { StorageManager } from '@/core/storage/StorageManager'
import { forgetAtSignOut } from '@/core/user/userData'

const KEY = 'KeyPortPricesSelectedPort'

/** The port of the last enquiry: its prices show first. */
export const loadLastPort = async () => (await StorageManager.awaitLoad<Partial<Port>>(KEY)) ?? undefined
export const saveLastPort = (port: Partial<Port> | null) => void StorageManager.save(KEY, port)

forgetAtSignOut(() => saveLastPort(null))
