import { isOver } from '@/common/dates'
import { type Fault, missing } from '@/components/forms/Check'
import type { Port } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { COMM_VALUE, type CommValue } from '../records'

/** What a charterer says about a cargo, or about the vessel to be hired. Figures are as they are typed. */
export interface CargoFields {
  cargoName: string
  /** Of a name that was found by a search. */
  cargoNameId: string
  /** Empty or "Any" for every type of the sector. */
  shipType: string
  loadingPort?: Partial<Port>
  dischargingPort?: Partial<Port>
  /** Where a vessel is hired. */
  deliveryPort?: Partial<Port>
  laycanFrom?: Date
  laycanTo?: Date
  /** Tonnes. */
  volume: string
  /** Cubic metres. */
  capacity: string
  /** Of container ships, in TEU. */
  volumeFrom: string
  volumeTo: string
  duration: string
  durationUnit: string
  loadRate: string
  loadRateUnit: string
  dischargeRate: string
  dischargeRateUnit: string
  privateStatus: boolean
  anonymousStatus: boolean
  businessType: CommValue
}

export const emptyCargo = (): CargoFields => ({
  cargoName: '',
  cargoNameId: '',
  shipType: '',
  volume: '',
  capacity: '',
  volumeFrom: '',
  volumeTo: '',
  duration: '',
  durationUnit: 'Months',
  loadRate: '',
  loadRateUnit: 'MT_DAY',
  dischargeRate: '',
  dischargeRateUnit: 'MT_DAY',
  privateStatus: false,
  anonymousStatus: false,
  businessType: COMM_VALUE.NoComm,
})

const LONGEST = 6

/** Figures of a cargo are short: of a longer one the end goes. */
export function limited(figure: string) {
  if (figure.length <= LONGEST) return figure
  Toast.info(translate('CH_exceedLimitation'))
  return figure.slice(0, LONGEST).replace(/\.$/, '')
}

function laycanFault({ laycanFrom, laycanTo }: CargoFields, from: string, to: string): Fault | undefined {
  if (!laycanFrom) return missing('laycan', from)
  if (!laycanTo) return missing('laycan', to)
  if (isOver(laycanFrom)) return { at: 'laycan', message: translate('CH_laycan_is_over') }
}

function sizeFault({ volume, capacity }: CargoFields) {
  if (!Number(volume) && !Number(capacity)) return missing('size', 'CH_Capacity_or_Volume')
}

export function voyageFault(cargo: CargoFields): Fault | undefined {
  if (!cargo.loadingPort) return missing('ports', 'CH_financing_application_loadingp')
  if (!cargo.dischargingPort) return missing('ports', 'CH_dischargingport')
  return (
    laycanFault(cargo, 'CH_Laycan_From', 'CH_Laycan_To') ??
    (cargo.cargoName ? sizeFault(cargo) : missing('cargoName', 'CH_addcargo_details_cargoname'))
  )
}

export function hireFault(cargo: CargoFields, isContainer: boolean): Fault | undefined {
  if (!cargo.deliveryPort) return missing('ports', 'CH_deliveryPort')
  const fault = laycanFault(cargo, 'CH_deliveryLaycanFrom', 'CH_deliveryLaycanTo')
  if (fault || !isContainer) return fault ?? sizeFault(cargo)
  const { volumeFrom, volumeTo } = cargo
  if (!Number(volumeFrom)) return missing('size', 'CH_Volume_From')
  if (!Number(volumeTo)) return missing('size', 'CH_Volume_To')
  if (Number(volumeFrom) > Number(volumeTo)) {
    const words = ['CH_Volume_From', 'CH_not_more_than', 'CH_Volume_To'].map(translate)
    return { at: 'size', message: phrase(...words) }
  }
}
