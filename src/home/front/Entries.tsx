import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Picture } from '@/components/look/Picture'
import { codeOf } from '@/core/navigation/defineRoutes'
import { useFetchAhead } from '@/core/navigation/fetchAhead'
import { translate } from '@/i18n/translate'
import type { Line } from '@/rfq'
import { getBusinesses, openBusiness } from '../businesses'

type Business = Line['tile']

/** How many lines of business stand as large cards. */
const LARGE = 4

/** The ways into the lines of business, below the banners. */
export const Entries = observer(function Entries() {
  const businesses = getBusinesses()
  useFetchAhead(() => codeOf(businesses.map(({ route }) => route)))
  return (
    <View style={styles.entries}>
      <View style={styles.row}>
        {businesses.slice(0, LARGE).map((business) => (
          <Card key={business.route} business={business} />
        ))}
      </View>
      <View style={styles.row}>
        {businesses.slice(LARGE).map((business) => (
          <Entry key={business.route} business={business} />
        ))}
      </View>
    </View>
  )
})

const Card = observer(function Card({ business }: { business: Business }) {
  const { title, icon, onCard } = business
  const open = () => {
    onCard?.()
    openBusiness(business)
  }
  return (
    <Touchable style={styles.card} onPress={open}>
      <Picture source={icon} size={MySize(30)} tintColor={AppColors.white} />
      <Text style={[styles.title, styles.cardTitle]} numberOfLines={2} maxFontSizeMultiplier={1.3}>
        {translate(title)}
      </Text>
    </Touchable>
  )
})

/** A way in: a picture over its name. */
export const Entry = observer(function Entry({ business }: { business: Business }) {
  const { title, icon } = business
  return (
    <Touchable style={styles.entry} onPress={() => openBusiness(business)}>
      <Picture source={icon} size={MySize(25)} tintColor={AppColors.white} />
      <Text style={styles.title} numberOfLines={2} maxFontSizeMultiplier={1.3}>
        {translate(title)}
      </Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  entries: { gap: MySize(6), paddingHorizontal: MySize(10) },
  row: { flexDirection: 'row', gap: MySize(8) },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: MySize(6),
    minHeight: MySize(84),
    // Russian needs the width.
    paddingHorizontal: 1,
    // The pictures stand in one line, also beside a title of two.
    paddingTop: MySize(14),
    paddingBottom: MySize(6),
    borderRadius: MySize(10),
    backgroundColor: '#1B68A8',
  },
  entry: { flex: 1, alignItems: 'center', gap: 4, minHeight: MySize(60), paddingTop: MySize(7) },
  // Hindi needs the room above its letters.
  title: {
    fontSize: AppDimens.font_size_small,
    lineHeight: AppDimens.font_size_small * 1.4,
    color: AppColors.white,
    textAlign: 'center',
  },
  cardTitle: { fontWeight: AppDimens.weight_600 },
})
