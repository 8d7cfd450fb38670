import { englishTables } from '.'

/** They come with the first code that loads after the start: `scripts/asyncRequire.js` waits for them. */
englishTables.push(
  () => require('./account.json'),
  () => require('./alliance.json'),
  () => require('./bunkering.json'),
  () => require('./chartering.json'),
  () => require('./chat.json'),
  () => require('./credit.json'),
  () => require('./crewing.json'),
  () => require('./insurance.json'),
  () => require('./marineservices.json'),
  () => require('./minisite.json'),
  () => require('./mybusiness.json'),
  () => require('./portagency.json'),
  () => require('./rfq.json'),
  () => require('./serviceprovider.json'),
  () => require('./shipsales.json'),
  () => require('./shipsupply.json'),
  () => require('./tools.json'),
)
