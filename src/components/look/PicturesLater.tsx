import { createContext, type ReactNode, useEffect, useState } from 'react'
import { afterDrawing } from '@/common/afterDrawing'

export const ArePicturesDue = createContext(true)

/** A browser takes longer for the pictures than for all else of a screen: its first rows appear before them. */
export function PicturesLater({ children }: { children: ReactNode }) {
  const [areDue, setDue] = useState(false)
  useEffect(() => afterDrawing(() => setDue(true)), [])
  return <ArePicturesDue value={areDue}>{children}</ArePicturesDue>
}
