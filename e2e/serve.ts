import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { SERVICES, SITE } from './addresses'

const root = process.env.SITE_FOLDER || 'dist/e2e'

/** Serves the built browser version as a plain web server would. */
const site = new Hono()

// The build names the services' usual address; those of this run may listen elsewhere.
site.use(async (c, next) => {
  await next()
  if (SERVICES === SOURCE_URL || !c.req.path.endsWith('.js')) return
  c.res = new Response((await c.res.text()).replaceAll(SOURCE_URL, SERVICES), c.res)
  // A longer port makes the file longer than it was.
  c.header('content-length', undefined)
})
site.use(serveStatic({ root }))
site.get('*', serveStatic({ path: `${root}/index.html` }))

serve({ fetch: site.fetch, port: Number(new URL(SITE).port), hostname: 'localhost' })
