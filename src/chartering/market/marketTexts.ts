/*
 * Makes the title of a vessel or a cargo and the detail rows of a vessel from their records.
 * Whether the poster is anonymous decides what goes through `getUndisClosedStr`.
 */
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { getVesselTypeNameByCode } from '@/common/VesselTypes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { DetailChild } from '@/kit/record/ItemInfoRow'
import { isTimeCharter } from '../common/dealRows'
import { getUndisClosedStr, isAnonymous, whole } from '../common/terms'
import type { CargoEnquiry, OpenVessel } from '../records'

/** "Northern Light (Dry Bulk)" */
export function vesselTitle(vessel: OpenVessel) {
  const name = getUndisClosedStr(isAnonymous(vessel), vessel.vesselName)
  return vessel.vesselType ? `${name} (${getVesselTypeNameByCode(vessel.vesselType)})` : name
}

/**
 * For texts that stand in for a cargo's name; a real name is shown without the label.
 */
const cargoLabelled = (name: string) => labelled(translate('addcargo_details_cargoname'), name)

/** Of a vessel that is hired, where it is taken over. */
export function cargoTitle(cargo: CargoEnquiry) {
  // Comes before the test for anonymity, so a time charter shows its delivery port even when its
  // poster is anonymous.
  if (isTimeCharter(cargo)) return cargo.deliveryPort?.portName || EMPTY_PLACEHOLDER
  if (isAnonymous(cargo)) return cargoLabelled(getUndisClosedStr())
  // `||` treats an empty name like a missing one.
  return cargo.cargoName || cargoLabelled(EMPTY_PLACEHOLDER)
}

/** Where and when it is free, and what it is. */
export const vesselRows = (vessel: OpenVessel): DetailChild[] => [
  { title: translate('CH_Open_Port'), content: vessel.openPortName },
  { title: translate('CH_opendate'), content: vessel.openDate ? format(vessel.openDate) : undefined },
  { title: translate('CH_DWT'), content: vessel.dwt ? whole(vessel.dwt) : undefined },
  {
    title: translate('CH_built_year'),
    content: getUndisClosedStr(isAnonymous(vessel), vessel.year ? String(vessel.year) : undefined),
  },
]
