import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import { CargoApi } from '../api/CargoApi'
import type { MatchedVessel } from '../records'
import { noteAsked } from './askedOwners'

/** Asks the owner of a vessel that matches a cargo for an offer. Answers whether the server has taken it. */
export async function inviteOwner(enquiryId: string, vessel: MatchedVessel) {
  const { vesselId, shipOwnerId, shipOwnerName, source } = vessel
  const invitation = { enquiryId, vesselId, shiponwerId: shipOwnerId, shiponwerName: shipOwnerName, source }
  // No page shows who was asked.
  const sent = { thing: `invite ${enquiryId} ${shipOwnerId}`, doubt: 'lang_maybe_twice' }
  if (!(await sendStep(() => CargoApi.addToEnquiry(invitation), sent))) return false
  await noteAsked(enquiryId, vessel)
  Toast.success(translate('CH_invited_successfully'))
  return true
}
