/*
 * Draws one offer as a card, laid out by its numeric kind. A vessel goes to `VesselCard`; the
 * other known kinds share one `RecordCard`, whose lines come from `ofWhom` and `itemFacts` and
 * whose price comes from `Price`, which may draw nothing. All of them read the same `item` and
 * hold no state; presses go back to the caller through the two callbacks.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { formatCurrency, MyFormatting, MyParseFloat } from '@/common/numbers'
import { PictureRow } from '@/components/display/PictureRow'
import { Stars } from '@/components/display/Stars'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { ITEM_TYPE } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { StatusTag } from '@/kit/record/StatusTag'
import { isForCart, itemFacts, type MixedItem } from './items'

export interface ItemCardProps {
  item: MixedItem
  onPress?: () => void
  onAddToCart?: () => unknown
}

/** One row of a mixed list. What is of no known kind is not drawn. */
export const ItemCard = observer(function ItemCard({ item, onPress, onAddToCart }: ItemCardProps) {
  // The kind may come as a number or as text, so '3' and 3 pick the same card. A missing kind
  // becomes NaN, which equals no branch below.
  const kind = Number(item.category)
  if (!Object.values<number>(ITEM_TYPE).includes(kind)) return null
  if (kind === ITEM_TYPE.vesselPort) return <VesselCard ship={item} onPress={onPress} />
  // A course counts as orderable unless `addToCart` says 0, an insurance only if it says so. Other
  // kinds do not get the button, whatever the field holds.
  const isOrdered = (kind === ITEM_TYPE.course || kind === ITEM_TYPE.insurance) && isForCart(item)
  const isSupplier = kind === ITEM_TYPE.supplier
  return (
    <RecordCard
      onPress={onPress}
      actions={[isOrdered && { title: translate('lang_addToCart'), onPress: () => onAddToCart?.() }]}
    >
      <PictureRow
        picture={isSupplier ? item.logoUrl : item.url}
        placeholder={isSupplier ? images.icon.Company_Placeholder : undefined}
        title={item.name}
        lines={[ofWhom(item), ...itemFacts(item)]}
      >
        {kind === ITEM_TYPE.product && (
          <View style={styles.rating}>
            <Stars value={item.rating} size={13} />
            <Text style={textSmallGrey}>{formatCurrency(item.rating, 1)} / 5.0</Text>
          </View>
        )}
        <Price item={item} />
      </PictureRow>
    </RecordCard>
  )
})

/** The line below its name. */
function ofWhom({ category, companyName, categoryName }: MixedItem) {
  const kind = Number(category)
  // `itemFacts` has no entry for services, so this is the only line a service shows.
  if (kind === ITEM_TYPE.service) return categoryName
  // An insurance is left out here because its company already stands among its facts, as the
  // insurer.
  return kind === ITEM_TYPE.product || kind === ITEM_TYPE.course ? companyName : undefined
}

/** Buyers ask for the price of a product that has none. */
const Price = observer(function Price({ item: { category, price, uom } }: { item: MixedItem }) {
  const kind = Number(category)
  // A product goes on even without a price, since the price component then shows 'Ask for Quote'.
  // Other kinds without one draw no price line.
  if (kind === ITEM_TYPE.supplier || (kind !== ITEM_TYPE.product && isEmpty(price))) return null
  // A course is priced per person, whatever its `uom` says.
  const unit = kind === ITEM_TYPE.course ? translate('person_per') : uom
  // The price component sets the slash itself, so '/coil' is handed on as 'coil'. Only the first
  // slash is taken out.
  return <MSProductPriceComponent price={price} uom={unit?.replace('/', '').trim()} />
})

/**
 * A bound that is missing or parses to 0 shows the placeholder: with only a minimum of 4100000,
 * the range ends in 'USD --'.
 */
const amount = (price?: number | string) =>
  `${translate('lang_USD')} ${MyParseFloat(price) ? formatCurrency(price) : EMPTY_PLACEHOLDER}`

/**
 * The sale tag needs a `sellStatus` of 0 or '0'. A missing one is turned into NaN first, because
 * `Number(null)` would be 0 and put the tag on a vessel of unknown status.
 */
const VesselCard = observer(function VesselCard({
  ship,
  onPress,
}: {
  ship: MixedItem
  onPress?: () => void
}) {
  const { vesselImages = [], vesselBaseType, dwt, builtYear, cpCountry } = ship
  // The unit goes with the number only, so an unknown size reads '--' without a unit.
  const size = isEmpty(dwt) ? EMPTY_PLACEHOLDER : `${MyFormatting(dwt)} ${translate('lang_DWT_unit')}`
  return (
    <RecordCard onPress={onPress}>
      <PictureRow
        picture={vesselImages[0]?.imagePath}
        title={`${vesselBaseType || EMPTY_PLACEHOLDER}, ${size}`}
        lines={[
          `${builtYear || EMPTY_PLACEHOLDER}, ${translate('MS_builtIn')} ${cpCountry || EMPTY_PLACEHOLDER}`,
          translate('lang_For_Demolition'),
        ]}
      >
        <Text style={styles.price}>
          {amount(ship.platformMinPrice)} - {amount(ship.platformMaxPrice)}
        </Text>
        {Number(ship.sellStatus ?? Number.NaN) === 0 && (
          <View style={styles.status}>
            <StatusTag text={translate('SP_sell_status_sale')} />
          </View>
        )}
      </PictureRow>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_600, color: AppColors.redPoint },
  status: { flexDirection: 'row' },
})
