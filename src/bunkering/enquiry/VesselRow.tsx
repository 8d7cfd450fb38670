import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { PickedVessel } from '@/components/named/VesselNameField'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

interface VesselRowProps {
  vessel?: PickedVessel
  onVessel(vessel: PickedVessel): void
  navigation: Pick<ScreenNavigation, 'navigate'>
  required?: boolean
}

const textOf = (value: unknown) => (value ? String(value) : undefined)

/** The vessel of an enquiry, found by its name. */
export const VesselRow = observer(function VesselRow({
  vessel,
  onVessel,
  navigation,
  required,
}: VesselRowProps) {
  const choose = () =>
    navigation.navigate('VesselPortSearch', {
      searches: 'vessel',
      hint: translate('MS_Search_for_Vessel'),
      naviCbfun: ({ vesselId, nameOfShip, imo, mmsi }) =>
        onVessel({
          vesselId: textOf(vesselId) ?? '',
          vesselName: textOf(nameOfShip) ?? '',
          imo: textOf(imo),
          mmsi: textOf(mmsi),
        }),
    })
  return (
    <FieldRow
      layout="beside"
      frame="line"
      label={translate('lang_Vessel_Name')}
      placeholder={translate('CH_Select')}
      required={required}
      value={vessel?.vesselName}
      onPress={choose}
    />
  )
})
