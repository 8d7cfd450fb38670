import { createHash, randomUUID } from 'node:crypto'

/** What the phone computes natively. */
export const phoneCrypto = {
  ...jest.requireActual('expo-crypto'),
  randomUUID,
  digest: async (_algorithm: string, data: Uint8Array) =>
    Uint8Array.from(createHash('sha1').update(data).digest()).buffer,
}
