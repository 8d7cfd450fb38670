import { Hono } from 'hono'
import { CITY_LOOKUP_URL, IP_LOOKUP_URL, paths } from '@/core/settings/ApiEndpoints'
import { at, done, route } from './reply'

export interface Report {
  events: { element: string; [field: string]: unknown }[]
  [field: string]: unknown
}

/** The usage reports that came in, for whoever wants to look at them. */
export const reports: Report[] = []

const INVITATIONS = {
  entryDescriptions: [
    { entryDescriptionEN: 'Did you find what you need?', entryDescriptionCN: '找到您需要的内容了吗？' },
    { entryDescriptionEN: 'What can we do better?', entryDescriptionCN: '我们还有哪些地方可以改进？' },
  ],
  entryStatus: 'Active',
  afterSlideScreens: 2,
}

const place = { ip: '203.0.113.7', country: 'Singapore', city: 'Singapore' }

export const reporting = new Hono()
  .on('POST', [route(paths.reportData)[1], route(paths.reportDataV2)[1]], async (c) => {
    reports.push(await c.req.json())
    return done(c)
  })
  .on(...route(paths.feedbackInvitations), (c) => done(c, INVITATIONS))
  .get(at(IP_LOOKUP_URL), (c) => c.json({ ip: place.ip }))
  .get(at(CITY_LOOKUP_URL), (c) =>
    c.text(`if(window.IPCallBack) {IPCallBack(${JSON.stringify(place, null, 1)});}\r\n`),
  )
