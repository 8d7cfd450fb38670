import * as Crypto from 'expo-crypto'
import { loadValue, saveValue } from '@/core/storage/stored'
import { protectedStore } from '@/platform/protectedStore'

const KEY = 'DeviceId'

let deviceId = ''

/** Start-up waits for this, so that a guest is the same one on every call. */
export async function loadDeviceId() {
  deviceId = (await loadValue<string>(KEY, protectedStore)) ?? ''
  if (deviceId) return
  deviceId = Crypto.randomUUID()
  void saveValue(KEY, deviceId, protectedStore)
}

export const getUniqueID = () => deviceId
