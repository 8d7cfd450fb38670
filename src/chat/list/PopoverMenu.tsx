import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { Pressable, StyleSheet, Text, type View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Backdrop } from '@/components/overlay/Backdrop'
import { overlays, useAppearance } from '@/components/overlay/overlays'
import type { RouteLink, RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

export interface MenuEntry {
  titleKey: string
  route: RouteLink
}

export interface PopoverMenuProps {
  /** An entry that leads to the screen on which the menu stands does nothing. */
  currentScreen?: RouteName
  data: MenuEntry[]
}

/** A "+" whose menu leads to other screens. */
export const PopoverMenu = observer(function PopoverMenu({ currentScreen, data }: PopoverMenuProps) {
  const trigger = useRef<View>(null)
  const choose = ({ route }: MenuEntry) => {
    if (route[0] !== currentScreen) NavigationService.open(route)
  }
  const open = () =>
    trigger.current?.measure((_x, _y, _width, height, _pageX, top) =>
      overlays.open((close) => <Menu data={data} top={top + height} close={close} onChoose={choose} />),
    )
  return (
    <ImageButton
      onRef={trigger}
      icon={images.im.im_chat_list_Add()}
      accessibilityLabel={data.length === 1 ? translate(data[0]?.titleKey ?? '') : translate('lang_Add')}
      imageStyle={styles.icon}
      onPress={open}
    />
  )
})

interface MenuProps extends Pick<PopoverMenuProps, 'data'> {
  top: number
  close: () => void
  onChoose: (entry: MenuEntry) => void
}

const Menu = observer(function Menu({ data, top, close, onChoose }: MenuProps) {
  const appearance = useAppearance()
  const appear = useAnimatedStyle(() => {
    const shown = appearance?.value ?? 1
    return { opacity: shown, transform: [{ translateY: 8 * (shown - 1) }] }
  })
  return (
    <>
      <Backdrop style={styles.backdrop} onPress={close} />
      <Animated.View role="menu" style={[styles.menu, { top: top + 14 }, appear]}>
        {data.map((entry) => (
          <Pressable
            key={entry.titleKey}
            role="menuitem"
            style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
            onPress={() => {
              close()
              onChoose(entry)
            }}
          >
            <Text style={styles.text} numberOfLines={1}>
              {translate(entry.titleKey)}
            </Text>
          </Pressable>
        ))}
      </Animated.View>
    </>
  )
})

const styles = StyleSheet.create({
  icon: { tintColor: AppColors.white },
  backdrop: { backgroundColor: AppColors.transparent },
  menu: {
    position: 'absolute',
    right: 8,
    minWidth: MySize(140),
    maxWidth: MySize(280),
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: AppColors.darkBlue,
    boxShadow: '0 6px 24px rgba(11, 34, 64, 0.3)',
  },
  entry: { justifyContent: 'center', minHeight: 48, paddingHorizontal: AppDimens.space_large },
  pressed: { backgroundColor: AppColors.whiteAlpha },
  text: { fontSize: AppDimens.font_size_middle, color: AppColors.white },
})
