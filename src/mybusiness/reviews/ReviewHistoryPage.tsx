/*
 * Lists the reviews that the user's company has received, as cards with the writer's company below
 * where it may be shown. The rows come straight from `receivedPages`, without the marks and the
 * blanked names of the mail list, so this code has to respect anonymity itself.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { ReceivedReview } from '@/core/api/reviews'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { AvatarImage } from '@/kit/record/AvatarImage'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { receivedPages } from './ReviewLists'

/** What others say of the user's company. */
export const ReviewHistoryPage = observer(function ReviewHistoryPage({ line }: { line?: string }) {
  // The pages are made once, with the `line` of the first render. A later value of the prop does
  // not reach them unless the component mounts anew.
  const [pages] = useState(() => receivedPages(line))
  useRefresh(pages.refresh, onOpen)
  return (
    <PagesList
      pages={pages}
      emptyIcon={images.me.my_review_placeholder}
      emptyText={translate('ME_mybusiness_no_reviews_yet')}
      renderItem={(review) => (
        <RecordCard>
          <ReceivedReviewView review={review} />
          <WriterCompany review={review} />
        </RecordCard>
      )}
    />
  )
})

/** The company of its writer; nothing where that is not to be known. */
function WriterCompany({ review }: { review: ReceivedReview }) {
  // These are the fields as the server sent them, which may hold names even if `anonymous` is set.
  const { anonymous, userName, userCompanyName, userCompanyLogoUrl } = review
  // The flag is asked first and outweighs the rest: an anonymous review gives null even with both
  // names filled in. A company without a user name is left out too.
  if (anonymous || !userName || !userCompanyName) return null
  return (
    <View style={styles.company}>
      <AvatarImage size={28} source={userCompanyLogoUrl} />
      <Text style={styles.name}>{userCompanyName}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  company: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    marginTop: AppDimens.space_min,
    padding: AppDimens.space_min,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  name: { ...textSmallGrey, flex: 1 },
})
