import { lazy } from 'react'
import { patiently } from '@/common/patiently'

export { ChatButtonStore, ChatOtherDataStore } from './ChatOtherDataStore'

/** Its code loads with the first deal. */
export const EmbeddedChatView = lazy(patiently(() => import('./EmbeddedChatView')))
