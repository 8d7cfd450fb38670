import { lazy } from 'react'

export { ChatButtonStore, ChatOtherDataStore } from './ChatOtherDataStore'

/** Its code loads with the first deal. */
export const EmbeddedChatView = lazy(() => import('./EmbeddedChatView'))
