import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { KeptPages } from '../lists/KeptPages'

export interface TabPagerHandle {
  goToPage(index: number): void
}

export interface TabPagerProps {
  ref?: Ref<TabPagerHandle>
  /** Their titles. `isOrdered && title` leaves one out; it may come later, and the others keep their pages. */
  tabs: readonly (string | false | undefined)[]
  initialPage?: number
  /** Makes all pages at once. */
  eager?: boolean
  /** Without the bar, only the owner turns the pages. */
  showTabBar?: boolean
  /** In place of the usual look of a tab. */
  renderTab?(title: string, index: number, isSelected: boolean, onPress: () => void): ReactNode
  onTabPress?(index: number): void
  /** Another page shows, however that came. */
  onChangeTab?(index: number): void
  renderTabPage(index: number): ReactNode
}

/** Pages of one record under tabs. A single one needs no tab. */
export function TabPager({
  ref,
  tabs,
  initialPage = 0,
  eager,
  showTabBar = true,
  renderTab,
  onTabPress,
  onChangeTab,
  renderTabPage,
}: TabPagerProps) {
  const [chosen, choose] = useState(initialPage)
  const shown = tabs.flatMap((title, index) => (title ? [{ title, index }] : []))
  const selected = tabs[chosen] ? chosen : (shown[0]?.index ?? 0)
  const goToPage = (index: number) => {
    choose(index)
    if (index !== selected) onChangeTab?.(index)
  }
  useImperativeHandle(ref, () => ({ goToPage }))
  const press = (index = 0) => {
    onTabPress?.(index)
    goToPage(index)
  }
  const hasBar = showTabBar && shown.length > 1
  return (
    <>
      {hasBar && renderTab && (
        <View style={styles.bar}>
          {shown.map(({ title, index }) => (
            <View key={index} style={styles.tab}>
              {renderTab(title, index, index === selected, () => press(index))}
            </View>
          ))}
        </View>
      )}
      {hasBar && !renderTab && (
        <Tabs
          look="stacked"
          labels={shown.map(({ title }) => title)}
          selected={shown.findIndex(({ index }) => index === selected)}
          onSelect={(place) => press(shown[place]?.index)}
        />
      )}
      <KeptPages count={tabs.length} selected={selected} eager={eager} render={renderTabPage} />
    </>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', minHeight: 40, backgroundColor: AppColors.white },
  tab: { flex: 1 },
})
