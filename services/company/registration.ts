/*
 * Brings a user into a company, by finding and joining a registered one or by registering a new
 * one. Joining hands the change to `askDesk` as a function, while creating a company makes the
 * user its member within the same request. New companies go into the shared `companies` list,
 * where the search and the check for taken names find them from then on.
 */
import { Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { askDesk } from '../money/desk'
import { badgeOf } from '../pictures'
import { type BusinessCode, type Company, companies } from '../records/companies'
import { countries } from '../records/countries'
import { newId } from '../records/lists'
import { done, refused, route } from '../reply'
import { userOf } from '../session'
import { isUnwanted } from '../wording'

const PAGE = 10

export const registration = new Hono()

/** The form's offset counts the page that it asks for. */
registration.on(...route(paths.searchCompany), async (c) => {
  const { offset, companyName = '' } = await c.req.json<{ offset: number; companyName?: string }>()
  const found = companies.filter(({ name }) => name.toLowerCase().includes(companyName.trim().toLowerCase()))
  // The offset marks the end of the page, not its start: 10 gives rows 0 to 9, and 20 gives rows
  // 10 to 19. `Math.max` matters below 10, because `slice` would count a negative start from the
  // end of the list.
  const companyList = found.slice(Math.max(offset - PAGE, 0), offset).map(({ id, name }) => ({ id, name }))
  return done(c, { companyList })
})

registration.on(...route(paths.getCOD), (c) => done(c, userOf(c).companyId === c.req.query('companyId')))

registration.on(...route(paths.joinCompany), async (c) => {
  const user = userOf(c)
  const company = await c.req.json<string | { name: string }>()
  const name = typeof company === 'string' ? company : company.name
  if (user.companyId) return refused(c, 'You already belong to a company')
  // Joining needs the exact name, unlike the search, which ignores case and accepts a part of it.
  const joined = companies.find((entry) => entry.name === name)
  if (!joined) return refused(c, 'This company is not registered')
  askDesk(`join ${user.id}`, () => {
    // The user may have got a company between asking and the moment this runs, and `??=` then
    // keeps that one.
    user.companyId ??= joined.id
  })
  return done(c)
})

registration.on(...route(paths.createCompany), async (c) => {
  const user = userOf(c)
  const form = await c.req.json<Partial<Company> & { companyName?: string; bizType?: BusinessCode }>()
  const name = (form.name ?? form.companyName ?? '').trim()
  // The form may send either code of a country. An unknown one does not stop the registration but
  // leaves the three country fields empty.
  const country = countries.find(({ iso, iso3 }) => [iso, iso3].includes(form.countryCode ?? ''))
  if (!name) return refused(c, 'A company needs a name')
  if (isUnwanted(name)) return refused(c, 'common.content.check.company.name.nopass')
  if (companies.some((entry) => entry.name.toLowerCase() === name.toLowerCase()))
    return refused(c, 'common_company_name_exist_already')
  // Email, contact and phone come from the user who registers, not from the form. The logo uses
  // `||` where other fields use `??`, so that an empty logo address also gets a badge.
  const created: Company = {
    id: newId(),
    name,
    bizType: form.bizType ?? 'shipowner',
    categories: form.categories ?? [],
    status: 'A',
    countryCode: country?.iso ?? '',
    countryCode3d: country?.iso3 ?? '',
    countryName: country?.name ?? '',
    city: form.city ?? '',
    address: form.address ?? '',
    postcode: form.postcode ?? '',
    registerDate: new Date().toISOString().slice(0, 10),
    logoUrl: form.logoUrl || badgeOf(name),
    email: user.email,
    contactName: user.name,
    phoneDialingCode: user.phoneDialingCode,
    phoneNumber: user.phoneNumber,
    rating: 0,
    introduction: form.introduction ?? '',
  }
  companies.push(created)
  user.companyId = created.id
  return done(c, { id: created.id })
})
