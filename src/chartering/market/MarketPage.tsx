/*
 * Puts one market list on a page: a header that can clear the filter, the rows with the filter
 * panel scrolling along as their header, and a button at the foot. The list object is the state
 * the parts share, as the header, the sort bar and MarketRows each take what they need from it.
 * Scroll events come back from MarketRows, and their offset is compared with the measured height
 * of the panel to decide whether the short bar lies over the rows.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomButton, type BottomButtonProps } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SortButtonBar } from '@/kit/lists/SortButtonBar'
import { FilterChips, FilterPanel } from './FilterPanel'
import type { MarketList } from './MarketList'
import { MarketRows } from './MarketRows'
import type { FilterField } from './marketFilter'

interface MarketPageProps<Row> {
  title: string
  navigation: ScreenNavigation
  list: MarketList<Row>
  fields: readonly FilterField[]
  /** Where the user goes on who finds nothing here. */
  foot: Pick<BottomButtonProps, 'title' | 'onPress'>
  /** The card of a row. */
  children: (row: Row) => ReactNode
}

/** One side of the market below its filter. Once that has scrolled away, a short one stays in its place. */
export const MarketPage = observer(function MarketPage<Row>({
  title,
  navigation,
  list,
  fields,
  foot,
  children,
}: MarketPageProps<Row>) {
  // 130 holds until the first layout reports the real height; every later layout of the panel
  // corrects it.
  const [panelHeight, setPanelHeight] = useState(130)
  // With a panel of 200, an offset of 200 still gives false and 201 gives true.
  const [isPast, setPast] = useState(false)
  // Undefined while nothing is filtered, which takes the clearing away from the header and from
  // the empty view at once. It is handed on apart from its list, so clearFilter must work without
  // being called on it.
  const clear = list.isFiltered ? list.clearFilter : undefined
  // False for an empty list: nothing to sort, and the pinned bar stays away too, chips included.
  const sorting = list.pages.list.length > 0 && <SortButtonBar order={list.order} />
  return (
    <>
      <HeaderBar
        title={title}
        navigation={navigation}
        rightText={clear && translate('lang_Clear')}
        onRightPress={clear}
      />
      <PageContainer avoidKBcover>
        <View style={styles.room}>
          <MarketRows
            list={list}
            navigation={navigation}
            onClear={clear}
            ListHeaderComponent={
              <>
                <View onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}>
                  <FilterPanel fields={fields} />
                </View>
                {sorting}
              </>
            }
            onScroll={({ nativeEvent }) => setPast(nativeEvent.contentOffset.y > panelHeight)}
          >
            {children}
          </MarketRows>
          {isPast && sorting && (
            <View style={styles.pinned}>
              <FilterChips fields={fields} />
              {sorting}
            </View>
          )}
        </View>
        <BottomButton {...foot} />
      </PageContainer>
    </>
  )
}) as <Row>(props: MarketPageProps<Row>) => ReactElement

const styles = StyleSheet.create({
  room: { flex: 1 },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
})
