import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { OwnListings } from './Listings'

interface OwnStripProps<Own> {
  listings: OwnListings<Own>
  draw(own: Own, isChosen: boolean): ReactNode
  onMore(): void
}

/** What the user has on the market, to choose what is matched. */
export const OwnStrip = observer(function OwnStrip<Own>({ listings, draw, onMore }: OwnStripProps<Own>) {
  const { strip, chosenId, idOf } = listings
  const scroll = useRef<ScrollView>(null)
  const [first] = strip
  const firstId = first && idOf(first)
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever was put in front comes into sight
  useEffect(() => scroll.current?.scrollTo({ x: 0, animated: true }), [firstId])
  return (
    <View style={styles.box}>
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        accessibilityRole="radiogroup"
        contentContainerStyle={styles.strip}
      >
        {strip.map((own) => {
          const id = idOf(own)
          const isChosen = id === chosenId
          return (
            <Touchable
              key={id}
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={[styles.own, isChosen && styles.chosen]}
              onPress={() => listings.choose(id)}
            >
              {draw(own, isChosen)}
            </Touchable>
          )
        })}
      </ScrollView>
      <ImageButton
        icon={images.icon.next}
        accessibilityLabel={translate('lang_View_More')}
        style={styles.more}
        imageStyle={styles.arrow}
        onPress={onMore}
      />
    </View>
  )
}) as <Own>(props: OwnStripProps<Own>) => ReactNode

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', backgroundColor: AppColors.white },
  more: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: AppDimens.space_min },
  arrow: { width: 24, height: 24, tintColor: AppColors.baseColor },
  strip: { gap: AppDimens.space_min, padding: AppDimens.space_small },
  own: {
    justifyContent: 'center',
    minHeight: 44,
    maxWidth: 280,
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.background,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
})
