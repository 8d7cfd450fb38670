import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { isNoNumber } from '@/common/numbers'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { openDialog } from '@/components/overlay/Dialog'
import { openSheet } from '@/components/overlay/Sheet'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { FoldedText } from '../common/FoldedText'
import { isOver } from '../common/supplyStatus'
import { OfferPrices } from '../requests/EnquiryParts'
import type { SupplyEnquiry } from '../requests/records'
import type { Match } from './Match'
import { type MatchStep, stepOf, titleOf } from './matchSteps'
import { payMatch } from './payMatch'

/** What the total consists of. */
const PriceSheet = observer(function PriceSheet({ match }: Pick<MatchFootProps, 'match'>) {
  return (
    <ScrollView contentContainerStyle={styles.prices}>
      <OfferPrices isMatch enquiry={match} />
      {match.remarks ? (
        <>
          <Text style={styles.label}>{translate('lang_remarks')}</Text>
          <FoldedText>{match.remarks}</FoldedText>
        </>
      ) : null}
    </ScrollView>
  )
})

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
  const showPrices = () =>
    openSheet(() => <PriceSheet match={match} />, { title: translate('SS_Details_Remarks') })
  const presses: Record<MatchStep, () => unknown> = {
    decide: store.accept,
    order: store.confirm,
    pay: () => payMatch(navigation, store),
    receive: store.receive,
  }

  const step = stepOf(match)
  const hasNoPrice = isNoNumber(grandTotalAmount)
  const titleNow = (now: MatchStep) => (now === 'decide' ? 'SS_AcceptOffer' : titleOf(now))
  const buttons = [
    step === 'decide' && { title: translate('SS_match_decline'), press: reject },
    step && !(step === 'decide' && hasNoPrice) && { title: translate(titleNow(step)), press: presses[step] },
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
      onAmountPress={showPrices}
      amountName={translate('SS_rfq_detail_total_amount')}
      amountValue={grandTotalAmount}
      currency={currency}
    />
  )
})

const styles = StyleSheet.create({
  prices: { padding: AppDimens.space },
  label: { ...textNormalGrey, marginTop: AppDimens.space_min },
})
