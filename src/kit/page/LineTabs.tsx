import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ComponentType, Fragment, Suspense } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { Touchable } from '@/components/buttons/Touchable'
import { FittingText } from '@/components/display/FittingText'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { KeptPages } from '../lists/KeptPages'

export interface LineTab {
  id: string
  /** Translation key. */
  title: string
  icon: PictureSource
  screen: ComponentType<{ navigation: ScreenNavigation }>
  /** How much is new there. */
  badge?: () => number
}

export interface LineTabsProps {
  tabs: readonly LineTab[]
  /** Of `core/status/tabs`: other businesses choose the tab there before they open the line. */
  bar: { selectedTab?: string }
  navigation: ScreenNavigation
  /** In the middle, where the tabs are even in number: what the line is opened for most. */
  action?: { title: string; icon: PictureSource; onPress(): void }
}

/** The first screen of a line of business: its places, with their names at the foot. */
export const LineTabs = observer(function LineTabs({ tabs, bar, navigation, action }: LineTabsProps) {
  const insets = useSafeAreaInsets()
  const places = action ? [...tabs, action] : tabs
  const titles = places.map(({ title }) => translate(title))
  const room = useWindowDimensions().width / places.length
  const selected = Math.max(
    0,
    tabs.findIndex(({ id }) => id === bar.selectedTab),
  )
  const select = (id: string) =>
    runInAction(() => {
      bar.selectedTab = id
    })
  return (
    <View style={styles.screen}>
      {/* The bar clears the bottom of the phone for all of them. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <KeptPages
          count={tabs.length}
          selected={selected}
          render={(index) => {
            const Screen = tabs[index]?.screen
            return <Suspense>{Screen && <Screen navigation={navigation} />}</Suspense>
          }}
        />
      </SafeAreaInsetsContext>
      <View>
        <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
          {tabs.map(({ id, title, icon, badge }, index) => {
            const color = index === selected ? AppColors.baseColor : AppColors.labelColor
            return (
              <Fragment key={id}>
                {action && index === tabs.length / 2 && <View style={styles.tab} />}
                <Pressable
                  accessibilityRole="tab"
                  aria-selected={index === selected}
                  style={styles.tab}
                  onPress={() => select(id)}
                >
                  <BadgeIcon
                    icon={icon}
                    iconStyle={[styles.icon, { tintColor: color }]}
                    badgeValue={badge?.()}
                    style={styles.picture}
                  />
                  <FittingText
                    row={titles}
                    room={room}
                    fontSize={AppDimens.font_size_11}
                    numberOfLines={1}
                    style={{ color }}
                  >
                    {translate(title)}
                  </FittingText>
                </Pressable>
              </Fragment>
            )
          })}
        </View>
        {/* It is no tab, and so stands over them and not among them. */}
        {action && (
          <Touchable style={styles.action} onPress={action.onPress}>
            <Picture source={action.icon} size={36} tintColor={AppColors.baseColor} />
            <FittingText
              row={titles}
              room={room}
              fontSize={AppDimens.font_size_11}
              numberOfLines={1}
              style={styles.actionTitle}
            >
              {translate(action.title)}
            </FittingText>
          </Touchable>
        )}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 56, gap: AppDimens.space_2 },
  icon: { width: 24, height: 24 },
  // The number at its corner stays below the edge of the bar.
  picture: { alignSelf: 'center', marginTop: AppDimens.space_4 },
  action: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: '20%',
    minHeight: 56,
  },
  actionTitle: {
    fontWeight: AppDimens.weight_600,
    color: AppColors.baseColor,
  },
})
