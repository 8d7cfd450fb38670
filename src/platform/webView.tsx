import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react'
import { WebView } from 'react-native-webview'

export interface WebFrameHandle {
  /** Runs in the page. A browser lets nothing into the page of another site: there the message is posted to it. */
  run(script: string, message?: object): void
  /** To the page before. */
  back(): void
}

export interface WebFrameProps {
  ref?: Ref<WebFrameHandle>
  url: string
  /** What screen readers call its frame. */
  title?: string
  /** Runs before the page's own scripts, and again after them. */
  script: string
  /** A text that the page posted, and the address it came from. */
  onMessage(text: string, from: string): void
  /** Asked before the page as a whole goes to another address. */
  mayOpen(address: string): boolean
  onLoadStart?(address: string): void
  onProgress?(): void
  onLoadEnd?(address: string): void
  /** Whether there is a page before. A browser keeps that to itself. */
  onHistory?(canGoBack: boolean): void
  /** Stands in the place of a page that did not load. A browser says so itself. */
  renderFailed(reload: () => void): ReactElement
}

/** Whether pages stand in a frame of another page, which many sites refuse. */
export const isFramed = false

/** A web page. What it stores goes with it. */
export function WebFrame({ ref, url, script, mayOpen, renderFailed, ...on }: WebFrameProps) {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({
    run: (text) => view.current?.injectJavaScript(text),
    back: () => view.current?.goBack(),
  }))
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      incognito
      allowsInlineMediaPlayback
      mixedContentMode="compatibility"
      injectedJavaScriptBeforeContentLoaded={script}
      injectedJavaScript={script}
      // The view hands what is not on this list to other applications, without asking.
      originWhitelist={['*']}
      // Android does not say which frame asks.
      onShouldStartLoadWithRequest={(request) => request.isTopFrame === false || mayOpen(request.url)}
      onMessage={({ nativeEvent }) => on.onMessage(nativeEvent.data, nativeEvent.url)}
      onLoadStart={({ nativeEvent }) => on.onLoadStart?.(nativeEvent.url)}
      onLoadProgress={on.onProgress}
      onLoadEnd={({ nativeEvent }) => on.onLoadEnd?.(nativeEvent.url)}
      onNavigationStateChange={({ canGoBack }) => on.onHistory?.(canGoBack)}
      renderError={() => renderFailed(() => view.current?.reload())}
      style={{ backgroundColor: 'transparent' }}
    />
  )
}
