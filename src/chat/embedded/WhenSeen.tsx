import { type ReactNode, useEffect, useState } from 'react'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'

interface WhenSeenProps {
  navi: Pick<ScreenNavigation, 'isFocused' | 'addListener'>
  children: ReactNode
}

/** Whatever is in a chat counts as read when it opens, so it does not open under another screen. */
export function WhenSeen({ navi, children }: WhenSeenProps) {
  const [isSeen, setSeen] = useState(() => navi.isFocused())
  useEffect(() => navi.addListener('focus', () => setSeen(true)), [navi])
  return isSeen && children
}
