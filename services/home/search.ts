/*
 * Answers the search box: results, counts by tab, suggestions and popular entries. `find` runs the
 * keyword through the finder of each tab and returns pairs of tab and rows, from which the
 * handlers take one tab, a mixture or the lengths. Other modules can add to `finders`, which is
 * read at each search, so they must be loaded before their hits can appear.
 */
import { type Context, Hono } from 'hono'
import { paths } from '@/home/endpoints'
import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchTypes } from '@/kit/found/searchTypes'
import { companies } from '../records/companies'
import { newsIn } from '../records/news'
import { findPorts } from '../records/ports'
import { findVessels } from '../records/vessels'
import { done, pageOf, route } from '../reply'

/**
 * Finders leave `module` out; `find` adds it from the tab under which they are entered.
 */
export type Hit = Omit<FoundRow, 'module'>

/** The words of a hit, in both languages. */
const matches =
  (keyword: string) =>
  ({ name, nameZh, tagName, companyName, portName1, portName2 }: Hit) =>
    [name, nameZh, tagName, companyName, portName1, portName2].some((text) =>
      text?.toLowerCase().includes(keyword),
    )

/** The index numbers ships and ports by itself: no register knows these. */
const ownId = (id: string) => `88${id.slice(2)}`

/**
 * The id differs from the register's: `ownId` puts 88 in place of the first two characters, so
 * '9312345' becomes '8812345'. It cannot be used to look the ship up in the register.
 */
const vesselHits = (keyword: string): Hit[] =>
  findVessels(keyword).map((vessel) => ({
    dataId: ownId(vessel.vessel_id),
    name: vessel.name_of_ship,
    nameZh: vessel.name_of_ship,
    imo: vessel.imo,
    mmsi: vessel.mmsi,
    eta: vessel.ais.eta,
    vesselType: vessel.sector,
    countryCode: vessel.country_code,
  }))

const portHits = (keyword: string): Hit[] =>
  findPorts(keyword).map(({ id, name, nameZh = name, lon, lat, countryCode }) => ({
    dataId: ownId(id),
    name,
    nameZh,
    countryCode,
    lon: Number(lon.toFixed(3)),
    lat: Number(lat.toFixed(3)),
  }))

/**
 * Takes no keyword and returns all companies; `matches` narrows them afterwards. As city and
 * country stand in `companyName`, a search for either finds the company too.
 */
const companyHits = (): Hit[] =>
  companies.map(({ id, name, logoUrl, city, countryName }) => ({
    dataId: id,
    name,
    nameZh: name,
    imageUrl: logoUrl,
    companyName: `${city}, ${countryName}`,
  }))

const newsHits = (): Hit[] => {
  const chinese = newsIn('zh')
  // The Chinese title is paired by position, so both languages must list the same news in the same
  // order. Where the Chinese list is shorter, `nameZh` is undefined.
  return newsIn('en').map(({ id, subject, content, featurePic, createdDate }, index) => ({
    dataId: id,
    name: subject,
    nameZh: chinese[index]?.subject,
    content,
    imageUrl: featurePic,
    createDate: createdDate,
  }))
}

const TOOLS: [route: string, name: string, nameZh: string][] = [
  ['BunkerPriceScreen', 'Bunker Price', '燃油价格'],
  ['DistanceTableScreen', 'Distance Table', '航程表'],
  ['TCE', 'TCE Calculator', 'TCE 计算器'],
  ['VesselValuation', 'Vessel Valuation', '船舶估价'],
]

const toolHits = (): Hit[] =>
  TOOLS.map(([urlApp, name, nameZh]) => ({ dataId: urlApp, urlApp, name, nameZh, tag: 'Tool' }))

/** What can be found under each tab. A business enters its own. */
export const finders: Record<string, ((keyword: string) => Hit[]) | undefined> = {
  [SearchTypes.vessel]: vesselHits,
  [SearchTypes.port]: portHits,
  [SearchTypes.company]: companyHits,
  [SearchTypes.news]: newsHits,
  [SearchTypes.custom]: toolHits,
}

/** Vessels and ports know more names than they show. */
const FOUND: string[] = [SearchTypes.vessel, SearchTypes.port]

function find(text = ''): [string, FoundRow[]][] {
  const keyword = text.trim().toLowerCase()
  // In the order of the tabs.
  return Object.values(SearchTypes).map((module) => {
    // A blank keyword finds nothing, as the empty text would otherwise match any name. A tab
    // without a finder gives an empty list and still appears in the counts.
    const all = (keyword && finders[module]?.(keyword)) || []
    // Vessels and ports skip `matches`: they may have been found by a name that the hit does not
    // carry, and would be lost here.
    const found = FOUND.includes(module) ? all : all.filter(matches(keyword))
    return [module, found.map((hit) => ({ ...hit, module }))]
  })
}

/** Something of everything first. */
const FIRST = 2
/**
 * With three vessels and four ports the order is two vessels, two ports, the third vessel, then
 * the last two ports. Nothing is dropped, so paging still reaches every row.
 */
const mixed = (found: FoundRow[][]) => [
  ...found.flatMap((rows) => rows.slice(0, FIRST)),
  ...found.flatMap((rows) => rows.slice(FIRST)),
]

interface Question {
  keyword: string
  module?: string
  page?: { pageNo: number; pageSize: number }
}

const answer = async (c: Context) => {
  const { keyword, module, page } = await c.req.json<Question>()
  const found = find(keyword)
  // A module that is not among the tabs gives an empty page and not an error.
  const rows = module
    ? (found.find(([name]) => name === module)?.[1] ?? [])
    : mixed(found.map(([, hits]) => hits))
  return done(c, pageOf(rows, page))
}

export const search = new Hono()

search.on(...route(paths.homeSearch), answer)
search.on(...route(paths.accurateMatch), answer)

search.on(...route(paths.searchCount), async (c) => {
  const found = find((await c.req.json<Question>()).keyword)
  return done(c, Object.fromEntries(found.map(([module, rows]) => [module, rows.length])))
})

const SUGGESTED = 5

search.on(...route(paths.searchSuggest), async (c) => {
  const { keyword } = await c.req.json<Question>()
  const language = c.req.header('language') === 'zh' ? 'nameZh' : 'name'
  const names = mixed(find(keyword).map(([, rows]) => rows)).map((row) => row[language] ?? row.name ?? '')
  // A hit may have matched in the other language, by its city or by an unseen name. Only names
  // that contain the typed words themselves are suggested; duplicates go before the cut to five.
  const holding = names.filter((name) => name.toLowerCase().includes(keyword.trim().toLowerCase()))
  return done(
    c,
    [...new Set(holding)].slice(0, SUGGESTED).map((data) => ({ type: 'suggest', data })),
  )
})

/** Where it leads, and its name. */
const POPULAR: [route: string, name: string, nameZh: string][] = [
  ['BunkerNavigator', 'Bunker prices', '燃油价格'],
  ['ShipSupplyNavigator', 'Mooring ropes', '系泊缆绳'],
  ['CharteringNavigator', 'Open cargoes', '公开货盘'],
  ['newsListNew', 'Market news', '市场资讯'],
]

search.on(...route(paths.searchHot), (c) => {
  const content = POPULAR.map(([route, keywordEn, keywordZh]) => ({
    keywordEn,
    keywordZh,
    webUrl: '',
    appUrl: `rozuve://appredirect/${route}`,
  }))
  return done(c, pageOf(content))
})
