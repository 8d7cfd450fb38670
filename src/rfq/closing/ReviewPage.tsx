/*
 * Lays out the form in which a review is written: a row of stars for each entry of `RATINGS`, the
 * comment, the pictures and the choice to stay anonymous. What is entered goes straight to the
 * store through its actions, and the observer draws the page again from the store's fields. The
 * button and the page share `store.check`. The names of the two `Spot`s, "review" and "pictures",
 * are the ones that the store's `findFault` uses, so they must change together.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import { CheckBox } from '@/components/inputs/CheckBox'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ImageAttachmentCard, type ImageAttachmentCardProps } from '@/kit/files/ImageAttachmentCard'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { RATINGS, type ReviewStore } from './ReviewStore'

/** Some lines take more pictures than the usual four. */
export interface ReviewPageProps extends Pick<ImageAttachmentCardProps, 'maxImages' | 'maxImgPick'> {
  /**
   * The page keeps nothing entered itself, so the caller must hand in the same store at each
   * render; a new one would empty the form.
   */
  store: ReviewStore
  navigation: ScreenNavigation
  /** Of the arrow. The back key stays with the screen: in marine services it leads elsewhere. */
  onBack?: () => void
  /** Who is reviewed: a `PartyCard`. */
  children?: ReactNode
}

/**
 * The button opens up once `store.rating` is true, which takes three ratings and some text. The
 * length of the text is a matter for the check: "Good" enables the button, but with 4 characters
 * it is not sent.
 */
export const ReviewPage = observer(function ReviewPage({
  store,
  navigation,
  onBack,
  children,
  ...pictures
}: ReviewPageProps) {
  // It can be called without `store.` in front because the store binds its actions.
  const { commonChange } = store
  return (
    <RecordPage
      title={translate('SS_companyreview_ReviewText_label')}
      navigation={navigation}
      onLeftPress={onBack}
      check={store.check}
      foot={
        <BottomButtonBar
          title={translate('SS_order_submit_review')}
          disabled={!store.rating}
          whyNot={store.check.passes}
          onPress={store.handleSubmitReview}
        />
      }
    >
      {children}
      <Section padded>
        {RATINGS.map(({ kind, field, label }) => (
          <View key={kind} style={styles.rating}>
            <Text style={styles.label}>
              <Text style={styles.mark}>* </Text>
              {translate(label)}
            </Text>
            <Stars
              label={translate(label)}
              value={store[field]}
              onChange={(value) => commonChange(kind, value)}
            />
          </View>
        ))}
      </Section>
      <Spot at="review">
        <Section title={translate('MS_comments')} required padded>
          <RemarksBox
            accessibilityLabel={translate('MS_comments')}
            style={styles.comment}
            placeholder={translate('SS_review_placeholder')}
            value={store.review}
            onChangeText={(text) => commonChange('REVIEW', text)}
          />
        </Section>
      </Spot>
      <Spot at="pictures">
        <ImageAttachmentCard documentObservable={store.documentObservable} {...pictures} />
      </Spot>
      <Section padded>
        <CheckBox
          checked={store.anonymous}
          label={translate('SS_review_anonymously')}
          onPress={store.toggleAnonymous}
        />
      </Section>
    </RecordPage>
  )
})

/**
 * A rating row wraps, so the stars go below a label that leaves them no room beside it.
 */
const styles = StyleSheet.create({
  rating: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: AppDimens.space_small,
  },
  label: textNormalBlack,
  comment: { padding: 0 },
  mark: { color: AppColors.asteriskRed },
})
