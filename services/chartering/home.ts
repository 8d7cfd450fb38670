import { getCharteringCargoFilter, getCharteringVesselFilter } from '@/core/settings/ApiEndpoints'
import * as paths from '@/home/endpoints'
import { charteringTypes } from '@/kit/found/searchTypes'
import { field } from '../home/filters'
import { homeLists, ROW } from '../home/lists'
import type { Hit } from '../home/search'
import { ports } from '../records/ports'
import { cargoes } from './cargoes'
import { openVessels } from './vessels'

export const listsAtHome = homeLists(
  {
    ...{ id: 6, path: paths.getCharteringCargo, name: ['Open Cargoes', '公开货盘'], itemType: ROW.cargo },
    rows: cargoes,
    filter: {
      path: getCharteringCargoFilter,
      fields: [
        field('Cargo', '货物', 'cargoName', 'details'),
        field('Loading port', '装货港', 'potentialLoadingPort', 'details'),
      ],
    },
  },
  {
    ...{ id: 7, path: paths.getCharteringVessel, name: ['Open Vessels', '公开船盘'], itemType: ROW.vessel },
    rows: openVessels,
    filter: {
      path: getCharteringVesselFilter,
      fields: [field('Ship type', '船型', 'shipType')],
      hasPlaces: true,
    },
  },
)

const portZh = (name: string) => ports.find((port) => port.name === name)?.nameZh

export const hits = (): Hit[] => [
  ...cargoes().map(({ id, nameZh, details }) => ({
    dataId: id,
    tag: charteringTypes.Cargo,
    charterType: 'VC',
    ...{ name: details.cargoName, nameZh },
    ...{ portName1: details.potentialLoadingPort, portName2: details.potentialDischargingPort },
    ...{
      portNameZh1: portZh(details.potentialLoadingPort),
      portNameZh2: portZh(details.potentialDischargingPort),
    },
    ...{ laycanFrom: details.laycan, laycanTo: details.laycanEnd },
  })),
  ...openVessels().map(({ id, name, countryCode, sector, port, openDate }) => ({
    dataId: id,
    tag: charteringTypes.Vessel,
    ...{ name, nameZh: name, countryCode, vesselType: sector },
    ...{ portName1: port.name, portNameZh1: port.nameZh, laycanFrom: openDate },
  })),
]
