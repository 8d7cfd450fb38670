/*
 * Draws a heading and then a section for each entry of the fixed list `FEATURED`: picture, name,
 * place and a few figures. Nothing is loaded and nothing can be pressed. The name is also the
 * React key of its section, so no two entries may share one.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalGrey } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { FEATURED, placeName } from './yachts'

/**
 * Only the left text is a translation key; the right one is passed on as it is.
 */
const row = (key: string, rightText: string | number) => ({ leftText: translate(key), rightText })

/** Some yachts that the platform has. */
export const FeaturedYachts = observer(() => (
  <>
    <Text accessibilityRole="header" style={cardTitle}>
      {translate('CH_Yacht_details_bottom_View_title')}
    </Text>
    {FEATURED.map(({ image, name, port, ...yacht }) => (
      <Section key={name}>
        <Picture source={image} contentFit="cover" style={styles.picture} />
        <View style={styles.texts}>
          <Text style={cardTitle}>{name}</Text>
          <Text style={textNormalGrey}>{placeName(port)}</Text>
          <InfoRows
            rows={[
              row('CH_Yacht_details_bottom_View_LOA', yacht.LOA),
              row('CH_Yacht_details_bottom_View_Guest_Day', yacht.guestDay),
              row('CH_Yacht_details_bottom_View_Guest_Sleeping', yacht.guestSleeping),
              row('CH_Yacht_details_bottom_View_Cabin', yacht.cabin),
            ]}
          />
        </View>
      </Section>
    ))}
  </>
))

/**
 * The height of the picture follows from its width: 320 wide gives 180 high.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 16 / 9 },
  texts: { gap: AppDimens.space_2, padding: AppDimens.margin },
})
