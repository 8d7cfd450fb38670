/*
 * Shows a page in an iframe on the web and exchanges messages with it, under the same handle and
 * props types as the native frame.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import type { WebFrameProps } from './webView'

export type { WebFrameHandle, WebFrameProps } from './webView'

export const isFramed = true

export function WebFrame({ ref, url, title, onMessage, onLoadEnd }: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({
    // The script is dropped and the message alone is posted; before the iframe is mounted the
    // optional chain makes this do nothing.
    run: (_script, message) => frame.current?.contentWindow?.postMessage(message, '*'),
    back: () => {},
  }))

  // Reads the current onMessage at each event, so the effect below can subscribe once with empty
  // dependencies.
  const take = useEffectEvent(({ source, data, origin }: MessageEvent) => {
    // The window also receives messages from other sources, so only text from this frame's own
    // window passes.
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data, origin)
  })
  useEffect(() => {
    const listen = (event: MessageEvent) => take(event)
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])

  return (
    <iframe
      ref={frame}
      title={title}
      src={url}
      onLoad={() => onLoadEnd?.(url)}
      style={{ flex: 1, border: 0, width: '100%' }}
    />
  )
}
