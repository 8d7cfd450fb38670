import { type Context, Hono } from 'hono'
import { getFilterSpecifications, getFilterSubCategories, HRBMockURL } from '@/core/settings/ApiEndpoints'
import * as paths from '@/home/endpoints'
import { cvRows } from '../crewing/cvs'
import { type Company, companies } from '../records/companies'
import { newsIn } from '../records/news'
import { at, done, pageOf } from '../reply'
import { cargoes } from './cargoes'
import { specifications, subCategories } from './categories'
import { filterPath, passes, type Selection, sectionsOf } from './filters'
import { inChinese } from './inChinese'
import {
  agencyServices,
  bunkerOffers,
  bunkerPrices,
  courses,
  products,
  sellersIn,
  services,
} from './products'
import { openVessels, shipsForSale } from './vessels'

/** The lists that stand under tabs together, by their numbers. */
const TABS: [id: number, name: string, nameZh: string][][] = [
  [
    [0, 'Products', '产品'],
    [1, 'Suppliers', '供应商'],
  ],
  [
    [2, 'Services', '服务'],
    [3, 'Providers', '服务商'],
  ],
  [
    [4, 'Offers', '报价'],
    [5, 'Suppliers', '供应商'],
  ],
  [
    [6, 'Open Cargoes', '公开货盘'],
    [7, 'Open Vessels', '公开船盘'],
  ],
  [
    [8, 'Agents', '代理'],
    [9, 'Services', '服务'],
  ],
  [
    [10, 'Crew CV', '船员简历'],
    [11, 'Training Courses', '培训课程'],
    [12, 'Manning Agencies', '配员机构'],
    [13, 'Training Centers', '培训中心'],
  ],
]

const isChinese = (c: Context) => c.req.header('language') === 'zh'

const ROW = { cargo: 1, vessel: 2, company: 3, selling: 4, ship: 5, cv: 6, news: 7, course: 8 }

const companyRow = ({ registerDate, ...company }: Company) => ({ ...company, verifiedTime: registerDate })

const agencies = () => companies.filter(({ bizType }) => bizType === 'manning_agency')

interface List {
  id: number
  path: string
  itemType: number
  rows(c: Context): { id: string; nameZh?: string }[]
}

const selling = (id: number, path: string, rows: List['rows']): List => ({
  ...{ id, path, rows },
  itemType: ROW.selling,
})

const companyList = (id: number, path: string, rows: () => Company[]): List => ({
  ...{ id, path },
  itemType: ROW.company,
  rows: () => rows().map(companyRow),
})

const LISTS: List[] = [
  selling(0, paths.getShipSupplyProduct, products),
  companyList(1, paths.getShipSupplySupplier, () => sellersIn('SS')),
  selling(2, paths.getServiceMore, services),
  companyList(3, paths.getServiceProvider, () => sellersIn('MS')),
  selling(4, paths.getBunkeringSelling, bunkerOffers),
  companyList(5, paths.getBunkeringSupplier, () => sellersIn('BU')),
  { id: 6, path: paths.getCharteringCargo, itemType: ROW.cargo, rows: cargoes },
  { id: 7, path: paths.getCharteringVessel, itemType: ROW.vessel, rows: openVessels },
  companyList(8, paths.getSupplierLocal, () => sellersIn('PA')),
  selling(9, paths.getSupplierSelling, agencyServices),
  { id: 10, path: paths.getCrewCV, itemType: ROW.cv, rows: cvRows },
  { id: 11, path: paths.getCrewCourse, itemType: ROW.course, rows: courses },
  companyList(12, paths.getCrewManning, agencies),
  companyList(13, paths.getCrewCenter, agencies),
  { id: 14, path: paths.getShips, itemType: ROW.ship, rows: shipsForSale },
  { id: 15, path: paths.getNews, itemType: ROW.news, rows: (c) => newsIn(c.req.header('language')) },
]

const TITLES: Record<number, [string, string] | undefined> = {
  14: ['Ships for Sale', '在售船舶'],
  15: ['News', '资讯'],
}

/** How the client lays the list out. */
function configOf(c: Context, { id, itemType }: List) {
  const language = isChinese(c) ? 1 : 0
  const tabs = TABS.find((group) => group.some(([list]) => list === id)) ?? []
  const isBusiness = itemType === ROW.company && id !== 13
  return {
    header: id === 15 ? 0 : 1,
    title: TITLES[id]?.[language],
    tabs: tabs.map(([list, ...names]) => ({ id: list, value: names[language] })),
    tabNum: tabs.length,
    tabStyle: tabs.length < 3,
    withListHeader: id === 4,
    listHeader: id === 4 ? bunkerPrices() : undefined,
    multiButton: isBusiness ? 2 : 0,
    multiButtons: isBusiness
      ? [
          ['Send Enquiry', 'Send RFQ'],
          ['发送询价', '发送询价单'],
        ][language]
      : [],
    itemType,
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

export const homeLists = new Hono()

homeLists.get(at(HRBMockURL, getFilterSubCategories), (c) =>
  done(c, subCategories(c.req.query('categoryId'), isChinese(c))),
)
homeLists.get(at(HRBMockURL, getFilterSpecifications), (c) =>
  done(c, specifications(c.req.query('subCategoryId'), isChinese(c))),
)

for (const list of LISTS) {
  homeLists.post(at(HRBMockURL, list.path), async (c) => {
    const { keyword, pageNo, selection } = await c.req.json<ListCall>()
    const isWanted = passes(list.id, selection)
    const found = list.rows(c).filter((row) => holds(row, keyword))
    const rows = found.map((row) => localised(c, row)).filter(isWanted)
    const { content } = pageOf(rows, { pageNo })
    return done(c, { config: configOf(c, list), list: content })
  })
  const path = filterPath(list.id)
  if (path)
    homeLists.get(at(HRBMockURL, path), (c) => {
      const rows = list.rows(c).map((row) => localised(c, row))
      return done(c, sectionsOf(list.id, rows, isChinese(c)))
    })
}
