/*
 * Answers which regions, countries and ports can be chosen, and changes the ports and the coverage
 * that a company's profile holds. The choice narrows step by step: a region id gives countries,
 * and the `countryCode3d` of a country gives its ports. The changing routes go through
 * `forItsPeople`, which hands them the caller's own company, while the coverage can be read for a
 * company by its id. What is written goes into the object that `profileOf` keeps, so later
 * requests see it.
 */
import { Hono } from 'hono'
import { offeredCountries } from '@/components/select/countries'
import type { CoverageCountry, CoverageRegion } from '@/mybusiness/coverage/CoverageApi'
import { paths } from '@/mybusiness/endpoints'
import type { BusinessCoverage } from '@/mybusiness/MiniSiteApi'
import { ports, portsWithin, regions } from '../records/ports'
import { done, nameIn, route, status } from '../reply'
import { forItsPeople } from './people'
import { companyWith, profileOf } from './profiles'

/**
 * Doubles as the filter for regions: one whose name has no entry here is left out of the answer.
 */
const CHINESE: Record<string, string | undefined> = {
  Asia: '亚洲',
  America: '美洲',
  Europe: '欧洲',
  Africa: '非洲',
  Australia: '澳大利亚',
  Pacific: '太平洋',
  Atlantic: '大西洋',
  Indian: '印度洋',
  Antarctica: '南极洲',
}

const isOffered = new Set(offeredCountries.map(({ iso }) => iso))

/** Where a company delivers, and whom or what it is for. */
export const coverage = new Hono()

coverage.on(...route(paths.coverageRegions), (c) =>
  done(
    c,
    regions.flatMap(({ id, name }): CoverageRegion[] =>
      CHINESE[name] ? [{ id, regionName: nameIn(c, { name, nameZh: CHINESE[name] }) }] : [],
    ),
  ),
)

coverage.on(...route(paths.coverageCountries), (c) => {
  // Keyed by country, so three ports of one country still give one row.
  const found = new Map<string, CoverageCountry>()
  for (const port of portsWithin(c.req.param('regionId')))
    if (isOffered.has(port.countryCode))
      found.set(port.countryId, {
        id: port.countryId,
        countryCode3d: port.countryCode3d,
        countryName: nameIn(c, { name: port.countryName, nameZh: port.countryNameZh }),
      })
  // Sorted by the name already chosen for this request, so the order can differ between languages.
  return done(
    c,
    [...found.values()].sort((one, other) => one.countryName.localeCompare(other.countryName)),
  )
})

coverage.on(...route(paths.coveragePortsIn), (c) => {
  const found = ports.filter(({ countryCode3d }) => countryCode3d === c.req.param('countryCode'))
  return done(
    c,
    found.map((port) => ({ id: port.id, name: nameIn(c, port) })),
  )
})

coverage.on(
  ...route(paths.addPortCoverage),
  forItsPeople(async (c, company) => {
    const { portIds } = await c.req.json<{ portIds: string[] }>()
    const profile = profileOf(company)
    // Ports are compared as objects, so the profile has to hold the very entries of `ports`.
    // Filtering `ports` instead of walking through `portIds` means that an id sent twice adds its
    // port once, and an unknown id adds nothing.
    const added = ports.filter((port) => portIds.includes(port.id) && !profile.ports.includes(port))
    profile.ports = [...profile.ports, ...added]
    return done(c)
  }),
)

coverage.on(
  ...route(paths.removePortCoverage),
  forItsPeople(async (c, company) => {
    const { portId } = await c.req.json<{ portId: string }>()
    const profile = profileOf(company)
    // Removing a port that is not in the profile changes nothing and still succeeds.
    profile.ports = profile.ports.filter(({ id }) => id !== portId)
    return done(c)
  }),
)

coverage.on(...route(paths.supplierXBusinessCoverage), (c) => {
  const company = companyWith(c.req.param('companyId'))
  return company ? done(c, profileOf(company).coverage) : status(c, 404, 'There is no such company')
})

coverage.on(
  ...route(paths.supplierXEditBusinessCoverage),
  forItsPeople(async (c, company) => {
    // Replaces the whole coverage, so the form has to send the parts that did not change as well.
    profileOf(company).coverage = await c.req.json<BusinessCoverage>()
    return done(c)
  }),
)
