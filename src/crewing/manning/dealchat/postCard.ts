import { ConversationStore, MessageTemplate, OUTBOX_CHANGED, type OutboxChange, outbox } from '@/chat'
import { loadDictionary } from '@/core/api/dictionaries'
import { Toast } from '@/core/feedback/Toast'
import { ENGLISH } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'
import { translate } from '@/i18n/translate'
import { CrewManningApi } from '../CrewManningApi'
import { VESSEL_TYPES } from '../CrewTexts'
import type { ManningEnquiry } from '../records'
import { manningCard } from './manningCard'

/** An enquiry that has come to this status. The other side learns of it by its card alone. */
type Step = Pick<ManningEnquiry, 'id' | 'status'>

const placeOf = ({ id, status }: Step) => ownKey(`CrewingCard ${id} ${status}`)

/** Whether the card of a step has gone out, as the phone keeps it. Nothing, where its user has had none to send. */
export const isCardOut = (step: Step) => loadValue<boolean>(placeOf(step))

// The outbox brings it to the other side, whatever happens to the connection.
outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, ({ message: { ext = {} } }) => {
  const { code, orderId: id, status } = ext
  if (code === MessageTemplate.Crewing.CREWING && id && status) void saveValue(placeOf({ id, status }), true)
})

/** Cards are in English for everybody. */
async function englishVesselType(key: string) {
  const types = await loadDictionary(VESSEL_TYPES, ENGLISH)
  return types?.find(({ dicKey }) => dicKey === key)?.display ?? key
}

interface Recipient {
  /** The user id of the owner, to whom an agency writes. An owner writes to the crewing desk. */
  ownerId?: string
  /** The agency had quoted before. */
  isUpdate?: boolean
}

async function openWithCard(enquiryId: string, { ownerId, isUpdate }: Recipient) {
  const answer = await CrewManningApi.getCrewingIMCard(enquiryId)
  const { data, errorMessage } = answer
  if (!isDone(answer) || !data) return console.warn('[crewing] no card of the enquiry:', errorMessage)
  const card = manningCard(enquiryId, data, await englishVesselType(data['Ship Type']), isUpdate)
  return ConversationStore.getCrewingChat(card, ownerId, !ownerId)
}

/**
 * Opens the chat with the other side, and puts the card of an enquiry there, as it stands now. Answers false when that fails:
 * its user knows then, and can send it again.
 */
export async function postCard(step: Step, recipient: Recipient = {}) {
  if (!(await isCardOut(step))) await saveValue(placeOf(step), false)
  const isOpening = Boolean(await openWithCard(step.id, recipient))
  if (!isOpening) Toast.fail(translate('Crew_Manning_Not_Told'), Toast.LONG)
  return isOpening
}
