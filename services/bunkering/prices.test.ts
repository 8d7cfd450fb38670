import { DAY } from '../market/times'
import { latestPrices, pricedPorts, priceHistory } from './priceModel'

test('twenty ports have prices of every trading day, and each day continues the last', () => {
  expect(pricedPorts).toHaveLength(20)
  for (const port of pricedPorts) {
    const history = priceHistory(port, Date.now() - 730 * DAY)
    expect(history.length).toBeGreaterThan(500)
    expect(history[0]?.gradePrices).toEqual(latestPrices(port))
    for (const [index, { date, gradePrices }] of history.entries()) {
      expect([0, 6]).not.toContain(new Date(date).getUTCDay())
      const before = history[index + 1]?.gradePrices[0]?.priceAtLastUpdate
      const { priceAtLastUpdate = 0, diff } = gradePrices[0] ?? {}
      if (before) expect(priceAtLastUpdate - before).toBeCloseTo(diff ?? 0)
      expect(priceAtLastUpdate).toBeGreaterThan(350)
      expect(priceAtLastUpdate).toBeLessThan(750)
    }
  }
})
