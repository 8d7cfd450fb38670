/*
 * Shows a company's reviews page by page, with the rating summary above them. One `ServiceRating`
 * feeds both: its `pages` bring the rows, and the first answer with data also fills `figures`, so
 * the summary can appear only after reviews have been asked for.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { RatingSummary } from '@/kit/record/RatingSummary'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { reviewCount } from './reviewCount'
import { ServiceRating } from './ServiceRating'
import { ofCompany, SiteList } from './SitePage'

/** How buyers rated a company, and what they say. */
export default ofCompany(function ServiceRatingScreen(visit) {
  // Kept in state, so a redraw does not build a new store and lose the loaded pages. For another
  // company `ofCompany` mounts the screen anew.
  const [store] = useState(() => new ServiceRating(visit.companyId))
  const { pages, figures } = store
  return (
    <SiteList
      {...visit}
      page="ServiceRatingScreen"
      pages={pages}
      emptyText={translate('lang_No_reviews_yet')}
      head={
        figures && Number(figures.total) > 0 ? (
          <View style={styles.card}>
            <RatingSummary {...figures} note={reviewCount(figures.total)} />
          </View>
        ) : undefined
      }
      renderItem={(review) => (
        <View style={styles.card}>
          <ReceivedReviewView review={review} />
        </View>
      )}
    />
  )
})

const styles = StyleSheet.create({
  card: {
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
})
