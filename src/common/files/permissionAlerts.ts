import { showPermissions } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { storagePermission } from '@/platform/permissions'
import { isAndroid } from '@/platform/system'

const TEXTS = {
  camera: ['lang_PleaseAllowAppToAccessCamera', 'lang_NoCameraPermission'],
  photos: ['lang_PleaseAllowAppToAccessPhotos', 'lang_NoPhotoPermission'],
  storage: ['lang_PleaseAllowAppToAccessStorage', 'lang_NoStoragePermission'],
} as const

/** Android keeps photos in the storage, and calls the permission so. */
export function showMissingPermission(kind: keyof typeof TEXTS) {
  const [message, title] = TEXTS[kind === 'photos' && isAndroid ? 'storage' : kind]
  showPermissions(translate(message), translate(title))
}

/** Says so when the application may not write files; asks for it first, if told to. */
export async function mayStore(ask: boolean) {
  const isGranted = await (ask ? storagePermission.ask() : storagePermission.isGranted())
  if (!isGranted) showMissingPermission('storage')
  return isGranted
}
