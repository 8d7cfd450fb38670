/*
 * Draws the rows that describe a cargo in a form, each reading its value from the
 * `PostCargoFormStore` it is handed and writing changes back through `store.set`. The rows hold no
 * state of their own, so what is typed goes to the store and returns through `observer`. The size
 * and duration fields are built on `FigureRow`, which ties a row to one key of the form. Size and
 * laycan rows sit in a `Spot` whose name marks their place in the form.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { PeriodRows } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { AmountRow } from '../common/AmountRow'
import { HelpedBox } from '../common/HelpedBox'
import { TeamServiceBox } from '../common/TeamServiceBox'
import { durationUnits, getCargoStatusUnits } from '../common/units'
import { type CargoFields, limited } from './cargoForm'
import type { PostCargoFormStore } from './PostCargoFormStore'

export interface CargoFormProps {
  store: PostCargoFormStore
}

/** Fields that hold a figure. */
type Figure = 'volume' | 'capacity' | 'volumeFrom' | 'volumeTo' | 'duration'

interface FigureRowProps extends CargoFormProps {
  name: Figure
  label: string
  /**
   * Borrowed from `AmountRow`, so this row takes what that one takes: a plain text, as for volume,
   * or an object with a list of units and a handler, as for duration.
   */
  unit?: Parameters<typeof AmountRow>[0]['unit']
  required?: boolean
}

/**
 * `name` is the key for both reading and writing: with "volume" the row shows `store.form.volume`
 * and sets `{ volume: … }`. Each figure passes through `limited` before it is stored. `label` is a
 * translation key, whereas `unit` comes already translated.
 */
export const FigureRow = observer(function FigureRow({ store, name, label, ...row }: FigureRowProps) {
  return (
    <AmountRow
      {...row}
      label={translate(label)}
      amount={store.form[name]}
      onAmount={(figure) => store.set({ [name]: limited(figure) } satisfies Partial<CargoFields>)}
    />
  )
})

/** One of the two is enough. */
export const CapacityOrVolumeField = observer(function CapacityOrVolumeField({ store }: CargoFormProps) {
  return (
    <Spot at="size">
      <FieldRow required label={translate('CH_Capacity_or_Volume')} style={styles.title} />
      <Pair>
        <FigureRow store={store} name="volume" label="CH_volume" unit={translate('CH_quantity_mt')} />
        <FigureRow
          store={store}
          name="capacity"
          label="CH_detail_capacity"
          unit={translate('CH_quantity_cbm')}
        />
      </Pair>
    </Spot>
  )
})

export const TeuRangeField = observer(function TeuRangeField({ store }: CargoFormProps) {
  const unit = translate('CH_vesselTEU')
  return (
    <Spot at="size">
      <Pair>
        <FigureRow required store={store} name="volumeFrom" label="CH_Volume_From" unit={unit} />
        <FigureRow required store={store} name="volumeTo" label="CH_Volume_To" unit={unit} />
      </Pair>
    </Spot>
  )
})

export const DurationField = observer(function DurationField({ store }: CargoFormProps) {
  const unit = {
    units: durationUnits(),
    unit: store.form.durationUnit,
    // Only the unit is handed over, with no converted figure: a duration of 2 is not recalculated
    // here when another unit is picked.
    onUnit: (durationUnit: string) => store.set({ durationUnit }),
  }
  return <FigureRow store={store} name="duration" label="CH_duration" unit={unit} />
})

interface LaycanRangeRowProps extends CargoFormProps {
  labels: readonly [from: string, to: string]
  /** Of each other, where the labels are short. */
  beside?: boolean
}

/** The last day is at least one after the first. */
export const LaycanRangeRow = observer(function LaycanRangeRow({
  store,
  labels,
  beside,
}: LaycanRangeRowProps) {
  // Both ends are read here, while rendering, so that a change of either one draws the two rows
  // anew. Each handler sets its own end alone; the distance between them is left to `apart`.
  const { laycanFrom, laycanTo } = store.form
  return (
    <Spot at="laycan">
      <PeriodRows
        beside={beside}
        required
        labels={[translate(labels[0]), translate(labels[1])]}
        apart={1}
        from={laycanFrom}
        to={laycanTo}
        onFrom={(from) => store.set({ laycanFrom: from })}
        onTo={(to) => store.set({ laycanTo: to })}
      />
    </Spot>
  )
})

/** Who gets to see it, and who speaks for it. */
export const PrivacyBoxes = observer(function PrivacyBoxes({ store }: CargoFormProps) {
  // The boxes turn over the values read in this render, so they must come from the observed form
  // and not from a copy kept elsewhere.
  const { privateStatus, anonymousStatus, businessType } = store.form
  return (
    <>
      <HelpedBox
        checked={privateStatus}
        label={translate('CH_post_private')}
        help={getCargoStatusUnits()
          .map(({ label }) => label)
          .join('\n')}
        onPress={() => store.set({ privateStatus: !privateStatus })}
      />
      <HelpedBox
        checked={anonymousStatus}
        label={translate('CH_post_anonymous')}
        help={translate('CH_Anonymous_Question')}
        onPress={() => store.set({ anonymousStatus: !anonymousStatus })}
      />
      <TeamServiceBox value={businessType} onChange={(type) => store.set({ businessType: type })} />
    </>
  )
})

const styles = StyleSheet.create({ title: { paddingBottom: 0 } })
