/*
 * Shows the charts with made-up values, each sample under a name that tells its case. Chart gives
 * a real store a fetch that answers from memory, so the samples take the same path as a chart with
 * a server.
 */
import { type ReactElement, useEffect, useState } from 'react'
import { View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { ErrorCode } from '@/core/request/ErrorCode'
import { CalendarButton } from './CalendarButton'
import { ChartChoices } from './ChartChoices'
import type { Series } from './days'
import { MarketIndexChart } from './MarketIndexChart'
import { MarketIndexChartStore } from './MarketIndexChartStore'
import { MarketIndexChartTickLabels } from './MarketIndexChartTickLabels'

/**
 * The keys must match those in the values that Chart makes.
 */
const SERIES: Series[] = [
  { key: 'one', name: 'VLSFO', color: AppColors.red },
  { key: 'other', name: 'MGO', color: AppColors.legendGreen },
]

/**
 * A tuple may be short: [520] leaves out the second series, and [] is a gap in both.
 */
function Chart({ values }: { values: [one?: number, other?: number][] }) {
  // One store for the life of the sample. The day 29 + 3 of December rolls over to 1 January,
  // which is where the empty tuple stands.
  const [store] = useState(
    () =>
      new MarketIndexChartStore(async () => ({
        errorCode: ErrorCode.SUCCESS,
        data: values.map(([one, other], index) => ({
          date: new Date(2025, 11, 29 + index).getTime(),
          values: { one: { value: one, diff: 1.5 }, other: { value: other, diff: -2 } },
        })),
      })),
  )
  // With void the effect returns nothing; React would take a returned promise for a cleanup.
  useEffect(() => void store.getData(), [store])
  return (
    <>
      <ChartChoices>
        <CalendarButton store={store} isWide />
      </ChartChoices>
      <MarketIndexChart store={store} series={SERIES} unit="USD/MT" title="Singapore" />
    </>
  )
}

export const samples: Record<string, () => ReactElement> = {
  // The labels pull themselves up by 36 to lie over a chart, so without one they need room above.
  MarketIndexChartTickLabels: () => (
    <View style={{ paddingTop: 40 }}>
      <MarketIndexChartTickLabels shrinkWidth={24} data={['30 Dec', '31 Dec', '01 Jan 2026', '02 Jan']} />
    </View>
  ),
  'MarketIndexChart with a gap over New Year': () => (
    <Chart values={[[512, 705], [515, 701], [520], [], [518, 690], [526, 698], [531, 702]]} />
  ),
  'MarketIndexChart of equal values, of a single day, and of none': () => (
    <>
      <Chart values={[[700], [700], [700]]} />
      <Chart values={[[512, 705]]} />
      <Chart values={[]} />
    </>
  ),
}
