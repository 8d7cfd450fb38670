/*
 * Merges the Indonesian tables into one flat record, which translate.ts imports when that language
 * is first needed. The order of the spreads matters for a key that stands in two tables: the later
 * one wins, so words goes over account. A key that is in none falls back to English.
 */
import account from './account.json'
import alliance from './alliance.json'
import bunkering from './bunkering.json'
import chartering from './chartering.json'
import chat from './chat.json'
import credit from './credit.json'
import crewing from './crewing.json'
import home from './home.json'
import insurance from './insurance.json'
import marineservices from './marineservices.json'
import minisite from './minisite.json'
import mybusiness from './mybusiness.json'
import portagency from './portagency.json'
import rfq from './rfq.json'
import serviceprovider from './serviceprovider.json'
import shared from './shared.json'
import shipsales from './shipsales.json'
import shipsupply from './shipsupply.json'
import tools from './tools.json'
import words from './words.json'

export default {
  ...account,
  ...alliance,
  ...bunkering,
  ...chartering,
  ...chat,
  ...credit,
  ...crewing,
  ...home,
  ...insurance,
  ...marineservices,
  ...minisite,
  ...mybusiness,
  ...portagency,
  ...rfq,
  ...serviceprovider,
  ...shared,
  ...shipsales,
  ...shipsupply,
  ...tools,
  ...words,
}
