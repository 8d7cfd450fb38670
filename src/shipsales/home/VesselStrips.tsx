import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { ListingCard } from '../market/ListingCard'
import { countTap } from './countTap'
import type { SNPHomeStore } from './SNPHomeStore'

/** Vessels that cost less than before, and the newest, side by side. */
export const VesselStrips = observer(function VesselStrips({ home }: { home: SNPHomeStore }) {
  const { strips, selected } = home
  if (strips.length === 0) return null
  return (
    <View style={styles.card}>
      <Tabs
        look="stacked"
        labels={strips.map(({ title }) => translate(title))}
        selected={selected}
        onSelect={(index) => {
          countTap('Label')
          home.select(index)
        }}
      />
      <ScrollView
        // The next one begins at its start.
        key={selected}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.vessels}
      >
        {strips[selected]?.vessels.map((vessel) => (
          <View key={vessel.id} style={styles.vessel}>
            <ListingCard isTile listing={vessel} onPress={() => countTap('Vessel')} />
          </View>
        ))}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  vessels: { paddingHorizontal: AppDimens.space_6, paddingBottom: AppDimens.space_small },
  vessel: { width: MySize(176) },
})
