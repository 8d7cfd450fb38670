import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { ledTo, origins } from '@services/ledTo'
import { Hono } from 'hono'
import { SERVICES, SITE } from './addresses'

const root = process.env.SITE_FOLDER || 'dist/e2e'

/** Serves the built browser version as a plain web server would. */
const site = new Hono()

// The build names the servers of its stage; the services of this run stand in for them.
site.use(async (c, next) => {
  await next()
  if (origins.includes(SERVICES) || !c.req.path.endsWith('.js')) return
  c.res = new Response(ledTo(SERVICES, await c.res.text()), c.res)
  // A longer port makes the file longer than it was.
  c.header('content-length', undefined)
})
site.use(serveStatic({ root }))
site.get('*', serveStatic({ path: `${root}/index.html` }))

serve({ fetch: site.fetch, port: Number(new URL(SITE).port), hostname: 'localhost' })
