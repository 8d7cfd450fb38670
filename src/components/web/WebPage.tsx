import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { getInjectableJSMessage, patchPostMessageJsCode } from '@/common/webPages'
import { AppColors } from '@/components/look/AppColors'
import { RequestErrorView } from '@/components/page/EmptyView'
import { hostOf, isPageOfOperator } from '@/core/settings/ApiEndpoints'
import { WebFrame, type WebFrameHandle } from '@/platform/webView'

export interface WebPageHandle {
  /** Runs a script in the page; not in a browser. */
  run(script: string): void
  /** Hands a record to the page's message listener. */
  post(record: object): void
  /** To the page before. */
  back(): void
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>
  url: string
  /** What screen readers call it. */
  title?: string
  /** A text that the page posted. Only pages of the operator are trusted: act for no others. */
  onMessage?(text: string, isTrusted: boolean): void
  /** Asked before the page goes elsewhere; web addresses alone may open by default. */
  allow?(address: string, isTrusted: boolean): boolean
  onLoadStart?(): void
  onProgress?(): void
  onLoadEnd?(): void
  onHistory?(canGoBack: boolean): void
  /** Stands in the place of a page that did not load, where the usual view has no room. */
  renderFailed?(reload: () => void): ReactElement
}

export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address)

/** A web page inside the application, and the way its messages take. */
export function WebPage({
  ref,
  url,
  title,
  onMessage,
  allow = isWebAddress,
  renderFailed = (reload) => <RequestErrorView style={styles.failed} onPress={reload} />,
  ...on
}: WebPageProps) {
  const frame = useRef<WebFrameHandle>(null)
  const started = useRef(url)
  const ended = useRef<string>(undefined)

  useImperativeHandle(ref, () => ({
    run: (script) => frame.current?.run(script),
    post: (record) => frame.current?.run(getInjectableJSMessage(record), record),
    back: () => frame.current?.back(),
  }))

  // A page may start to load a trusted one only to speak in its name: until that is there, both count.
  const shown = () => [started.current, ended.current ?? started.current]
  const isShownTrusted = () => shown().every(isPageOfOperator)
  // Android and browsers tell only the host that a message came from.
  const isShown = (from: string) => shown().some((page) => hostOf(page) === hostOf(from))
  return (
    <WebFrame
      ref={frame}
      url={isWebAddress(url) ? url : 'about:blank'}
      title={title}
      script={patchPostMessageJsCode()}
      onMessage={(text, from) => onMessage?.(text, isShown(from) && isShownTrusted())}
      mayOpen={(address) => allow(address, isShownTrusted())}
      renderFailed={renderFailed}
      onProgress={on.onProgress}
      onHistory={on.onHistory}
      onLoadStart={(address) => {
        started.current = address
        on.onLoadStart?.()
      }}
      onLoadEnd={(address) => {
        ended.current = address
        on.onLoadEnd?.()
      }}
    />
  )
}

const styles = StyleSheet.create({
  failed: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.background },
})
