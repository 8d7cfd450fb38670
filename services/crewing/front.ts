/*
 * Answers the calls for the crewing lists (CVs, courses, agencies, training centres) and for the
 * banner above them. The handlers differ in how a request states its page; each turns that into a
 * start and a count and leaves the rest to `listed`, which filters through `rowsIn` and cuts out
 * the page.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/crewing/endpoints'
import { type HomeList, rowsIn } from '../home/lists'
import { sceneOf } from '../pictures'
import { done, nameIn, route } from '../reply'
import { lists } from './home'

/** The lists of what the business offers, also for its first screen, which shows a few rows of each. */
export const front = new Hono()

interface Narrowed {
  keyword?: string
  /** JSON text. */
  selection?: string
}

function listed(
  c: Context,
  list: HomeList,
  { keyword, selection = '[]' }: Narrowed,
  from: number,
  count: number,
) {
  // `selection` is JSON inside a text, so its default is the text of an empty list and not a list.
  const rows = rowsIn(c, list, { keyword, selection: JSON.parse(selection) })
  // The cut comes after the filter, so pages count the rows that match.
  return done(c, { list: rows.slice(from, from + count), config: { itemType: list.itemType } })
}

front.on(...route(paths.getAllCrewCV), (c) => {
  const { offset = 0, limit = 10, ...narrowed } = c.req.query()
  return listed(c, lists.cvs, narrowed, Number(offset), Number(limit))
})

front.on(...route(paths.getCrewCourse), async (c) => {
  const { pageSize, startPage, ...narrowed } = await c.req.json<
    Narrowed & { pageSize: number; startPage: number }
  >()
  // Pages count from 1: page 3 of 10 starts at row 20.
  return listed(c, lists.courses, narrowed, (startPage - 1) * pageSize, pageSize)
})

/**
 * Called once per list while the routes are set up; the function it returns handles the requests.
 */
const companyPage = (list: HomeList) => async (c: Context) => {
  const { pagination, ...narrowed } = await c.req.json<
    Narrowed & { pagination: { pageSize: number; pageIndex: number } }
  >()
  const { pageSize, pageIndex } = pagination
  return listed(c, list, narrowed, (pageIndex - 1) * pageSize, pageSize)
}
front.on(...route(paths.getCrewManning), companyPage(lists.agencies))
front.on(...route(paths.getCrewCenter), companyPage(lists.centres))

front.on(...route(paths.getCrewingBanner), (c) => {
  // Chosen in the reader's language, then packed as JSON text, as `bannerName` carries title and
  // text in one string.
  const words = {
    title: nameIn(c, { name: 'A crew for every ship', nameZh: '为每艘船配齐船员' }),
    text: nameIn(c, {
      name: 'Officers and ratings of 15 nations, with their monthly pay in view',
      nameZh: '来自15个国家的高级船员和普通船员，月薪一目了然',
    }),
  }
  // Its words are the application's to write.
  return done(c, [{ bannerUrl: sceneOf(' ', 710, 220), bannerName: JSON.stringify(words) }])
})
