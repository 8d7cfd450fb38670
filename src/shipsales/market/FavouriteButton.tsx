import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import type { Listing } from '../records'
import { toggleFavourite } from './favourites'
import { hearts } from './hearts'

/** The heart of a vessel for sale. */
export const FavouriteButton = observer(function FavouriteButton({
  listing,
  isOnPicture,
  style,
}: {
  listing: Pick<Listing, 'id' | 'isFavourite'>
  isOnPicture?: boolean
  style?: StyleProp<ViewStyle>
}) {
  const isMarked = hearts.has(listing)
  const { tab_favorites, tab_favorites_selected } = images.snp
  return (
    <Touchable
      accessibilityLabel={translate('SP_favorites')}
      aria-pressed={isMarked}
      style={[styles.button, style]}
      onPress={() => void toggleFavourite(listing)}
    >
      <View style={isOnPicture && styles.ground}>
        <Picture source={isMarked ? tab_favorites_selected : tab_favorites} size={isOnPicture ? 18 : 22} />
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  ground: { padding: 6, borderRadius: 15, backgroundColor: AppColors.white },
})
