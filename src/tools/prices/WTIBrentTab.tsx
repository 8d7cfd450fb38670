/*
 * Shows the latest crude prices, a chart of WTI and Brent, and a table of the earlier days. The
 * chart store loads the history for a span, and its loader turns the `crudePrices` of a day into
 * values keyed by `name`. The chart and the table then pick their values by the keys of the
 * legends. `LatestWTIBrentPrices` gets nothing from this store.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarButton } from '@/components/charts/CalendarButton'
import { ChartChoices } from '@/components/charts/ChartChoices'
import { priceDay, type Series } from '@/components/charts/days'
import { MarketIndexChart } from '@/components/charts/MarketIndexChart'
import { daysOf, MarketIndexChartStore } from '@/components/charts/MarketIndexChartStore'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { MarketDataApi } from '@/core/api/MarketDataApi'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { LatestWTIBrentPrices } from './LatestWTIBrentPrices'
import { StickyList } from './StickyList'

/**
 * Each `key` must match a `name` in `crudePrices` letter by letter, or its column in the table
 * stays without values. The `name` here is only what is shown.
 */
const WTI_BRENT_PRICES_CHART_LEGENDS: readonly Series[] = [
  { key: 'WTI', name: 'WTI', color: AppColors.legendLightBlue },
  { key: 'Brent', name: 'Brent', color: AppColors.legendYellow },
]

/**
 * The loader takes the span alone: unlike the port comparison, there is no grade or port to ask
 * for.
 */
const newHistory = () =>
  new MarketIndexChartStore(async (span) =>
    daysOf(await MarketDataApi.getWTIBreant(span), ({ date, crudePrices }) =>
      priceDay(date, crudePrices, ({ name }) => name),
    ),
  )

/** The crude oils that bunker prices follow. */
export const WTIBrentTab = observer(function WTIBrentTab() {
  // The function itself is passed, not its result, so the store is made on mounting and kept.
  const [store] = useState(newHistory)
  // No saved choice has to be read first, so opening goes straight to the request.
  useRefresh(store.getData, onOpen)
  return (
    <StickyList
      header={
        <View style={styles.blocks}>
          <LatestWTIBrentPrices />
          <View>
            <ChartChoices>
              <CalendarButton store={store} isWide />
            </ChartChoices>
            <MarketIndexChart
              store={store}
              series={WTI_BRENT_PRICES_CHART_LEGENDS}
              unit={translate('TL_USD_Barrel')}
              title={translate('TL_WTI_Brent')}
            />
          </View>
        </View>
      }
      title={translate('TL_Historical_Data')}
      unit={translate('TL_USD_Barrel')}
      series={WTI_BRENT_PRICES_CHART_LEGENDS}
      days={store.earlierDays}
    />
  )
})

const styles = StyleSheet.create({
  blocks: { gap: AppDimens.space_min, paddingBottom: AppDimens.space_min },
})
