import { Suspense } from 'react'
import { DealChatScreen } from '@/chat'
import type { ScreenProps } from '@/core/navigation/NavigationService'

/** An account is negotiated in the chat about it. */
export default function PANegotiateScreen(props: ScreenProps<{ supplyId: string; quotationId?: string }>) {
  return (
    <Suspense>
      <DealChatScreen {...props} />
    </Suspense>
  )
}
