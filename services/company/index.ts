import { Hono } from 'hono'
import { paths } from '@/mybusiness/endpoints'
import { heldTo } from '../contract'
import * as contract from './contract'
import { coverage } from './coverage'
import { reviewInvitations } from './invitations'
import { own } from './own'
import { positions } from './positions'
import { registration } from './registration'
import { site } from './site'

/** What a company is, what it says of itself, and what others say of it. */
export const company = new Hono()

company.route('/', heldTo({ paths, ...contract }))
for (const part of [registration, own, site, coverage, reviewInvitations, positions]) company.route('/', part)
