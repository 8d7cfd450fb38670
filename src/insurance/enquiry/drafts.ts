import type { DocumentRecord } from '@/common/files/FileUploader'
import { OwnDraft } from '@/core/user/ownDraft'
import type { ContactRecord } from '@/kit/form/Contact'
import { INSURANCE_TYPES, type InsuranceType } from '../records'
import type { PaperName, Values } from './fields'

/** An enquiry that its user has put aside. */
export interface Draft {
  /** When it was begun: by that a form knows its own. */
  begun: number
  values: Values
  contact: ContactRecord
  papers: Partial<Record<PaperName, DocumentRecord[]>>
  /** Another of the same kind, which its user had before writing this one as a guest. */
  before?: Draft
}

/** One of each insurance. */
export type Drafts = Partial<Record<InsuranceType, Draft>>

/** Where both have one of the same kind, their user says which one stays. */
function join(own: Drafts, guests: Drafts): Drafts {
  const all = { ...own }
  for (const type of INSURANCE_TYPES) {
    const draft = guests[type]
    if (draft) all[type] = { ...draft, before: own[type] }
  }
  return all
}

export const drafts = new OwnDraft<Drafts>('InsuranceDrafts', join)

export const readDrafts = async () => (await drafts.read()) ?? {}

/** Without a draft, there is none any more. */
export const saveDraft = async (type: InsuranceType, draft?: Draft) =>
  drafts.save({ ...(await readDrafts()), [type]: draft })

/** All but the one that was begun then. */
function without(begun: number, draft?: Draft): Draft | undefined {
  if (!draft || draft.begun === begun) return draft?.before
  return { ...draft, before: without(begun, draft.before) }
}

/**
 * Puts a draft in the place of the one that was begun then, or takes that out. Whoever has signed in over the form may have
 * another of the same kind, which stays.
 */
export async function replaceDraft(type: InsuranceType, begun: number, draft?: Draft) {
  const before = without(begun, (await readDrafts())[type])
  return saveDraft(type, draft ? { ...draft, before } : before)
}
