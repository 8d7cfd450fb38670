import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { height } from '@/components/look/AppDimens'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { useMarketList } from '@/kit/lists/useMarketList'
import { TopButton } from '@/kit/page/TopButton'

interface MarketRowsProps<Row> extends Omit<PagesListProps<Row>, 'ref' | 'onScroll'> {
  navigation: ScreenNavigation
  /** What the rows answer. */
  question: () => unknown
}

/** A long list of the market, with a way back to its top. */
export const MarketRows = observer(function MarketRows<Row>({
  navigation,
  question,
  ...list
}: MarketRowsProps<Row>) {
  const view = useMarketList(list.pages, navigation, question)
  const [isFar, setFar] = useState(false)
  return (
    <View style={styles.room}>
      <PagesList
        {...list}
        ref={view}
        onScroll={({ nativeEvent }) => setFar(nativeEvent.contentOffset.y > height)}
      />
      {isFar && <TopButton onPress={() => view.current?.scrollToOffset({ offset: 0 })} />}
    </View>
  )
}) as <Row>(props: MarketRowsProps<Row>) => ReactElement

const styles = StyleSheet.create({ room: { flex: 1 } })
