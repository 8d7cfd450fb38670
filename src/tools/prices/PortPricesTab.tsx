/*
 * Shows the popular ports, the price chart of one port and a table of that port's earlier days.
 * The chart and the table share one store, kept as long as the tab is mounted, so they speak of
 * the same port. A long press in the popular ports or in the chart leads to the same enquiry
 * bubble, each handing over its own port and place.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { GRADE_PRICES_CHART_LEGENDS } from '@/components/prices/grades'
import { PortGradePricesStore } from '@/components/prices/PortGradePricesStore'
import { PortPriceChart } from '@/components/prices/PortPriceChart'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { defaultPorts } from './defaultPorts'
import { openEnquiryBubble } from './openEnquiryBubble'
import { PopularPorts } from './PopularPorts'
import { StickyList } from './StickyList'

/** What bunkers cost at the popular ports, and day by day at one port. */
export const PortPricesTab = observer(function PortPricesTab({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  const [store] = useState(() => new PortGradePricesStore())
  // Hands over the first default port, Singapore. Calling `defaultPorts()` inside the function
  // fills its name in the language of that moment, and not of the first render.
  useRefresh(() => store.open(defaultPorts()[0]), onOpen)
  return (
    <StickyList
      header={
        <View style={styles.blocks}>
          <PopularPorts onLongPress={(port, at) => openEnquiryBubble(navigation, port, at)} />
          <PortPriceChart store={store} onLongPress={(port, at) => openEnquiryBubble(navigation, port, at)} />
        </View>
      }
      title={store.selectedPort?.display ?? ''}
      unit={translate('TL_USD_MT')}
      series={GRADE_PRICES_CHART_LEGENDS}
      days={store.chart.earlierDays}
    />
  )
})

const styles = StyleSheet.create({
  blocks: { gap: AppDimens.space_min, paddingBottom: AppDimens.space_min },
})
