import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { done } from './reply'
import { troubled } from './trouble'

/** Stands in for the operator's servers: the same handlers answer tests in the process and a browser on loopback. */
export const services = new Hono()

services.use(cors({ origin: (origin) => origin, exposeHeaders: ['authorization'] }))
services.use(troubled)

services.get('/health', (c) => done(c, 'ready'))
