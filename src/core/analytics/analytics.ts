import { AlertConfirmStatus } from '@/common/access'
import { analytics } from '@/platform/analytics'

export const AnalyticsModuleName = {
  CHARTERING: 'Chartering',
  SHIP_SUPPLY: 'ShipSupply',
  MARINE_SERVICES: 'MarineServices',
  SHIP_SALES: 'ShipSales',
  CREWING: 'Crewing',
  PORT_AGENCY: 'PortAgency',
  BUNKERING: 'Bunkering',
  INSURANCE: 'Insurance',
  RiverDiversion: 'RiverDiversion',
} as const

export interface TapEvent {
  buttonName?: string
  screenClass?: string
  moduleName?: (typeof AnalyticsModuleName)[keyof typeof AnalyticsModuleName]
  itemId?: string | number
}

const TAG = '[AnalyticsUtils]'

/** Nobody is counted who has not agreed to it. It never gets in the user's way: a failure ends here. */
async function log(name: string, params?: object) {
  if (!AlertConfirmStatus.policy) return
  console.log(TAG, name, params)
  try {
    await analytics.logEvent(name, params)
  } catch (error) {
    console.warn(TAG, error)
  }
}

export async function logTapButtonEvent({ buttonName, screenClass, moduleName, itemId }: TapEvent = {}) {
  if (!buttonName) return console.warn(TAG, 'a tap without a button name')
  await log('tap_button', {
    button_name: buttonName,
    tap_time: Date.now(),
    ...(screenClass && { screen_class: screenClass }),
    ...(moduleName && { module_name: moduleName }),
    ...(itemId && { item_id: itemId }),
  })
}

export const logCustomEvent = ({ name, params }: { name: string; params?: object }) => log(name, params)

export const logSelectItemEvent = (selection: object) => log('select_item', selection)

export const logScreenView = (screenName: string, screenClass: string) =>
  log('screen_view', { screen_name: screenName, screen_class: screenClass })

export const AnalyticsUtils = { logTapButtonEvent, logCustomEvent, logSelectItemEvent, logScreenView }
