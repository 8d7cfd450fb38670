import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { shownText } from '@/chat'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import type { GradeLine } from '../records'
import { BunkerNegotidateStore } from './BunkerNegotidateStore'
import { readOffer } from './offerText'

const FIRST = 3

const pricesOf = (lines: readonly GradeLine[]) =>
  lines.map(({ grade, unitPrice }) => `${grade} ${MyParseFloat(unitPrice)}`).join()

interface BunkerOfferCardProps {
  message: { msgDetail: string; sendTime?: number | string }
}

/** New prices in the deal chat. The buyer accepts them there, as long as no newer ones have come. */
export default observer(function BunkerOfferCard({ message: { msgDetail, sendTime } }: BunkerOfferCardProps) {
  const { offerData: offer, readAt, status, confirmOffer } = BunkerNegotidateStore
  const told = readOffer(msgDetail)
  const isCurrent = offer !== null && pricesOf(offer.details.productList) === pricesOf(told)
  const mayAccept = isCurrent && status === 'O'
  // Over "Confirm" stands what is accepted, and not what a message makes of it.
  const lines = mayAccept ? offer.details.productList : told
  const { shown, ...fold } = useFold(lines, FIRST)
  const isNews = offer !== null && !isCurrent && Number(sendTime) > (offer.quotationLastUpdateDttm ?? readAt)
  useEffect(() => {
    if (isNews) void BunkerNegotidateStore.refresh()
  }, [isNews])

  if (!lines.length) return null
  return (
    <View style={styles.card}>
      <View style={styles.grades}>
        {shown.map(({ grade, unitPrice }) => (
          <View key={grade} style={styles.grade}>
            <Text style={styles.name}>{`${shownText(grade)}:`}</Text>
            <Text style={styles.price}>{`US $${formatCurrency(unitPrice)}`}</Text>
            <Text style={textSmallGrey}>/PMT</Text>
          </View>
        ))}
      </View>
      <FoldLink {...fold} />
      <Text style={styles.time}>{`${translate('BU_price_at')}${format(sendTime, DISPLAY_TIME_V1)}`}</Text>
      {mayAccept && (
        <>
          <Text style={styles.total}>
            {labelled(
              translate('BU_Est_Grand_Total'),
              money(offer.details.totalQuotationAmount, offer.details.currency),
            )}
          </Text>
          <Button
            theme="FLEX"
            title={translate('BU_confirm')}
            style={styles.button}
            onPress={() => void confirmOffer()}
          />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    width: MySize(244),
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  grades: { flexDirection: 'row', flexWrap: 'wrap', rowGap: AppDimens.space_min },
  grade: { width: '33.3%' },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
  price: { fontSize: AppDimens.font_size_small, color: AppColors.red },
  time: { ...textSmallGrey, textAlign: 'center' },
  total: { ...textNormalBlack, textAlign: 'center', fontWeight: AppDimens.weight_600 },
  button: { alignSelf: 'center', minHeight: 36, borderRadius: 18 },
})
