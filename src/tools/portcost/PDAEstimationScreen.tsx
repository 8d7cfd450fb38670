import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { formatCurrencyOrPlaceholder } from '@/common/numbers'
import { PDA_ESTIMATION_VESSEL_TYPE_ARRAY } from '@/common/VesselTypes'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { getPDAToolsPurposeArray, PDAEstimationStore } from './PDAEstimationStore'

const textOf = (value: unknown) => (value ? String(value) : '')

const chooseVessel = (navigation: ScreenNavigation) =>
  navigation.navigate('VesselPortSearch', {
    searches: 'vessel',
    withMeasures: true,
    hint: translate('MS_Search_for_Vessel'),
    naviCbfun: ({ vesselId, nameOfShip, shipType, deadweight, imo, mmsi }) =>
      PDAEstimationStore.setSelectedVessel({
        vesselId: textOf(vesselId),
        vesselName: textOf(nameOfShip),
        imo: textOf(imo),
        mmsi: textOf(mmsi),
        vesselType: textOf(shipType),
        shipType: textOf(shipType),
        volume: Number(deadweight) || undefined,
      }),
  })

interface ChoiceProps {
  label: string
  placeholder?: string
  value: string
  data: { value: string; label: string }[]
  disabled?: boolean
  onChoose(value: string): void
}

function ChoiceRow({ value, data, onChoose, ...row }: ChoiceProps) {
  const choose = async () => {
    const [chosen] = (await openWheels({ title: row.label, data, value: [value] })) ?? []
    if (chosen !== undefined) onChoose(String(chosen))
  }
  const shown = data.find((option) => option.value === value)?.label ?? value
  return (
    <FieldRow layout="above" frame="line" {...row} required value={shown} onPress={() => void choose()} />
  )
}

const Estimate = observer(function Estimate({ navigation }: { navigation: ScreenNavigation }) {
  const { data, isError } = PDAEstimationStore.estimate
  if (!data)
    return (
      <Text style={styles.note}>
        {translate(
          isError
            ? 'lang_PDA_Alert_calculate_failed'
            : 'HM_tools_pda_tips_estimated_port_cost_and_port_stay_time_is_as_follows',
        )}
      </Text>
    )
  const usd = (amount?: number) => `USD ${formatCurrencyOrPlaceholder(amount)}`
  return (
    <Section title={translate('HM_tools_pda_title_est_pda_details')} padded>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('HM_tools_pda_pilotage'), rightText: usd(data.pilotage) },
          { leftText: translate('HM_tools_pda_towage'), rightText: usd(data.towage) },
          { isLine: true },
          {
            leftText: translate('HM_tools_pda_total_cost'),
            rightText: usd(data.totalCost),
            rightTextStyle: styles.total,
          },
          {
            leftText: translate('HM_tools_pda_avg_port_sta'),
            rightText:
              data.portStay && data.portStay + formFor(data.portStay, translate('quotation_text_days')),
          },
        ]}
      />
      <Text style={styles.tip}>{translate('HM_tools_pda_details_tips')}</Text>
      <Button
        theme="SECONDARY_BUTTON"
        title={translate('lang_Send_Enquiry')}
        // Agents quote what the estimate only guesses.
        onPress={() => navigation.navigate('PDARequestScreen', PDAEstimationStore.call)}
      />
    </Section>
  )
})

/** Estimates a port call from its port, its vessel and its purpose. */
export default observer(function PDAEstimationScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const store = PDAEstimationStore
  const { selectedVessel } = store
  return (
    <RecordPage
      title={translate('HM_tools_pda_estimation')}
      navigation={navigation}
      check={store.check}
      foot={
        <ActionBar
          actions={[
            { title: translate('HM_tools_pda_button_clear'), onPress: store.clearRequestForm },
            {
              title: translate('HM_tools_pda_button_submit'),
              disabled: !store.isValid,
              whyNot: store.check.passes,
              onPress: store.submit,
            },
          ]}
        />
      }
    >
      <Section>
        <Spot at="port">
          <PortRow
            label={translate('lang_Port')}
            required
            port={store.selectedPort}
            onPort={store.onPortSelect}
          />
        </Spot>
        <Spot at="vessel">
          <FieldRow
            layout="above"
            frame="line"
            label={translate('lang_Vessel_Name')}
            required
            placeholder={translate('CH_Select')}
            value={selectedVessel.vesselName}
            extra={selectedVessel.imo && `IMO ${selectedVessel.imo}`}
            onPress={() => chooseVessel(navigation)}
          />
        </Spot>
        <Spot at="vesselType">
          <ChoiceRow
            label={translate('lang_Vessel_Type')}
            placeholder={translate('CH_Select')}
            value={store.vesselType}
            data={PDA_ESTIMATION_VESSEL_TYPE_ARRAY}
            disabled={store.disabledSelected}
            onChoose={store.setVesselType}
          />
        </Spot>
        <Spot at="dwt">
          <FieldRow
            layout="above"
            frame="line"
            label={translate('lang_DWT')}
            required
            placeholder={translate('Enter')}
            input={{ value: store.dwt, decimals: 0, onChangeText: store.setDwt }}
          />
        </Spot>
        <Spot at="purpose">
          <ChoiceRow
            label={translate('HM_tools_pda_label_purpose')}
            placeholder={translate('HM_tools_pda_tips_select_purpose')}
            value={store.purpose}
            data={getPDAToolsPurposeArray()}
            onChoose={store.setPurpose}
          />
        </Spot>
      </Section>
      <Estimate navigation={navigation} />
      <TextButton
        buttonText={translate('HM_tools_portcalculator')}
        color={AppColors.baseColor}
        style={styles.link}
        onPress={() => navigation.navigate('PortCostCalculatorScreen')}
      />
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  note: { ...textSmallGrey, textAlign: 'center', paddingHorizontal: AppDimens.space },
  total: { color: AppColors.red, fontSize: AppDimens.font_size_middle, fontWeight: AppDimens.weight_700 },
  tip: { ...textSmallGrey, paddingVertical: AppDimens.space_small },
  link: { minHeight: 44, justifyContent: 'center' },
})
