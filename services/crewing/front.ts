import { type Context, Hono } from 'hono'
import { paths } from '@/crewing/endpoints'
import { sceneOf } from '../pictures'
import { done, nameIn, route } from '../reply'
import { agencies, courses } from './courses'

const ROWS = { company: 3, course: 8 }

/** The first screen of the business: what it offers, a few of each. */
export const front = new Hono()

front.on(...route(paths.getCrewCourse), async (c) => {
  const { pageSize = 3, startPage = 1 } = await c.req.json<{ pageSize?: number; startPage?: number }>()
  const list = courses().slice((startPage - 1) * pageSize, startPage * pageSize)
  return done(c, {
    list: list.map((course) => ({ ...course, name: nameIn(c, course) })),
    config: { itemType: ROWS.course },
  })
})

const agencyPage = async (c: Context) => {
  const { pagination } = await c.req.json<{ pagination: { pageSize: number; pageIndex: number } }>()
  const { pageSize, pageIndex } = pagination
  const list = agencies().slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
  return done(c, { list, config: { itemType: ROWS.company } })
}
front.on(...route(paths.getCrewManning), agencyPage)
front.on(...route(paths.getCrewCenter), agencyPage)

front.on(...route(paths.getCrewingBanner), (c) => {
  const words = {
    title: nameIn(c, { name: 'A crew for every ship', nameZh: '为每艘船配齐船员' }),
    text: nameIn(c, {
      name: 'Officers and ratings of 15 nations, with their monthly pay in view',
      nameZh: '来自15个国家的高级船员和普通船员，月薪一目了然',
    }),
  }
  return done(c, [{ bannerUrl: sceneOf('Crewing', 710, 220), bannerName: JSON.stringify(words) }])
})
