import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { TagGroup } from '@/components/display/TagGroup'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { SegmentedControl } from '@/components/named/SegmentedControl'
import { openChoice } from '@/components/overlay/openChoice'
import { serverTime } from '@/core/session/serverTime'
import { laytimeTerms } from '@/core/settings/codes'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { AmountRow } from '../common/AmountRow'
import { getCargoQuantityRateType, laytimeNames } from '../common/terms'
import { layTimeUnits, RateUnit } from '../common/units'
import type { MakeOffer } from './MakeOffer'
import { TOLERANCES } from './offerCodes'

const rateUnits = RateUnit.map(({ label }) => ({ value: label, label }))
const dateOf = (time?: number) => (time ? new Date(time) : undefined)

/** When a cargo is loaded, how much of it, and how fast. */
export const VoyageTerms = observer(function VoyageTerms({ store }: { store: MakeOffer }) {
  const { draft, set } = store
  const from = dateOf(draft.laycanFrom)
  return (
    <>
      <Spot at="demurrage">
        <AmountRow
          required
          label={translate('CH_rfq_send_offer_demurrage')}
          placeholder={translate('CH_please_enter_demurrage')}
          amount={draft.demurrage}
          onAmount={(demurrage) => set({ demurrage })}
          unit={translate('CH_USD_PDPR')}
        />
      </Spot>
      <Spot at="laycan">
        <Pair>
          <DateRow
            required
            label={translate('CH_Laycan_From')}
            date={from}
            min={new Date(serverTime())}
            onDate={(date) => store.setLaycanFrom(date.getTime())}
          />
          <DateRow
            required
            label={translate('CH_Laycan_To')}
            date={dateOf(draft.laycanTo)}
            min={from ?? new Date(serverTime())}
            onDate={(date) => set({ laycanTo: date.getTime() })}
          />
        </Pair>
      </Spot>
      <Spot at="quantity">
        <AmountRow
          required
          label={translate('CH_cargo_quantity')}
          amount={draft.cargoQuantity}
          onAmount={(cargoQuantity) => set({ cargoQuantity })}
          unit={draft.cargoQuantityUnit}
        />
      </Spot>
      <Tolerance store={store} />
      <LoadingTerms store={store} />
      <LaytimeTerms store={store} />
    </>
  )
})

const Tolerance = observer(function Tolerance({ store: { draft, set } }: { store: MakeOffer }) {
  const selected = TOLERANCES.findIndex(({ value }) => value === draft.cargoQuantityRateType)
  const { sign = '' } = TOLERANCES[selected] ?? {}
  const choose = async () => {
    const options = TOLERANCES.map(
      ({ value, label }) => `${getCargoQuantityRateType({ cargoQuantityRateType: value })}: ${label}`,
    )
    const chosen = await openChoice({ title: translate('CH_tolerance'), options, selected })
    const option = TOLERANCES[chosen ?? -1]
    if (option) set({ cargoQuantityRateType: option.value })
  }
  return (
    <>
      <AmountRow
        label={translate('CH_tolerance')}
        amount={draft.cargoQuantityRate}
        onAmount={(cargoQuantityRate) => set({ cargoQuantityRate })}
        unit={`${sign} %`.trim()}
      />
      {draft.cargoQuantityRate ? (
        <FieldRow
          layout="above"
          frame="line"
          label={translate('CH_tolerance_option')}
          value={getCargoQuantityRateType(draft)}
          end="down"
          onPress={() => void choose()}
        />
      ) : null}
    </>
  )
})

const LoadingTerms = observer(function LoadingTerms({ store: { draft, set } }: { store: MakeOffer }) {
  const enter = useEntered()
  const isByTime = draft.loadRateType === 'loadLayTime'
  const ways = ['loadRate', 'loadLayTime']
  // One unit serves both ends of the voyage.
  const unit = isByTime
    ? {
        units: layTimeUnits(),
        unit: draft.loadLayTimeUnit,
        onUnit: (one: string) => set({ loadLayTimeUnit: one, dischargeLayTimeUnit: one }),
      }
    : {
        units: rateUnits,
        unit: draft.loadRateUnit,
        onUnit: (one: string) => set({ loadRateUnit: one, dischargeRateUnit: one }),
      }
  return (
    <>
      <SegmentedControl
        containerStyle={styles.ways}
        values={[translate('CH_load_discharge_rate'), translate('CH_port_laytime')]}
        selectedIndex={ways.indexOf(draft.loadRateType)}
        onSegmentControlChanged={(index) => {
          enter()
          set({ loadRateType: ways[index] })
        }}
      />
      {isByTime ? (
        <>
          <AmountRow
            label={translate('CH_load_laytime')}
            amount={draft.loadLayTime}
            onAmount={(loadLayTime) => set({ loadLayTime })}
            unit={unit}
          />
          <AmountRow
            label={translate('CH_discharge_laytime')}
            amount={draft.dischargeLayTime}
            onAmount={(dischargeLayTime) => set({ dischargeLayTime })}
            unit={{ ...unit, unit: draft.dischargeLayTimeUnit }}
          />
        </>
      ) : (
        <>
          <AmountRow
            label={translate('CH_load_rate')}
            amount={draft.loadRate}
            onAmount={(loadRate) => set({ loadRate })}
            unit={unit}
          />
          <AmountRow
            label={translate('CH_discharge_rate')}
            amount={draft.dischargeRate}
            onAmount={(dischargeRate) => set({ dischargeRate })}
            unit={{ ...unit, unit: draft.dischargeRateUnit }}
          />
        </>
      )}
    </>
  )
})

const LaytimeTerms = observer(function LaytimeTerms({ store: { draft, set } }: { store: MakeOffer }) {
  const enter = useEntered()
  const codes: Readonly<Record<string, string | undefined>> = laytimeTerms
  const chosen = laytimeNames(draft)
  // An earlier offer may have others.
  const tags = [...new Set([...Object.keys(codes), ...chosen])].map((name) => ({
    name,
    checked: chosen.includes(name),
  }))
  return (
    <View style={styles.terms}>
      <Text style={textSmallGrey}>{translate('CH_laytime_terms')}</Text>
      <TagGroup
        dataValue={tags}
        style={styles.tags}
        onItemPress={({ data }) => {
          enter()
          const said = data.filter(({ checked }) => checked).map(({ name }) => codes[name] ?? name)
          set({ layTimeOption: said.join(',') })
        }}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  ways: { marginHorizontal: AppDimens.margin, marginTop: AppDimens.space_small },
  terms: { gap: AppDimens.space_min, padding: AppDimens.margin },
  tags: { padding: 0 },
})
