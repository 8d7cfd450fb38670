import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { KeyboardAvoidingView, ScrollView, StyleSheet, Text } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { Backdrop } from '@/components/overlay/Backdrop'
import { Overlay, useAppearance } from '@/components/overlay/overlays'
import { translate } from '@/i18n/translate'

export interface FilterSheetProps {
  visible: boolean
  /** A press beside the sheet, or the back key: nothing is applied. */
  onClose(): void
  title?: string
  children: ReactNode
  /** Its buttons: an `ActionBar`. */
  foot?: ReactNode
}

/** A filter that slides in from the right, over the list that it narrows. */
export const FilterSheet = ({ visible, ...sheet }: FilterSheetProps) => (
  <Overlay visible={visible} onClose={sheet.onClose}>
    <Panel {...sheet} />
  </Overlay>
)

const WIDTH = AppDimens.MySize(300)

const Panel = observer(function Panel({ onClose, title, children, foot }: Omit<FilterSheetProps, 'visible'>) {
  const { top, bottom } = useSafeAreaInsets()
  const appearance = useAppearance()
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: (1 - (appearance?.value ?? 1)) * WIDTH }],
  }))
  return (
    <>
      <Backdrop onPress={onClose} />
      <Animated.View style={[styles.panel, { paddingTop: top, paddingBottom: bottom }, slide]}>
        <KeyboardAvoidingView behavior="padding" style={styles.room}>
          <Text accessibilityRole="header" style={styles.title}>
            {title ?? translate('lang_filter')}
          </Text>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.room}>
            {children}
          </ScrollView>
          {foot}
        </KeyboardAvoidingView>
      </Animated.View>
    </>
  )
})

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: WIDTH,
    backgroundColor: AppColors.white,
  },
  room: { flex: 1 },
  title: {
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space,
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
})
