/*
 * Lets the people of a company rewrite what its pages show, from the name and contacts to terms
 * and news. A form arrives as sections, each a name with its content as JSON text, and `saves`
 * picks the function that stores it. Name, logo and address go into the shared company record, the
 * rest into its profile. A save function returns the words of a refusal, or undefined once the
 * content is stored. News has its own routes, and a single piece can be read without belonging to
 * the company.
 */
import { Hono } from 'hono'
import { paths } from '@/mybusiness/endpoints'
import type { OwnNews, ProfileSection } from '@/mybusiness/MiniSiteApi'
import type { BasicInfo, ProfileSections } from '@/mybusiness/profile/sections'
import { type Company, companies } from '../records/companies'
import { countries } from '../records/countries'
import { newId } from '../records/lists'
import { done, doneUnless, nameIn, refused, route, status } from '../reply'
import { isUnwanted } from '../wording'
import { forItsPeople } from './people'
import { type News, profileOf } from './profiles'

/**
 * All checks on the name come before the first write, so a refusal leaves both the company and its
 * profile as they were.
 */
function saveBasicInfo(company: Company, form: BasicInfo) {
  // A field that the form leaves out is stored as empty text: the form replaces the former data
  // and is not merged with it.
  const { logoUrl = '', city = '', address = '', postcode = '', state = '' } = form
  const name = form.name.trim()
  if (!name) return 'A company needs a name'
  if (isUnwanted(name)) return 'This company name is not allowed'
  // The company itself is left out of the comparison, otherwise it could not save its form without
  // choosing a new name.
  if (companies.some((other) => other !== company && other.name.toLowerCase() === name.toLowerCase()))
    return 'Another company already has this name'
  const country = countries.find(({ iso3 }) => iso3 === form.countryCode)
  const profile = profileOf(company)
  profile.state = state
  profile.phoneCountryCode = form.generalContactCountryCode
  // Changes the record in place, because `companies` holds this same object. The three country
  // fields change together or not at all: a code that matches no country leaves the former ones
  // standing.
  Object.assign(company, {
    name,
    logoUrl,
    address,
    postcode,
    city,
    ...(country && { countryCode: country.iso, countryCode3d: country.iso3, countryName: country.name }),
    phoneDialingCode: form.generalContactDialingCode,
    phoneNumber: form.generalContactPhoneNo,
  })
  return undefined
}

type Save<Content> = (company: Company, content: Content) => string | undefined

/**
 * The terms are left out because they have a route of their own. Sent along with the other
 * sections, they are answered as an unknown section.
 */
type Sections = Omit<ProfileSections, 'gtcDocuments'>

/** All is stored as it is sent, whatever its language. */
const saves: { [Name in keyof Sections]: Save<Sections[Name]> } = {
  basicInfo: saveBasicInfo,
  // The form and the stored person differ in two names: `contactName` becomes `name`, and
  // `phoneNumber` becomes `mobile`. The new list replaces the old one, so whoever is missing from
  // it is removed.
  contacts(company, contacts) {
    profileOf(company).contacts = contacts.map(({ contactName: name, phoneNumber: mobile, ...contact }) => ({
      ...contact,
      name,
      mobile,
    }))
  },
  bannerImages(company, banners) {
    profileOf(company).banners = banners
  },
  // The new object has no `nameZh`, so the Chinese text of a sample does not outlive the
  // introduction that it translated.
  introduction(company, { introduction }) {
    profileOf(company).introduction = { name: introduction }
  },
  // Picks these four fields, so anything else that the form sends with a file is not stored.
  certificates(company, licences) {
    profileOf(company).licences = licences.map(({ uid, name, path, ext }) => ({ uid, name, path, ext }))
  },
}

/**
 * The type parameter lets the compiler match the content to the function that `saves` has under
 * the same name.
 */
function save<Name extends keyof Sections>(company: Company, name: Name, json: string) {
  const content: Sections[Name] = JSON.parse(json)
  return saves[name](company, content)
}

/**
 * Asks for own keys only, since a plain `in` would also accept inherited names such as "toString".
 */
