import { useEffect, useState } from 'react'
import { useEvent } from '@/common/useEvent'

/** What is typed shows at once and is reported after the delay, unless another text has taken its place by then. */
export function useDelayedText(value = '', delay = 0, report?: (text: string) => void) {
  const [text, show] = useState(value)
  const [seen, setSeen] = useState(value)
  const [waiting, setWaiting] = useState<{ typed: string; wait: number }>()

  const setText = (shown: string) => {
    show(shown)
    setWaiting(undefined)
  }
  if (value !== seen) {
    setSeen(value)
    setText(value)
  }

  const reportWaiting = useEvent((typed: string) => report?.(typed))
  useEffect(() => {
    if (!waiting) return
    const timer = setTimeout(() => reportWaiting(waiting.typed), waiting.wait)
    return () => clearTimeout(timer)
  }, [waiting])

  const type = (typed: string, wait = delay) => {
    setText(typed)
    if (wait > 0) setWaiting({ typed, wait })
    else report?.(typed)
  }
  return { text, setText, type }
}
