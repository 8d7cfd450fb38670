import { observer } from 'mobx-react-lite'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { Figures } from './Figures'
import { InputPairs } from './MyInputView'
import { TceDays, TceReport } from './TceCalculate'

/** How long the voyage takes, and what its bunkers and the vessel cost. */
export const TceBunkerScreen = observer(function TceBunkerScreen({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  return (
    <RecordBody navigation={navigation}>
      <Figures
        figures={[
          [translate('ballast_day'), TceDays.Ballast],
          [translate('laden_day'), TceDays.Laden],
          [translate('work_day'), TceDays.Work],
          [translate('idle_day'), TceDays.Idle],
        ]}
      />
      <Figures
        figures={[
          [translate('lang_total_bunker_cost'), `$ ${TceReport.BunkerCost}`],
          [translate('charterer_hire_cost'), `$ ${TceReport.CharterHireCost}`],
        ]}
      />
      <Section title={translate('TL_tce_fuel_oil')}>
        <InputPairs keywords={['Ballast', 'Laden', 'fWork', 'fIdle', 'FOUnitPrice']} />
      </Section>
      <Section title={translate('TL_tce_diesel_oil')}>
        <InputPairs keywords={['AtSea', 'dWork', 'dIdle', 'DOUnitPrice']} />
      </Section>
      <Section title={translate('charterer_hire_cost')}>
        <InputPairs keywords={['DailyHireRate']} />
      </Section>
    </RecordBody>
  )
})
