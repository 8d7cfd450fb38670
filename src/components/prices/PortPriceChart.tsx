/*
 * Shows the price chart of the store's port under two buttons, one to choose the port and one for
 * the calendar. The choice goes to the store, which sets the port and has its chart fetch the
 * data; the observer then renders the new name as button text and chart title.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CalendarButton } from '@/components/charts/CalendarButton'
import { ChartChoices } from '@/components/charts/ChartChoices'
import { MarketIndexChart, type Place, placeOf } from '@/components/charts/MarketIndexChart'
import { PickerButton } from '@/components/charts/PickerButton'
import { STORAGE_KEY_TOOLS_HISTORICAL_PORTS } from '@/components/select/CommonSelectPortStore'
import { openPortPicker, PopularPortTypeBunker, type Port } from '@/components/select/PortPickerModal'
import { translate } from '@/i18n/translate'
import { GRADE_PRICES_CHART_LEGENDS } from './grades'
import type { PortGradePricesStore } from './PortGradePricesStore'

interface PortPriceChartProps {
  store: PortGradePricesStore
  /**
   * Runs only while a port is chosen; before that the button gets no long press handler.
   */
  onLongPress?(port: Partial<Port>, at: Place): void
}

/** The bunker prices of the port that is chosen in it. */
export const PortPriceChart = observer(function PortPriceChart({ store, onLongPress }: PortPriceChartProps) {
  const { selectedPort: port, chart } = store
  const choose = async () => {
    // The current port goes in with the question, and the history key names the list of recent
    // ports to use.
    const chosen = await openPortPicker({
      type: PopularPortTypeBunker,
      port,
      historyKey: STORAGE_KEY_TOOLS_HISTORICAL_PORTS,
    })
    // Without an answer the port and its chart stay as they are.
    if (chosen) void store.onPortSelect(chosen)
  }
  const name = port?.display ?? translate('BU_selected_delivery_port')
  return (
    <View>
      <ChartChoices>
        <PickerButton
          text={name}
          onPress={() => void choose()}
          onLongPress={onLongPress && port && ((event) => onLongPress(port, placeOf(event)))}
        />
        <CalendarButton store={chart} />
      </ChartChoices>
      <MarketIndexChart
        store={chart}
        series={GRADE_PRICES_CHART_LEGENDS}
        unit={translate('TL_USD_MT')}
        title={name}
      />
    </View>
  )
})