const isSection = (name: string): name is keyof Sections => Object.hasOwn(saves, name)

/** The pages of a company, as its own people write them. */
export const own = new Hono()

own.on(
  ...route(paths.modifyCompanyInfo),
  forItsPeople(async (c, company) => {
    // Sections are saved in the order sent, and the first refusal ends the loop. If the second of
    // three is refused, the first stays saved and the third is not tried.
    for (const { name, json } of await c.req.json<ProfileSection[]>()) {
      if (!isSection(name)) return status(c, 400, `There is no section "${name}"`)
      const refusal = save(company, name, json)
      if (refusal) return refused(c, refusal)
    }
    return done(c)
  }),
)

own.on(
  ...route(paths.getGtcDocuments),
  forItsPeople((c, company) => {
    const { gtcDocuments } = profileOf(company)
    return done(c, { data: [{ name: 'gtcDocuments', json: JSON.stringify(gtcDocuments) }] })
  }),
)

own.on(
  ...route(paths.addGTC),
  forItsPeople(async (c, company) => {
    const sections = await c.req.json<ProfileSection[]>()
    const terms = sections.find(({ name }) => name === 'gtcDocuments')
    if (!terms) return status(c, 400, 'The terms are missing')
    profileOf(company).gtcDocuments = JSON.parse(terms.json)
    return done(c)
  }),
)

own.on(
  ...route(paths.findEditNewsList),
  forItsPeople(async (c, company) => {
    const { subject = '' } = await c.req.json<{ subject?: string }>()
    const rows = profileOf(company).news.map(
      ({ id, subject: title, content, featurePic, updated }): OwnNews => ({
        id,
        subject: nameIn(c, title),
        featurePic,
        updateDate: new Date(updated).toISOString(),
        data: JSON.stringify({ content: nameIn(c, content) }),
      }),
    )
    // Searches the subject as it reads in the language of the request. An empty search text is
    // contained in every subject, so it gives the whole list.
    return done(c, { data: rows.filter((row) => row.subject.toLowerCase().includes(subject.toLowerCase())) })
  }),
)

own.on(...route(paths.getNewsDetails), (c) => {
  const id = c.req.param('newsId')
  // Goes through the news of all companies, as the request names only the piece. `profileOf` makes
  // the profile of a company that has none yet, so its sample news is found too.
  const news = companies.flatMap((company) => profileOf(company).news).find((one) => one.id === id)
  return news ? done(c, nameIn(c, news.content)) : status(c, 404)
})

interface WrittenNews {
  id?: string
  subject: string
  content: string
  featurePic: string
}

/**
 * Changes the given list itself. An edited piece is taken out and put back at the front with a new
 * time, which keeps the list newest first.
 */
function enterNews({ id = newId(), subject, content, featurePic }: WrittenNews, list: News[]) {
  const index = list.findIndex((one) => one.id === id)
  if (index >= 0) list.splice(index, 1)
  list.unshift({
    id,
    featurePic,
    updated: Date.now(),
    subject: { name: subject },
    content: { name: content },
  })
}

/** With an id it changes that news. */
own.on(
  ...route(paths.supplierXAddNews),
  forItsPeople(async (c, company) => {
    const written = await c.req.json<WrittenNews>()
    const { news } = profileOf(company)
    // Without this check, editing a piece that a colleague has deleted in the meantime would bring
    // it back.
    if (written.id && !news.some(({ id }) => id === written.id))
      return refused(c, 'This news has already been deleted')
    enterNews(written, news)
    return done(c)
  }),
)

own.on(
  ...route(paths.supplierXDeleteNews),
  forItsPeople(async (c, company) => {
    const { id } = await c.req.json<{ id: string }>()
    const profile = profileOf(company)
    // Has to be asked before the filter, after which the piece is gone in either case.
    const isThere = profile.news.some((one) => one.id === id)
    profile.news = profile.news.filter((one) => one.id !== id)
    return doneUnless(c, isThere ? undefined : 'This news has already been deleted')
  }),
)
