/*
 * Shows past sales in a list below a keyword field and a filter bar, all fed by one PastSales
 * store that lives as long as the screen does. Route params narrow that store when it is made and
 * again whenever a new params object arrives. The filter changes the store's question, and the
 * rows read that question through a function. A price range, where the store has one, stands above
 * the rows. Where neither route for vessels on sale is in the stack, a foot leads on to selling
 * and buying.
 */
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { KeywordChoices, KeywordField } from './KeywordField'
import { MarketRows } from './MarketRows'
import { OptionFilterBar } from './OptionFilterBar'
import { PastSaleCard } from './PastSaleCard'
import { PastSales, type PastSalesPart } from './PastSales'

/**
 * Takes in all fields of PastSalesPart, so the list of vessels for sale can hand over its `part`
 * as it is; without `action` the header shows the general title.
 */
export interface PastTransactionsParams extends PastSalesPart {
  /** Which tool has led there. */
  action?: string
}

/** What ships have been sold for. */
export default observer(function PastTransactionsScreen({
  navigation,
  route: { params },
}: ScreenProps<PastTransactionsParams | undefined>) {
  // The initializer runs once, so later renders keep the same store with its loaded pages and
  // ticked options.
  const [sales] = useState(() => new PastSales(params))
  // Whoever leads here again means others of them.
  useLayoutEffect(() => {
    // Runs after the first render too, with the params the constructor has already had. Coming
    // without params leaves the store as it stands.
    if (params) sales.begin(params)
  }, [params, sales])
  // These reads happen inside the observer, so the header above the rows comes and goes as `range`
  // is set or becomes undefined.
  const { filter, range, search } = sales
  // Whoever comes from the vessels for sale is on one of these ways already.
  const [isOnItsOwn] = useState(
    () => !NavigationService.isInRouteStack(['VesselOnSale', 'SNPVessselDetailScreenNew']),
  )
  // `isOnItsOwn` was settled at the first render, so screens opened later do not make the foot
  // appear or vanish. A range without a period loses the separator as well, because
  // filter(Boolean) drops the empty part before the join. `filter.clear` is passed without its
  // object and has to be bound to it.
  return (
    <>
      <HeaderBar title={params?.action ?? translate('SP_transactions')} navigation={navigation} />
      <View style={styles.search}>
        <KeywordField search={search} hint={translate('SP_search_vessels')} boxStyle={styles.box} />
      </View>
      <PageContainer avoidKBcover>
        <View style={styles.filter}>
          <OptionFilterBar appliesBeside filter={filter} />
        </View>
        <View style={styles.room}>
          <MarketRows
            pages={sales.pages}
            navigation={navigation}
            question={() => sales.question}
            renderItem={(sale) => <PastSaleCard sale={sale} />}
            contentContainerStyle={styles.rows}
            ListHeaderComponent={
              range && (
                <View style={styles.range}>
                  <Text style={textSmallGrey}>
                    {[translate('SP_price_range'), range.period].filter(Boolean).join(' · ')}
                  </Text>
                  <Text style={styles.prices}>{range.prices}</Text>
                </View>
              )
            }
            ListEmptyComponent={
              <EmptyView
                title={translate('SP_no_transactions')}
                action={filter.count > 0 ? translate('lang_Clear') : undefined}
                onAction={filter.clear}
              />
            }
          />
          <KeywordChoices search={search} />
        </View>
        {isOnItsOwn && (
          <ActionBar
            style={styles.foot}
            actions={[
              { title: translate('SP_sell_a_ship'), onPress: () => navigation.navigate('VesselSaleForm') },
              {
                title: translate('SP_buy_a_ship'),
                weight: 2,
                onPress: () => navigation.navigate('SNPNavigator'),
              },
            ]}
          />
        )}
      </PageContainer>
    </>
  )
})

/**
 * `room` takes the height that the filter and the foot leave over, so the rows scroll between
 * them.
 */
const styles = StyleSheet.create({
  search: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  box: { minHeight: 40, borderRadius: 20, paddingHorizontal: AppDimens.space_small },
  filter: { paddingTop: AppDimens.space_min, backgroundColor: AppColors.white },
  room: { flex: 1 },
  rows: { paddingBottom: AppDimens.space_small },
  range: { alignItems: 'center', gap: AppDimens.space_4, paddingTop: AppDimens.space_small },
  prices: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.red,
  },
  foot: { borderRadius: 0 },
})
