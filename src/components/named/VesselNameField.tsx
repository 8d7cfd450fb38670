import { observer } from 'mobx-react-lite'
import { type ComponentType, type Ref, useRef } from 'react'
import { translate } from '@/i18n/translate'
import { SelectRow, type SelectRowProps } from './SelectRow'

/** What the search for a vessel answers. */
export interface PickedVessel {
  vesselId: string
  vesselName: string
  imo?: string
  mmsi?: string
}

export interface VesselPickerHandle {
  show(): void
}

type VesselPicker = ComponentType<{
  ref?: Ref<VesselPickerHandle>
  onVesselSelect?(vessel: PickedVessel): void
}>

let Picker: VesselPicker | undefined

/** The business that searches vessels gives its picker here when the application starts. */
export const setVesselPicker = (picker: VesselPicker) => {
  Picker = picker
}

export interface VesselNameFieldProps extends Omit<SelectRowProps, 'ref' | 'text' | 'onPress'> {
  vesselName?: string
  setSelectedVessel?(vessel: PickedVessel): void
}

export const VesselNameField = observer(function VesselNameField({
  vesselName,
  setSelectedVessel,
  label = translate('lang_VesselName'),
  ...row
}: VesselNameFieldProps) {
  const picker = useRef<VesselPickerHandle>(null)
  return (
    <>
      <SelectRow {...row} label={label} text={vesselName} onPress={() => picker.current?.show()} />
      {Picker && <Picker ref={picker} onVesselSelect={setSelectedVessel} />}
    </>
  )
})
