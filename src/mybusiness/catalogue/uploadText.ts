import { uploadForm } from '@/common/files/uploadForm'
import { uploadsApi } from '@/core/api/uploads'
import { uploadImage } from '@/core/settings/ApiEndpoints'
import { files } from '@/platform/files'

const TIMEOUT = 60_000

/** Long texts are stored as files. Answers the address of this one, and nothing when it did not arrive. */
export async function uploadText(text: string) {
  const number = `${Date.now()}${Math.floor(Math.random() * 1_000_000)}`
  let address: string | undefined
  try {
    address = files.write(text, `${number}.txt`)
    const form = await uploadForm({ address, name: 'myTxt', type: 'text/plain' }, `hrb/${number}.txt`, 'mall')
    return (await uploadsApi.postImage(uploadImage, form, { timeout: TIMEOUT })).data
  } catch {
    // The phone has no room for it.
    return undefined
  } finally {
    if (address) files.remove(address)
  }
}
