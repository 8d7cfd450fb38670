/*
 * Shows one strip of vessels at a time, in a row that scrolls sideways under a tab for each strip.
 * The store decides which strips there are and which one is selected, and this card only draws
 * them and reports a press on a tab.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Room } from '@/components/page/Room'
import { translate } from '@/i18n/translate'
import { ListingCard, PICTURE_HEIGHT } from '../market/ListingCard'
import { countTap } from './countTap'
import type { SNPHomeStore } from './SNPHomeStore'

/** Vessels that cost less than before, and the newest, side by side. */
export const VesselStrips = observer(function VesselStrips({ home }: { home: SNPHomeStore }) {
  const { strips, selected } = home
  const { fontScale } = useWindowDimensions()
  // Without any strip the store answers -1 as selected, so nothing is found here and the whole
  // card stays away.
  const strip = strips[selected]
  if (!strip) return null
  // Only the texts grow with the font scale, not the picture: at 1.5 their part of the height is
  // 243 instead of 162.
  return (
    <View style={styles.card}>
      <Tabs
        look="stacked"
        labels={strips.map(({ title }) => translate(title))}
        selected={selected}
        onSelect={(index) => {
          countTap('Label')
          // The index counts the strips on show, not the kinds: when nothing is reduced, 0 means
          // the latest.
          home.select(index)
        }}
      />
      <Room store={strip} height={PICTURE_HEIGHT + TEXTS * fontScale}>
        <ScrollView
          // The next one begins at its start.
          key={selected}
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.vessels}
        >
          {strip.vessels.map((vessel) => (
            <View key={vessel.id} style={styles.vessel}>
              <ListingCard isTile listing={vessel} onPress={() => countTap('Vessel')} />
            </View>
          ))}
        </ScrollView>
      </Room>
    </View>
  )
})

/** Below the picture, with the space around a card. */
const TEXTS = 162

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  vessels: { paddingHorizontal: AppDimens.space_6, paddingBottom: AppDimens.space_small },
  vessel: { width: MySize(176) },
})
