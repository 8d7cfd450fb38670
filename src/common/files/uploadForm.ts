import { uploadEnvironment } from '@/core/settings/deployment'
import { files } from '@/platform/files'

export interface FileToSend {
  address: string
  name: string
  type: string
}

/** The form of the upload service; `path` is where the file is to lie in the store. */
export async function uploadForm({ address, name, type }: FileToSend, path: string, project: string) {
  const form = new FormData()
  form.append('file', await files.body(address, name, type))
  form.append('env', uploadEnvironment)
  form.append('ossFilePath', path)
  form.append('project', project)
  return form
}
