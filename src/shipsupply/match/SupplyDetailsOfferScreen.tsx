/*
 * Shows one match, from what the buyer has to do next down to the request as it was sent. The
 * Match store holds the loaded record in offer together with the buyer's entries, and the sections
 * draw from one or both. stepOf decides between the purchase form, the payment choice alone and
 * neither of them.
 */
import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { chatAbout } from '../requests/chatAbout'
import { EnquiryHead } from '../requests/EnquiryHead'
import { EnquiredProducts, OfferRemarks, SentRequest } from '../requests/EnquiryParts'
import { WithdrawButton } from '../requests/WithdrawButton'
import { Match } from './Match'
import { MatchFoot } from './MatchFoot'
import {
  DeliveryReports,
  MatchPrices,
  MatchProgress,
  Papers,
  PaymentRow,
  PurchaseFacts,
  PurchaseForm,
} from './MatchParts'
import { stepOf } from './matchSteps'

export interface MatchParams {
  /** Of the match, or of the order that it has become. */
  id: string
}

/** One match. The page begins with what its status asks of the buyer. */
export default observer(function SupplyDetailsOfferScreen({ navigation, route }: ScreenProps<MatchParams>) {
  const store = useWritten(() => new Match(route.params.id))
  const { offer } = store
  const { data } = offer
  // The step is unknown until the match has loaded, so the check for data keeps an unfinished
  // order from being given up too early.
  useNothingLeft(data !== undefined && stepOf(data) !== 'order')
  useRefresh(store.load, onOpen, onReturn(navigation), onSignIn)
  // When the time of the offer runs out, the match is loaded again, so the new status comes from
  // the server and is not worked out here.
  useDeadline(data?.expiredTime, store.load)

  // A changed key makes React mount the page anew. The store is created outside it and keeps the
  // buyer's entries.
  return (
    <RecordPage
      // What comes next stands at the top.
      key={data?.status}
      title={translate('SS_Premium_Match')}
      navigation={navigation}
      store={offer}
      rightIcon={data?.chatUserId ? images.icon.icon_chat : undefined}
      rightLabel={translate('SS_rfq_detail_chat_btn')}
      onRightPress={() => data && void chatAbout(data)}
      foot={(match) => <MatchFoot store={store} match={match} navigation={navigation} />}
    >
      {(match) => {
        const { status } = match
        // At most one of the two payment sections appears, as PurchaseForm already contains a
        // PaymentRow.
        return (
          <>
            <EnquiryHead enquiry={match} />
            <MatchProgress match={match} />
            {stepOf(match) === 'order' && <PurchaseForm store={store} />}
            {stepOf(match) === 'pay' && (
              <Section>
                <PaymentRow store={store} />
              </Section>
            )}
            <DeliveryReports match={match} />
            <EnquiredProducts enquiry={match} />
            <MatchPrices match={match} />
            <OfferRemarks enquiry={match} />
            <PurchaseFacts match={match} store={store} />
            <Papers store={store} />
            <SentRequest enquiry={match} />
            {(status === 'Pending_Quotation' || status === 'Received_Quotation') && (
              <WithdrawButton withdraw={store.withdraw} />
            )}
          </>
        )
      }}
    </RecordPage>
  )
})
