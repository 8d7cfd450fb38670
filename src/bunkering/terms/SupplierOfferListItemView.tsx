import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { DAY_H_M, format } from '@/common/dates'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { PartyCard } from '@/kit/record/PartyCard'
import { StatusTag } from '@/kit/record/StatusTag'
import { makeTotal } from '../deal/BunkerCardHelpers'
import { openDealChat } from '../deal/openDealChat'
import type { OfferEntry } from '../records'

const STATUS: Record<string, string> = {
  O: 'portagency_paym',
  E: 'BU_expired',
  U: 'BU_Confirmed_Orders',
}

export interface SupplierOfferListItemViewProps {
  item: OfferEntry
  total?: number
  enquiryId: string
  /** Its terms stand beside those of others already. */
  isCompared?: boolean
  /** Only a quotation can be opened. */
  onItemClick(item: OfferEntry): void
}

/** What one of the invited suppliers has answered so far. */
export const SupplierOfferListItemView = observer(function SupplierOfferListItemView({
  item,
  total,
  enquiryId,
  isCompared,
  onItemClick,
}: SupplierOfferListItemViewProps) {
  const { quotationStatus, reviewRating = 4.5, chatable = true } = item
  const isQuoted = quotationStatus === 'Q'
  const validity = format(item.quotationValidityDttm, DAY_H_M)
  const terms = isCompared
    ? []
    : [makeTotal(total), { leftText: translate('BU_valid_till'), rightText: validity }]
  return (
    <PartyCard
      logo={item.companyLogoUrl}
      name={item.companyName}
      under={
        <View style={styles.under}>
          <Stars value={reviewRating} size={14} />
          {isQuoted && Boolean(item.isNewOffer) && <StatusTag text={translate('lang_status_new')} isUrgent />}
        </View>
      }
      onChat={chatable ? () => openDealChat({ ...item, rfqId: enquiryId }) : undefined}
      unread={Number(item.hasNewChat ?? 0)}
      rows={
        isQuoted
          ? terms
          : [{ leftText: translate('lang_Status'), rightText: translate(STATUS[quotationStatus] ?? '') }]
      }
      actions={[isQuoted && !isCompared && { title: translate('BU_View'), onPress: () => onItemClick(item) }]}
    />
  )
})

const styles = StyleSheet.create({
  under: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: AppDimens.space_min },
})
