import type { DocumentRecord } from '@/common/files/FileUploader'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'
import type { ContactRecord } from '@/kit/form/Contact'
import type { InsuranceType } from '../records'
import type { PaperName, Values } from './fields'

/** An enquiry that its user has put aside. */
export interface Draft {
  values: Values
  contact: ContactRecord
  papers: Partial<Record<PaperName, DocumentRecord[]>>
}

/** One of each insurance. */
export type Drafts = Partial<Record<InsuranceType, Draft>>

const NAME = 'InsuranceDrafts'

/** Those of the user. What a guest has written belongs to whoever signs in next. */
export async function readDrafts(): Promise<Drafts> {
  const own = ownKey(NAME)
  const drafts = (await loadValue<Drafts>(own)) ?? {}
  if (own === NAME) return drafts
  const written = await loadValue<Drafts>(NAME)
  if (!written) return drafts
  const all = { ...drafts, ...written }
  await saveValue(own, all)
  await forgetGuestsDrafts()
  return all
}

/** Without a draft, there is none any more. */
export async function saveDraft(type: InsuranceType, draft?: Draft) {
  const own = ownKey(NAME)
  await saveValue(own, { ...(await readDrafts()), [type]: draft })
}

export const forgetGuestsDrafts = () => saveValue(NAME, null)
