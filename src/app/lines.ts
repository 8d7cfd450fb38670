import { bunkering } from '@/bunkering'
import { chartering } from '@/chartering'
import { setLinesInChat } from '@/chat/lines'
import { setPermissions } from '@/core/roles/permissions'
import { crewing } from '@/crewing'
import { setLinesAtHome } from '@/home/businesses'
import { insurance } from '@/insurance'
import { marineServices } from '@/marineservices'
import { portAgency } from '@/portagency'
import type { Line } from '@/rfq'
import { setTrades } from '@/rfq/trade/trades'
import { shipSales } from '@/shipsales'
import { shipSupply } from '@/shipsupply'
import { setServicesOnMap } from '@/vessels/search/services'

/** All lines of business, in the order in which they are offered. */
export const lines: readonly Line[] = [
  chartering,
  shipSupply,
  marineServices,
  shipSales,
  crewing,
  portAgency,
  bunkering,
  insurance,
]

/** Hands what the lines say about themselves to those who ask for it. */
export function connectLines() {
  const permissions = Object.assign({}, ...lines.map((line) => line.permissions))
  setPermissions(() => permissions)
  setLinesAtHome(lines)
  setLinesInChat(lines)
  setTrades((code) => lines.find((line) => line.code === code)?.trade)
  setServicesOnMap(lines.map(({ code, tile }) => ({ code, ...tile })))
}
