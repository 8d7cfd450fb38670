/*
 * Shows three amounts over the inputs of the freight tab: other costs with the commission, then
 * the cargo with its rate per unit. The amounts are read from TceReport; two of them also need
 * voyageReport to hold data and otherwise show a placeholder.
 */
import { observer } from 'mobx-react-lite'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { Figures } from './Figures'
import { InputPairs } from './MyInputView'
import { TceReport } from './TceCalculate'
import { voyageReport } from './voyageReport'

/** What the voyage brings, and what else it costs. */
export const TceFreightScreen = observer(function TceFreightScreen({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  // Those of an earlier voyage would be wrong.
  const fromServer = (amount: string) => (voyageReport.data ? `$ ${amount}` : EMPTY_PLACEHOLDER)
  // Freight skips that check and shows its amount even before a report has arrived, while cost and
  // profit still show the placeholder.
  return (
    <RecordBody navigation={navigation}>
      <Figures
        figures={[
          [translate('lang_freight_usd'), `$ ${TceReport.TotalFreight}`],
          [translate('lang_total_cost_usd'), fromServer(TceReport.TotalVoyageCost)],
          [translate('lang_profit_usd'), fromServer(TceReport.TotalProfitLoss)],
        ]}
      />
      <Section title={translate('lang_other_related_cost')}>
        <InputPairs keywords={['OtherCost', 'TotalCommissionPer']} />
      </Section>
      <Section title={translate('CH_freight_come')}>
        <InputPairs keywords={['CargoQty', 'PerUnit']} />
      </Section>
    </RecordBody>
  )
})
