import { files } from '@/platform/files'
import { MessageDirection } from '../client/IMConstant'
import type { ChatMessage } from '../records'

/** The phone's own copy of what this user sent. A path in a message from somebody else means nothing here. */
export function ownFile({ body: { localPath }, direction, pendingMessageId }: ChatMessage) {
  if (!localPath || direction !== MessageDirection.send || /^https?:/.test(localPath)) return
  // A browser forgets its files with the page that picked them.
  const isHere = localPath.startsWith('blob:') ? pendingMessageId !== undefined : files.exists(localPath)
  return isHere ? localPath : undefined
}

const SIDE = 120

/** Keeps the shape of the picture, or takes a square while that is unknown. */
export function thumbnailSize({ width, height }: { width?: number; height?: number } = {}) {
  const ratio = Number(width) / Number(height)
  const shape = ratio > 0 && Number.isFinite(ratio) ? ratio : 1
  return shape >= 1 ? { width: SIDE, height: SIDE / shape } : { width: SIDE * shape, height: SIDE }
}
