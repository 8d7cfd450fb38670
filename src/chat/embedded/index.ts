import { lazy } from 'react'
import { patiently } from '@/common/patiently'

export { ChatButtonStore, ChatOtherDataStore } from './ChatOtherDataStore'

// Their code loads with the first deal.
export const DealChatScreen = lazy(patiently(() => import('./DealChatScreen')))
export const EmbeddedChatView = lazy(patiently(() => import('./EmbeddedChatView')))
/** For the tabs of a line of business. */
export const ConversationList = lazy(patiently(() => import('../list/ConversationListScreen')))
