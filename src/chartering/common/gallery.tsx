import { useLocalObservable } from 'mobx-react-lite'
import { CargoPrivacyPickerRow } from './CargoPrivacyPickerRow'

function Privacy() {
  const form = useLocalObservable(() => ({
    cargoStatus: '',
    setCargoStatus(status: string) {
      this.cargoStatus = status
    },
  }))
  return <CargoPrivacyPickerRow isRequired formStore={form} />
}

export const samples = { CargoPrivacyPickerRow: Privacy }
