import { type ReactNode, useState } from 'react'
import { Tabs } from '@/components/display/Tabs'
import { KeptPages } from '../lists/KeptPages'

export interface TabPagerProps {
  /** Their titles. `isOrdered && title` leaves one out; it may come later, and the others keep their pages. */
  tabs: readonly (string | false | undefined)[]
  initialPage?: number
  /** Makes all pages at once. */
  eager?: boolean
  renderTabPage(index: number): ReactNode
}

/** Pages of one record under tabs. A single one needs no tab. */
export function TabPager({ tabs, initialPage = 0, eager, renderTabPage }: TabPagerProps) {
  const [chosen, choose] = useState(initialPage)
  const shown = tabs.flatMap((title, index) => (title ? [{ title, index }] : []))
  const selected = tabs[chosen] ? chosen : (shown[0]?.index ?? 0)
  return (
    <>
      {shown.length > 1 && (
        <Tabs
          look="stacked"
          labels={shown.map(({ title }) => title)}
          selected={shown.findIndex(({ index }) => index === selected)}
          onSelect={(place) => choose(shown[place]?.index ?? 0)}
        />
      )}
      <KeptPages count={tabs.length} selected={selected} eager={eager} render={renderTabPage} />
    </>
  )
}
