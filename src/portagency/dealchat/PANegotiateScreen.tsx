import { Suspense } from 'react'
import { DealChatScreen } from '@/chat'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import type { NegotiationParams } from '../routes'

/** An account is negotiated in the chat about it. */
export default function PANegotiateScreen(props: ScreenProps<NegotiationParams>) {
  return (
    <Suspense>
      <DealChatScreen {...props} />
    </Suspense>
  )
}
