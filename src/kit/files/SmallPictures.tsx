import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppDimens } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'

/** Pictures that go with a text. Each fills the screen at a press. */
export const SmallPictures = ({ pictures = [] }: { pictures?: readonly string[] }) =>
  pictures.length > 0 && (
    <View style={styles.strip}>
      {pictures.map((url, index) => (
        <Touchable
          key={url}
          accessibilityLabel={`${translate('lang_picture')} ${index + 1}`}
          onPress={() => BrowseImages(pictures, index)}
        >
          <RemoteImage source={{ uri: url }} needResize style={styles.picture} />
        </Touchable>
      ))}
    </View>
  )

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  picture: { width: 64, height: 64, borderRadius: AppDimens.space_min },
})
