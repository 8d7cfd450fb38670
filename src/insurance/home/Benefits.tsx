/*
 * Draws a titled section with three rows, each an icon beside a heading and a line of text. The
 * rows come from a constant list, so another point needs only another entry there.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'

/**
 * Titles and texts are keys, translated while drawing. The title also serves as the React key of
 * its row, so no two entries may share one.
 */
const BENEFITS = [
  { icon: images.insurance.steps, title: 'Insurance_three_steps', text: 'Insurance_three_steps_text' },
  { icon: images.insurance.draft, title: 'Insurance_later', text: 'Insurance_later_text' },
  { icon: images.insurance.quotations, title: 'Insurance_insurers', text: 'Insurance_insurers_text' },
]

/** How it works, in three points. */
export const Benefits = observer(() => (
  <Section padded title={translate('Insurance_how_it_works')}>
    <View style={styles.benefits}>
      {BENEFITS.map(({ icon, title, text }) => (
        <View key={title} style={styles.benefit}>
          <Picture source={icon} size={28} />
          <View style={styles.texts}>
            <Text style={styles.title}>{translate(title)}</Text>
            <Text style={textNormalGrey}>{translate(text)}</Text>
          </View>
        </View>
      ))}
    </View>
  </Section>
))

/**
 * In a row, flex on the texts gives them the width left by the icon, so long lines wrap instead of
 * running past the edge.
 */
const styles = StyleSheet.create({
  benefits: { gap: AppDimens.space_small },
  benefit: { flexDirection: 'row', gap: AppDimens.space_small },
  texts: { flex: 1, gap: AppDimens.space_2 },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
