/*
 * The form for a review in stars: a card of the company, three rows of stars and a text. The
 * `StarReview` store holds the input and the check, and this screen ties them to the controls.
 * Submitting runs `store.send`, and what follows, the event, the toast and the way back, happens
 * only if that answers true.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CountryFlag } from '@/components/display/CountryFlag'
import { StarRatingBar } from '@/components/display/StarRatingBar'
import { Stars } from '@/components/display/Stars'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_COMPANIES_FOR_REVIEW } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useEntered, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { ReviewedCompany } from '../MiniSiteApi'
import { reviewCount } from '../site/reviewCount'
import { RATINGS, StarReview, type StarReviewParams } from './StarReview'

/** What the user thinks of a company after a deal with it. */
export default observer(function StarReviewScreen({
  navigation,
  route,
}: ScreenProps<StarReviewParams | undefined>) {
  // The route may come without params, and then the card has nothing but what is loaded.
  const { companyName, logo } = route.params ?? {}
  // The store gets the params once, when it is made.
  const store = useWritten(() => new StarReview(route.params ?? {}))
  const enter = useEntered()
  // This loads the card alone. The form below does not wait for it, since `RecordPage` gets no
  // `store` here.
  useRefresh(store.load, onOpen)
  // The name from the route shows at once, and the loaded data is spread over it as soon as it is
  // there. Until then `data` adds nothing. The logo goes the other way round: the one from the
  // route wins, and the loaded one fills in where it is missing.
  const company = { companyName, ...store.company.data }
  const send = async () => {
    // A failed check or a failed call ends here, with the page still open and the input in place.
    if (!(await store.send())) return
    // Comes after the answer, because a listener that asked for its list any earlier could still
    // get the old one.
    EventBus.publish(EVENT_COMPANIES_FOR_REVIEW)
    Toast.success(translate('ME_mybusiness_StarReview_AlertMessage2_title'))
    navigation.goBack()
  }
  // The `at` of each `Spot` has to equal the `at` of a fault in the store: the names in `RATINGS`
  // for the stars, and `review` for the text. A new field needs both, or its fault has no place on
  // the page. The rows are drawn from `RATINGS`, so a rating added there shows up here without a
  // change. The text box stops at 100 characters; the store itself sets no limit.
  return (
    <RecordPage
      title={translate('ME_mybusiness_StarReview_commonheader_title')}
      navigation={navigation}
      check={store.check}
      foot={<BottomButton title={translate('lang_submit')} onPress={send} />}
    >
      <Section padded>
        <CompanyCard company={{ ...company, logoUrl: logo ?? company.logoUrl }} />
      </Section>
      <Section padded>
        <Text style={styles.note}>({translate('ME_mybusiness_StarReview_TabStar_label')})</Text>
        {RATINGS.map(([what, label]) => (
          <Spot key={what} at={what}>
            <View style={styles.rating}>
              <Text style={styles.label}>{translate(label)}</Text>
              <StarRatingBar
                size={28}
                color={AppColors.yellow}
                margin={AppDimens.space_small}
                label={translate(label)}
                value={store.ratings[what]}
                onPress={(stars) => {
                  // Called at a press on the stars, before the value changes. The text box below
                  // passes its input to `store.write` alone.
                  enter()
                  store.rate(what, stars)
                }}
              />
            </View>
          </Spot>
        ))}
      </Section>
      <Spot at="review">
        <Section title={translate('ME_mybusiness_StarReview_YourReview_label')} padded>
          <RemarksBox
            accessibilityLabel={translate('ME_mybusiness_StarReview_YourReview_label')}
            placeholder={translate('ME_mybusiness_StarReview_YourReview_placeholder')}
            style={styles.text}
            value={store.review}
            onChangeText={store.write}
            maxLength={100}
          />
        </Section>
      </Spot>
    </RecordPage>
  )
})

/**
 * Draws whatever is known so far, so it can stand there before the company is loaded and after its
 * loading has failed.
 */
const CompanyCard = observer(function CompanyCard({ company }: { company: ReviewedCompany }) {
  const { companyName, logoUrl, rating = 0, total = 0, countryCode, countryName } = company
  return (
    <View style={styles.company}>
      <PlaceholderImage
        source={{ uri: logoUrl }}
        placeholder={images.icon.Company_Placeholder}
        contentFit="contain"
        style={styles.logo}
      />
      <View style={styles.texts}>
        <Text style={cardTitle}>{companyName}</Text>
        <View style={styles.line}>
          <Stars value={rating} size={12} />
          <Text style={textSmallGrey}>
            {formatCurrency(rating, 1)} ({reviewCount(total)})
          </Text>
        </View>
        {countryName ? (
          <View style={styles.line}>
            <CountryFlag code={countryCode} size={24} />
            <Text style={textSmallGrey}>{countryName}</Text>
          </View>
        ) : null}
      </View>
    </View>
  )
})

/**
 * The logo keeps its 84 by 84, and `texts` takes the width that is left, so a long company name
 * wraps beside it. In `rating`, wrapping puts the stars below their label where both do not fit on
 * one line.
 */
const styles = StyleSheet.create({
  company: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  logo: { width: 84, height: 84, borderRadius: 3, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: AppDimens.space_6 },
  note: { ...textSmallGrey, fontStyle: 'italic' },
  rating: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    columnGap: AppDimens.space_small,
  },
  label: textNormalBlack,
  text: { padding: 0 },
})
