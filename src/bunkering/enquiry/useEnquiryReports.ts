import { useEffect } from 'react'
import { UsageReporter } from '@/core/reports/UsageReporter'

const visit = UsageReporter.bunkeringHomeData
const report = (step: string) => UsageReporter.onBunkeringOrderScreen(step)

/** Counts how buyers come to the enquiry, and how they leave it. */
export function useEnquiryReports() {
  useEffect(() => {
    visit.orderStartTime = Date.now()
    UsageReporter.setNavigationStateChange((routeName, previous) => {
      if (routeName !== 'SendingBunkeringEnquiryScreen') return
      visit.orderStartTime = Date.now()
      if (previous === 'BunkerNavigator') report('F1')
      if (previous === 'BunkerPriceScreen') report('F2')
    })
    return () => {
      visit.isAddGrade = false
      visit.isDeleteGrade = false
    }
  }, [])
  return {
    reportSend() {
      report('B1')
      if (visit.isDeleteGrade) report('B6')
      if (visit.isAddGrade) report('B3')
    },
    reportBack() {
      report(visit.isDeleteGrade ? 'B5' : visit.isAddGrade ? 'B4' : 'B2')
    },
  }
}
