import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Stars } from '@/components/display/Stars'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { FirstReview } from './records'

const RATINGS = [
  { field: 'serviceRating', label: 'MS_service' },
  { field: 'priceRating', label: 'MS_pricing' },
] as const

interface FirstReviewSectionProps {
  review: Partial<FirstReview>
  /** Makes it one to fill in. */
  onChange?(said: Partial<FirstReview>): void
}

/** How orders of the first generation are reviewed: the service and its price, in whole stars, and some words. */
export const FirstReviewSection = observer(function FirstReviewSection({
  review,
  onChange,
}: FirstReviewSectionProps) {
  return (
    <Section title={translate('MS_review')} padded>
      {RATINGS.map(({ field, label }) => (
        <View key={field} style={styles.rating}>
          <Text style={textNormalBlack}>
            {onChange && <Text style={styles.mark}>* </Text>}
            {translate(label)}
          </Text>
          <Stars
            label={translate(label)}
            value={review[field]}
            onChange={onChange && ((stars) => onChange({ [field]: Math.ceil(stars) }))}
          />
        </View>
      ))}
      {onChange ? (
        <RemarksBox
          isRequired
          title={translate('MS_comments')}
          placeholder={translate('MS_comments_placehold')}
          style={styles.comment}
          value={review.review}
          onChangeText={(text) => onChange({ review: text })}
        />
      ) : (
        <>
          <Text style={textSmallGrey}>{translate('MS_comments')}</Text>
          <Text style={styles.text}>{review.review || EMPTY_PLACEHOLDER}</Text>
        </>
      )}
    </Section>
  )
})

const styles = StyleSheet.create({
  rating: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: AppDimens.space_small,
    minHeight: 44,
  },
  mark: { color: AppColors.asteriskRed },
  comment: { padding: 0 },
  text: { ...textNormalBlack, lineHeight: 20 },
})
