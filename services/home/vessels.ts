/*
 * Derives two sample lists from the vessel records: ships open for cargo and ships for sale. Both
 * take a fixed slice and fill in ports, dates, owners or prices by row number, so the order of the
 * records decides which ship gets what.
 */
import { sceneOf } from '../pictures'
import { companies } from '../records/companies'
import { countryOf } from '../records/countries'
import { sampleId } from '../records/lists'
import { portAt } from '../records/ports'
import { vessels } from '../records/vessels'
import { inDays, turn } from './cargoes'

const OPEN_PORTS = ['SGSIN', 'CNSHA', 'NLRTM', 'ZADUR', 'BRSSZ', 'AEFJR', 'KRPUS'] as const

const owners = companies.filter(({ bizType }) => bizType === 'shipowner')

const onMarket = vessels.filter(({ sector }) => ['DRY BULK', 'TANKER', 'CONTAINER'].includes(sector))

/** Vessels that look for a cargo. The first has found one. */
export const openVessels = () =>
  onMarket.slice(0, 24).map((vessel, index) => {
    const port = portAt(turn(OPEN_PORTS, index))
    // `inDays` is asked for -1, 1, 3 and so on, two days apart; only the first date lies before
    // today.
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

/**
 * In millions; `shipsForSale` multiplies by 1e6.
 */
const PRICES = [7.4, 18.9, 12.6, 31.5, 5.2, 24]

export const shipsForSale = () =>
  vessels.slice(12, 30).map((vessel, index) => {
    const price = turn(PRICES, index) * 1e6
    // Row 0 asks from 7.4 to about 8.14 million. Row 1 has no lower price and row 2 no upper one,
    // repeating every four rows, so a reader must handle either bound missing.
    return {
      id: sampleId('1872000000000000001', index),
      vesselImages: [{ imagePath: sceneOf(vessel.ship_type, 300, 300) }],
      vesselType: vessel.ship_type,
      dwt: vessel.deadweight,
      builtYear: vessel.year,
      builtCountry: vessel.country_of_build,
      minPrice: index % 4 === 1 ? undefined : price,
      maxPrice: index % 4 === 2 ? undefined : price * 1.1,
      demolition: Number(vessel.year) < 2008,
      countryName: countryOf(vessel.country_code)?.name,
    }
  })
