import { observer } from 'mobx-react-lite'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SelectRow, type SelectRowProps } from './SelectRow'

/** What the search for a vessel answers. */
export interface PickedVessel {
  vesselId: string
  vesselName: string
  imo?: string
  mmsi?: string
  gt?: number
  countryCode2d?: string
}

export interface VesselNameFieldProps extends Omit<SelectRowProps, 'ref' | 'text' | 'onPress'> {
  vesselName?: string
  setSelectedVessel?(vessel: PickedVessel): void
  /** A vessel that the search does not know will do too. It has no id. */
  canBeTyped?: boolean
  /** The form takes its tonnage, too. */
  withMeasures?: boolean
}

const textOf = (value: unknown) => (value ? String(value) : undefined)

/** The vessel of a form, found by its name. */
export const VesselNameField = observer(function VesselNameField({
  vesselName,
  setSelectedVessel,
  canBeTyped,
  withMeasures,
  layout = 'above',
  label = translate('lang_VesselName'),
  placeholder = translate('CH_Select'),
  ...row
}: VesselNameFieldProps) {
  const choose = () =>
    NavigationService.navigate('VesselPortSearch', {
      searches: 'vessel',
      withMeasures,
      hint: translate('MS_Search_for_Vessel'),
      onTyped: canBeTyped
        ? (name: string) => setSelectedVessel?.({ vesselId: '', vesselName: name })
        : undefined,
      naviCbfun: ({ vesselId, nameOfShip, imo, mmsi, gt, country_code }) =>
        setSelectedVessel?.({
          vesselId: textOf(vesselId) ?? '',
          vesselName: textOf(nameOfShip) ?? '',
          imo: textOf(imo),
          mmsi: textOf(mmsi),
          gt: Number(gt) || undefined,
          countryCode2d: textOf(country_code),
        }),
    })
  return (
    <SelectRow
      {...row}
      layout={layout}
      label={label}
      placeholder={placeholder}
      text={vesselName}
      onPress={choose}
    />
  )
})
