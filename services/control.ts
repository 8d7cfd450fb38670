import { Hono } from 'hono'
import { sentTo } from './outbox'
import { resetRecords } from './records/lists'
import { done } from './reply'
import { clearTrouble, makeTrouble, type Trouble } from './trouble'

/** For whoever tries the application out: bad servers, fresh records, and what went out by SMS and e-mail. */
export const control = new Hono()

control.get('/health', (c) => done(c, 'ready'))

control.post('/trouble', async (c) => {
  const { path, ...trouble } = await c.req.json<Trouble & { path: string }>()
  makeTrouble(path, trouble)
  return done(c)
})

control.delete('/trouble', (c) => {
  clearTrouble()
  return done(c)
})

control.post('/reset', (c) => {
  resetRecords()
  return done(c)
})

control.get('/codes/:address', (c) => done(c, sentTo(c.req.param('address'))))
