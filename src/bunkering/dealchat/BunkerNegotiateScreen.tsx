import { Suspense } from 'react'
import { DealChatScreen } from '@/chat'
import type { ScreenProps } from '@/core/navigation/NavigationService'

/** Bunkers are negotiated in the chat about the offer. */
export default function BunkerNegotiateScreen(
  props: ScreenProps<{ supplyId: string; quotationId?: string }>,
) {
  return (
    <Suspense>
      <DealChatScreen {...props} />
    </Suspense>
  )
}
