import { useEffect } from 'react'
import { UsageReporter } from '@/core/reports/UsageReporter'

const visit = UsageReporter.bunkeringHomeData
const SCREENS = ['BunkerNavigator', 'BunkeringPrices']

/** What is pressed there counts apart before its user has scrolled. */
export function reportOnBoard(step: 'B1' | 'B2' | 'B3' | 'B4' | 'B6') {
  const unscrolled = { B1: 'B01', B2: 'B02', B3: 'B3', B4: 'B4', B6: 'B06' } as const
  UsageReporter.onBunkeringHomeScreen(visit.isPageScroll ? step : unscrolled[step])
}

/** Counts how users come to the price board, and how long they stay. Answers what notes that they scroll. */
export function useBoardReports() {
  useEffect(() => {
    visit.startTime = Date.now()
    UsageReporter.setNavigationStateChange((routeName, previous) => {
      if (!SCREENS.includes(routeName)) return
      visit.startTime = Date.now()
      if (previous === 'Home') UsageReporter.onBunkeringHomeScreen('F1')
    })
    return () => {
      visit.isPageScroll = false
      UsageReporter.onBunkeringHomeScreen('T')
    }
  }, [])
  return () => {
    visit.isPageScroll = true
  }
}
