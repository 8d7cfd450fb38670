import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { OptionRow } from '@/kit/form/rows'
import { getCargoStatusUnits } from './units'

const MARKET = 'MARKET_ORDER'

interface CargoPrivacyPickerRowProps {
  formStore: { cargoStatus?: string; setCargoStatus(status: string): void }
  isRequired?: boolean
}

/** Whether the market sees a cargo, as a choice of two. Nothing chosen means that it does. */
export const CargoPrivacyPickerRow = observer(function CargoPrivacyPickerRow({
  formStore,
  isRequired,
}: CargoPrivacyPickerRowProps) {
  const { cargoStatus } = formStore
  const preset = translate('CH_Select_Cargo_Privacy_Status_Default')
  const options = getCargoStatusUnits().map((option) =>
    cargoStatus || option.value !== MARKET ? option : { ...option, label: preset },
  )
  return (
    <OptionRow
      required={isRequired}
      label={translate('CH_Select_Cargo_Privacy_Status')}
      options={options}
      value={cargoStatus || MARKET}
      onOption={(status) => formStore.setCargoStatus(status)}
    />
  )
})
