import { Toast } from '@/core/feedback/Toast'
import { loadValue, saveValue } from '@/core/storage/stored'
import { translate } from '@/i18n/translate'
import { type Folder, files } from '@/platform/files'
import { network } from '@/platform/network'
import { isAndroid, isIOS } from '@/platform/system'
import { getFileSuffix, getType, isOfficeDocumentTypeBySuffix } from './kinds'
import {
  appendPrefixForAndroid,
  completeName,
  decodeAddress,
  defaultsImageName,
  downloadName,
  encodeAddress,
  fixUriForIOS,
  getFileNameAndFixUriForIOS,
  insertTimestampForFileName,
  type NameOptions,
  replaceAliOSSHost,
} from './names'
import { mayStore } from './permissionAlerts'
import { transfers } from './transfers'

export const DirType = { DCIM: 'DCIM', CACHE: 'CACHE' } as const satisfies Record<string, Folder>

export interface FileRequest extends NameOptions {
  /** MIME type or extension. */
  type?: string
  /** A copy that the phone already has; not to be trusted in a message from somebody else. */
  localPath?: string
  isReceivedMessage?: boolean
  /** Without it, the download folder. */
  dirType?: Folder
  /** An earlier download from the same address will do. */
  allowsOverride?: boolean
  noToast?: boolean
}

type OnProgress = (done: number, total: number) => void

/** Chat messages name their file in their body. */
interface FileMessage {
  body?: { displayName?: string } | null
}

const localCopy = ({ localPath, isReceivedMessage }: FileRequest) =>
  localPath && !isReceivedMessage && files.exists(localPath) ? localPath : undefined

const KEPT = 'KeptDownloads'

/**
 * Under which name each address was last kept: two files of one name need not be the same file. The whole address counts, or a
 * stranger's file might stand for another one that its address names.
 */
const loadKept = async () => (await loadValue<Record<string, string>>(KEPT)) ?? {}

/** Names that downloads under way are going to have: phones do not rename onto a file that is there. */
const promised = new Set<string>()

interface Reports {
  onStart?: () => void
  onProgress?: OnProgress
}

async function fetchFile(request: FileRequest, name: string, { onStart, onProgress }: Reports) {
  const { documentUrl, dirType, allowsOverride } = request
  if (!documentUrl) throw new Error(translate('lang_file_uri_is_empty'))
  const place = `${dirType ?? ''} ${documentUrl}`
  const keptName = (await loadKept())[place]
  const kept = allowsOverride && keptName && files.find(keptName, dirType)
  if (kept) return { path: kept, isFileShouldDownload: false }

  onStart?.()
  const isTaken = files.find(name, dirType) || promised.has(name)
  const freeName = isTaken ? insertTimestampForFileName(name) : name
  promised.add(freeName)
  const url = encodeAddress(replaceAliOSSHost(documentUrl))
  const path = await transfers.run('download', documentUrl, name, async (transfer) => {
    const report = (done: number, total: number) => {
      transfer.onProgress(done, total)
      onProgress?.(done, total)
    }
    try {
      return await files.download(url, freeName, dirType, { signal: transfer.signal, onProgress: report })
    } catch (cause) {
      const isConnected = await network.isConnected()
      const text = isConnected ? 'lang_Request_error_please_retry' : 'lang_NETWORK_UNAVAILABLE'
      throw new Error(translate(text), { cause })
    } finally {
      promised.delete(freeName)
    }
  })
  // What lies in the cache is for once.
  if (dirType !== DirType.CACHE) {
    // What had this name before is gone.
    const others = Object.entries(await loadKept()).filter(([, name]) => name !== freeName)
    await saveValue(KEPT, Object.fromEntries([...others, [place, freeName]]))
  }
  return { path, isFileShouldDownload: true }
}

function showWhereSaved({ noToast }: FileRequest, path: string) {
  if (!isAndroid || noToast) return
  const place = decodeAddress(path).replace('file://', '')
  Toast.info(`${translate('lang_file_been_saved_to')} ${place}`, Toast.LONG)
}

