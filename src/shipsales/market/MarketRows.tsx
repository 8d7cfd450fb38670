import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, height } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { useMarketList } from '@/kit/lists/useMarketList'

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
      {isFar && (
        <Touchable style={styles.top} onPress={() => view.current?.scrollToOffset({ offset: 0 })}>
          <Picture source={images.icon.arrow_up} size={18} tintColor={AppColors.baseColor} />
          <Text style={styles.text}>{translate('SP_home_to_top')}</Text>
        </Touchable>
      )}
    </View>
  )
}) as <Row>(props: MarketRowsProps<Row>) => ReactElement

const styles = StyleSheet.create({
  room: { flex: 1 },
  top: {
    ...ShadowStyle,
    position: 'absolute',
    right: AppDimens.space_small,
    bottom: AppDimens.space_large,
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: AppColors.white,
  },
  text: { fontSize: AppDimens.font_size_11, color: AppColors.textLabel },
})
