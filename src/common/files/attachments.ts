import type { DocumentRecord } from './FileUploader'

/** A file as forms keep it and requests carry it, with whatever else a server has added. */
export interface Attachment {
  fileName?: string
  name?: string
  type?: string
  size?: number
  /** Where it is stored; missing until then. */
  url?: string | null
  /** Below 1 while the file is under way. */
  progress?: number
}

export const isUnderWay = ({ progress = 1 }: Attachment) => progress < 1

/** It would be missing from what is sent. */
export const isUnstored = ({ url }: Attachment) => !url

/** What goes out of the files of a form: those that are stored. */
export const storedFiles = (files: readonly Attachment[]) =>
  files.flatMap(({ progress, ...file }) => (file.url ? [file] : []))

export const asAttachment = ({
  uri,
  remoteUri,
  isUploading,
  showSuccessIcon,
  ...file
}: DocumentRecord): Attachment => ({
  ...file,
  fileName: file.name,
  url: remoteUri,
  progress: remoteUri || isUploading === false ? 1 : 0,
})

export const asDocument = ({ progress, url, ...file }: Attachment): DocumentRecord => ({
  ...file,
  uri: url ?? '',
  remoteUri: url ?? undefined,
  isUploading: false,
  name: file.fileName ?? file.name ?? '',
  type: file.type ?? '',
})