function showFailure(error: unknown) {
  const { message } = error as Error
  const isNotOpened = message.includes('No Activity found to handle Intent')
  Toast.fail(isNotOpened ? translate('lang_no_activity_found_to_handle_intent') : message)
}

async function keepFile(request: FileRequest, name: string, onProgress?: OnProgress) {
  const { path } = await fetchFile(request, name, { onProgress })
  showWhereSaved(request, path)
  return path
}

/** Answers nothing when the application may not write files. */
async function downloadFile(request: FileRequest, onProgress?: OnProgress) {
  if (await mayStore(false)) return keepFile(request, downloadName(request), onProgress)
}

/** Shows its failures itself. */
async function downloadAndRenameFile(request: FileRequest, onProgress?: OnProgress) {
  if (!(await mayStore(true))) return
  return downloadFile(request, onProgress).catch(showFailure)
}

async function downloadVideoFile(request: FileRequest, onProgress?: OnProgress) {
  if (!(await mayStore(false))) return
  const onStart = () => Toast.info(translate('IM_Chart_VIDEO_DOWNLOADING'))
  const reusing = { ...request, allowsOverride: true }
  const video = await fetchFile(reusing, downloadName(request), { onStart, onProgress })
  if (video.isFileShouldDownload) {
    showWhereSaved(request, video.path)
    Toast.info(translate('IM_Chart_VIDEO_FILE_DOWNLOAD_SUCCESS'))
  }
  return video
}

/** Shows a document where it lies, with whatever the phone or browser has for its type. */
export async function openDoc({ documentUrl, type }: FileRequest) {
  if (!documentUrl) return Toast.fail(translate('lang_document_url_is_empty'))
  await files.preview(documentUrl, getType(type)).catch(showFailure)
}

async function downloadAndPreviewFile(request: FileRequest, onProgress?: OnProgress) {
  if (!isIOS && !isAndroid) return openDoc(request)
  // A second tap while the first one's download runs.
  if (transfers.of(request.documentUrl ?? '')) return
  if (!(await mayStore(true))) return
  try {
    const name = completeName(downloadName(request), isIOS ? getFileSuffix(request.localPath) : '')
    const path = localCopy(request) ?? (await keepFile(request, name, onProgress))
    if (!isAndroid) return openDoc({ ...request, documentUrl: path })
    await files.open(path, getType(request.type) ?? request.type)
  } catch (error) {
    showFailure(error)
  }
}

/** Android opens only what the phone holds. */
const previewFile = (request: FileRequest, onProgress?: OnProgress) =>
  isAndroid
    ? downloadAndPreviewFile(request, onProgress)
    : openDoc({ ...request, documentUrl: localCopy(request) ?? request.documentUrl })

const suffixOf = (message: FileMessage) => getFileSuffix(message.body?.displayName)

/** The short type of a chat message's file, if it is a document. */
function getFileTypeInFileName(message: FileMessage) {
  const suffix = suffixOf(message)
  return suffix === 'txt' || isOfficeDocumentTypeBySuffix(suffix) ? suffix : undefined
}

function getSuffixByFileName(message: FileMessage, warns = true) {
  const suffix = suffixOf(message)
  if (!suffix && warns) Toast.info(translate('IM_MessageType_File_Not_Supported'))
  return suffix || undefined
}

export const FileUtils = {
  DirType,
  previewFile,
  downloadAndPreviewFile,
  loadLocalFileAndPreviewFile: downloadAndPreviewFile,
  downloadFile,
  downloadAndRenameFile,
  downloadVideoFile,
  requestStoragePermissionAndroid: () => mayStore(true),
  defaultsImageName,
  insertTimestampForFileName,
  getFileNameAndFixUriForIOS,
  fixUriForIOS,
  appendPrefixForAndroid,
  replaceAliOSSHost,
  getFileTypeBySuffix: (message: FileMessage) => getType(getFileTypeInFileName(message)),
  getFileTypeInFileName,
  getSuffixByFileName,
}
