import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { getPaddedImageURL } from '@/common/addresses'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'

interface PictureStripProps {
  pictures: readonly string[]
  /** Lower, and with pictures that the object store has made as large as that. */
  isLow?: boolean
  /** Lies over the foot of them. */
  belt?: ReactNode
}

/** Pictures of what is on sale, to swipe through, and each to fill the screen. */
export const PictureStrip = observer(function PictureStrip({ pictures, isLow, belt }: PictureStripProps) {
  const [page, setPage] = useState(0)
  // Each loads shortly before somebody swipes to it.
  const [seen, setSeen] = useState(0)
  const { length: count } = pictures
  const style = isLow ? styles.low : styles.picture
  if (count === 0) return <PlaceholderImage source={undefined} style={style} />
  return (
    <View style={styles.strip}>
      <ScrollView
        horizontal
        pagingEnabled
        scrollEnabled={count > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => {
          const shown = Math.round(nativeEvent.contentOffset.x / WIDTH)
          setPage(shown)
          setSeen((last) => Math.max(last, shown))
        }}
      >
        {pictures.map((url, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
            key={index}
            accessibilityLabel={`${translate('lang_picture')} ${index + 1}`}
            onPress={() => BrowseImages(pictures, index)}
          >
            {index <= seen + 1 ? (
              <PlaceholderImage
                source={{ uri: isLow ? getPaddedImageURL(url, WIDTH, LOW) : url }}
                contentFit="contain"
                containerColor={AppColors.lightBlue}
                style={style}
              />
            ) : (
              <View style={style} />
            )}
          </Touchable>
        ))}
      </ScrollView>
      <View style={styles.foot}>
        {count > 1 && (
          <Text style={styles.counter}>
            {page + 1}/{count}
          </Text>
        )}
        {belt}
      </View>
    </View>
  )
})

/** A card of the page. */
const WIDTH = AppDimens.width - 2 * AppDimens.space_small
const LOW = AppDimens.MySize(180)

const styles = StyleSheet.create({
  strip: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.lightBlue },
  picture: { width: WIDTH, height: AppDimens.MySize(240) },
  low: { width: WIDTH, height: LOW },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  counter: {
    alignSelf: 'flex-end',
    margin: AppDimens.space_small,
    overflow: 'hidden',
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_least,
    fontSize: AppDimens.font_size_small,
    color: AppColors.white,
    backgroundColor: AppColors.modalBackdrop,
  },
})
