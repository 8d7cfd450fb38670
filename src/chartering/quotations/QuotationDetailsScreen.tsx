/*
 * Shows one offer of an owner with its terms and papers, and offers the steps still open: chat,
 * withdrawal, and the next step of the deal. Quotation loads the offer, says what is possible and
 * sends. While the final information is due, its form appears and Submit takes the place of the
 * next step. The draft of that form can outlive the screen, as useWritten holds the Quotation.
 */
import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { KnownDeal } from '../api/OfferApi'
import { chatAboutCargo, hasDealPartner } from '../common/dealChat'
import { DealHead } from '../deal/DealHead'
import { DealPapers } from '../deal/DealPapers'
import { OfferTerms } from '../deal/OfferTerms'
import { turnOf } from '../deal/turns'
import { EnquirySummaryCard } from '../offer/EnquirySummaryCard'
import { CargoStatus, type CharterDeal } from '../records'
import { FinalInfoForm } from './FinalInfoForm'
import { Quotation } from './Quotation'

export type QuotationParams = Omit<KnownDeal, 'isOrder'>

/** Its owner can still revise it, or has to write the recap. */
const isUnderWay = ({ offerStatus }: CharterDeal) =>
  offerStatus === CargoStatus.STATUS_NEW_OFFER || offerStatus === CargoStatus.STATUS_ACCEPTED

/**
 * Gives the button for the next step, or false where there is none, which the action bar gets in
 * its place. The step 'offer' opens the offer form with the same offerId; other steps use the link
 * and label that turnOf supplies, but just for a new or an accepted offer.
 */
function nextOf(offer: CharterDeal) {
  const { enquiryId, offerId } = offer
  const offerAnew = () => NavigationService.navigate('MakeOfferScreen', { enquiryId, offerId })
  const { step, link, button } = turnOf(offer, true)
  if (step === 'offer') return { title: translate('CH_make_offer'), weight: 3, onPress: offerAnew }
  return isUnderWay(offer) && { title: button, weight: 3, onPress: () => NavigationService.open(link) }
}

/** Among the offers that were made: where those are that were delivered. */
const DELIVERED = 3

/** An owner's offer as it was made, with all that has come of it. */
export default observer(function QuotationDetailsScreen({ navigation, route }: ScreenProps<QuotationParams>) {
  const quotation = useWritten(() => new Quotation())
  const { offer, isWithdrawable, isDue } = quotation
  // Loads on opening and again on each return, as the offer may have been revised on the page one
  // comes back from.
  useRefresh(() => offer.load(route.params), onOpen, onReturn(navigation))
  // Says that no draft is left to keep once the offer is known and needs no final information. The
  // test for undefined matters: before the offer has loaded, isDue is false too, and a kept draft
  // would be given up too early.
  useNothingLeft(offer.data !== undefined && !isDue)

  const finish = async () => {
    // Stops when the check failed or the sending wasn't confirmed, and also when the user has gone
    // to another page meanwhile, who shouldn't be pulled away from it.
    if (!(await quotation.soDelivery()) || !navigation.isFocused()) return
    // Goes to the delivered offers just when their list is already among the open pages. Otherwise
    // the user stays here, with the offer that soDelivery has reloaded.
    if (NavigationService.isInRouteStack('QuotationManagementScreen'))
      navigation.navigate('QuotationManagementScreen', { tab: DELIVERED })
  }
  return (
    <RecordPage
      title={translate('CH_Quotation_Details')}
      navigation={navigation}
      store={offer}
      check={quotation.check}
      onRefresh={offer.reload}
      foot={(record) => (
        <ActionBar
          actions={[
            hasDealPartner(record) && {
              title: translate('CH_footer_chat'),
              unread: record.chatUnread,
              weight: 2,
              onPress: () => chatAboutCargo(record),
            },
            isWithdrawable && {
              title: translate('lang_Withdraw'),
              weight: 3,
              onPress: quotation.soWithdrawOffer,
            },
            isDue ? { title: translate('lang_submit'), weight: 3, onPress: finish } : nextOf(record),
          ]}
        />
      )}
    >
      {(record) => (
        <>
          <DealHead offer={record} turn={turnOf(record, true)} />
          {isDue && <FinalInfoForm store={quotation.finalInfo} />}
          <EnquirySummaryCard isDeal enquiry={record} />
          <OfferTerms offer={record} />
          <DealPapers offer={record} />
        </>
      )}
    </RecordPage>
  )
})
