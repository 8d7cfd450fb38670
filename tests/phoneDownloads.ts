import { services } from '@services/app'
import { CUT } from '@services/trouble'
import { File } from 'expo-file-system'

/** The phone's own downloader, on the local services: what came before a cut stays in the file. */
File.downloadFileAsync = async (url, destination, { onProgress, signal } = {}) => {
  const stopped = new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('aborted')))
  })
  const file = destination as File
  file.write('the first half')
  onProgress?.({ bytesWritten: 1, totalBytes: 2 })
  const reply = await Promise.race([services.request(url), stopped])
  if (reply.headers.has(CUT) || !reply.ok) throw new Error(`response has status: ${reply.status}`)
  file.write(new Uint8Array(await reply.arrayBuffer()))
  return file
}
