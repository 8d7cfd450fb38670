/*
 * Feeds accountText 80,000 characters, as plain words and as a currency, and expects a bounded
 * text from both.
 */
import { accountText } from './accountMessage'

const endless = 'USD '.repeat(20_000)

test.each([
  ['a final account', endless],
  ['a currency', JSON.stringify({ localTotal: 1, usdTotal: 1, selectedCurrency: endless })],
])('%s that somebody has sent without an end fills no more than a page of the chat', (_, message) =>
  expect(accountText(message).length).toBeLessThan(1100),
)
