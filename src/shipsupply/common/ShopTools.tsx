/*
 * Sets a search button and the cart button side by side for a header. What the search does is left
 * to the caller, while CartButton finds its count and its way by itself. Children follow after the
 * cart, so a page can add tools of its own.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { CartButton } from './CartButton'

/** What stands at the end of a header in the shop: its search and the cart. */
export const ShopTools = ({ onSearch, children }: { onSearch(): void; children?: ReactNode }) => (
  <View style={styles.tools}>
    <ImageButton
      accessibilityLabel={translate('SS_Search')}
      icon={images.icon.search}
      imageStyle={styles.search}
      onPress={onSearch}
    />
    <CartButton />
    {children}
  </View>
)

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  search: { tintColor: AppColors.white },
})
