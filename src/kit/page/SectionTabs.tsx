import { type ReactNode, useRef, useState } from 'react'
import { type NativeScrollEvent, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { clock } from '@/common/clock'
import { Tabs } from '@/components/display/Tabs'
import { AppDimens } from '@/components/look/AppDimens'

export interface PageSection {
  title: string
  content: ReactNode
}

export interface SectionTabsProps extends Pick<ScrollViewProps, 'refreshControl'> {
  /** `alike && { … }` leaves one out, with its tab. */
  sections: readonly (PageSection | false | null | undefined)[]
}

/** How long the page may take to scroll to a section that was pressed. */
const WAY = 800

/** One long page: its tabs lead to its sections, and follow what is in sight. */
export function SectionTabs({ sections, refreshControl }: SectionTabsProps) {
  const shown = sections.filter((section): section is PageSection => Boolean(section))
  const scroll = useRef<ScrollView>(null)
  const tops = useRef<Record<string, number>>({})
  const arrival = useRef(0)
  const [selected, select] = useState(0)
  const topOf = ({ title }: PageSection) => tops.current[title] ?? 0

  const follow = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    if (clock() < arrival.current) return
    const isAtEnd =
      contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height >= contentSize.height - 2
    const passed = shown.filter((section) => topOf(section) <= contentOffset.y + AppDimens.space_huge)
    select((isAtEnd ? shown : passed).length - 1)
  }
  const open = (index: number) => {
    const section = shown[index]
    if (!section) return
    arrival.current = clock() + WAY
    select(index)
    scroll.current?.scrollTo({ y: index ? topOf(section) - AppDimens.space_small : 0 })
  }
  return (
    <View style={styles.page}>
      <Tabs
        look="stacked"
        labels={shown.map(({ title }) => title)}
        selected={Math.max(0, Math.min(selected, shown.length - 1))}
        onSelect={open}
      />
      <ScrollView
        ref={scroll}
        refreshControl={refreshControl}
        scrollEventThrottle={32}
        contentContainerStyle={styles.content}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
      >
        {shown.map(({ title, content }) => (
          <View
            key={title}
            style={styles.section}
            onLayout={({ nativeEvent }) => {
              tops.current[title] = nativeEvent.layout.y
            }}
          >
            {content}
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  section: { gap: AppDimens.space_small },
})
