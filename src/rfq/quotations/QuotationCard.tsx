import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1 } from '@/common/dates'
import { isEmpty } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { QuotationRow } from '@/core/api/rfq'
import { QuotationStatus } from '@/core/api/rfqCodes'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { money } from '@/kit/prices/money'
import { AvatarImage } from '@/kit/record/AvatarImage'
import { ChatButton } from '@/kit/record/ChatButton'
import { ItemInfoRow } from '@/kit/record/ItemInfoRow'
import { StatusTag } from '@/kit/record/StatusTag'
import type { Trade } from '../trade/Trade'
import { isAwarded } from './isAwarded'

const Terms = observer(function Terms({ row, trade }: Pick<QuotationCardProps, 'row' | 'trade'>) {
  const { quotationPrice, paymentTerm, quotationValidity } = row
  const compared = trade.quotation?.compared ?? ['price', 'validity']
  return (
    <>
      {compared.includes('price') && (
        <ItemInfoRow
          name={translate('ME_mybusiness_QuotationListScreen_QuotationPrice_title')}
          value={isEmpty(quotationPrice) ? undefined : money(quotationPrice, translate('lang_USD'))}
          valueStyle={styles.price}
        />
      )}
      {compared.includes('payment') && (
        <ItemInfoRow
          name={translate('ME_mybusiness_QuotationListScreen_PaymentTerm_title')}
          value={paymentTerm}
        />
      )}
      {compared.includes('validity') && (
        <ItemInfoRow
          name={translate('ME_mybusiness_QuotationListScreen_QuotationValidity_title')}
          value={quotationValidity}
          format="date"
          pattern={DISPLAY_TIME_V1}
        />
      )}
    </>
  )
})

interface QuotationCardProps {
  row: QuotationRow
  trade: Trade
  onOpen(): void
  onChat(): void
}

/** One seller's answer. Who has only shown interest can be talked to, but has nothing to show. */
export const QuotationCard = observer(function QuotationCard({
  row,
  trade,
  onOpen,
  onChat,
}: QuotationCardProps) {
  const isDraft = row.quotationStatus === QuotationStatus.Draft.status
  const hasExpired = row.quotationStatus === QuotationStatus.Expired.status
  const seller = (
    <View style={styles.seller}>
      <AvatarImage source={row.image} placeholder={images.icon.placeholder_s} size={40} />
      <Text numberOfLines={2} style={styles.name}>
        {row.name}
      </Text>
    </View>
  )
  return (
    <RecordCard
      title={seller}
      end={<ChatButton onPress={onChat} />}
      style={isAwarded(row) && styles.awarded}
      onPress={isDraft ? undefined : onOpen}
    >
      <View style={styles.rows}>
        {hasExpired && (
          <View style={styles.tag}>
            <StatusTag text={translate('lang_Expired')} state="over" />
          </View>
        )}
        {isDraft ? (
          <Text style={textNormalGrey}>{translate('rfq_interest_only')}</Text>
        ) : (
          <Terms row={row} trade={trade} />
        )}
        {isAwarded(row) && (
          <View style={styles.tag}>
            <Picture source={images.icon.round_check_yes} size={18} />
            <Text style={styles.tagText}>{translate('CH_co_accept_offer')}</Text>
          </View>
        )}
      </View>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  awarded: { backgroundColor: AppColors.lightBlue },
  seller: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  tagText: { ...textNormalBlack, color: AppColors.baseColor },
  rows: { gap: AppDimens.space_min },
  price: { color: AppColors.red, fontWeight: AppDimens.weight_700 },
})
