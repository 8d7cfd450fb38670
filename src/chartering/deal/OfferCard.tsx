import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { longFormatUTC } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { PartyCard } from '@/kit/record/PartyCard'
import { StatusTag } from '@/kit/record/StatusTag'
import { chatAboutOffer } from '../common/dealChat'
import { isTimeCharter } from '../common/dealRows'
import { getDailyHire, getDemurrage, getFreight, getType, isCancelledType } from '../common/terms'
import type { CharterOffer } from '../records'
import { isOpen } from './Offers'

interface OfferCardProps {
  offer: CharterOffer
  onOpen(): void
}

/** What one owner offers, in short. */
export const OfferCard = observer(function OfferCard({ offer, onOpen }: OfferCardProps) {
  const { offerStatus, expiredTime } = offer
  return (
    <PartyCard
      name={offer.shipownerName}
      under={
        <View style={styles.status}>
          <StatusTag
            text={isOpen(offer) ? translate('CH_offered') : getType(offerStatus)}
            state={isCancelledType(offerStatus) ? 'over' : 'underWay'}
            isNew={Boolean(offer.readNew)}
          />
        </View>
      }
      rows={[
        { leftText: translate('lang_VesselName'), rightText: offer.vesselName },
        ...(isTimeCharter(offer)
          ? [{ leftText: translate('CH_dailyHire'), rightText: getDailyHire(offer) }]
          : [
              { leftText: translate('CH_freight'), rightText: getFreight(offer) },
              { leftText: translate('CH_rfq_send_offer_demurrage'), rightText: getDemurrage(offer) },
            ]),
        isOpen(offer) &&
          expiredTime && {
            leftText: `${translate('CH_expireOn')} (GMT)`,
            rightText: longFormatUTC(expiredTime),
          },
      ]}
      onChat={() => chatAboutOffer(offer)}
      unread={offer.chatUnread}
      actions={[{ title: translate('CH_view_terms'), onPress: onOpen }]}
    />
  )
})

const styles = StyleSheet.create({ status: { flexDirection: 'row' } })
