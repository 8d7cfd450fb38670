import { observer } from 'mobx-react-lite'
import type { ReceivedReview } from '@/core/api/reviews'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { FirstReviewSection } from '../first/FirstReviewSection'

/** What its buyer has said of an order. Reviews of the first generation have two ratings, and none for the whole. */
export const OrderReview = observer(function OrderReview({ review }: { review: ReceivedReview }) {
  const { rating, serviceRating, priceRating } = review
  if (!rating && serviceRating && priceRating) return <FirstReviewSection review={review} />
  return (
    <Section title={translate('lang_details_reviews')} padded>
      <ReceivedReviewView review={review} />
    </Section>
  )
})
