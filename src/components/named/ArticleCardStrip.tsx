/*
 * Draws articles as a row of cards that scrolls sideways, and opens the address of a pressed card
 * in the webDetails screen. The parent owns the list and the navigation, and may get hold of the
 * scroll view to move it. Nothing is kept here but the reference to that view.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'

export interface ArticleCard {
  /**
   * Serves as the React key of the card, so it must be unique within the list.
   */
  id: string
  title: string
  /**
   * Goes to the web screen as url, together with the title.
   */
  sourceUrl: string
  /** The first one shows. */
  imageList?: { url: string }[]
  updateTime?: string
}

export interface ArticleCardStripProps {
  list: readonly ArticleCard[]
  navigation: Pick<ScreenNavigation, 'navigate'>
  onRef?: Ref<ScrollView>
}

/** Articles of the web, side by side. */
export const ArticleCardStrip = observer(function ArticleCardStrip(props: ArticleCardStripProps) {
  const { list, navigation, onRef } = props
  const strip = useRef<ScrollView>(null)
  // React attaches the inner ref before it runs this, so the view is there when it is handed on.
  // The empty dependency list hands it on once instead of after each render, and the cast drops
  // the null that the ref holds before mounting.
  useImperativeHandle(onRef, () => strip.current as ScrollView, [])
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {list.map(({ id, title, sourceUrl, imageList, updateTime }) => (
        <Touchable
          key={id}
          style={styles.card}
          onPress={() => navigation.navigate('webDetails', { title, url: sourceUrl })}
        >
          <RemoteImage source={imageList?.[0]?.url} style={styles.picture} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={textNormalBlack}>
              {title}
            </Text>
            <Text numberOfLines={1} style={styles.time}>
              {format(updateTime)}
            </Text>
          </View>
        </Touchable>
      ))}
    </ScrollView>
  )
})

/**
 * The card has a fixed width: of its 264 the picture takes 80, and the texts share what padding
 * and gap leave. Longer titles are therefore cut after two lines and do not widen the card.
 */
const styles = StyleSheet.create({
  strip: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    width: 264,
    minHeight: 80,
    padding: AppDimens.space_min,
    borderRadius: 8,
    backgroundColor: AppColors.white,
    boxShadow: '0 4px 8px rgba(34, 47, 85, 0.08)',
  },
  picture: { width: 80, height: 60 },
  texts: { flex: 1, gap: AppDimens.space_4 },
  time: { fontSize: AppDimens.font_size_small, color: '#8C8C8C' },
})
