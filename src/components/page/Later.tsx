import { type ReactNode, useEffect, useState } from 'react'
import { afterDrawing } from '@/common/afterDrawing'

/**
 * What a screen can do without for a moment: the rest of it appears first, and on a slow phone much sooner. Its place has
 * to be as high without it.
 */
export function Later({ children }: { children: ReactNode }) {
  const [isDue, setDue] = useState(false)
  useEffect(() => afterDrawing(() => setDue(true)), [])
  return isDue && children
}
