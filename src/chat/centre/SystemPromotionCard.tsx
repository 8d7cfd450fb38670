import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { replaceContent } from '@/common/texts'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { shadowFill } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { PushMessage } from '../IMBrokerApi'

const LINES = 2

function open({ id, messageType, linkUrl: url }: PushMessage) {
  if (messageType === 'Card' && url)
    NavigationService.navigate('webDetails', { url, title: translate('CH_details') })
  else NavigationService.navigate('ChatSystemPromotionDetailScreen', { id })
}

/** A message of the platform, with the beginning of its text. */
export const SystemPromotionCard = observer(function SystemPromotionCard({ item }: { item: PushMessage }) {
  const text = replaceContent(item)
  // The whole text is laid out once, out of sight: only that tells whether two lines hold it.
  const [heights, setHeights] = useState({ whole: 0, shown: 0 })
  const keep = (name: 'whole' | 'shown') => (event: LayoutChangeEvent) => {
    const height = Math.floor(event.nativeEvent.layout.height)
    setHeights((before) => (before[name] === height ? before : { ...before, [name]: height }))
  }
  const isCut = heights.shown > 0 && heights.whole > heights.shown
  return (
    <View style={styles.item}>
      <Text style={styles.date}>{format(item.createTime, DISPLAY_TIME_V1)}</Text>
      <Touchable style={styles.card} onPress={() => open(item)}>
        {item.coverUrl ? <PlaceholderImage source={item.coverUrl} style={styles.cover} /> : null}
        <View style={styles.texts}>
          <Text style={styles.title} numberOfLines={1}>
            {item.title}
          </Text>
          <View>
            <Text style={styles.text} numberOfLines={LINES} allowFontScaling={false} onLayout={keep('shown')}>
              {text}
            </Text>
            <Text
              aria-hidden
              style={[styles.text, styles.unseen]}
              allowFontScaling={false}
              onLayout={keep('whole')}
            >
              {text}
            </Text>
          </View>
          {isCut && <Text style={styles.more}>{translate('BU_View')} &gt;</Text>}
        </View>
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  item: { gap: AppDimens.space_min, paddingHorizontal: AppDimens.space, paddingTop: AppDimens.space },
  date: { textAlign: 'center', fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  card: { ...shadowFill, borderRadius: 12, overflow: 'hidden' },
  cover: { width: '100%', aspectRatio: 2.37 },
  texts: { gap: AppDimens.space_6, padding: AppDimens.space },
  title: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  text: { fontSize: AppDimens.font_size_normal, lineHeight: MySize(20), color: AppColors.labelColor },
  unseen: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  more: { textAlign: 'right', fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
})
