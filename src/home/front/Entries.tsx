import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { FittingText } from '@/components/display/FittingText'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize, width } from '@/components/look/AppDimens'
import { Picture } from '@/components/look/Picture'
import { codeOf } from '@/core/navigation/defineRoutes'
import { useFetchAhead } from '@/core/navigation/fetchAhead'
import { translate } from '@/i18n/translate'
import type { Line } from '@/rfq'
import { getBusinesses, openBusiness } from '../businesses'

type Business = Line['tile']

/** How many lines of business stand as large cards. */
const LARGE = 4

const GAP = MySize(8)
const MARGIN = MySize(10)

/** Of a title, in pixels. */
const room = (width - 2 * MARGIN - (LARGE - 1) * GAP) / LARGE - 2

interface EntryProps {
  business: Business
  /** All that stand beside each other. */
  row: readonly Business[]
}

const titlesOf = (row: readonly Business[]) => row.map(({ title }) => translate(title))

/** The ways into the lines of business, below the banners. */
export const Entries = observer(function Entries() {
  const businesses = getBusinesses()
  const cards = businesses.slice(0, LARGE)
  const others = businesses.slice(LARGE)
  useFetchAhead(() => codeOf(businesses.map(({ route }) => route)))
  return (
    <View style={styles.entries}>
      <View style={styles.row}>
        {cards.map((business) => (
          <Card key={business.route} business={business} row={cards} />
        ))}
      </View>
      <View style={styles.row}>
        {others.map((business) => (
          <Entry key={business.route} business={business} row={others} />
        ))}
      </View>
    </View>
  )
})

const Card = observer(function Card({ business, row }: EntryProps) {
  const { title, icon, onCard } = business
  const open = () => {
    onCard?.()
    openBusiness(business)
  }
  return (
    <Touchable style={styles.card} onPress={open}>
      <Picture source={icon} size={MySize(30)} tintColor={AppColors.white} />
      <FittingText
        row={titlesOf(row)}
        room={room}
        fontSize={AppDimens.font_size_small}
        style={[styles.title, styles.cardTitle]}
      >
        {translate(title)}
      </FittingText>
    </Touchable>
  )
})

/** A way in: a picture over its name. */
export const Entry = observer(function Entry({ business, row }: EntryProps) {
  const { title, icon } = business
  return (
    <Touchable style={styles.entry} onPress={() => openBusiness(business)}>
      <Picture source={icon} size={MySize(25)} tintColor={AppColors.white} />
      <FittingText row={titlesOf(row)} room={room} fontSize={AppDimens.font_size_small} style={styles.title}>
        {translate(title)}
      </FittingText>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  entries: { gap: MySize(6), paddingHorizontal: MARGIN },
  row: { flexDirection: 'row', gap: GAP },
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
  title: { lineHeight: AppDimens.font_size_small * 1.4, color: AppColors.white },
  cardTitle: { fontWeight: AppDimens.weight_600 },
})
