import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { PartyCard } from '@/kit/record/PartyCard'
import { StatusTag } from '@/kit/record/StatusTag'
import { hasFinal } from '../callStage'
import { openCallChat } from '../openCallChat'
import type { OfferRecord } from '../records'

interface OfferCardProps {
  offer: OfferRecord
  /** Its total stands beside those of others already. */
  isCompared?: boolean
  onOpen(offer: OfferRecord): void
}

/** An agency that was asked, and what it has answered so far. */
export const OfferCard = observer(function OfferCard({ offer, isCompared, onOpen }: OfferCardProps) {
  const { quotationId, status, quotation, companyName, rating = 4.5, isNewOffer } = offer
  return (
    <PartyCard
      logo={offer.companyLogoUrl}
      name={companyName}
      under={
        <View style={styles.under}>
          <Stars value={rating} size={14} />
          {Boolean(isNewOffer) && <StatusTag text={translate('lang_status_new')} isUrgent />}
          {Boolean(offer.isOutdated) && <StatusTag text={translate('PA_to_be_revised')} />}
        </View>
      }
      unread={offer.hasNewChat}
      onChat={() => openCallChat(offer)}
      rows={[
        !quotationId &&
          status === 'O' && { leftText: translate('lang_Status'), rightText: translate('PA_waiting_quote') },
        quotationId &&
          !isCompared && { leftText: translate('lang_Est_Grand_Total'), rightText: money(quotation) },
      ]}
      actions={[
        quotationId &&
          !isCompared && {
            title: translate(hasFinal(offer) ? 'view' : 'PA_view_pda_here'),
            onPress: () => onOpen(offer),
          },
      ]}
    />
  )
})

const styles = StyleSheet.create({
  under: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: AppDimens.space_min },
})
