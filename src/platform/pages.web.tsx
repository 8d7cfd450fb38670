import { useIsFocused } from '@react-navigation/native'
import type { CSSProperties, ReactNode } from 'react'

/**
 * A page below one that is transparent keeps its size. Otherwise its lists would measure nothing, load to their end, and
 * forget how far they were scrolled.
 */
export const pageOptions = { presentation: 'transparentModal' } as const

const page: CSSProperties = { position: 'absolute', inset: 0, display: 'flex', flexDirection: 'column' }
// What an old browser draws all the same cannot be seen.
const covered: CSSProperties = { ...page, contentVisibility: 'hidden', opacity: 0 }

/** One that is covered costs no drawing, and neither keys nor screen readers reach it. */
export function Page({ children }: { children: ReactNode }) {
  const isOnTop = useIsFocused()
  return (
    <div inert={!isOnTop} style={isOnTop ? page : covered}>
      {children}
    </div>
  )
}
