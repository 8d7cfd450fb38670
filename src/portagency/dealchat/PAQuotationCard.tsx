/*
 * Draws one message about an account as a card with its total, its time and sometimes a button.
 * The message alone decides what the card is called: totals in JSON make it an estimate, anything
 * else a final account. The button depends on the account in PANegotidateStore instead, and the
 * card in turn tells that store when its message was sent, so that newer news leads to a new
 * reading.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ownersStep } from '../callStage'
import { accountText, readTotals } from './accountMessage'
import { PANegotidateStore } from './PANegotidateStore'

interface PAQuotationCardProps {
  message: { msgDetail: string; sendTime?: number | string }
}

/** An account in the chat about it, with the way to it as long as it is the one that counts. */
export default observer(function PAQuotationCard({ message: { msgDetail, sendTime } }: PAQuotationCardProps) {
  // Undefined until the store has loaded. The status then equals neither letter, and the card
  // stands without a button.
  const account = PANegotidateStore.page.data?.account
  const isEstimate = readTotals(msgDetail) !== undefined
  // Only a time after the store's last reading makes it load again, so older messages cost no
  // request. Without a sendTime the number is NaN, which compares as later than nothing.
  useEffect(() => PANegotidateStore.hear(Number(sendTime)), [sendTime])
  // An estimate has its button at status O and a final account at V, so the card of an estimate
  // loses it once the account has reached V.
  return (
    <View style={styles.card}>
      <Text style={textSmallGrey}>
        {translate(isEstimate ? 'lang_Est_Grand_Total' : 'PA_Final_Grand_Total')}
      </Text>
      <Text style={styles.total}>{accountText(msgDetail)}</Text>
      <Text style={styles.time}>
        {`${isEstimate ? 'PDA' : 'FDA'}${translate('PA_revised_at')}${format(sendTime, DISPLAY_TIME_V1)}`}
      </Text>
      {account?.status === (isEstimate ? 'O' : 'V') && (
        <Button
          theme="FLEX"
          title={translate(isEstimate ? 'PA_view_pda_here' : 'view')}
          style={styles.button}
          onPress={() => NavigationService.open(ownersStep(account).link)}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    width: MySize(244),
    alignItems: 'center',
    gap: AppDimens.space_4,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  total: { ...textNormalBlack, textAlign: 'center', fontWeight: AppDimens.weight_700, color: AppColors.red },
  time: { ...textSmallGrey, textAlign: 'center' },
  button: { minHeight: 36, marginTop: AppDimens.space_4, borderRadius: 18 },
})
