import { useEffect } from 'react'
import { UsageReporter } from '@/core/reports/UsageReporter'

const visit = UsageReporter.bunkeringHomeData

/** Counts what a visit to the price board leads to, and whether its user had scrolled by then. */
export function useBoardReports() {
  useEffect(() => {
    visit.startTime = Date.now()
    UsageReporter.onBunkeringHomeScreen('F1')
    return () => {
      visit.isPageScroll = false
      UsageReporter.onBunkeringHomeScreen('T')
    }
  }, [])
  return {
    onScroll() {
      visit.isPageScroll = true
    },
    report(step: 'B1' | 'B2' | 'B4' | 'B6') {
      const unscrolled = { B1: 'B01', B2: 'B02', B4: 'B4', B6: 'B06' } as const
      UsageReporter.onBunkeringHomeScreen(visit.isPageScroll ? step : unscrolled[step])
    },
  }
}
