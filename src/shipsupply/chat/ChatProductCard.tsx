/*
 * Draws a pressable card with picture, name, store, country and price of a product. It loads
 * nothing and leaves the press to its caller; the price arrives as finished text, and only the
 * name of the country is worked out here, from its code and the language in use.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { FlagView } from '@/components/display/CountryFlag'
import { PictureRow } from '@/components/display/PictureRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { countryOfCode } from '@/components/select/countries'
import { isChinese } from '@/core/language/language'

interface ChatProductCardProps {
  productLogo?: string
  productName: string
  /** Of the store. */
  countryCode?: string
  /**
   * Passed on as the single line under the name, also when it is missing.
   */
  storeName?: string
  /** With its currency. */
  price?: string
  /**
   * Set in smaller type after the price, as in "USD 5.00 / PCS". It must not be part of `price` as
   * well, or it would show twice. Missing or empty, the slash goes too.
   */
  uom?: string
  onPress(): void
}

/** The product that a chat is about. */
export const ChatProductCard = observer(function ChatProductCard({
  productLogo,
  productName,
  countryCode = 'SG',
  storeName,
  price,
  uom,
  onPress,
}: ChatProductCardProps) {
  // The code is 'SG' when the caller gives none; the default covers undefined only. A code without
  // a known country leaves the name blank, but the flag still gets the code.
  const country = countryOfCode(countryCode)
  return (
    <Touchable style={styles.card} onPress={onPress}>
      <View style={styles.product}>
        <PictureRow picture={productLogo} title={productName} lines={[storeName]}>
          <View style={styles.country}>
            <FlagView code={countryCode} style={styles.flag} />
            <Text numberOfLines={1} style={textSmallGrey}>
              {isChinese() ? country?.nameZh : country?.name}
            </Text>
          </View>
          <Text style={styles.price}>
            {price}
            {uom ? <Text style={textSmallGrey}> / {uom}</Text> : null}
          </Text>
        </PictureRow>
      </View>
      <Picture source={images.details.next} size={20} />
    </Touchable>
  )
})

/**
 * The product part takes the spare width, which keeps the arrow at the right edge however short
 * the name is.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  product: { flex: 1 },
  country: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  flag: { width: 20, height: 15 },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_700, color: AppColors.red },
})
