import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'

export interface TabsProps {
  /** Servers name some of them, and may forget to. */
  labels: readonly (string | undefined)[]
  selected: number
  onSelect(index: number): void
  /** `joined`: "Open 3" on the brand colour; `stacked`: the count over the label; `segments`: a switch without counts. */
  look: 'joined' | 'stacked' | 'segments'
  /** One that is missing is not known yet, and has its place kept. Without any, stacked tabs show no numbers. */
  counts?: readonly (number | string | undefined)[]
  /** Tabs with something new. */
  marked?: readonly boolean[]
  style?: StyleProp<ViewStyle>
  tabStyle?: StyleProp<ViewStyle>
  activeTabStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  activeTextStyle?: StyleProp<TextStyle>
}

/** The tab that was pressed, until the tab view names another, as after a swipe. */
export function useActiveTab(activeTab = 0) {
  const [selected, select] = useState(activeTab)
  const [named, setNamed] = useState(activeTab)
  if (activeTab !== named) {
    setNamed(activeTab)
    select(activeTab)
  }
  return [selected, select] as const
}

/** Keeps the line of a number that is still to come. */
const UNKNOWN = '\u00a0'

const FITTING = 5
/** As many letters of this size stand side by side. They do not shrink with a small window. */
const LETTERS = Math.min(55, MySize(55))

/** Cyrillic letters are wider. */
const widthOf = (word: string) => word.length * (/[\u0400-\u04ff]/.test(word) ? 1.2 : 1)

/** Whether tabs of the same width cut no word of their labels. */
function hasRoom(labels: readonly string[]) {
  const longest = Math.max(...labels.flatMap((label) => label.split(/\s/)).map(widthOf))
  return labels.length <= FITTING && longest * labels.length <= LETTERS
}

/** Scrolls where there are more tabs than fit, and then keeps the selected one in sight. */
function Bar({
  scrolls,
  place,
  style,
  children,
}: {
  scrolls: boolean
  /** How far from the start the selected tab is. */
  place?: number
  style: StyleProp<ViewStyle>
  children: ReactNode
}) {
  const scroll = useRef<ScrollView>(null)
  useEffect(() => {
    if (place !== undefined) scroll.current?.scrollTo({ x: Math.max(0, place - MySize(72)) })
  }, [place])
  if (!scrolls)
    return (
      <View accessibilityRole="tablist" style={style}>
        {children}
      </View>
    )
  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.scrolling}
      contentContainerStyle={[style, styles.all]}
    >
      {children}
    </ScrollView>
  )
}

/** The one row of tabs. It does not choose: pages may change by a swipe too. */
export function Tabs({ selected, onSelect, look, counts, marked, style, ...props }: TabsProps) {
  const labels = props.labels.map((label = '') => label)
  const { bar, tab, activeTab, text, activeText } = looks[look]
  const hasCounts = look === 'joined' || (look === 'stacked' && counts !== undefined)
  const scrolls = look === 'stacked' && !hasRoom(labels)
  const [places, setPlaces] = useState<Record<number, number>>({})
  return (
    <Bar scrolls={scrolls} place={places[selected]} style={[styles.bar, bar, style]}>
      {labels.map((label, index) => {
        const isActive = index === selected
        const count = counts?.[index]
        const textLook = [styles.text, text, props.textStyle, isActive && [activeText, props.activeTextStyle]]
        return (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
            key={index}
            accessibilityRole="tab"
            accessibilityLabel={count === undefined ? label : `${label} ${count}`}
            aria-selected={isActive}
            hitSlop={look === 'segments' ? { top: 8, bottom: 8 } : undefined}
            onPress={() => onSelect(index)}
            onLayout={
              scrolls
                ? ({ nativeEvent: { layout } }) => setPlaces((before) => ({ ...before, [index]: layout.x }))
                : undefined
            }
            style={[
              styles.tab,
              scrolls ? styles.wide : styles.equal,
              tab,
              scrolls && styles.roomy,
              !hasCounts && styles.centred,
              props.tabStyle,
              isActive && [activeTab, props.activeTabStyle],
            ]}
          >
            {look === 'stacked' && hasCounts && (
              <View>
                <Text style={[textLook, styles.count, isActive && styles.activeCount]}>
                  {count ?? UNKNOWN}
                </Text>
                {marked?.[index] && <View style={[styles.dot, styles.countDot]} />}
              </View>
            )}
            <Text numberOfLines={scrolls ? 1 : 3} style={textLook}>
              {look === 'joined' ? `${label} ${count ?? UNKNOWN}` : label}
            </Text>
            {marked?.[index] && !(look === 'stacked' && hasCounts) && <View style={styles.dot} />}
            {look === 'stacked' && isActive && <View style={styles.marker} />}
          </Touchable>
        )
      })}
    </Bar>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  scrolling: { flexGrow: 0, flexShrink: 0, backgroundColor: AppColors.white },
  all: { minWidth: '100%' },
  wide: { flexGrow: 1, minWidth: MySize(52) },
  roomy: { paddingHorizontal: AppDimens.space_min },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: AppDimens.space_4 },
  equal: { flex: 1 },
  centred: { justifyContent: 'center', paddingTop: 0, paddingBottom: 0 },
  text: { textAlign: 'center', fontSize: AppDimens.font_size_normal },
  count: { fontSize: AppDimens.font_size_middle },
  // A bold label might take a second line, and the page would jump.
  activeCount: { fontWeight: 'bold' },
  dot: {
    position: 'absolute',
    top: AppDimens.space_4,
    right: AppDimens.space_4,
    width: MySize(10),
    height: MySize(10),
    borderRadius: MySize(5),
    backgroundColor: AppColors.redPoint,
  },
  countDot: { top: -MySize(2), right: -MySize(12) },
  marker: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: MySize(24),
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: AppColors.baseColor,
  },
})

const joined = StyleSheet.create({
  // Below it, the white line under the active tab would be lost on a light page.
  bar: { paddingBottom: AppDimens.space_4, backgroundColor: AppColors.baseColor },
  tab: { minHeight: 44, borderBottomWidth: 3, borderBottomColor: AppColors.transparent },
  activeTab: { borderBottomColor: AppColors.white },
  text: { color: AppColors.lightBlue },
  activeText: { color: AppColors.white },
})

/** Of stacked ones, as long as the phone's letters are of the usual size. */
export const TABS_HEIGHT = 48

const stacked = StyleSheet.create({
  bar: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  tab: {
    minHeight: TABS_HEIGHT,
    justifyContent: 'flex-start',
    gap: AppDimens.space_2,
    paddingTop: AppDimens.space_6,
    paddingBottom: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_1,
  },
  activeTab: {},
  text: { fontSize: 13, color: AppColors.grey4 },
  activeText: { color: AppColors.baseColor },
})

const segments = StyleSheet.create({
  bar: {
    padding: 2,
    borderWidth: 1,
    borderColor: AppColors.white,
    borderRadius: 8,
    backgroundColor: AppColors.baseColor,
  },
  tab: { minHeight: 28, borderRadius: 6 },
  activeTab: { backgroundColor: AppColors.white },
  text: { fontSize: 13, color: AppColors.white },
  activeText: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
})

const looks = { joined, stacked, segments }
