import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { countOf } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { StatusTag } from '@/kit/record/StatusTag'
import { FavouriteButton } from '../market/FavouriteButton'
import { hearts } from '../market/hearts'
import { ListingPrice } from '../market/ListingPrice'
import { VesselLabels } from '../market/VesselLabels'
import { goneAs, isWithdrawn } from '../status'
import { VesselPhotos } from '../VesselPhotos'
import type { VesselDetail } from './records'

interface VesselHeadProps {
  vessel: VesselDetail
  views: number
  /** As her seller sees what buyers will read. */
  preview?: boolean
}

/** Her photos, and what matters at a glance. */
export const VesselHead = observer(function VesselHead({ vessel, views, preview }: VesselHeadProps) {
  const { id, title, vesselImages: photos = [], vesselLabels = [] } = vessel
  const gone = goneAs(vessel)
  // Whoever follows one that has been taken back can let her go.
  const canFollow = !isWithdrawn(vessel) || hearts.has(vessel)
  return (
    <>
      <VesselPhotos key={id} photos={photos} />
      <Section padded>
        <View style={styles.content}>
          <View style={styles.line}>
            <Text style={styles.title}>{title || EMPTY_PLACEHOLDER}</Text>
            {gone && <StatusTag state="over" text={translate(gone)} />}
          </View>
          <View style={styles.line}>
            <ListingPrice listing={vessel} />
            {!preview && canFollow && <FavouriteButton listing={vessel} style={styles.heart} />}
          </View>
          <VesselLabels labels={vesselLabels.filter(({ isFixed }) => isFixed !== 1)} />
          {!preview && (
            <View style={styles.line}>
              <View style={styles.views}>
                <Picture source={images.snp.ic_view} size={16} />
                <Text style={textSmallGrey}>{countOf(views, 'SP_views')}</Text>
              </View>
              {photos.length > 0 && (
                <IconTextButton
                  icon={images.snp.vessel_pictures}
                  text={`${translate('SP_vessel_details_photo')} (${photos.length})`}
                  textFirst={false}
                  textStyle={styles.link}
                  style={styles.photos}
                  onPress={() => NavigationService.navigate('AllPictures', { id })}
                />
              )}
            </View>
          )}
        </View>
      </Section>
    </>
  )
})

const styles = StyleSheet.create({
  content: { gap: AppDimens.space_min },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_min,
  },
  title: { ...cardTitle, flex: 1 },
  heart: { marginVertical: -AppDimens.space_min, marginRight: -AppDimens.space_min },
  views: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  photos: { minHeight: 32 },
  link: { fontSize: AppDimens.font_size_small },
})
