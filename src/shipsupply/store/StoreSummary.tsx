/*
 * Draws the row that presents a store: logo, name, tags, rating, flag and town, with room at the
 * right for whatever the caller passes as end. It loads nothing and keeps no state, so a shop
 * front and a profile page can both use it on a record they already hold.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { CountryFlag } from '@/components/display/CountryFlag'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { filterWrongCountryCode } from '@/components/select/countries'
import { ShopTags } from '../common/ShopTags'
import type { Store } from '../records'

interface StoreSummaryProps {
  store: Store
  /** At the right: an arrow, a button. */
  end?: ReactNode
}

/** Who sells: name, kind, place and rating. */
export const StoreSummary = observer(function StoreSummary({ store, end }: StoreSummaryProps) {
  // The tags below compare strictly: a hrbCreditAcceptable of 1 counts, true or '1' does not. A
  // test that fails leaves false in the list, in the tag's place.
  const { storeName, storeLogoUrl, storeType, hrbCreditAcceptable } = store
  // A rating of 0 is treated like a missing one and hides stars and figure together. The ternary
  // with null matters there: rating && … would hand a bare 0 to a View, and React Native accepts
  // text only inside Text.
  const { countryCode, registerCity, rating } = store
  return (
    <View style={styles.store}>
      <PlaceholderImage source={{ uri: storeLogoUrl }} style={styles.logo} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={cardTitle}>
          {storeName}
        </Text>
        <ShopTags
          tags={[
            storeType === 'Global Store' && 'global',
            storeType === 'Brand Store' && 'brand',
            hrbCreditAcceptable === 1 && 'ledra',
          ]}
        />
        <View style={styles.line}>
          {rating ? (
            <>
              <Stars value={rating} size={14} />
              <Text style={textSmallBlack}>{formatCurrency(rating, 1)}</Text>
            </>
          ) : null}
          <CountryFlag code={filterWrongCountryCode(countryCode)} style={styles.flag} />
          <Text numberOfLines={1} style={styles.place}>
            {registerCity}
          </Text>
        </View>
      </View>
      {end}
    </View>
  )
})

/**
 * The texts take all the width left over, which pushes end to the right edge; a long place name
 * shrinks rather than pushing past the row.
 */
const styles = StyleSheet.create({
  store: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  logo: { width: 56, height: 56, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { width: 18, height: 12 },
  place: { ...textSmallGrey, flexShrink: 1 },
})
