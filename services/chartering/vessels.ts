import { inDays } from '../market/times'
import { companies } from '../records/companies'
import { sampleId, turn } from '../records/lists'
import { portAt } from '../records/ports'
import { vessels } from '../records/vessels'

const OPEN_PORTS = ['SGSIN', 'CNSHA', 'NLRTM', 'ZADUR', 'BRSSZ', 'AEFJR', 'KRPUS'] as const

const owners = companies.filter(({ bizType }) => bizType === 'shipowner')

const onMarket = vessels.filter(({ sector }) => ['DRY BULK', 'TANKER', 'CONTAINER'].includes(sector))

/** Vessels that look for a cargo. The first has found one. */
export const openVessels = () =>
  onMarket.slice(0, 24).map((vessel, index) => {
    const port = portAt(turn(OPEN_PORTS, index))
    return {
      id: sampleId('1871000000000000001', index),
      vesselId: vessel.imo,
      name: vessel.name_of_ship,
      countryCode: vessel.country_code,
      shipType: vessel.ship_type,
      sector: vessel.sector,
      deadweight: vessel.deadweight,
      ...{ port, openPort: port.name, openDate: inDays(index * 2 - 1), company: turn(owners, index) },
    }
  })
