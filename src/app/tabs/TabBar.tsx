import { observer } from 'mobx-react-lite'
import { lazy, Suspense } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { whenDrawn } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { FittingText } from '@/components/display/FittingText'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { icon, tabBar } from '@/components/look/images/firstScreen'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { HomeTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { TabBarBackground } from './TabBarBackground'

const UnreadTabIcon = lazy(whenDrawn(patiently(() => import('@/home/UnreadTabIcon'))))

interface TabEntry {
  id: string
  /** Translation key. */
  title: string
  icon: PictureSource
  selectedIcon: PictureSource
}

const left: TabEntry[] = [
  {
    id: HomeTabArray.homeTab,
    title: 'lang_home',
    icon: tabBar.ic_home_app,
    selectedIcon: tabBar.ic_home_app_selected,
  },
  {
    id: HomeTabArray.serviceTab,
    title: 'lang_service_center',
    icon: tabBar.ic_service_center,
    selectedIcon: tabBar.ic_service_center_selected,
  },
]
const right: TabEntry[] = [
  {
    id: HomeTabArray.notificationTab,
    title: 'HM_message',
    icon: tabBar.ic_notification,
    selectedIcon: tabBar.ic_notification_selected,
  },
  {
    id: HomeTabArray.accountTab,
    title: 'lang_me',
    icon: tabBar.ic_me,
    selectedIcon: tabBar.ic_home_me_selected,
  },
]

/** The tabs, and the button in their middle. */
const PLACES = 5

interface Props {
  selected: string
  onSelect: (id: string) => void
  /** The home screen is far down: the next press on its tab leads back up. */
  showToTopButton: boolean
  toolsOpen: boolean
  onTools: () => void
}

export const TabBar = observer(function TabBar({
  selected,
  onSelect,
  showToTopButton,
  toolsOpen,
  onTools,
}: Props) {
  const { bottom } = useSafeAreaInsets()
  const { width } = useWindowDimensions()
  const titles = [...left, ...right].map(({ title }) => translate(title))
  const tab = (entry: TabEntry) => {
    const isSelected = entry.id === selected
    const leadsUp = isSelected && showToTopButton && entry.id === HomeTabArray.homeTab
    const selectedIcon = leadsUp ? tabBar.ic_home_to_top : entry.selectedIcon
    const source = isSelected ? selectedIcon : entry.icon
    const picture = <Picture source={source} size={24} />
    return (
      <Pressable
        key={entry.id}
        accessibilityRole="tab"
        aria-selected={isSelected}
        style={styles.tab}
        onPress={() => onSelect(entry.id)}
      >
        {entry.id === HomeTabArray.notificationTab ? (
          <Suspense fallback={picture}>
            <UnreadTabIcon renderIcon={source} iconStyle={styles.icon} />
          </Suspense>
        ) : (
          picture
        )}
        <FittingText
          row={titles}
          room={width / PLACES}
          fontSize={11}
          numberOfLines={1}
          style={[styles.title, isSelected && styles.selected]}
        >
          {translate(entry.title)}
        </FittingText>
      </Pressable>
    )
  }
  return (
    <View style={{ paddingBottom: bottom, backgroundColor: AppColors.white }}>
      <View style={styles.bar} accessibilityRole="tablist">
        <TabBarBackground />
        {left.map(tab)}
        <View style={styles.tab} />
        {right.map(tab)}
      </View>
      {/* It is no tab, and so stands over them and not among them. */}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={translate('lang_tools')}
        aria-expanded={toolsOpen}
        style={styles.tools}
        onPress={onTools}
      >
        <View style={styles.toolsButton}>
          <Picture source={toolsOpen ? icon.close_w : icon.menuicon} size={24} tintColor={AppColors.white} />
        </View>
      </Pressable>
    </View>
  )
})

const styles = StyleSheet.create({
  // The bar's hump stands above the tabs and over the screen behind them.
  bar: { flexDirection: 'row', height: MySize(60), marginTop: -MySize(11), paddingTop: MySize(11) },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  icon: { width: 24, height: 24 },
  title: { lineHeight: 16, color: AppColors.labelColor },
  selected: { color: AppColors.baseColor },
  tools: {
    position: 'absolute',
    top: -MySize(8),
    left: '40%',
    width: '20%',
    height: MySize(57),
    alignItems: 'center',
    justifyContent: 'center',
  },
  toolsButton: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.baseColor,
  },
})
