import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { translate } from '@/i18n/translate'
import type { Listing } from '../records'
import { goneAs } from '../status'
import { viewsOf } from './openListing'

/** The first photo, with what matters at a glance: that she has gone, or how much less she costs than before. */
export const ListingPicture = observer(function ListingPicture({
  listing,
  style,
}: {
  listing: Listing
  style: StyleProp<ViewStyle>
}) {
  const { imagePath, discountProportion } = listing
  const gone = goneAs(listing)
  return (
    <RemoteImage source={imagePath} needResize showLoading={false} style={style}>
      {gone ? (
        <Text style={[styles.mark, styles.gone]}>{translate(gone)}</Text>
      ) : (
        Number(discountProportion) > 0 && <Text style={styles.mark}>{`-${discountProportion}%`}</Text>
      )}
      <View style={styles.views}>
        <Picture source={images.snp.ic_view} size={12} tintColor={AppColors.white} />
        <Text style={styles.count}>{viewsOf(listing)}</Text>
      </View>
    </RemoteImage>
  )
})

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: AppDimens.space_2,
    borderBottomRightRadius: AppDimens.space_min,
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
    backgroundColor: AppColors.red,
  },
  gone: { backgroundColor: AppColors.labelColor },
  views: {
    position: 'absolute',
    left: AppDimens.space_4,
    bottom: AppDimens.space_4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_least,
    backgroundColor: AppColors.modalBackdrop,
  },
  count: { fontSize: AppDimens.font_size_11, color: AppColors.white },
})
