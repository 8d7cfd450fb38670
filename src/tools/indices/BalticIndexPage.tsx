import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarButton } from '@/components/charts/CalendarButton'
import { ChartChoices } from '@/components/charts/ChartChoices'
import { MarketIndexChart } from '@/components/charts/MarketIndexChart'
import { HeaderBar } from '@/components/header/HeaderBar'
import { ListFailedFooter, ListLoadingFooter } from '@/components/lists/ListLoadingFooter'
import type { Pages } from '@/components/lists/Pages'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { StickyList } from '../prices/StickyList'
import { BalticIndexStore, type BalticIndices } from './BalticIndexStore'
import type { IndexRecord } from './IndexApi'

const Footer = observer(function Footer({ pages }: { pages: Pages<IndexRecord> }) {
  const { status, list } = pages
  if (status === 'failed') return <ListFailedFooter onPress={pages.more} />
  if (status === 'more' || (status === 'refreshing' && list.length === 0)) return <ListLoadingFooter />
  return status === 'end' ? ListLoadingFooter.bottomLineView() : null
})

interface BalticIndexPageProps {
  title: string
  indices: BalticIndices
  navigation: ScreenNavigation
}

/** Freight indices: how they moved, and each day's values. */
export const BalticIndexPage = observer(function BalticIndexPage({
  title,
  indices,
  navigation,
}: BalticIndexPageProps) {
  const [store] = useState(() => new BalticIndexStore(indices))
  const { chart, records, listData } = store
  useRefresh(chart.getData, onOpen)
  useLayoutEffect(store.openList, [])
  const unit = translate('TL_Index_Points')
  return (
    <>
      <HeaderBar title={title} navigation={navigation} />
      <PageContainer>
        <StickyList
          header={
            <View style={styles.blocks}>
              <ChartChoices>
                <CalendarButton store={chart} isWide />
              </ChartChoices>
              <MarketIndexChart
                store={chart}
                series={indices.series}
                unit={unit}
                decimals={0}
                title={title}
              />
            </View>
          }
          title={translate('TL_Historical_Data')}
          unit={unit}
          decimals={0}
          series={indices.series}
          days={listData}
          footer={<Footer pages={records} />}
          onMore={() => {
            if (records.status === 'idle') void records.more()
          }}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({ blocks: { paddingBottom: AppDimens.space_min } })
