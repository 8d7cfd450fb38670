import { uploadForm } from '@/common/files/uploadForm'
import { uploadsApi } from '@/core/api/uploads'
import type { Result } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { files } from '@/platform/files'

const TIMEOUT = 60_000

/** Long texts are stored as files. Answers the address of this one. */
export async function uploadText(text: string): Promise<Result<string>> {
  const number = `${Date.now()}${Math.floor(Math.random() * 1_000_000)}`
  let address: string | undefined
  try {
    address = files.write(text, `${number}.txt`)
    const form = await uploadForm({ address, name: 'myTxt', type: 'text/plain' }, `hrb/${number}.txt`, 'mall')
    return await uploadsApi.postImage(addressOf(paths.uploadImage), form, { timeout: TIMEOUT })
  } catch (error) {
    // The phone has no room for it.
    return failure(error)
  } finally {
    if (address) files.remove(address)
  }
}
