import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { DateRow, type DateRowProps, OptionRow } from '@/kit/form/rows'
import { AmountRow } from '../common/AmountRow'
import { getShipTypesByVesselType } from '../common/shipTypes'
import { RateUnit } from '../common/units'
import { type CargoFormProps, FigureRow } from './CargoFormFields'

// What a cargo can say besides the rows of its two forms.

interface CargoQuantityFieldProps extends CargoFormProps {
  isTC?: boolean
  isGas?: boolean
  required?: boolean
}

/** Tonnes; of gas that a hired vessel carries, cubic metres. */
export const CargoQuantityField = observer(function CargoQuantityField({
  isTC,
  isGas,
  ...row
}: CargoQuantityFieldProps) {
  const unit = translate(isTC && isGas ? 'CH_quantity_cbm' : 'CH_quantity_mt')
  return <FigureRow {...row} name="volume" label="CH_volume" unit={unit} />
})

interface RateFieldProps extends CargoFormProps {
  /** Of loading, and not of discharging. */
  isLoadRate?: boolean
  required?: boolean
}

export const RateField = observer(function RateField({ store, isLoadRate, required }: RateFieldProps) {
  const { form, set } = store
  return isLoadRate ? (
    <AmountRow
      required={required}
      label={translate('CH_load_rate')}
      amount={form.loadRate}
      onAmount={(loadRate) => set({ loadRate })}
      unit={{
        units: RateUnit,
        unit: form.loadRateUnit,
        onUnit: (loadRateUnit) => set({ loadRateUnit }),
      }}
    />
  ) : (
    <AmountRow
      required={required}
      label={translate('CH_discharge_rate')}
      amount={form.dischargeRate}
      onAmount={(dischargeRate) => set({ dischargeRate })}
      unit={{
        units: RateUnit,
        unit: form.dischargeRateUnit,
        onUnit: (dischargeRateUnit) => set({ dischargeRateUnit }),
      }}
    />
  )
})

interface ShipTypeFieldProps extends CargoFormProps {
  required?: boolean
  disabled?: boolean
}

/** Of the sector. Until one is chosen, any will do. */
export const ShipTypeField = observer(function ShipTypeField({ store, ...row }: ShipTypeFieldProps) {
  return (
    <OptionRow
      {...row}
      label={translate('CH_shipType')}
      placeholder={translate('CH_co_any')}
      options={getShipTypesByVesselType(store.selectedVesselType)}
      value={store.form.shipType}
      onOption={(shipType) => store.set({ shipType })}
    />
  )
})

const EARLIEST = new Date(1995, 1, 1)
const LATEST = new Date(2050, 1, 1)

interface PopupDateFieldProps extends Pick<DateRowProps, 'label' | 'placeholder' | 'required'> {
  value?: Date
  onOk(date: Date): void
  minDate?: Date
  maxDate?: Date
}

export const PopupDateField = observer(function PopupDateField({
  value,
  onOk,
  minDate = EARLIEST,
  maxDate = LATEST,
  ...row
}: PopupDateFieldProps) {
  return <DateRow {...row} date={value} min={minDate} max={maxDate} onDate={onOk} />
})
