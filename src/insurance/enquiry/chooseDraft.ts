import { openChoice } from '@/components/overlay/openChoice'
import { translate } from '@/i18n/translate'
import type { Draft } from './drafts'

const nameOf = ({ values: { nameOfAssured, vesselName } }: Draft) =>
  [nameOfAssured, vesselName].filter(Boolean).join(' · ') || translate('Insurance_no_name')

/** The one that its user keeps of several. Whoever does not say finds the latest, and is asked again. */
export async function chooseDraft(draft: Draft): Promise<Draft> {
  const { before, ...latest } = draft
  if (!before) return draft
  const picked = await openChoice({
    title: translate('Insurance_two_drafts'),
    message: translate('Insurance_two_drafts_text'),
    options: [latest, before].map(nameOf),
  })
  if (picked === undefined) return draft
  return picked === 0 ? latest : chooseDraft(before)
}
