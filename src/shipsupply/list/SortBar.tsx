import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openChoice } from '@/components/overlay/openChoice'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { LayoutButton } from '@/kit/lists/LayoutButton'
import { NarrowingChips } from '@/kit/lists/NarrowingChips'
import { productLayout } from './layout'
import type { ProductList } from './ProductList'

const ORDERS = [
  { sortBy: 'store', text: 'SS_featured' },
  { sortBy: 'date', text: 'SS_newest_arrivals' },
] as const

const tint = (isChosen: boolean) => (isChosen ? AppColors.baseColor : AppColors.textLabel)

/** In which order a list of products stands, what it is narrowed by, and how it is laid out. */
export const SortBar = observer(function SortBar({ list }: { list: ProductList }) {
  const { sortBy, isPriceUp, filter } = list
  const place = ORDERS.findIndex((order) => order.sortBy === sortBy)
  const sort = async () => {
    const chosen = await openChoice({
      options: [...ORDERS.map(({ text }) => translate(text)), translate('lang_Cancel')],
      selected: place,
      cancel: ORDERS.length,
    })
    const order = chosen === undefined ? undefined : ORDERS[chosen]
    if (order) list.setSortBy(order.sortBy)
  }
  const price = translate('SS_Supplier_WriteRatingScreen_Price_label')
  const order =
    isPriceUp === undefined ? '' : `, ${translate(isPriceUp ? 'SS_lowest_first' : 'SS_highest_first')}`
  return (
    <View style={styles.bar}>
      <View style={styles.line}>
        <IconTextButton
          text={translate(ORDERS[place]?.text ?? 'SS_featured')}
          icon={images.icon.arrow_down}
          style={styles.button}
          textStyle={styles.text}
          onPress={() => void sort()}
        />
        <Touchable accessibilityLabel={`${price}${order}`} style={styles.button} onPress={list.togglePrice}>
          <Text style={styles.text}>{price}</Text>
          <View>
            <Picture source={images.icon.arrow_up} size={12} tintColor={tint(isPriceUp === true)} />
            <Picture source={images.icon.arrow_down} size={12} tintColor={tint(isPriceUp === false)} />
          </View>
        </Touchable>
        <IconTextButton
          text={[translate('lang_filter'), filter.count || ''].join(' ').trim()}
          icon={filter.count ? images.icon.icon_filter_select : images.icon.icon_filter_nor}
          style={styles.button}
          textStyle={[styles.text, filter.count > 0 && styles.chosenText]}
          onPress={() => filter.open()}
        />
        <LayoutButton layout={productLayout} />
      </View>
      <NarrowingChips
        chips={filter.sections.map((section) => ({
          id: section.id,
          title: section.title,
          value: inARow(filter.chosenIn(section, filter.confirmed).map(({ name }) => name)),
          onPress: () => filter.open(section.id),
        }))}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    backgroundColor: AppColors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.space_small,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4, minHeight: 44 },
  text: textNormalBlack,
  chosenText: { color: AppColors.baseColor },
})
