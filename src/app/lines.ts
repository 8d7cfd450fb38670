import { bunkering } from '@/bunkering'
import { chartering } from '@/chartering'
import { setLinesInChat } from '@/chat/lines'
import { setRecommendations } from '@/components/display/recommendations'
import { setPermissions } from '@/core/roles/permissions'
import { Role } from '@/core/roles/roles'
import { crewing } from '@/crewing'
import { setLinesAtHome } from '@/home/businesses'
import { translate } from '@/i18n/translate'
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

const { Bunkering, Chartering, Crewing, Insurance, MarlineService, PortAgency, SaleNPurchase, ShipSupply } =
  Role

/** Which of them a deal of each line may call for next. */
const NEXT: Partial<Record<string, readonly string[]>> = {
  [Chartering]: [Bunkering, PortAgency, ShipSupply, Insurance],
  [ShipSupply]: [MarlineService, PortAgency, Bunkering, Crewing],
  [MarlineService]: [ShipSupply, PortAgency, Bunkering, Crewing],
  [SaleNPurchase]: [Insurance, Crewing, MarlineService, PortAgency],
  [Crewing]: [PortAgency, ShipSupply, MarlineService, Insurance],
  [PortAgency]: [Bunkering, ShipSupply, MarlineService, Crewing],
  [Bunkering]: [PortAgency, ShipSupply, MarlineService, Insurance],
}

const waysOnFrom = (code: string) =>
  // The services of port calls have codes of their own.
  (NEXT[code] ?? NEXT[MarlineService] ?? []).flatMap((next) => {
    const tile = lines.find((line) => line.code === next)?.tile
    return tile ? { ...tile, title: translate(tile.title) } : []
  })

/** Hands what the lines say about themselves to those who ask for it. */
export function connectLines() {
  const permissions = Object.assign({}, ...lines.map((line) => line.permissions))
  setPermissions(() => permissions)
  setLinesAtHome(lines)
  setLinesInChat(lines)
  setTrades((code) => lines.find((line) => line.code === code)?.trade)
  setRecommendations(waysOnFrom)
  setServicesOnMap(lines.map(({ code, tile }) => ({ code, ...tile })))
}
