/*
 * Draws a row of small picture tags for a product or a store. The caller passes keys of TAGS, and
 * each key leads to a picture and a width for the language in use.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

const { shipSupply } = images

/** In Chinese and in English, which all others read. */
const TAGS = {
  harborly: [shipSupply.tag_hrb_cn, shipSupply.tag_hrb_en, 'lane_Store', 34, 60],
  ledra: [shipSupply.tag_ledra_cn, shipSupply.tag_ledra_en, 'lane_ledras', 45, 43],
  global: [shipSupply.tag_global_cn, shipSupply.tag_global_en, 'SS_global', 34, 47],
  brand: [shipSupply.tag_brand_cn, shipSupply.tag_brand_en, 'SS_brand_store', 34, 45],
} as const

interface ShopTagsProps {
  /** `isByHRB === 1 && 'harborly'` leaves one out. */
  tags: readonly (keyof typeof TAGS | false | undefined)[]
}

/** What sets a product or a store apart. */
export const ShopTags = observer(function ShopTags({ tags }: ShopTagsProps) {
  // Both values are named so that TypeScript knows only keys of TAGS remain. If none do, not even
  // an empty row is drawn.
  const shown = tags.filter((tag) => tag !== undefined && tag !== false)
  if (shown.length === 0) return null
  return (
    <View style={styles.tags}>
      {shown.map((tag) => {
        // The widths differ because the words are part of the picture: harborly is 34 wide in
        // Chinese and 60 in English, both 18 high.
        const [chinese, english, label, chineseWidth, englishWidth] = TAGS[tag]
        return (
          <Picture
            key={tag}
            source={isChinese() ? chinese() : english()}
            accessibilityLabel={translate(label)}
            style={{ width: isChinese() ? chineseWidth : englishWidth, height: 18 }}
          />
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_4 },
})
