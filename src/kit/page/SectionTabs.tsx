import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type NativeScrollEvent, type ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { clock } from '@/common/clock'
import { useEvent } from '@/common/useEvent'
import { Tabs } from '@/components/display/Tabs'
import { FormPage } from '@/components/forms/FormPage'
import { AppDimens, height } from '@/components/look/AppDimens'
import { BELOW_TOP_BUTTON, TopButton } from './TopButton'

export interface PageSection {
  /** Without one it has no tab. */
  title?: string
  content: ReactNode
}

export interface SectionTabsProps extends Pick<ScrollViewProps, 'refreshControl'> {
  /** `alike && { … }` leaves one out, with its tab. */
  sections: readonly (PageSection | false | null | undefined)[]
  /** The section to begin with. Another record leads there again. */
  start?: { title?: string }
  /** Whoever has scrolled far gets a button that leads back to the top. */
  topButton?: boolean
}

/** How long the page may take to scroll to a section that was pressed. */
const WAY = 800

/** One long page: its tabs lead to its sections, and follow what is in sight. */
export function SectionTabs({ sections, start, topButton, refreshControl }: SectionTabsProps) {
  const shown = sections.filter((section): section is PageSection => Boolean(section))
  const titles = shown.flatMap(({ title }) => title ?? [])
  const scroll = useRef<ScrollView>(null)
  const tops = useRef<Record<string, number>>({})
  const arrival = useRef(0)
  /** Until the user moves on, what still loads above it pushes nothing out of sight. */
  const held = useRef(start?.title)
  const [selected, select] = useState(0)
  const [isFar, setFar] = useState(false)
  const topOf = (title: string) => tops.current[title] ?? 0

  const follow = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    setFar(contentOffset.y > height)
    if (clock() < arrival.current) return
    held.current = undefined
    const isAtEnd =
      contentOffset.y > 0 && contentOffset.y + layoutMeasurement.height >= contentSize.height - 2
    const passed = titles.filter((title) => topOf(title) <= contentOffset.y + AppDimens.space_huge)
    select((isAtEnd ? titles : passed).length - 1)
  }
  const open = (title = '') => {
    if (!titles.includes(title)) return
    arrival.current = clock() + WAY
    select(titles.indexOf(title))
    const isFirst = shown[0]?.title === title
    scroll.current?.scrollTo({ y: isFirst ? 0 : topOf(title) - AppDimens.space_small })
  }
  const openStart = useEvent(() => open(start?.title))
  useEffect(() => {
    held.current = start?.title
    openStart()
  }, [start])
  return (
    <View style={styles.page}>
      {titles.length > 0 && (
        <Tabs
          look="stacked"
          labels={titles}
          selected={Math.max(0, Math.min(selected, titles.length - 1))}
          onSelect={(index) => {
            held.current = undefined
            open(titles[index])
          }}
        />
      )}
      <FormPage
        ref={scroll}
        refreshControl={refreshControl}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
      >
        <View style={[styles.content, topButton && styles.withButton]}>
          {shown.map(({ title, content }, index) => (
            <View
              key={title ?? index}
              style={styles.section}
              onLayout={({ nativeEvent }) => {
                if (!title) return
                tops.current[title] = nativeEvent.layout.y
                if (title === held.current) open(title)
              }}
            >
              {content}
            </View>
          ))}
        </View>
      </FormPage>
      {topButton && isFar && <TopButton onPress={() => scroll.current?.scrollTo({ y: 0 })} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  withButton: { paddingBottom: BELOW_TOP_BUTTON },
  section: { gap: AppDimens.space_small },
})
