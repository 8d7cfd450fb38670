/*
 * Presents the yacht charter with a film, a title and a text that can be unfolded. One local flag
 * governs the fold: closed, the text is cut to two lines and the points are not rendered; open,
 * the whole text and the entries of `POINTS` appear. The picture lies under the film in the same
 * frame, so it is seen wherever the film draws nothing.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import { LoopingVideo } from '@/platform/videoPlayer'
import { POINTS } from './yachts'

const FILM = `${SOURCE_URL}/api/common/r/oss?path=prod/mall/Yacht_Video_App.mp4`

/** A film, and what a charter comes with. */
export const YachtIntroduction = observer(function YachtIntroduction() {
  // Starts folded each time the component is mounted, as the flag is kept nowhere else.
  const [isOpen, setOpen] = useState(false)
  return (
    <Section>
      <View style={styles.film}>
        <Picture
          source={images.chartering.Yacht_Image_App()}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
        <LoopingVideo address={FILM} style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={cardTitle}>
          {translate('CH_Yacht_details_top_View_subTitle')}
        </Text>
        <Text numberOfLines={isOpen ? undefined : 2} style={textNormalGrey}>
          {translate('CH_Yacht_details_top_View_content_text')}
        </Text>
        {isOpen &&
          POINTS.map(({ image, title, content }) => (
            <View key={title} style={styles.point}>
              <Picture source={image} size={28} />
              <View style={styles.pointTexts}>
                <Text style={styles.pointTitle}>{translate(title)}</Text>
                <Text style={textNormalGrey}>{translate(content)}</Text>
              </View>
            </View>
          ))}
      </View>
      <FoldLink folds isOpen={isOpen} toggle={() => setOpen(!isOpen)} />
    </Section>
  )
})

/**
 * Picture and film are positioned absolutely and give their frame no height; without `aspectRatio`
 * it would collapse. `flex: 1` keeps the texts of a point within the width left beside its
 * picture.
 */
const styles = StyleSheet.create({
  film: { aspectRatio: 16 / 9, overflow: 'hidden' },
  texts: { gap: AppDimens.space_min, padding: AppDimens.margin, paddingBottom: 0 },
  point: { flexDirection: 'row', gap: AppDimens.space_small },
  pointTexts: { flex: 1, gap: AppDimens.space_2 },
  pointTitle: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
