/*
 * Logs a tap on the first page under a joined name: 'Vessel' is sent as SnpHomepage_ClickVessel.
 */
import { AnalyticsModuleName, logTapButtonEvent } from '@/core/analytics/analytics'

type Tapped = 'BuyShips' | 'SellShips' | 'NewBuilding' | 'VesselType' | 'Label' | 'Vessel'

/** What is used of the first page. */
export const countTap = (tapped: Tapped) =>
  void logTapButtonEvent({
    buttonName: `SnpHomepage_Click${tapped}`,
    screenClass: 'SnpHomepage',
    moduleName: AnalyticsModuleName.SHIP_SALES,
  })
