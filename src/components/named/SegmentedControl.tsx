/*
 * Wraps Tabs in the segments look and routes presses and the ref's select through one function,
 * which moves the selection and reports it. Looks can be given as direct props or grouped in
 * segmentStyles.
 */
import { type Ref, useImperativeHandle } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Tabs, useActiveTab } from '../display/Tabs'

export interface SegmentedControlHandle {
  /** Selects like a press. */
  select(index: number): void
}

interface SegmentStyles {
  borderRadius?: number
  tabStyle?: StyleProp<ViewStyle>
  activeTabStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  activeTabTextStyle?: StyleProp<TextStyle>
  tabsContainerStyle?: StyleProp<ViewStyle>
}

/**
 * The look props appear twice, directly and under segmentStyles; where both name the same one, the
 * group wins.
 */
export interface SegmentedControlProps extends SegmentStyles {
  ref?: Ref<SegmentedControlHandle>
  values: readonly string[]
  selectedIndex?: number
  /** false: only the caller moves the selection, with `selectedIndex`. */
  enable?: boolean
  onSegmentControlChanged?(index: number): void
  /** Segments with a red dot. */
  badges?: readonly unknown[]
  containerStyle?: StyleProp<ViewStyle>
  segmentStyles?: SegmentStyles
}

export function SegmentedControl({
  ref,
  values,
  selectedIndex,
  enable = true,
  onSegmentControlChanged,
  badges,
  containerStyle,
  segmentStyles,
  ...own
}: SegmentedControlProps) {
  const [selected, setSelected] = useActiveTab(selectedIndex)
  const select = (index: number) => {
    // With enable false, a press and a call through the ref both end here, with no change and no
    // report.
    if (!enable) return
    setSelected(index)
    onSegmentControlChanged?.(index)
  }
  // Without a dependency list the handle is renewed on each render, so it uses the current enable
  // and callback.
  useImperativeHandle(ref, () => ({ select }))

  // The radius is taken out because it goes to two places: unchanged to the container of the tabs,
  // and reduced to each tab.
  const { borderRadius, ...look } = { ...own, ...segmentStyles }
  // Two points less than outside: 8 gives 6, and 1 gives 0 instead of a negative radius. Without a
  // radius this is false, which React Native skips in a style array.
  const inner = borderRadius !== undefined && { borderRadius: Math.max(0, borderRadius - 2) }
  return (
    <View style={[styles.container, containerStyle]}>
      <Tabs
        look="segments"
        labels={values}
        selected={selected}
        onSelect={select}
        marked={badges?.map(Boolean)}
        style={[{ borderRadius }, look.tabsContainerStyle]}
        tabStyle={[inner, look.tabStyle]}
        activeTabStyle={look.activeTabStyle}
        textStyle={look.textStyle}
        activeTextStyle={look.activeTabTextStyle}
      />
    </View>
  )
}

const styles = StyleSheet.create({ container: { marginHorizontal: 10 } })
