import { StyleSheet } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { PictureStrip } from '@/kit/files/PictureStrip'

/** At the top of her page. Without photos, she is drawn as in lists. */
export const VesselPhotos = ({ photos }: { photos: readonly { imagePath: string }[] }) =>
  photos.length > 0 ? (
    <PictureStrip pictures={photos.map(({ imagePath }) => imagePath)} />
  ) : (
    <RemoteImage source={undefined} style={styles.none} />
  )

const styles = StyleSheet.create({
  none: { height: AppDimens.MySize(160), borderRadius: AppDimens.space_small },
})
