/*
 * Lists the reviews page by page, each in a card, with an icon and a text when there are none.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { PagesList } from '@/components/lists/PagesList'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { ReceivedReviewView } from '@/kit/record/ReceivedReviewView'
import { receivedPages } from './ReviewLists'

/** What others say of the user's company. */
export const ReviewHistoryPage = observer(function ReviewHistoryPage({ line }: { line?: string }) {
  // `line` is read only on mounting. A caller that changes it has to change the `key` too, or the
  // list goes on showing the earlier line.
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
        </RecordCard>
      )}
    />
  )
})
