import { type Context, Hono } from 'hono'
import { paths } from '@/mybusiness/endpoints'
import type { CompanyDetails, CompanyNews, CoveragePort } from '@/mybusiness/MiniSiteApi'
import { figuresOf, saidOf } from '../market/reviews'
import { outbox } from '../outbox'
import type { BusinessCode, Company } from '../records/companies'
import { countryOf } from '../records/countries'
import { notify } from '../records/notifications'
import { portIn } from '../records/portsIn'
import { users } from '../records/users'
import { done, nameIn, refused, route, status } from '../reply'
import { companyWith, type News, profileOf, type Words } from './profiles'

const BUSINESS: Record<BusinessCode, Words> = {
  cargo_owner: { name: 'Cargo owner', nameZh: '货主' },
  shipowner: { name: 'Ship owner', nameZh: '船东' },
  manning_agency: { name: 'Manning agency', nameZh: '船员代理' },
  supplier: { name: 'Supplier', nameZh: '供应商' },
  all_supplier: { name: 'Supplier', nameZh: '供应商' },
  hrb_supplier: { name: 'Supplier', nameZh: '供应商' },
}

export function detailsOf(c: Context, company: Company): Partial<CompanyDetails> {
  const profile = profileOf(company)
  const { state, introduction, licences, banners, contacts, phoneCountryCode } = profile
  const { phoneDialingCode, phoneNumber, countryCode3d } = company
  return {
    rating: figuresOf(company.id).rating,
    companyName: company.name,
    logoUrl: company.logoUrl,
    isVerify: company.status === 'A',
    isDirectSale: company.bizType === 'hrb_supplier',
    hasBussinessType: true,
    bussiType: nameIn(c, BUSINESS[company.bizType]),
    companyIntro: nameIn(c, introduction),
    established: company.registerDate,
    licenses: licences.map((licence) => ({ name: nameIn(c, licence), uri: licence.path })),
    bannerImages: banners,
    countryCode: company.countryCode,
    countryName: nameIn(c, countryOf(company.countryCode) ?? { name: company.countryName }),
    state,
    city: portIn(c.req.header('language'), company.city),
    address: company.address,
    postCode: company.postcode,
    email: company.email,
    telephone: phoneNumber && `+${phoneDialingCode} ${phoneNumber}`,
    generalContactCountryCode: phoneCountryCode ?? countryCode3d,
    generalContactDialingCode: phoneDialingCode,
    generalContactPhoneNo: phoneNumber,
    hasContacts: !profile.hidesContacts,
    contact: contacts,
  }
}

export const newsIn = (c: Context, { subject, content, updated, ...news }: News): CompanyNews => ({
  ...news,
  subject: nameIn(c, subject),
  content: nameIn(c, content),
  updateDate: new Date(updated).toISOString(),
})

const nobody = (c: Context) => status(c, 404, 'There is no such company')

/** The pages of a company, as its visitors read them. */
export const site = new Hono()

site.on(...route(paths.supplierXCompanyDetail), (c) => {
  const company = companyWith(c.req.param('companyId'))
  return company ? done(c, detailsOf(c, company)) : nobody(c)
})

site.on(...route(paths.supplierCompanyDetail), (c) => {
  const company = companyWith(c.req.param('companyId'))
  if (!company) return nobody(c)
  const { rating, total } = figuresOf(company.id)
  const { id: companyId, name: companyName, logoUrl, countryCode } = company
  const countryName = nameIn(c, countryOf(countryCode) ?? { name: company.countryName })
  return done(c, { logoUrl, companyId, companyName, countryName, countryCode, rating, total })
})

site.on(...route(paths.supplierXNews), (c) => {
  const company = companyWith(c.req.param('companyId'))
  if (!company) return nobody(c)
  const offset = Number(c.req.param('offset'))
  const { news } = profileOf(company)
  const shown = news.slice(offset, offset + Number(c.req.param('limit')))
  return done(c, { data: shown.map((one) => newsIn(c, one)) })
})

site.on(...route(paths.supplierXPortCoverage), (c) => {
  const company = companyWith(c.req.param('id'))
  if (!company) return nobody(c)
  const ports: CoveragePort[] = profileOf(company).ports.map((port) => ({
    id: port.id,
    portName: nameIn(c, port),
    countryName: nameIn(c, { name: port.countryName, nameZh: port.countryNameZh }),
    countryCode: port.countryCode,
  }))
  return done(c, ports)
})

site.on(...route(paths.supplierXReviews), (c) => {
  const company = companyWith(c.req.param('companyId'))
  if (!company) return nobody(c)
  const size = Number(c.req.param('pageSize'))
  const from = (Number(c.req.param('pageNo')) - 1) * size
  const reviews = saidOf(c, company.id).slice(from, from + size)
  return done(c, {
    ...figuresOf(company.id),
    verifiedTime: company.registerDate,
    reviews: reviews.map(({ id, userCompanyLogoUrl, userCompanyName, createTime, review, rating }) => ({
      id,
      logo: userCompanyLogoUrl,
      userCompanyName,
      review,
      rating,
      completeTime: new Date(createTime).toISOString(),
    })),
  })
})

interface Message {
  targetCompanyId: string
  name: string
  email: string
  message: string
}

/** It reaches the company by e-mail, to which it can answer, and its users here. */
site.on(...route(paths.sendMessage), async (c) => {
  const { targetCompanyId, name, email, message } = await c.req.json<Message>()
  const company = companyWith(targetCompanyId)
  if (!company) return nobody(c)
  if (![name, email, message].every((text) => text?.trim()))
    return refused(c, 'Please fill in your name, email address and message')
  const text = `${name} (${email}): ${message}`
  outbox.print(`To ${company.email}: ${text}`)
  for (const user of users) if (user.companyId === company.id) notify(user.id, text, 'Company_Message')
  return done(c)
})
