import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { Listing } from '../records'
import { isWithdrawn } from '../status'
import { FavouriteButton } from './FavouriteButton'
import { ListingPicture } from './ListingPicture'
import { ListingPrice } from './ListingPrice'
import { openListing, wasOpened } from './openListing'
import { VesselLabels } from './VesselLabels'

interface ListingCardProps {
  listing: Listing
  /** For two columns: the picture stands above the texts. */
  isTile?: boolean
  /** Besides opening her page. */
  onPress?: () => void
}

/** A vessel for sale. A press opens her page. */
export const ListingCard = observer(function ListingCard({ listing, isTile, onPress }: ListingCardProps) {
  const { title, seqNum, vesselLabels } = listing
  const hasGone = isWithdrawn(listing)
  return (
    <View style={[styles.card, isTile && styles.tile]}>
      <Touchable
        style={isTile ? styles.column : styles.row}
        onPress={() => {
          onPress?.()
          openListing(listing)
        }}
      >
        <ListingPicture listing={listing} style={isTile ? styles.above : styles.beside} />
        <View style={[styles.texts, isTile && styles.below]}>
          <Text numberOfLines={isTile ? 3 : 2} style={[styles.title, wasOpened(listing) && styles.opened]}>
            {title || EMPTY_PLACEHOLDER}
          </Text>
          {seqNum && !isTile ? <Text style={textSmallGrey}>{seqNum}</Text> : null}
          <VesselLabels labels={vesselLabels} isGrey={hasGone} />
          <View style={[styles.price, !isTile && styles.besideHeart]}>
            <ListingPrice listing={listing} />
          </View>
        </View>
      </Touchable>
      {!hasGone && (
        <FavouriteButton
          listing={listing}
          isOnPicture={isTile}
          style={[styles.heart, isTile ? styles.atTop : styles.atFoot]}
        />
      )}
    </View>
  )
})

const SIDE = MySize(112)
const TILE = (AppDimens.width - 3 * AppDimens.space_small) / 2
/** Of a tile. */
export const PICTURE_HEIGHT = TILE * 0.72

const styles = StyleSheet.create({
  card: {
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  tile: { flex: 1, marginHorizontal: AppDimens.space_6 },
  row: { flexDirection: 'row', gap: AppDimens.space_small, padding: AppDimens.space_small },
  column: { flex: 1 },
  beside: { width: SIDE, height: SIDE, borderRadius: AppDimens.space_min },
  above: { width: TILE, height: PICTURE_HEIGHT },
  texts: { flex: 1, gap: AppDimens.space_4 },
  below: { padding: AppDimens.space_min },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  opened: { color: AppColors.textLabel },
  price: { flexGrow: 1, justifyContent: 'flex-end' },
  besideHeart: { paddingRight: 36 },
  heart: { position: 'absolute', right: 0 },
  atTop: { top: 0 },
  atFoot: { bottom: 0 },
})
