/** What a hit belongs to, as the search service names it. */
export const SearchTypes = {
  vessel: 'Vessel',
  port: 'Port',
  supply: 'Supply',
  company: 'Company',
  chartering: 'Chartering',
  bunkering: 'Bunkering',
  marineService: 'MarineService',
  portAgency: 'PortAgency',
  crewing: 'Crewing',
  shipSales: 'ShipSales',
  news: 'News',
  /** A tool of the application. */
  custom: 'Custom',
} as const

/** Keys of texts. */
export const SearchTypeTitles: Record<string, string | undefined> = {
  [SearchTypes.vessel]: 'lang_Vessel',
  [SearchTypes.port]: 'lang_Port',
  [SearchTypes.supply]: 'HM_ship_supply',
  [SearchTypes.company]: 'CD_company',
  [SearchTypes.chartering]: 'HM_chartering',
  [SearchTypes.bunkering]: 'HM_bunkering',
  [SearchTypes.marineService]: 'HM_marine_services',
  [SearchTypes.portAgency]: 'HM_port_agency',
  [SearchTypes.crewing]: 'HM_crewing',
  [SearchTypes.shipSales]: 'HM_ship_sales',
  [SearchTypes.news]: 'lang_News',
  [SearchTypes.custom]: 'lang_tools',
}

/**
 * The `as const` keeps the literal types, so Cargo has the type 'Cargo' and not string. Vessel is
 * the same text as SearchTypes.vessel, so the value alone does not tell which of the two is meant.
 */
export const charteringTypes = { Cargo: 'Cargo', Vessel: 'Vessel' } as const
/**
 * Key and value are the same text, but code should go through the key: a misspelt key does not
 * compile.
 */
export const crewingTypes = { TrainingCourses: 'TrainingCourses', CV: 'CV' } as const
export const crewingPriceTypes = { QUOTE: 'QUOTE' } as const
