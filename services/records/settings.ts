/** What the operator switches while the application runs, by name. */
export const settings = new Map([
  ['VESSEL_SEARCH_VISIBLED', '1'],
  ['APP_PORTCALL_ENABLED', 'true'],
])
