import type { Business } from './market/business'

/** One a line, in any order. Each loads by itself, so that one that fails stops no other. */
export const businesses: Record<string, () => { business: Business }> = {
  bunkering: () => require('./bunkering'),
  chartering: () => require('./chartering'),
  crewing: () => require('./crewing'),
  insurance: () => require('./insurance'),
  marineservices: () => require('./marineservices'),
  portagency: () => require('./portagency'),
  shipsales: () => require('./shipsales'),
  shipsupply: () => require('./shipsupply'),
}
