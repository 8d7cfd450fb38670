/*
 * Shows whoever reads the chat about an account the call, the other party, the amount and the
 * buttons for the next step. The bar keeps no data itself: PANegotidateStore loads the account,
 * and both the bar and sideOf read it from there. That store holds one account at a time although
 * chats can lie one above the other, so the bar follows its account again on return and names it
 * when leaving. Owner and agency see the same layout with another partner and other buttons.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { type DealInChatProps, onOthersMessage, useDealReader } from '@/chat'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isKnownPicture } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { RecordInChat } from '@/kit/record/RecordInChat'
import { CallStatusTag } from '../CallCard'
import { agencysStep, hasFinal, ownersStep, waitsFor } from '../callStage'
import { ownerAction } from '../calls/ownerAction'
import { isOwnCall } from '../isOwnCall'
import type { CallAccount } from '../loadAccount'
import { PANegotidateStore } from './PANegotidateStore'

const Total = observer(function Total({ account }: Pick<CallAccount, 'account'>) {
  // One flag picks both the label and the amount, so that an estimate is not shown under the name
  // of a final amount.
  const isFinal = hasFinal(account)
  return (
    <View style={styles.total}>
      <Text style={textSmallGrey}>{translate(isFinal ? 'PA_Final_Actual_Amount' : 'Est_Grand_Total')}</Text>
      <Text style={styles.amount}>{money(isFinal ? account.finalActualAmount : account.quotation)}</Text>
    </View>
  )
})

/** Who reads the chat, once the call is known. Another chat may be open above this one. */
function sideOf(accountId: string) {
  // Before the page has loaded both are undefined, and once another chat has taken over the store
  // the id differs. Either way no side is given, so the role from one account is not used in the
  // chat about another.
  const { call, account } = PANegotidateStore.page.data ?? {}
  if (!call || account?.id !== accountId) return undefined
  return { sendRole: isOwnCall(call) ? 'PA_BUYER' : 'PA_SELLER', supplyId: call.supplyId }
}

/** Above the chat about an account: with whom and for which call it is, what it comes to, and the next step of the reader. */
export default observer(function PADealBar({ quotationId: accountId, store, navigation }: DealInChatProps) {
  const { page, askRevise } = PANegotidateStore
  // Following does more than reload: it points the store at this account, notes the time of
  // reading and forgets that something was pressed. Without it on return, the store would still be
  // at the account of the chat that lay above, or empty after that chat had left.
  useRefresh(
    () => PANegotidateStore.follow(accountId),
    ...[onOpen, onReturn(navigation), onReconnect, onOthersMessage(store)],
  )
  // Runs on closing and when accountId changes. The store ignores it if it follows another account
  // by then, so a chat that closes late does not clear the page of the one in sight.
  useEffect(() => () => PANegotidateStore.leave(accountId), [accountId])
  // Hooks have to run in the same order at each render, so this one stands before the early return
  // and gets undefined while there is no account.
  useDealReader(store, navigation, sideOf(accountId))

  // General requests of this line have chats too.
  if (!page.data) return null
  const { call, account } = page.data
  const { status } = account
  const isOwner = isOwnCall(call)
  // Name and logo are those of the other party: the agency's come with the account, the owner's
  // with the call.
  const { companyName, companyLogoUrl = '' } = isOwner ? account : call
  const job = isOwner ? undefined : agencysStep(account)
  // An owner has no job, and for an agency the first two actions are false, so the two never share
  // a button. The title for status V is spread last because it has to replace the one from
  // ownerAction.
  return (
    <RecordInChat
      title={call.rfqNo}
      end={<Total account={account} />}
      rows={[
        { leftText: translate('Vessel_Name'), rightText: call.details.vesselName },
        { leftText: translate('PA_Port_Of_Call'), rightText: call.details.optPortName },
        { leftText: translate('PA_eta'), rightText: format(call.details.eta, DISPLAY_TIME_V1) },
      ]}
      actions={[
        isOwner &&
          ownersStep(account).acts.includes('askRevise') && {
            title: translate('PA_Ask_Agency'),
            onPress: askRevise,
          },
        isOwner && {
          ...ownerAction({ ...account, rfqNo: call.rfqNo }, page.reload),
          // A longer one has no room beside the other.
          ...(status === 'V' && { title: translate('view') }),
        },
        job && { title: translate(job.title), onPress: () => NavigationService.open(job.link) },
      ]}
    >
      <View style={styles.partner}>
        <PlaceholderImage source={isKnownPicture(companyLogoUrl) && companyLogoUrl} style={styles.logo} />
        <Text numberOfLines={1} style={styles.name}>
          {companyName || EMPTY_PLACEHOLDER}
        </Text>
        <CallStatusTag status={status} waits={waitsFor(account)} />
      </View>
    </RecordInChat>
  )
})

const styles = StyleSheet.create({
  total: { alignItems: 'flex-end' },
  amount: { ...cardTitle, color: AppColors.red },
  partner: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  logo: { width: 28, height: 28, borderRadius: AppDimens.space_4, overflow: 'hidden' },
  name: { ...textNormalBlack, flex: 1 },
})
