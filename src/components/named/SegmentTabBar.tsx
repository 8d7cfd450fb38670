/*
 * Draws the page names as segments centred over a header. A press moves the local selection first
 * and then tells the tab view to change its page.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MySize } from '@/components/look/AppDimens'
import { Tabs, useActiveTab } from '../display/Tabs'

export interface SegmentTabBarProps {
  // The tab view gives these three.
  tabs?: readonly string[]
  activeTab?: number
  goToPage?(index: number): void
  style?: StyleProp<ViewStyle>
}

/** The switch between pages that stands in the header, over its title. */
export function SegmentTabBar({ tabs = [], activeTab, goToPage, style }: SegmentTabBarProps) {
  const [selected, select] = useActiveTab(activeTab)
  // This return must stay below the hook, which has to run on every render, also while there are
  // no tabs.
  if (tabs.length === 0) return null
  return (
    <View style={styles.header}>
      <Tabs
        look="segments"
        labels={tabs}
        selected={selected}
        onSelect={(index) => {
          select(index)
          goToPage?.(index)
        }}
        style={[styles.switch, style]}
      />
    </View>
  )
}

/**
 * With box-none the layer itself takes no touches, so what lies under it beside the switch can
 * still be pressed.
 */
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 38,
    right: 38,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  switch: { width: MySize(220), margin: MySize(5) },
})
