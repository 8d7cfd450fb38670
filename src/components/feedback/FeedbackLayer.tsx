import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { AccessibilityInfo, StyleSheet, Text, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { alerts } from '@/core/feedback/alerts'
import { LogoToast } from '@/core/feedback/LogoToast'
import { SuccessToast } from '@/core/feedback/SuccessToast'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { exiting } from '@/platform/exiting'
import { isIOS } from '@/platform/system'
import { Spinner } from '../display/Spinner'
import { AppColors } from '../look/AppColors'
import { AppDimens, MySize } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture } from '../look/Picture'
import { DialogBox } from '../overlay/Dialog'
import { loadLayers, Overlay } from '../overlay/overlays'

/** Draws what the feedback stores hold, above every screen and overlay. */
export function FeedbackLayer() {
  useEffect(() => void loadLayers(), [])

  return (
    <>
      <Alerts />
      <LogoOverlay />
      <SuccessOverlay />
      <ToastView />
    </>
  )
}

const Alerts = observer(function Alerts() {
  return alerts.open.map((alert) => {
    const { id, title, message, buttons, cancelable } = alert
    const close = () => alerts.close(alert)
    return (
      <Overlay key={id} visible back={cancelable ? 'close' : 'ignore'} onClose={close}>
        <DialogBox
          title={title}
          message={message}
          buttons={buttons}
          closes={cancelable ? 'outside' : 'buttons'}
          close={close}
        />
      </Overlay>
    )
  })
})

// The fades come on top of the time that the stores keep: what is shown can be read from the first moment, and
// fades out when its time is over.
const appear = FadeIn.duration(120)
const vanish = exiting(FadeOut.duration(180))

/** Always there, so that screen readers notice what comes into it. */
const Layer = ({ mask, children }: { mask?: boolean; children: ReactNode }) => (
  <View
    style={[styles.layer, { pointerEvents: mask ? 'auto' : 'none' }]}
    accessibilityLiveRegion="polite"
    role="status"
  >
    {children}
  </View>
)

/** An alert is answered first: what loads neither covers it nor takes its touches. */
const unlessAlert = <Shown,>(shown: Shown) => (alerts.open.length > 0 ? undefined : shown)

const ToastView = observer(function ToastView() {
  const { text, current } = Toast
  const loading = unlessAlert(current?.loading ? current : undefined)
  const message = text || loading?.message

  useEffect(() => {
    if (isIOS && message) AccessibilityInfo.announceForAccessibility(message)
  }, [message])

  return (
    <Layer mask={unlessAlert(current?.mask)}>
      {text ? (
        <Animated.View entering={appear} exiting={vanish} style={[styles.toast, styles.low]}>
          <Text style={styles.message}>{text}</Text>
        </Animated.View>
      ) : null}
      {loading && (
        <Animated.View entering={appear} exiting={vanish} style={styles.toast}>
          <Spinner color={AppColors.white} />
          {loading.message ? <Text style={styles.message}>{loading.message}</Text> : null}
        </Animated.View>
      )}
    </Layer>
  )
})

const breathe = {
  animationName: { to: { transform: [{ scale: 0.88 }] } },
  animationDuration: 700,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const

const LogoOverlay = observer(function LogoOverlay() {
  const overlay = unlessAlert(LogoToast.current)
  return (
    <Layer mask={overlay?.mask}>
      {overlay && (
        <Animated.View entering={appear} exiting={vanish}>
          <Animated.View style={breathe}>
            <Picture source={images.icon.icon_loading_logo} size={MySize(55)} />
          </Animated.View>
        </Animated.View>
      )}
    </Layer>
  )
})

const SuccessOverlay = observer(function SuccessOverlay() {
  const overlay = unlessAlert(SuccessToast.current)
  const isShown = Boolean(overlay)
  useEffect(() => {
    if (isIOS && isShown) AccessibilityInfo.announceForAccessibility(translate('lang_Updated_successfully'))
  }, [isShown])
  return (
    <Layer mask={overlay?.mask}>
      {overlay && (
        <Animated.View entering={appear} exiting={vanish} style={[styles.toast, styles.success]}>
          <Picture source={images.mybiz.supplyCompleted} size={MySize(28)} tintColor={AppColors.white} />
          <Text style={styles.message}>{translate('lang_Updated_successfully')}</Text>
        </Animated.View>
      )}
    </Layer>
  )
})

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_small,
  },
  toast: {
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_large,
    paddingVertical: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
    boxShadow: '0 4px 16px rgba(11, 34, 64, 0.3)',
  },
  success: { flexDirection: 'column' },
  low: { position: 'absolute', bottom: '12%' },
  message: {
    flexShrink: 1,
    fontSize: AppDimens.font_size_normal,
    lineHeight: MySize(20),
    color: AppColors.white,
  },
})
