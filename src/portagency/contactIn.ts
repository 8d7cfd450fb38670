import type { Contact } from '@/kit/form/Contact'
import type { AgencyContact } from './records'

/** As calls and accounts have it. Before it goes out, `completeCountry` fetches the id of the country. */
export function contactIn({ record, country }: Contact): AgencyContact {
  const { companyName, ...contact } = record
  return { ...contact, contactCountryId: country.id }
}
