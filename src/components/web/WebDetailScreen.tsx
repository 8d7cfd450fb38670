import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isPlainRecord } from '@/common/emptiness'
import { FileUtils } from '@/common/files/FileUtils'
import { useEvent } from '@/common/useEvent'
import { Button } from '@/components/buttons/Button'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { LogoToast } from '@/core/feedback/LogoToast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { URLRoutePath, URLRouter } from '@/core/navigation/URLRouter'
import { isPageOfOperator } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { openLink, openPage } from '@/platform/links'
import { isIOS } from '@/platform/system'
import { isFramed } from '@/platform/webView'
import { isWebAddress, WebPage, type WebPageHandle } from './WebPage'

export interface WebParams {
  url?: string
  title?: string
  /** Runs once when the screen has closed, whichever way. */
  goBack?: () => void
}

/** iOS shows some pages whole only when they load a second time. */
const RELOAD_AFTER = 1000

/** Pages may post JSON or a bare word. */
function read(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Links come encoded up to twice. */
function linkIn(text: unknown) {
  try {
    const link = decodeURIComponent(decodeURIComponent(String(text)))
    return link.startsWith(URLRoutePath.prefix) ? link : undefined
  } catch {
    return undefined
  }
}

/** Any web page, inside the application. Pages of the operator's site can steer the application with messages. */
export default observer(function WebDetailScreen({ navigation, route }: ScreenProps<WebParams | undefined>) {
  const { url = '', title = '', goBack } = route.params ?? {}
  const page = useRef<WebPageHandle>(null)
  const controlsBack = useRef(false)
  const reports = useRef(0)
  const isEmpty = useRef(true)
  const reload = useRef<ReturnType<typeof setTimeout>>(undefined)

  const closed = useEvent(() => goBack?.())
  useEffect(() => {
    LogoToast.showLoading(LogoToast.SHORT, false)
    return () => {
      clearTimeout(reload.current)
      LogoToast.hidden()
      closed()
    }
  }, [])

  const back = () => {
    if (controlsBack.current) page.current?.post({ message: 'goBack', triggeredAt: Date.now() })
    else navigation.goBack()
  }

  const take = (text: string, isTrusted: boolean) => {
    const message = read(text)
    if (!message) return
    if (message === 'BACK_TO_HOME') return navigation.popToTop()
    if (message === 'QUIT_SCREEN') return navigation.goBack()
    if (message === 'CONTROL_BACK_BUTTON') {
      controlsBack.current = true
      return
    }
    if (!isTrusted) return
    if (isPlainRecord(message)) {
      const { event, url: address, title: heading } = message
      if (!isWebAddress(address)) return
      if (event === 'PreviewPDF')
        void FileUtils.previewFile({ documentUrl: address, type: 'application/pdf' })
      if (event === 'PUSH_WEBVIEW')
        navigation.push(URLRoutePath.WebViewScreen, {
          url: address,
          title: typeof heading === 'string' ? heading : undefined,
        })
      return
    }
    const link = linkIn(message)
    if (link) URLRouter.routeWithURL(link)
  }

  const allow = (address: string, isTrusted: boolean) => {
    if (isTrusted && address.startsWith(URLRoutePath.prefix)) URLRouter.routeWithURL(address)
    if (!isWebAddress(address)) return false
    if (!isTrusted || isPageOfOperator(address)) return true
    // Under this header, it would look like one more page of the operator.
    void openPage(address)
    if (isEmpty.current) navigation.goBack()
    isEmpty.current = false
    return false
  }

  const reloadOnce = () => {
    if (!isIOS || reload.current) return
    reload.current = setTimeout(
      () => page.current?.run(`location.href = ${JSON.stringify(url)}`),
      RELOAD_AFTER,
    )
  }
  // The first report of Android, and the second of iOS, comes with the first content.
  const progress = () => {
    if (++reports.current === (isIOS ? 2 : 1)) LogoToast.hidden()
  }
  const loaded = () => {
    isEmpty.current = false
    LogoToast.hidden()
  }
  return (
    <View style={styles.screen}>
      <HeaderBar title={title} onLeftPress={back} />
      <WebPage
        ref={page}
        url={url}
        title={title || url}
        onMessage={take}
        allow={allow}
        onLoadStart={reloadOnce}
        onProgress={progress}
        onLoadEnd={loaded}
      />
      {isFramed && isWebAddress(url) && (
        <View style={styles.note}>
          <Text style={styles.text}>{translate('lang_page_not_shown')}</Text>
          <Button theme="GHOST" title={translate('view')} onPress={() => void openLink(url)} />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_min,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  text: { flex: 1, fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
})
