import { useEffect, useState } from 'react'

/** True once something has been so for a while: what passes at once is not worth a sign. */
export function useLasting(isSo: boolean, milliseconds: number) {
  const [hasLasted, setHasLasted] = useState(false)
  useEffect(() => {
    if (!isSo) return
    const timer = setTimeout(() => setHasLasted(true), milliseconds)
    return () => {
      clearTimeout(timer)
      setHasLasted(false)
    }
  }, [isSo, milliseconds])
  return isSo && hasLasted
}
