import { getRandomBytes } from 'expo-crypto'

const toNumber = (bytes: readonly number[]) =>
  BigInt(`0x${bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('')}`)

/** The text, encrypted with PKCS #1 v1.5 for whoever has the private key, in Base64. `modulus` is that of the public key, in hex. */
export async function getRSAString(text: string, modulus: string) {
  const size = modulus.length / 2
  const message = new TextEncoder().encode(text)
  const room = size - message.length - 3
  if (room < 8) throw new Error('The text is too long for the RSA key')
  const padding = Array.from(getRandomBytes(room), (byte) => byte || 1)

  const key = BigInt(`0x${modulus}`)
  const block = toNumber([0, 2, ...padding, 0, ...message])
  // The exponent is 65537: sixteen squarings and one multiplication.
  let power = block
  for (let squaring = 0; squaring < 16; squaring++) power = (power * power) % key
  const cipher = ((power * block) % key).toString(16).padStart(modulus.length, '0')
  return btoa(cipher.replace(/../g, (byte) => String.fromCharCode(Number.parseInt(byte, 16))))
}
