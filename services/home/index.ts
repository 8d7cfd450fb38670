/*
 * Puts the home screen's routes together in one Hono app: the routers of the neighbouring modules
 * first, then the handlers for tasks, news, start-up checks and banners. The records come from
 * elsewhere; the code here picks a language, cuts out a page and wraps the result with `done`.
 */
import { Hono } from 'hono'
import { appDomainPrefix, paths as shared } from '@/core/settings/ApiEndpoints'
import { paths } from '@/home/endpoints'
import { heldTo } from '../contract'
import { sceneOf } from '../pictures'
import { newsIn } from '../records/news'
import { portsIn } from '../records/portsIn'
import { done, pageOf, route } from '../reply'
import { userOf } from '../session'
import * as contract from './contract'
import { newsList } from './lists'
import { programmes } from './programmes'
import { search } from './search'
import { tasksOf } from './tasks'

export const home = new Hono()
// Hono runs matching handlers in the order they were registered, so what `heldTo` returns has to
// be mounted before the routes it applies to.
home.route('/', heldTo({ paths, ...contract }))
home.route('/', newsList)
home.route('/', search)
home.route('/', programmes)

home.on(...route(paths.getHomeMyTasksInfo), (c) => done(c, portsIn(c, tasksOf(userOf(c)))))

home.on(...route(paths.news), (c) => {
  // Query values arrive as texts while the defaults are numbers, hence `Number` below. An offset
  // of 20 and a limit of 10 give items 20 to 29; an offset past the end gives an empty list.
  const { channel, offset = 0, limit = 10 } = c.req.query()
  const found = newsIn(c.req.header('language'), channel)
  return done(c, found.slice(Number(offset), Number(offset) + Number(limit)))
})

home.on(...route(paths.newsSearch2), async (c) => {
  const { keyword = '', page } = await c.req.json<{
    keyword?: string
    page?: { pageNo: number; pageSize: number }
  }>()
  // An empty keyword keeps every item that has a subject. Unlike the search in search.ts, this
  // comparison heeds upper and lower case.
  const found = newsIn(c.req.header('language')).filter(({ subject }) => subject?.includes(keyword))
  return done(c, pageOf(found, page))
})

home.on(...route(paths.newsHistory), (c) => done(c))

// Nothing interrupts the start of the application: no campaign, and no release newer than the one that asks.
home.on(...route(paths.activityPage), (c) => done(c, { records: [] }))
home.on(...route(shared.versionControl), (c) => done(c, {}))
home.on(...route(shared.appUpgrade), (c) => done(c, {}))

const BANNERS = [
  ['Bunkers in 300 ports', '300个港口的燃油供应', 'BunkerNavigator'],
  ['Provisions before the pilot leaves', '引航员离船前送达伙食', 'ShipSupplyNavigator'],
  ['Cargo for your open vessel', '为您的空船找货', 'CharteringNavigator'],
]

/**
 * Within the callback `route` is the screen's name from the row and hides the imported function.
 * The picture is drawn with the title in the chosen language, so it changes along with
 * `bannerName`.
 */
const bannersIn = (isChinese: boolean) =>
  BANNERS.map(([name = '', nameZh = '', route = ''], index) => {
    const picture = sceneOf(isChinese ? nameZh : name, 710, 220)
    const linkedUrl = `${appDomainPrefix}${route}`
    return {
      id: String(index + 1),
      bannerKey: `BANNER_${index + 1}`,
      bannerName: isChinese ? nameZh : name,
      bannerNameZh: nameZh,
      bannerImageUrl: picture,
      bannerUrl: linkedUrl,
      bannerUrlZh: linkedUrl,
      linkedUrl,
    }
  })

home.on(...route(shared.banners), (c) => done(c, bannersIn(c.req.query('lang') === 'zh')))
// This service numbers the languages.
home.on(...route(shared.bannersCarousel), (c) => done(c, bannersIn(c.req.query('language') === '1')))
