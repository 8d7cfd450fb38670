import { observer } from 'mobx-react-lite'
import { openDialog } from '@/components/overlay/Dialog'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { isOver } from '../common/supplyStatus'
import type { SupplyEnquiry } from '../requests/records'
import type { Match } from './Match'
import { type MatchStep, stepOf, titleOf } from './matchSteps'
import { payMatch } from './payMatch'

interface MatchFootProps {
  store: Match
  match: SupplyEnquiry
  navigation: ScreenNavigation
}

/** What it comes to, and what the buyer decides now. */
export const MatchFoot = observer(function MatchFoot({ store, match, navigation }: MatchFootProps) {
  const { grandTotalAmount, currency } = match
  const reject = () =>
    openDialog({
      message: translate('SS_match_decline_question'),
      buttons: [
        { text: translate('SS_Cancel'), kind: 'cancel' },
        { text: translate('SS_match_decline'), kind: 'destructive', onPress: () => void store.reject() },
      ],
    })
  const presses: Record<MatchStep, () => unknown> = {
    decide: store.accept,
    order: store.confirm,
    pay: () => payMatch(navigation, store),
    receive: store.receive,
  }

  const step = stepOf(match)
  const titleNow = (now: MatchStep) => (now === 'decide' ? 'SS_AcceptOffer' : titleOf(now))
  const buttons = [
    step === 'decide' && { title: translate('SS_match_decline'), press: reject },
    step && { title: translate(titleNow(step)), press: presses[step] },
    isOver(match.status) && {
      title: translate('SS_mobile_new_match'),
      press: () => navigation.navigate('PremiumMatchScreen'),
    },
  ].filter((button) => typeof button === 'object')
  if (!buttons.length && !grandTotalAmount) return null
  return (
    <PriceFooterBar
      titles={buttons.map(({ title }) => title)}
      footerButtonClick={(index) => buttons[index]?.press()}
      hasText={Boolean(grandTotalAmount) && !isOver(match.status)}
      amountName={translate('SS_rfq_detail_total_amount')}
      amountValue={grandTotalAmount}
      currency={currency}
    />
  )
})
