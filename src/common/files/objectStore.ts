/*
 * Uploads a file to the object store with a single signed PUT. Keys are fetched first, then a
 * unique name is built, the headers are signed for exactly that name and type, and the file
 * follows. The caller gets back the address and the name.
 */
import { CryptoDigestAlgorithm, digest, randomUUID } from 'expo-crypto'
import { type StoreCredentials, uploadsApi } from '@/core/api/uploads'
import { axios } from '@/core/request/axios'
import { serverTime } from '@/core/session/serverTime'
import { AliOSS } from '@/core/settings/ApiEndpoints'
import { files } from '@/platform/files'
import { getType } from './kinds'
import { safeName } from './names'
import type { Transfer } from './transfers'

const BLOCK = 64
const bytesOf = (text: string) => new TextEncoder().encode(text)
/**
 * Hashes the parts as if they were one joined text.
 */
const sha1 = async (...parts: Uint8Array[]) =>
  new Uint8Array(
    await digest(CryptoDigestAlgorithm.SHA1, Uint8Array.from(parts.flatMap((part) => [...part]))),
  )

/** HMAC-SHA1 in Base64: the store learns that the sender has the secret, and nobody on the way learns the secret. */
async function sign(secret: string, text: string) {
  const key = new Uint8Array(BLOCK)
  // HMAC wants a key of one block: longer secrets are hashed first, shorter ones stay padded with
  // zeros.
  key.set(secret.length > BLOCK ? await sha1(bytesOf(secret)) : bytesOf(secret))
  const inner = await sha1(
    key.map((byte) => byte ^ 0x36),
    bytesOf(text),
  )
  const outer = await sha1(
    key.map((byte) => byte ^ 0x5c),
    inner,
  )
  return btoa(String.fromCharCode(...outer))
}

async function signedHeaders(keys: StoreCredentials, type: string, objectKey: string) {
  // The store refuses dates far from its own, so the phone's clock is not used.
  const stamps = {
    'x-oss-date': new Date(serverTime()).toUTCString(),
    'x-oss-security-token': keys.securityToken,
  }
  // The store sorts these headers by name before it checks the signature, so their order above
  // matters.
  const lines = Object.entries(stamps).map(([name, value]) => `${name}:${value}`)
  const text = ['PUT', '', type, stamps['x-oss-date'], ...lines, `/${AliOSS.bucketName}/${objectKey}`].join(
    '\n',
  )
  const signature = await sign(keys.accessKeySecret, text)
  return { ...stamps, 'Content-Type': type, Authorization: `OSS ${keys.accessKeyId}:${signature}` }
}

/** Puts a file straight into the bucket, with keys that are fetched for this one upload. */
export async function putIntoStore(address: string, name: string, { signal, onProgress }: Transfer) {
  const { data: keys, errorMessage } = await uploadsApi.getAliAcount()
  if (!keys) throw new Error(errorMessage)
  // The random part keeps equal names from overwriting each other.
  const ossFileName = `enquiry_list_${randomUUID()}_${safeName(name)}`
  const remoteUri = AliOSS.getFileUrl(encodeURIComponent(ossFileName))
  // The address carries the name encoded, but the signature below covers it unencoded.
  const target = AliOSS.endpoint + AliOSS.folder + encodeURIComponent(ossFileName)
  const type = getType(name) ?? 'application/octet-stream'
  await axios.put(target, await files.body(address, name, type), {
    headers: await signedHeaders(keys, type, AliOSS.folder + ossFileName),
    timeout: AliOSS.config.timeout,
    // The phone reads the file itself; as JSON only its name would go out.
    transformRequest: (body) => body,
    signal,
    onUploadProgress: ({ loaded, total = 0 }) => onProgress(loaded, total),
  })
  return { remoteUri, ossFileName }
}
