import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { chatAboutCargo, chatAboutOffer, hasDealPartner } from '../common/dealChat'
import type { CharterDeal } from '../records'
import type { Deal } from './Deal'
import type { NextStep } from './turns'

interface DealActionsProps {
  deal: Deal
  offer: CharterDeal
  navigation: ScreenNavigation
}

const TITLES: Record<NextStep, string> = {
  offer: 'CH_make_offer',
  revise: 'CH_Revise_Offer',
  accept: 'lang_Accept_Offer',
  recap: 'lang_submit',
  lift: 'CH_co_liftSub',
  finish: 'CH_co_deliveryInformation',
}

/** Talks to the other side, or takes the step that is due. */
export const DealActions = observer(function DealActions({ deal, offer, navigation }: DealActionsProps) {
  const { offerId, enquiryId } = offer
  const step = deal.turn?.step
  const writeOffer = () => navigation.navigate('MakeOfferScreen', { enquiryId, offerId })
  const steps: Record<NextStep, () => unknown> = {
    offer: writeOffer,
    revise: writeOffer,
    accept: () => deal.accept(navigation),
    recap: deal.sendRecap,
    lift: deal.liftSubjects,
    finish: () => navigation.navigate('QuotationDetailsScreen', { enquiryId, offerId, row: offer }),
  }
  return (
    <ActionBar
      actions={[
        hasDealPartner(offer) && {
          title: translate('CH_footer_chat'),
          unread: offer.chatUnread,
          weight: 2,
          onPress: () => (offer.isOrder ? chatAboutCargo : chatAboutOffer)(offer),
        },
        step && { title: translate(TITLES[step]), weight: 3, onPress: steps[step] },
      ]}
    />
  )
})
