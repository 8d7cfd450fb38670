import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RatingSummary } from '@/kit/record/RatingSummary'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { companyAt, type SiteParams } from './pages'
import { reviewCount } from './reviewCount'
import { ServiceRating } from './ServiceRating'
import { SiteList } from './SitePage'

/** How buyers rated a company, and what they say. */
export default observer(function ServiceRatingScreen(screen: ScreenProps<SiteParams>) {
  const [store] = useState(() => new ServiceRating(companyAt(screen.route)))
  const { pages, figures } = store
  return (
    <SiteList
      {...screen}
      page="ServiceRatingScreen"
      pages={pages}
      emptyText={translate('lang_No_reviews_yet')}
      head={
        figures.total ? (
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
