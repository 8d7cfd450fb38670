import { type Context, Hono } from 'hono'
import type { Operation } from '@/core/settings/operations'
import { paths } from '@/home/endpoints'
import type { Company } from '../records/companies'
import { newsIn } from '../records/news'
import { done, pageOf, route } from '../reply'
import { country, type Filter, passes, type Selection, sectionsOf } from './filters'
import { inChinese } from './inChinese'

const isChinese = (c: Context) => c.req.header('language') === 'zh'

/** How the client draws a row. */
export const ROW = { cargo: 1, vessel: 2, company: 3, selling: 4, ship: 5, cv: 6, news: 7, course: 8 }

/** A list of the home screen. */
export interface HomeList {
  /** By which the client knows it. */
  id: number
  /** Left out where its business answers the pages itself. */
  from?: Operation
  name: readonly [english: string, chinese: string]
  itemType: number
  rows(c: Context): { id: string; nameZh?: string }[]
  filter?: Filter
  /** What stands above the rows. */
  header?(): object
  /** A row leads to an enquiry. */
  isAsked?: boolean
}

const companyRow = ({ registerDate, ...company }: Company) => ({ ...company, verifiedTime: registerDate })

type CompanyList = Pick<HomeList, 'id' | 'from' | 'name' | 'isAsked'> & {
  companies(): Company[]
  /** Where its filter is. */
  filter: Operation
}

export const companyList = ({ companies, filter, ...list }: CompanyList): HomeList => ({
  itemType: ROW.company,
  isAsked: true,
  ...list,
  rows: () => companies().map(companyRow),
  filter: { from: filter, fields: [country] },
})

/** How the client lays a list out. Those of one business stand under tabs together. */
function configOf(c: Context, list: HomeList, all: readonly HomeList[]) {
  const language = isChinese(c) ? 1 : 0
  const tabs = all.length > 1 ? all : []
  return {
    header: list.itemType === ROW.news ? 0 : 1,
    title: tabs.length ? undefined : list.name[language],
    tabs: tabs.map(({ id, name }) => ({ id, value: name[language] })),
    tabNum: tabs.length,
    tabStyle: tabs.length < 3,
    withListHeader: list.header !== undefined,
    listHeader: list.header?.(),
    multiButton: list.isAsked ? 2 : 0,
    multiButtons: list.isAsked
      ? [
          ['Send Enquiry', 'Send RFQ'],
          ['发送询价', '发送询价单'],
        ][language]
      : [],
    itemType: list.itemType,
  }
}

/** In the language of the call. */
const localised = (c: Context, { nameZh, ...row }: { nameZh?: string; details?: object }) => {
  if (!isChinese(c)) return row
  const own = inChinese(row)
  if (row.details)
    return { ...own, details: { ...inChinese(row.details), ...(nameZh && { cargoName: nameZh }) } }
  return nameZh ? { ...own, name: nameZh } : own
}

/** Each word in any of its texts, but not in the addresses of its pictures. */
function holds(row: object, keyword = '') {
  const texts = JSON.stringify(row)
    .replace(/"https?:[^"]*"/g, '')
    .toLowerCase()
  const words = keyword.trim().toLowerCase().split(/\s+/)
  return words.every((word) => texts.includes(word))
}

interface ListCall {
  keyword?: string
  pageNo?: number
  selection?: Selection
}

/** What it holds for a keyword and a filter, in the language of the call. */
export function rowsIn(
  c: Context,
  { rows, filter }: Pick<HomeList, 'rows' | 'filter'>,
  { keyword, selection }: ListCall,
) {
  const found = rows(c).filter((row) => holds(row, keyword))
  return found.map((row) => localised(c, row)).filter(passes(filter, selection))
}

/** The paths of a business's lists and of their filters. */
export function homeLists(...all: HomeList[]) {
  const lists = new Hono()
  for (const list of all) {
    const { from, filter } = list
    if (from)
      lists.on(...route(from), async (c) => {
        const asked = await c.req.json<ListCall>()
        const rows = rowsIn(c, list, asked)
        return done(c, { config: configOf(c, list, all), list: pageOf(rows, asked).content })
      })
    if (filter)
      lists.on(...route(filter.from), (c) => {
        const rows = list.rows(c).map((row) => localised(c, row))
        return done(c, sectionsOf(filter, rows, isChinese(c)))
      })
  }
  return lists
}

export const newsList = homeLists({
  id: 15,
  from: paths.getNews,
  name: ['News', '资讯'],
  itemType: ROW.news,
  rows: (c) => newsIn(c.req.header('language')),
})
