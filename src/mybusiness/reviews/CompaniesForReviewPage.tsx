/*
 * Shows the companies that have invited the user to review them, a card for each, with a button
 * that opens the review screen. One paged list is kept for the life of the component, and its
 * refresh is tied to opening, to coming back and to an event, so that the cards follow what has
 * been reviewed meanwhile.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { PagesList } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import type { ReviewInvitation } from '@/core/api/reviews'
import { EVENT_COMPANIES_FOR_REVIEW } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onEvent, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { invitationPages } from './ReviewLists'

interface Props {
  navigation: ScreenNavigation
}

/** Each invitation takes one review, and is gone after it. */
export const CompaniesForReviewPage = observer(function CompaniesForReviewPage({ navigation }: Props) {
  // The function is passed and not called: React runs it on the first render only, and later
  // renders get the same list with the pages it has loaded.
  const [pages] = useState(invitationPages)
  // refresh is handed over without its object, so it has to work unbound from pages.
  useRefresh(pages.refresh, onOpen, onReturn(navigation), onEvent(EVENT_COMPANIES_FOR_REVIEW))
  return (
    <PagesList
      pages={pages}
      emptyIcon={images.me.my_review_placeholder}
      emptyText={translate('ME_mybusiness_no_invitation_yet')}
      renderItem={(invitation) => (
        <RecordCard
          actions={[
            {
              title: translate('lang_Write_a_Review'),
              onPress: () => navigation.navigate('MyBusinessReviewScreen', reviewOf(invitation)),
            },
          ]}
        >
          <ReviewCompanyRow invitation={invitation} />
        </RecordCard>
      )}
    />
  )
})

/**
 * Drops createTime, which only the card shows, and keeps every other field as the params of the
 * review screen.
 */
const reviewOf = ({ createTime: _, ...invitation }: ReviewInvitation) => invitation

/**
 * An empty company name shows the placeholder, and without a createTime the date is left out while
 * the words before it stay.
 */
const ReviewCompanyRow = observer(function ReviewCompanyRow({
  invitation,
}: {
  invitation: ReviewInvitation
}) {
  const { companyName, companyLogoUrl, createTime } = invitation
  return (
    <View style={styles.row}>
      <PlaceholderImage source={{ uri: companyLogoUrl }} style={styles.logo} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={cardTitle}>
          {companyName || EMPTY_PLACEHOLDER}
        </Text>
        <Text style={textSmallGrey}>
          {translate('minisite_invited_on')} {createTime && format(createTime)}
        </Text>
      </View>
    </View>
  )
})

/**
 * texts takes the width that the 44-wide logo leaves, so a long name wraps within the row and is
 * cut after two lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  logo: { width: 44, height: 44, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_2 },
})
