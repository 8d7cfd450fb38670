import { Hono } from 'hono'
import { coverage } from './coverage'
import { reviewInvitations } from './invitations'
import { own } from './own'
import { registration } from './registration'
import { reviewMessages } from './reviewMessages'
import { site } from './site'

/** What a company is, what it says of itself, and what others say of it. */
export const company = new Hono()

for (const part of [registration, own, site, coverage, reviewInvitations, reviewMessages])
  company.route('/', part)
