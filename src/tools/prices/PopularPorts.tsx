/*
 * Shows bunker prices at popular ports, one grade at a time, in a grid that adapts to the text
 * size of the device. A Loaded store fetches the groups on opening and on reconnecting; until the
 * first group is there, Room stands in with a height reckoned beforehand, so that the content
 * below need not jump. A long press hands the port and its place on the screen to the parent.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { type Place, placeOf } from '@/components/charts/MarketIndexChart'
import { PriceChange } from '@/components/charts/PriceChange'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { Room } from '@/components/page/Room'
import { MarketDataApi, type PortPrice } from '@/core/api/MarketDataApi'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'

/**
 * From this font scale on, a row holds two ports and not four.
 */
const LARGE_TEXT = 1.3

/**
 * Serves only to reckon the height before the answer; the grid itself draws as many ports as come.
 */
const PORTS = 8

/** The place of the card until its prices come. */
function heightOf(rows: number, fontScale: number) {
  // The padding of the card, the margins of the tabs and the tabs themselves, which are taken not
  // to grow with the text.
  const head = 2 * AppDimens.space_small + 2 * AppDimens.space_min + TABS
  // The padding of a port above and below, and the two gaps between its three lines.
  const spaces = 2 * AppDimens.space_min + 2 * AppDimens.space_2
  // Only text grows with the font scale. At scale 1 there are 8 / 4 = 2 rows and 16 + 2 * 42 = 100
  // of text; at 1.3 there are 4 rows and (16 + 4 * 42) * 1.3 = 239.2.
  return head + rows * spaces + (TITLE + rows * PRICE) * fontScale
}
const TABS = 34
// Lines of text.
const TITLE = 16
/**
 * The name, the price and the change of a port together.
 */
const PRICE = 42

interface PopularPortsProps {
  onLongPress(port: PortPrice, at: Place): void
}

/** What each grade costs today where most ships bunker. Without an answer there is no card. */
export const PopularPorts = observer(function PopularPorts({ onLongPress }: PopularPortsProps) {
  // Created once for the life of the card; a new store at each render would lose what was loaded.
  const [store] = useState(() => new Loaded(MarketDataApi.selectPopularPortsPrices))
  // A position among the grades, not a name. If an answer brings fewer groups, the grid stays
  // empty until another tab is chosen.
  const [selected, select] = useState(0)
  const { fontScale } = useWindowDimensions()
  const perRow = fontScale >= LARGE_TEXT ? 2 : 4
  useRefresh(() => store.load(), onOpen, onReconnect)
  // Anything but a list counts as no answer.
  const groups = Array.isArray(store.data) ? store.data : []
  const [first] = groups
  // Stays below the hooks, which must run at every render.
  if (!first) return <Room store={store} height={heightOf(PORTS / perRow, fontScale)} />
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {translate('TL_Popular_Ports')} <Text style={styles.unit}>{translate('TL_USD_MT')}</Text>
        </Text>
        <Text style={textSmallGrey}>{format(first.lastUpdateTime, DISPLAY_DD_MMM)}</Text>
      </View>
      <Tabs
        look="segments"
        labels={groups.map(({ grade }) => grade)}
        selected={selected}
        onSelect={select}
        style={styles.tabs}
      />
      <View style={styles.ports}>
        {groups[selected]?.portPrices?.map((port) => (
          <Touchable
            key={port.portId}
            style={[styles.port, { width: `${100 / perRow}%` }]}
            onLongPress={(event) => onLongPress(port, placeOf(event))}
          >
            <Text numberOfLines={1} style={textSmallGrey}>
              {port.portName}
            </Text>
            <Text style={styles.price}>
              {port.priceAtLastUpdate ? formatCurrency(port.priceAtLastUpdate) : EMPTY_PLACEHOLDER}
            </Text>
            {port.priceAtLastUpdate ? <PriceChange diff={port.diff} /> : null}
          </Touchable>
        ))}
      </View>
    </View>
  )
})

/**
 * The width of a port is missing here because it depends on the font scale: 25% or 50% is added in
 * the grid, and `flexWrap` makes the rows from it.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: AppDimens.space_small, backgroundColor: AppColors.white },
  head: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.margin,
  },
  title: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_700 },
  unit: { ...textSmallGrey, fontWeight: AppDimens.weight_400 },
  tabs: { marginHorizontal: AppDimens.margin, marginVertical: AppDimens.space_min },
  ports: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: AppDimens.space_min },
  port: { minHeight: MySize(60), padding: AppDimens.space_min, gap: AppDimens.space_2 },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_600, fontVariant: ['tabular-nums'] },
})
