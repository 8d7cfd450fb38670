import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openChoice } from '@/components/overlay/openChoice'
import { translate } from '@/i18n/translate'
import { isGrid, toggleLayout } from './layout'
import type { FilterSection } from './ProductFilter'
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
        <ImageButton
          accessibilityLabel={translate(isGrid() ? 'SS_show_rows' : 'SS_show_grid')}
          icon={isGrid() ? images.shipSupply.column_line : images.shipSupply.column_grid}
          imageStyle={styles.icon}
          style={styles.button}
          onPress={toggleLayout}
        />
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.chips}
        contentContainerStyle={styles.inChips}
      >
        {filter.sections.map((section) => (
          <SectionChip key={section.id} section={section} list={list} />
        ))}
      </ScrollView>
    </View>
  )
})

/** Says what was chosen of its section, and opens that alone. */
const SectionChip = observer(function SectionChip({
  section,
  list: { filter },
}: {
  section: FilterSection
  list: ProductList
}) {
  const names = filter.chosenIn(section, filter.confirmed).map(({ name }) => name)
  const isChosen = names.length > 0
  return (
    <Touchable style={[styles.chip, isChosen && styles.chosen]} onPress={() => filter.open(section.id)}>
      <Text numberOfLines={1} style={[styles.chipText, isChosen && styles.chosenText]}>
        {isChosen ? names.join(', ') : section.title}
      </Text>
      <Picture source={images.icon.arrow_down} size={14} tintColor={tint(isChosen)} />
    </Touchable>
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
  icon: { width: 20, height: 20 },
  chips: { flexGrow: 0 },
  inChips: {
    // Room for the first line of chips before they are there: the list below does not move.
    minHeight: 40,
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_2,
    height: 32,
    maxWidth: AppDimens.MySize(160),
    paddingHorizontal: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.background,
    borderRadius: 16,
    backgroundColor: AppColors.background,
  },
  chosen: { borderColor: AppColors.lineBlue1, backgroundColor: AppColors.lightBlue },
  chipText: { ...textSmallBlack, flexShrink: 1 },
  chosenText: { color: AppColors.baseColor },
})
