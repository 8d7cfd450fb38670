/*
 * Shows one entry of `data` beside a news picture, and opens `routeName` on a press. The owner
 * picks the entry through `index`; nothing here moves it on. As an observer it redraws when an
 * observable list fills later.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { type Destination, wayTo } from './destination'

export interface NewsLayoutProps extends Pick<Destination, 'navi'> {
  routeName: string
  /** Headlines. */
  data?: readonly unknown[]
  /** Which of them shows. */
  index: number
}

/** One headline, and the way to all. */
export const NewsLayout = observer(function NewsLayout({ navi, routeName, data, index }: NewsLayoutProps) {
  // No data or an index past the end gives undefined. Like an entry that is not a string, it makes
  // the translated text show instead.
  const headline = data?.[index]
  return (
    <Touchable style={styles.box} onPress={wayTo({ navi, router: routeName })}>
      <Picture source={images.icon.labelNews} size={32} />
      <Text numberOfLines={2} style={styles.headline}>
        {typeof headline === 'string' ? headline : translate('new_lng_carrier_msg')}
      </Text>
    </Touchable>
  )
})

/**
 * `flex: 1` keeps the headline within the width left by the picture, so that it wraps to its two
 * lines.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: '#FCD04A',
  },
  headline: { ...textNormalBlack, flex: 1 },
})
