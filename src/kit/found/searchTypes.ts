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

export const charteringTypes = { Cargo: 'Cargo', Vessel: 'Vessel' } as const
export const crewingTypes = { TrainingCourses: 'TrainingCourses', CV: 'CV' } as const
export const crewingPriceTypes = { QUOTE: 'QUOTE' } as const
