/** Where a master can get the cash, by the codes that orders keep. */
export const locations = {
  ANCHORAGE: 'MS_at_anchorage',
  BERTH: 'MS_at_berth',
  SHIPYARD: 'MS_in_shipyard',
} as const

export type CashLocation = keyof typeof locations

const isKnown = (code: string): code is CashLocation => code in locations

/** The key of its text. What is not known speaks for itself. */
export const getLocation = (code = '') => (isKnown(code) ? locations[code] : code)
