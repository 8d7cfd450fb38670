import { countryOfCode } from '@/components/select/countries'
import type { OwnEntry } from '@/shipsales/own/records'
import type { Deal } from '../../market/deals'
import { buyerOf } from '../../market/parties'
import type { Say } from '../../market/texts'
import { type Change, ownStatusOf, type Sale, type Wish } from './records'

/** The application has names of its own for the values of these. */
const CODED: Record<string, string | undefined> = {
  ageId: 'Age',
  vesselType: 'Vessel Type',
  vesselTypes: 'Vessel Type',
}

/** What a changed field is called. Contacts and files are not told. */
const TITLES: Record<string, string | undefined> = {
  ...CODED,
  name: 'lang_VesselName',
  vesselStatus: 'SP_vesselStatus',
  dwt: 'lang_DWT',
  builtYear: 'SP_builtYear',
  vesselSubType: 'lang_Vessel_subType',
  vesselSubTypes: 'lang_Vessel_subType',
  dwtFrom: 'rfq_chartering_details_vesseld',
  dwtTo: 'tc_offer_details_dwtto',
  builtCountry: 'lang_upcase_CountryofBuild',
  sellerCountry: 'SP_sellerCountry',
  flag: 'lang_Flag',
  geographicLocation: 'SP_createrfq_vessel_geographical_location',
  speed: 'SP_speed',
  ldt: 'SP_LDT',
  engineType: 'lang_Engine_Type',
  grt: 'SP_GRT_NRT',
  loa: 'SP_LOAWH',
  draft: 'SP_Draft',
  portOfRegistry: 'SP_portOfRegistry',
  manufacturer: 'SP_manufacturer',
  class: 'SP_Class',
  specModel: 'SP_specModel',
  power: 'SP_power',
  remarks: 'lang_remarks',
  minPrice: 'SP_min_price',
  maxPrice: 'SP_max_price',
}

const asText = (field: string, value: unknown) =>
  (field.endsWith('Country') && countryOfCode(String(value))?.name) || String(value ?? '')

export const changesOf = (before: object, form: Record<string, unknown>): Change[] =>
  Object.entries(form).flatMap(([field, value]) => {
    const label = TITLES[field]
    const [from, to] = [(before as Record<string, unknown>)[field], value].map((each) => asText(field, each))
    return label && from !== to ? { label, from, to } : []
  })

const PLATFORM = 'Harborly'
const coded = Object.values(CODED)

/** What has happened to a record, the oldest first: what its owner has changed, and how far it has come. */
export function timelineOf(deal: Deal<Sale | Wish>, say: Say): OwnEntry[] {
  const { changes = [], letters = [] } = deal.details
  const owner = buyerOf(deal)?.name ?? ''
  let edits = 0
  const steps = deal.history.flatMap(({ step, status, time }, index) => {
    const isOwners = ['send', 'edit', 'withdraw'].includes(step)
    const before = deal.history[index - 1]
    const told: Change[] =
      step === 'edit'
        ? (changes[edits++] ?? []).map(({ label, ...values }) => ({
            label: coded.includes(label) ? label : say(label),
            ...values,
          }))
        : [
            {
              label: 'Transaction Status',
              from: before && ownStatusOf(before.status),
              to: ownStatusOf(status),
            },
          ]
    const author = isOwners ? { createdUserName: owner } : { createdUserName: PLATFORM, platform: 'HRB' }
    return told.length > 0
      ? { ...author, createdDate: time, content: JSON.stringify(told), contentType: 2 }
      : []
  })
  return [...steps, ...letters].sort((a, b) => Number(a.createdDate) - Number(b.createdDate))
}
