import type { DocumentRecord } from '@/common/files/FileUploader'
import { OwnDraft } from '@/core/user/ownDraft'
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

export const drafts = new OwnDraft<Drafts>('InsuranceDrafts', (own, guests) => ({ ...own, ...guests }))

export const readDrafts = async () => (await drafts.read()) ?? {}

/** Without a draft, there is none any more. */
export const saveDraft = async (type: InsuranceType, draft?: Draft) =>
  drafts.save({ ...(await readDrafts()), [type]: draft })
