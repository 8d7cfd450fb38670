import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'

/** Serves the built browser version as a plain web server would. */
const site = new Hono()
site.use(serveStatic({ root: 'dist/e2e' }))
site.get('*', serveStatic({ path: 'dist/e2e/index.html' }))

serve({ fetch: site.fetch, port: 4100, hostname: 'localhost' })
