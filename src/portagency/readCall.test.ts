import { readCall, readRow } from './readCall'
import { readAccount } from './readCosts'

test('a time that comes as text is the same moment on every page', () => {
  const eta = '2026-12-20T08:00:00'
  const moment = Date.UTC(2026, 11, 20, 8)
  expect(readCall({ eta } as never).details.eta).toBe(moment)
  expect(readCall({ details: { eta } } as never).details.eta).toBe(moment)
  expect(readRow({ eta, ata: moment, atd: '' } as never)).toEqual({ eta: moment, ata: moment })
  expect(readAccount({ details: { ata: '2026-12-20 08:00:00' } } as never)).toMatchObject({
    details: { ata: moment },
  })
})
