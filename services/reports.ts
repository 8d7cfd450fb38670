import { Hono } from 'hono'
import {
  CITY_LOOKUP_URL,
  HRBMockURL,
  IP_LOOKUP_URL,
  PortCalls_URL,
  reportData,
  reportDataV2,
  targetedFeedback,
} from '@/core/settings/ApiEndpoints'
import { at, done } from './reply'

export interface Report {
  events: { element: string; [field: string]: unknown }[]
  [field: string]: unknown
}

/** The usage reports that came in, for whoever wants to look at them. */
export const reports: Report[] = []

/** What users said of the way a request was sent. */
export const feedback: Record<string, unknown>[] = []

const place = { ip: '203.0.113.7', country: 'Singapore', city: 'Singapore' }

export const reporting = new Hono()
  .on('POST', [at(PortCalls_URL, reportData), at(PortCalls_URL, reportDataV2)], async (c) => {
    reports.push(await c.req.json())
    return done(c)
  })
  .post(at(HRBMockURL, targetedFeedback), async (c) => {
    feedback.push(await c.req.json())
    return done(c)
  })
  .get(at(IP_LOOKUP_URL), (c) => c.json({ ip: place.ip }))
  .get(at(CITY_LOOKUP_URL), (c) =>
    c.text(`if(window.IPCallBack) {IPCallBack(${JSON.stringify(place, null, 1)});}\r\n`),
  )
