/*
 * Draws a strip at the foot of a screen while AppStatusStore says the server cannot be reached,
 * and has Toast leave the matching message to the page. The store alone decides whether the strip
 * is drawn; being in sight and being the current route decide only whether the toast is dealt
 * with.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { use, useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { translate } from '@/i18n/translate'
import { useIsShown } from './shown'

/** Lies over the foot of a screen while the phone has no network. No toast says so a second time. */
export const NetworkErrorBar = observer(function NetworkErrorBar() {
  const screen = use(NavigationRouteContext)?.key
  const isShown = useIsShown() && !AppStatusStore.serverReachable
  // Read while rendering and listed as a dependency, so a toast raised after the bar has appeared
  // runs the effect again.
  const { text } = Toast
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for each new toast
  useEffect(() => {
    // Several mounted screens can each hold a bar; the one on the current route acts. With neither
    // route known, both sides are undefined and match.
    if (isShown && NavigationService.getCurrentRoute()?.key === screen)
      Toast.leaveToPage(translate('lang_NETWORK_UNAVAILABLE'))
  }, [isShown, screen, text])
  // Stands after the hooks, which must run in the same order on each render.
  if (AppStatusStore.serverReachable) return null
  return (
    <View style={styles.bar} accessibilityRole="alert" aria-live="polite">
      <Picture source={images.shipSupply.network_warning} size={MySize(18)} tintColor={AppColors.yellow} />
      <Text style={styles.text}>{translate('lang_NETWORK_ERROR')}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.guideBackdrop,
    pointerEvents: 'none',
  },
  text: { flex: 1, fontSize: AppDimens.font_size_normal, color: AppColors.white },
})
