import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { RecordInChat } from '@/kit/record/RecordInChat'
import { CallStatusTag } from '../CallCard'
import { hasFinal, isToRevise, waitsFor } from '../callStage'
import { ownerAction } from '../calls/ownerAction'
import { isOwnCall } from '../isOwnCall'
import { jobStep } from '../jobs/jobStep'
import { PANegotidateStore } from './PANegotidateStore'

interface PADealBarProps {
  quotationId: string
  navigation: ScreenNavigation
}

/** Above the chat about an account: which call it is for, what it comes to, and the next step of the reader. */
export default observer(function PADealBar({ quotationId: accountId, navigation }: PADealBarProps) {
  const { page, askRevise } = PANegotidateStore
  useRefresh(() => PANegotidateStore.follow(accountId), onOpen, onReturn(navigation), onReconnect)
  useEffect(() => () => PANegotidateStore.leave(accountId), [accountId])

  // General requests of this line have chats too.
  if (!page.data) return null
  const { call, account } = page.data
  const { id: quotationId, status, quotation, finalActualAmount } = account
  const isOwner = isOwnCall(call)
  const hasOffer = quotation > 0
  const step = isOwner ? undefined : jobStep({ ...account, quotationId: hasOffer ? quotationId : undefined })
  return (
    <RecordInChat
      title={call.rfqNo}
      end={
        <Text style={styles.amount}>
          {hasOffer && money(hasFinal(account) ? finalActualAmount : quotation)}
        </Text>
      }
      rows={[
        { leftText: translate('Vessel_Name'), rightText: call.details.vesselName },
        { leftText: translate('PA_Port_Of_Call'), rightText: call.details.optPortName },
        { leftText: translate('PA_eta'), rightText: format(call.details.eta, DISPLAY_TIME_V1) },
      ]}
      actions={[
        isOwner &&
          status === 'V' &&
          !isToRevise(account) && { title: translate('PA_Ask_Agency'), onPress: askRevise },
        isOwner &&
          hasOffer && {
            ...ownerAction({ ...account, rfqNo: call.rfqNo, quotationId }, page.reload),
            // A longer one has no room beside the other.
            ...(status === 'V' && { title: translate('view') }),
          },
        step && { title: translate(step.title), onPress: () => NavigationService.open(step.link) },
      ]}
    >
      <View style={styles.status}>
        <CallStatusTag
          status={status}
          waits={hasOffer || status !== 'O' ? waitsFor(account) : 'PA_waiting_quote'}
        />
      </View>
    </RecordInChat>
  )
})

const styles = StyleSheet.create({
  amount: { ...cardTitle, color: AppColors.red },
  status: { flexDirection: 'row', marginBottom: AppDimens.space_4 },
})
