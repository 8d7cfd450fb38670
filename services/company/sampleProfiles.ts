/*
 * Builds the profile that a company starts with from three sources: the texts in `SITES`, the
 * store of the same name, and the company record. `profileOf` keeps the result and others change
 * it in place, the news list for one, so each call has to build new lists.
 */
import type { ContactPerson } from '@/mybusiness/MiniSiteApi'
import { paperOf, sceneOf } from '../pictures'
import type { Company } from '../records/companies'
import { sampleId } from '../records/lists'
import { type Port, portAt, ports } from '../records/ports'
import stores from '../shipsupply/catalogue/stores.json'
import type { Profile, Words } from './profiles'
import { CHINESE, SITES } from './sampleTexts'

const DAY = 86_400_000

/**
 * Takes a pair of English and Chinese text. Without a pair the name is empty text, not undefined.
 */
const words = ([name, nameZh]: readonly string[] = []): Words => ({ name: name ?? '', nameZh })

/** Where a supplier without a store works: the ports of its town. */
const portsOf = ({ bizType, countryCode, city }: Company): Port[] =>
  bizType.includes('supplier')
    ? ports.filter((port) => port.countryCode === countryCode && port.name === city)
    : []

/**
 * Without listed people, the company's contact is the only person, and with an empty contact name
 * there is none. The first person gets the company's own email. The others count up from its
 * number, so 5550100 gives the third person 5550102, and their address joins the lowercased first
 * name to the company's mail host.
 */
function peopleOf(company: Company, people: string[][] = [[company.contactName]]): ContactPerson[] {
  const { countryCode3d: phoneCountryCode, phoneDialingCode, phoneNumber } = company
  const host = company.email.split('@')[1] ?? 'example'
  return people
    .filter(([name]) => name)
    .map(([name = '', department = '', designation = ''], index) => ({
      name,
      department,
      designation,
      phoneCountryCode,
      phoneDialingCode,
      mobile: phoneNumber && String(Number(phoneNumber) + index),
      email: index ? `${name.split(' ')[0]?.toLowerCase()}@${host}` : company.email,
    }))
}

/** What a company has on its pages before it writes anything there. */
export function sampleProfile(company: Company): Profile {
  // Whoever registers now begins with what the form had.
  const first = (company.id.startsWith('220385') && company.name.split(' ')[0]) || ''
  const site = SITES[first] ?? {}
  // The store is found by the whole name, while the site needs only the first word.
  const store = stores.find(({ name }) => name === company.name)
  // The introduction is taken from the site, else from the store, else from the company. News ids
  // leave each site a hundred numbers: the second piece of the third site gets 2 * 100 + 1 = 201.
  // The pieces are 4, 27 and 50 days old and so on, which puts the newest first, as `enterNews`
  // keeps it.
  return {
    state: '',
    introduction: words(
      site.introduction ??
        (store ? [store.about, store.aboutZh] : [company.introduction, CHINESE[first] ?? '']),
    ),
    contacts: peopleOf(company, site.people),
    licences: (store?.licences ?? []).map(([name = '', nameZh], index) => ({
      uid: `rc-upload-0-${index + 1}`,
      name,
      nameZh,
      path: paperOf(name),
      ext: 'image/svg+xml',
    })),
    banners: (site.banners ?? []).map((text, index) => ({
      path: sceneOf(text, 750, 300),
      selected: String(index === 0),
    })),
    gtcDocuments: [],
    news: (site.news ?? []).map(({ sign, subject, content }, index) => ({
      id: sampleId('1711000000000000001', Object.keys(SITES).indexOf(first) * 100 + index),
      subject: words(subject),
      content: words(content),
      featurePic: sceneOf(sign, 336, 230),
      updated: Date.now() - (index * 23 + 4) * DAY,
    })),
    ports: store ? store.ports.map(portAt) : portsOf(company),
    coverage: { nationalities: [], vesselTypes: [] },
  }
}
