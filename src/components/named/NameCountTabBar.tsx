import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useEvent } from '@/common/useEvent'
import { Tabs, useActiveTab } from '../display/Tabs'

export interface NameCountTabBarProps {
  // The tab view gives these three.
  tabs: readonly unknown[]
  activeTab?: number
  goToPage?(index: number): void
  tabsName: readonly string[]
  /** Where one is missing, the tab shows 0. */
  countArray?: readonly (number | string | undefined)[]
  /** Told which page is shown, at the start and when it changes. */
  pageIndex?(index: number): void
}

export const NameCountTabBar = observer(function NameCountTabBar({
  tabs,
  activeTab,
  goToPage,
  tabsName,
  countArray,
  pageIndex,
}: NameCountTabBarProps) {
  const [selected, select] = useActiveTab(activeTab)
  const report = useEvent((index: number) => pageIndex?.(index))
  useEffect(() => report(selected), [selected])
  return (
    <Tabs
      look="joined"
      labels={tabs.map((_, index) => tabsName[index] ?? '')}
      counts={tabs.map((_, index) => countArray?.[index] ?? 0)}
      selected={selected}
      onSelect={(index) => {
        select(index)
        goToPage?.(index)
      }}
    />
  )
})
