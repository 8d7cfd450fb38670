/*
 * Shows what the voyage earns, or a notice with a button as long as ports or required inputs are
 * missing or wrong. The button calls `complete`, with which the owner of the screen leads the user
 * to the gap. Otherwise the amounts come from TceReport, and RecordBody gets voyageReport as its
 * store. Since TceHasError reads observable inputs while rendering, filling the last gap swaps the
 * notice for the report without any further step.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { Figures } from './Figures'
import { TceReport } from './TceCalculate'
import { TceHasError, TceLacksPorts } from './TceParams'
import { voyageReport } from './voyageReport'

/**
 * Sets off the rows for freight, profit or loss, and net earning per day from the costs between
 * them.
 */
const total = { color: AppColors.baseColor, fontWeight: AppDimens.weight_700 } as const

/**
 * Called during rendering, so that label and amount are those of the moment; a row made once at
 * the top would keep its first amount. A TotalFreight of "1,000,000" reads "$ 1,000,000".
 */
const amount = (label: string, field: keyof typeof TceReport): DetailRow => ({
  leftText: translate(label),
  rightText: `$ ${TceReport[field]}`,
})

interface Props {
  navigation: ScreenNavigation
  /** Goes where something is missing. */
  complete(): void
}

/** What is left of the voyage. */
export const TceReportScreen = observer(function TceReportScreen({ navigation, complete }: Props) {
  // TceHasError includes the lack of ports, so TceLacksPorts only picks the wording. Ports are
  // named before inputs, the order in which the navigator's `complete` looks for them too.
  if (TceHasError())
    return (
      <View style={styles.page}>
        <View style={styles.box}>
          <Text style={styles.text}>
            {translate(
              TceLacksPorts() ? 'must_choose_more_than_one_port' : 'fill_up_all_info_bunker_freight',
            )}
          </Text>
          <Button title={translate('lang_Continue')} style={styles.button} onPress={complete} />
        </View>
      </View>
    )
  // Freight, profit, days and daily earning appear both on top and in the list below. Both read
  // the same fields, so they can't differ.
  return (
    <RecordBody navigation={navigation} store={voyageReport}>
      <Figures
        figures={[
          [translate('lang_freight_usd'), `$ ${TceReport.TotalFreight}`],
          [translate('lang_voyage_days'), TceReport.TotalVoyageDays],
        ]}
      />
      <Figures
        figures={[
          [translate('lang_total_profit'), `$ ${TceReport.TotalProfitLoss}`],
          [translate('lang_earning_per_day'), `$ ${TceReport.NetEarningPerDay}`],
        ]}
      />
      <Section title={translate('profit_loss')} padded>
        <InfoRows
          hiddenColon
          rows={[
            { ...amount('financing_application_freight', 'TotalFreight'), rightTextStyle: total },
            amount('HM_tool_tce_label_charter_hire_cost', 'CharterHireCost'),
            amount('lang_total_bunker_cost', 'BunkerCost'),
            amount('HM_tool_tce_label_voyage_related_cost', 'VoyageRelatedCost'),
            { isLine: true },
            { ...amount('lang_total_profit_loss', 'TotalProfitLoss'), rightTextStyle: total },
            {
              leftText: translate('HM_tool_tce_label_total_voyage_days'),
              rightText: TceReport.TotalVoyageDays,
            },
            { isLine: true },
            { ...amount('tool_tce_label_net_earning_per_day', 'NetEarningPerDay'), rightTextStyle: total },
          ]}
        />
      </Section>
    </RecordBody>
  )
})

/**
 * `flex: 1` gives the page the full height; without it there would be no room in which to centre
 * the box.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: AppDimens.space_huge,
    backgroundColor: AppColors.background,
  },
  box: {
    gap: AppDimens.space_large,
    padding: AppDimens.space_huge,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  text: { ...textMiddleBlack, textAlign: 'center' },
  button: { minHeight: 44 },
})
