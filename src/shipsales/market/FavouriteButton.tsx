import { observer } from 'mobx-react-lite'
import type { StyleProp, ViewStyle } from 'react-native'
import { StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import type { Listing } from '../records'
import { favourites } from './favourites'

/** The heart of a vessel for sale. */
export const FavouriteButton = observer(function FavouriteButton({
  listing,
  style,
}: {
  listing: Pick<Listing, 'id' | 'isFavourite'>
  style?: StyleProp<ViewStyle>
}) {
  const isMarked = favourites.has(listing)
  const { tab_favorites, tab_favorites_selected } = images.snp
  return (
    <Touchable
      accessibilityLabel={translate('SP_favorites')}
      aria-pressed={isMarked}
      style={[styles.button, style]}
      onPress={() => void favourites.toggle(listing)}
    >
      <Picture source={isMarked ? tab_favorites_selected : tab_favorites} size={22} />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
})
